/*
 * Shows the tournaments as tiles and the waiting prizes above them, both kept in step with the
 * repository. Construct subscribes to the two streams, and Start asks for fresh data, whose
 * results reach the screen through those subscriptions. OnTournaments sorts the list and reuses or
 * rebuilds the tiles; OnRewardsUpdate adds and removes single prizes. A timer and a restored user
 * lead to further requests.
 */
#include "screens/tournaments/EventsView.h"

#include "domain/analytics/IBrazeService.h"
#include "domain/notifications/ITooltipNotificationService.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/tournaments/EventsViewPayload.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/TimeService.h"
#include "screens/tournaments/TournamentRewardItem.h"
#include "screens/tournaments/TournamentTile.h"
#include "ui/core/QmlHost.h"

namespace Norvane::UI::Tournaments {

using namespace Domain::Tournaments;
using Domain::Notifications::ITooltipNotificationService;
using Domain::Notifications::TooltipNotificationType;

namespace {

constexpr Base::Milliseconds betweenLooks = std::chrono::minutes(1);
// In this time a prize that is gone can still play its leaving, before it is retired.
constexpr Base::Milliseconds farewell{600};

/// What runs stands first, then what comes, then what is over; each by the time, the latest end first.
void SortByPhase(std::vector<TournamentResponse>& tournaments, qint64 now)
{
    // Pairs compare by kind first, so the order of the phases rests on the order of the
    // enumerators. Within a kind the smaller number wins: running ones with turns 100 and 200
    // stand in that order, while ended ones become -100 and -200, which puts 200 first.
    const auto rank = [now](const TournamentResponse& tournament) {
        const TournamentPhase phase = tournament.PhaseAt(now);
        const bool hasEnded = phase.kind == TournamentPhase::Kind::Ended;
        return std::pair(phase.kind, hasEnded ? -phase.Turn() : phase.Turn());
    };
    // Tournaments of equal rank keep the order in which they came, so their tiles do not swap
    // places from one update to the next without cause.
    std::stable_sort(tournaments.begin(), tournaments.end(),
                     [&rank](const auto& left, const auto& right) { return rank(left) < rank(right); });
}

}  // namespace

void EventsView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    scope_ = &scope;
    tournaments_ = scope.Resolve<ITournamentsRepository>();
    Own(tournaments_->TournamentsRewards().SafeSubscribe([this](const Rewards& rewards) { OnRewardsUpdate(rewards); }));
    Own(tournaments_->TournamentsData().SafeSubscribe([this](const Tournaments& all) { OnTournaments(all); }));
    Own(scope.Resolve<Domain::Users::ICurrentUserDataRepository>()->OnRestored().SafeSubscribe(
        [this] { GetTournaments().Forget(); }));
    // The list is renewed when it has grown old, also after the device has slept or the server has failed.
    Own(scope.Resolve<Base::Clock>()->Every(betweenLooks, [this] { tournaments_->GetAllTournaments().Forget(); }));
}

void EventsView::OnPayload(const std::any& payload)
{
    if (std::any_cast<EventsViewPayload>(&payload))
        scope_->Resolve<Domain::Analytics::IBrazeService>()
            ->SendEvent(QStringLiteral("TournamentLobbyOpened"))
            .Forget();
}

void EventsView::Start()
{
    tournaments_->FetchTournamentsRewards().Forget();
    GetTournaments().Forget();
}

Base::Task<> EventsView::GetTournaments()
{
    // The loader shows only while there are no tiles; later requests leave the list on screen
    // undisturbed. The answer itself is not used here, as OnTournaments gets the list from its
    // subscription.
    const Base::Hold wait(*this, tiles_.empty() ? ShowLoading() : Base::Disposable());
    co_await OrToast(tournaments_->GetAllTournaments());
}

void EventsView::OnTournaments(Tournaments tournaments)
{
    const qint64 now = scope_->Resolve<Domain::Utils::TimeService>()->GetServerTimeS();
    const auto tooltips = scope_->Resolve<ITooltipNotificationService>();
    SortByPhase(tournaments, now);
    SetIsEmpty(tournaments.empty());
    // Compares ids in sorted order, and the lengths too. A tournament that starts or ends may
    // change its place, and then all tiles are made anew; if the order holds, the tiles stay and
    // only take the new data.
    const bool isSame = std::equal(tiles_.begin(), tiles_.end(), tournaments.begin(), tournaments.end(),
                                   [](const TournamentTile* tile, const auto& one) { return tile->Id() == one.id; });
    if (!isSame) {
        // The exchange empties tiles_ before the first tile is retired, so the member never holds
        // a retired one.
        for (TournamentTile* tile : std::exchange(tiles_, {}))
            tile->Retire();
        for (std::size_t i = 0; i < tournaments.size(); ++i)
            tiles_.push_back(scope_->Resolve<QmlHost>()->Create<TournamentTile>(QStringLiteral("TournamentCard"),
                                                                                *scope_, tileColumn()));
    }
    // By now tiles_ has one tile for each tournament, in the same order, on both ways; the shared
    // index relies on it.
    for (std::size_t i = 0; i < tournaments.size(); ++i) {
        tiles_[i]->SetTournament(tournaments[i]);
        tiles_[i]->SetTurn(static_cast<int>(i));
        // Once a tournament runs or is over, its tooltip notification is used up by its being
        // listed here; an upcoming one keeps its own.
        if (tournaments[i].PhaseAt(now).kind != TournamentPhase::Kind::Upcoming)
            tooltips->ConsumeNotification(TooltipNotificationType::ACTIVE_TOURNAMENT(tournaments[i].id), true);
    }
}

void EventsView::OnRewardsUpdate(const Rewards& rewards)
{
    if (!rewards.empty())
        scope_->Resolve<ITooltipNotificationService>()->ConsumeNotification(
            TooltipNotificationType::TOURNAMENT_REWARD(), false);
    // A prize leaves prizes_ at once, though its item stays on screen for the farewell. If the
    // same reward comes back in that time, it gets a new item and does not take up the leaving
    // one.
    std::erase_if(prizes_, [this, &rewards](TournamentRewardItem* prize) {
        const bool isThere = std::any_of(rewards.begin(), rewards.end(),
                                         [prize](const auto& reward) { return reward.id == prize->Id(); });
        if (!isThere) {
            prize->SetIsLeaving(true);
            // The item may be destroyed before the time is up; the QPointer is null then, and
            // nothing is done.
            Own(scope_->Resolve<Base::Clock>()->After(farewell, [leaving = QPointer(prize)] {
                if (leaving)
                    leaving->Retire();
            }));
        }
        return !isThere;
    });
    for (const PromoTournamentReward& reward : rewards) {
        const bool isShown = std::any_of(prizes_.begin(), prizes_.end(),
                                         [&reward](const auto* prize) { return prize->Id() == reward.id; });
        // Prizes on screen keep their item, and new ones are added at the end, so nothing jumps
        // when the rewards are sent again.
        if (isShown)
            continue;
        prizes_.push_back(scope_->Resolve<QmlHost>()->Create<TournamentRewardItem>(QStringLiteral("TournamentPrize"),
                                                                                   *scope_, prizeColumn()));
        prizes_.back()->SetReward(reward);
    }
}

}  // namespace Norvane::UI::Tournaments

#include "moc_EventsView.cpp"
