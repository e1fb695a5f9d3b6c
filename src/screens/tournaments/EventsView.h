/*
 * Declares the events screen, which keeps raw pointers to the tiles and prizes it has on show and
 * renews them from the repository's updates.
 */
#pragma once

#include "domain/tournaments/ITournamentsRepository.h"
#include "ui/navigation/View.h"

namespace Norvane::UI::Tournaments {

class TournamentRewardItem;
class TournamentTile;

/// All tournaments, what runs first, below the prizes that wait. `Events` draws it.
class EventsView : public Navigation::View {
    Q_OBJECT
    NORVANE_VALUE(bool, isEmpty, SetIsEmpty)
    NORVANE_SETTING(QQuickItem*, prizeColumn, SetPrizeColumn)
    NORVANE_SETTING(QQuickItem*, tileColumn, SetTileColumn)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;

private:
    using Tournaments = std::vector<Domain::Tournaments::TournamentResponse>;
    using Rewards = std::vector<Domain::Tournaments::PromoTournamentReward>;

    Base::Task<> GetTournaments();
    void OnTournaments(Tournaments tournaments);
    void OnRewardsUpdate(const Rewards& rewards);

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<Domain::Tournaments::ITournamentsRepository> tournaments_;
    // In the order of the sorted tournaments; the index of a tile is also its turn.
    std::vector<TournamentTile*> tiles_;
    // Only prizes that still wait; one that is leaving is already out, though its item may still
    // be seen.
    std::vector<TournamentRewardItem*> prizes_;
};

}  // namespace Norvane::UI::Tournaments
