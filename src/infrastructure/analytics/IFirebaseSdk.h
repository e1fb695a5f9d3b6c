#pragma once

#include <QVariantMap>

namespace Norvane::Infrastructure::Analytics {

/// The platform's own analytics and its crash reports.
class IFirebaseSdk {
public:
    virtual ~IFirebaseSdk() = default;
    virtual void SetUserId(const QString& id) = 0;
    virtual void SetUserProperty(const QString& name, const QString& value) = 0;
    virtual void SetCrashReportUserId(const QString& id) = 0;
    virtual void SetCrashReportKey(const QString& key, const QString& value) = 0;
    /// Texts, whole numbers and numbers.
    virtual void LogEvent(const QString& name, const QVariantMap& parameters) = 0;
};

}  // namespace Norvane::Infrastructure::Analytics
