#pragma once

#include "base/task/Owner.h"

#include <QQmlEngine>

namespace Norvane::UI {

/// Layouts may then use T by that name.
template <class T>
void RegisterType(const char* name)
{
    using Made = Base::Made<T>;
    if constexpr (!std::is_same_v<Made, T>)
        qmlRegisterAnonymousType<T>("Norvane", 1);  // for the properties that hold one
    qmlRegisterType<Made>("Norvane", 1, 0, name);
}

}  // namespace Norvane::UI
