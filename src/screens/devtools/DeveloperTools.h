#pragma once

#include "ui/core/QmlHost.h"

namespace Norvane::UI::DevTools {

/// Lays the console over the whole game, from the first screen on.
class DeveloperTools {
public:
    DeveloperTools(Base::Scope& scope, const std::shared_ptr<QmlHost>& host)
    {
        host->Create(QStringLiteral("DebugConsole"), scope, &host->Root())->setZ(100);
    }
};

}  // namespace Norvane::UI::DevTools
