/*
 * Fills the rules screen from a tournament id: Construct fetches the repository, and OnPayload
 * looks the id up there and passes the result to looks. Both the repository and looks must be in
 * place by then.
 */
#pragma once

#include "base/injection/Scope.h"
#include "domain/tournaments/ITournamentsRepository.h"
#include "screens/tournaments/TournamentLooks.h"
#include "ui/navigation/View.h"

namespace Norvane::UI::Tournaments {

/// A tournament's rules, over its screen. `TournamentRules` draws it.
class TournamentRulesView : public Navigation::View {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Tournaments::TournamentLooks*, looks, SetLooks)

public:
    using View::View;

    void Construct(Base::Scope& scope) override
    {
        View::Construct(scope);
        tournaments_ = scope.Resolve<Domain::Tournaments::ITournamentsRepository>();
    }
    void OnPayload(const std::any& payload) override
    {
        // The payload has to hold a QString, or any_cast throws. An id without a known tournament
        // leaves looks unchanged.
        if (const auto known = tournaments_->FindTournament(std::any_cast<QString>(payload)))
            looks()->SetTournament(*known);
    }

private:
    std::shared_ptr<Domain::Tournaments::ITournamentsRepository> tournaments_;
};

}  // namespace Norvane::UI::Tournaments
