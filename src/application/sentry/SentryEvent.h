#pragma once

#include <QString>

#include <exception>
#include <functional>
#include <map>
#include <optional>

namespace Norvane::Application::Sentry {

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

struct SentryOptions {
    /// Completes an event; nothing when it is not worth sending.
    std::function<std::optional<SentryEvent>(SentryEvent)> beforeSend;
};

}  // namespace Norvane::Application::Sentry
