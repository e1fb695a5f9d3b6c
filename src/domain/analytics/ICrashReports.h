#pragma once

#include <QString>

namespace Norvane::Domain::Analytics {

/// What a report of a crash says beside the crash itself.
class ICrashReports {
public:
    virtual ~ICrashReports() = default;
    virtual void SetCustomKey(const QString& key, const QString& value) = 0;
};

}  // namespace Norvane::Domain::Analytics
