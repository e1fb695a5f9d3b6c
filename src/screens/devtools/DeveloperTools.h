#pragma once

#include "ui/core/QmlHost.h"
#include "ui/core/Widget.h"

#include <QPointer>

namespace Norvane::UI::DevTools {

/// Lays the console over the whole game, from the first screen on.
class DeveloperTools {
public:
    DeveloperTools(Base::Scope& scope, const std::shared_ptr<QmlHost>& host)
        : console_(host->Create<Widget>(QStringLiteral("DebugConsole"), scope, &host->Root()))
    {
        console_->setZ(100);
    }
    ~DeveloperTools()
    {
        if (console_)
            console_->Retire();
    }

private:
    QPointer<Widget> console_;
};

}  // namespace Norvane::UI::DevTools
