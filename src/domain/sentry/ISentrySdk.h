#pragma once

#include "domain/sentry/SentryEvent.h"

namespace Norvane::Domain::Sentry {

/// The error-reporting service itself.
class ISentrySdk {
public:
    virtual ~ISentrySdk() = default;
    /// On the main thread. What it logs must be no error, which would be the next report.
    virtual void Send(const SentryEvent& event) = 0;
};

}  // namespace Norvane::Domain::Sentry
