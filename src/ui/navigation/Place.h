#pragma once

#include <QString>

namespace Norvane::UI::Navigation {

/// A screen or modal that one can go to, with the type of what it is told. Each is named once, beside its screen:
///
///     inline constexpr Place<StorePayload> store{u"*#Store"};
///
/// Routes and navigators name places; everybody else asks a navigator.
template <class Payload = void>
struct Place {
    const char16_t* path;

    QString Path() const { return QString::fromUtf16(path); }
};

}  // namespace Norvane::UI::Navigation
