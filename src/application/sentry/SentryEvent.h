#pragma once

#include "domain/sentry/SentryEvent.h"

#include <functional>
#include <optional>

namespace Norvane::Application::Sentry {

using Domain::Sentry::SentryEvent;

struct SentryOptions {
    /// Completes an event; nothing when it is not worth sending.
    std::function<std::optional<SentryEvent>(SentryEvent)> beforeSend;
};

}  // namespace Norvane::Application::Sentry
