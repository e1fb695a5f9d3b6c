#pragma once

#include <QString>

#include <exception>
#include <map>

namespace Norvane::Domain::Sentry {

/// One report for the error-reporting service.
struct SentryEvent {
    QString message;
    std::exception_ptr exception;  ///< null for a logged message
    QString environment;
    QString userId;
    QString username;
    QString serverName;
    std::map<QString, QString> tags;
};

}  // namespace Norvane::Domain::Sentry
