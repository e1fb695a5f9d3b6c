#pragma once

#include "base/task/Task.h"

#include <optional>

namespace Norvane::Application::Bonuses {

/// Whoever asks while a request is under way waits for its answer instead of sending another.
class OneAtATime {
public:
    template <class Request>
    Base::Task<> Run(Request request)
    {
        if (!underWay_ || underWay_->IsCompleted())
            underWay_ = request();
        return *underWay_;
    }

private:
    std::optional<Base::Task<>> underWay_;
};

}  // namespace Norvane::Application::Bonuses
