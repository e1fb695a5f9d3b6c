#pragma once

#include "application/sentry/SentryEvent.h"
#include "base/task/Owner.h"

namespace Norvane::Application::Sentry {

/// Makes an event of every error in the log, and gives those that pass the options to the service.
class SentryClient : public Base::Owner {
public:
    SentryClient(SentryOptions options, std::function<void(const SentryEvent&)> send);
    ~SentryClient();

private:
    void Report(SentryEvent event) const;

    SentryOptions options_;
    std::function<void(const SentryEvent&)> send_;
    int sink_;
};

}  // namespace Norvane::Application::Sentry
