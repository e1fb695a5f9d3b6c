#pragma once

#include "base/json/Record.h"

#include <optional>

namespace Norvane::Application::Leaderboards {

/// The server answers several questions for leaderboards at once, by number. We always ask one.
template <class T>
struct OnlyAnswer {
    std::optional<T> first;
    template <class Visitor>
    static void VisitMembers(Visitor&& visit)
    {
        visit("0", &OnlyAnswer::first);
    }
};

}  // namespace Norvane::Application::Leaderboards
