#pragma once

#include "base/json/Record.h"

namespace Norvane::Application::Bonuses {

/// For what a film can be watched: the player has paid skippies instead.
struct ClaimRequest {
    bool useSkippies = false;
    NORVANE_RECORD(ClaimRequest, useSkippies)
};

}  // namespace Norvane::Application::Bonuses
