#pragma once

namespace Norvane::Domain::Tournaments {

/// Opens the tournaments, and tells them where the player comes from.
struct EventsViewPayload {
    enum class PreviousNavigation { HOME, TOURNAMENT };
    PreviousNavigation previousNavigation = PreviousNavigation::HOME;
};

}  // namespace Norvane::Domain::Tournaments
