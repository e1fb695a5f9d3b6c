#pragma once

#include "screens/tournaments/TournamentLooks.h"
#include "ui/navigation/View.h"

namespace Norvane::UI::Tournaments {

/// A tournament's rules, over its screen. `TournamentRules` draws it.
class TournamentRulesView : public Navigation::View {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Tournaments::TournamentLooks*, looks, SetLooks)

public:
    using View::View;

    void OnPayload(const std::any& payload) override
    {
        looks()->SetTournament(std::any_cast<Domain::Tournaments::TournamentResponse>(payload));
    }
};

}  // namespace Norvane::UI::Tournaments
