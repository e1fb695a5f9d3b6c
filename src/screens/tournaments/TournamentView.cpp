/*
 * Shows the one tournament named by the payload: first the copy the repository already holds, then
 * what Find brings. OnPayload and Start both lead to Load, while Renew fetches again when the
 * status turns or the user's data is restored. The coroutines run without being waited for, so
 * each keeps its own copy of the id and compares it with payload_ after waiting; an answer for a
 * tournament that has been left is dropped. ShowTournament fills tournament_, on which the fee,
 * the rules and the play button depend.
 */
#include "screens/tournaments/TournamentView.h"

#include "base/injection/Scope.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/tournaments/HandleTournamentPayloadUseCase.h"
#include "domain/tournaments/ITournamentsRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/tournaments/TournamentNavigator.h"
#include "ui/navigation/WayOut.h"
#include "ui/widgets/timer/XpBoosterTime.h"

namespace Norvane::UI::Tournaments {

using namespace Domain::Tournaments;

namespace {

/// The server's clock may be a little behind.
constexpr Base::Milliseconds grace{2000};

}  // namespace

void TournamentView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    scope_ = &scope;
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    tournaments_ = scope.Resolve<ITournamentsRepository>();
    match_ = scope.Resolve<Domain::GameSettings::CurrentMatch>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    Widgets::ShowXpBoosterTime(*xpBoosterExpireTimer(), user_);
    // The first value is skipped and later ones format the fee anew. Before a tournament is there,
    // ShowEntranceFee would read an empty optional.
    Own(localization_->OnLanguageChanged().Skip(1).SafeSubscribe([this] {
        if (tournament_)
            ShowEntranceFee();
    }));
    connect(status(), &TournamentStatus::turned, this, [this] { Renew().Forget(); });
    Own(user_->OnRestored().SafeSubscribe([this] { Renew().Forget(); }));
}

// The payload may come before Start; then it is just kept, and Start loads it. A payload of
// another type makes any_cast throw.
void TournamentView::OnPayload(const std::any& payload)
{
    const QString last = std::exchange(payload_, std::any_cast<TournamentViewPayload>(payload)).tournamentId;
    if (!isStarted_)
        return;
    // The same tournament stays on screen while it loads again. Another one clears the old content
    // first, so that its ranking and fee do not stand under the new id.
    if (payload_.tournamentId != last) {
        SetIsLoaded(false);
        tournament_.reset();
        board()->Clear();
    }
    Load().Forget();
}

// From here on a new payload loads by itself.
void TournamentView::Start()
{
    isStarted_ = true;
    Load().Forget();
}

Base::Task<> TournamentView::Load()
{
    // A copy, since OnPayload may replace payload_ during the waits below.
    const TournamentViewPayload payload = payload_;
    if (const auto known = tournaments_->FindTournament(payload.tournamentId))
        ShowTournament(*known);
    // The ranking loads alongside and handles its own failure, so it neither delays the tournament
    // nor sends the player home.
    LoadLeaderboard(payload.tournamentId).Forget();
    co_await scope_->Resolve<HandleTournamentPayloadUseCase>()->Execute(payload);
    const auto tournament = co_await Find(payload);
    // Checked before the error path too: a late failure must not take the player away from the
    // tournament he has opened since.
    if (payload.tournamentId != payload_.tournamentId)
        co_return;  // another one was asked for meanwhile
    if (tournament) {
        ShowTournament(*tournament);
        co_return;
    }
    using namespace Domain::Services::NotificationService;
    scope_->Resolve<INotificationService>()->ShowToast(ToastType::Error, ToastClass::Error);
    co_await navigator_->GoToHome();
}

// The payload is taken by value, so it lives in the coroutine across the wait. A known tournament
// is returned without a request unless forceUpdateData is set; if the request fails, the known one
// is the fallback.
Base::Task<std::optional<TournamentView::Tournament>> TournamentView::Find(TournamentViewPayload payload)
{
    const auto known = tournaments_->FindTournament(payload.tournamentId);
    if (known && !payload.forceUpdateData)
        co_return known;
    try {
        co_return co_await tournaments_->GetTournament(payload.tournamentId);
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("the tournament is not there: ") + error.Message());
    }
    co_return known;
}

// A Base::Exception is logged and ends the loading state of the board, provided that the same
// tournament is still shown.
Base::Task<> TournamentView::LoadLeaderboard(QString id)
{
    try {
        const auto response = co_await tournaments_->GetTournamentLeaderboard(id);
        if (id == payload_.tournamentId)
            board()->SetLeaderboardData(response);
        co_return;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("no ranking: ") + error.Message());
    }
    if (id == payload_.tournamentId)
        board()->SetIsLoading(false);
}

void TournamentView::ShowTournament(const Tournament& tournament)
{
    // Has to be set before ShowEntranceFee, which reads it through HasEntered as well.
    tournament_ = tournament;
    looks()->SetTournament(tournament);
    status()->SetTournament(tournament);
    reminder()->SetTournament(tournament);
    const auto& room = tournament.Room();
    SetMinLevel(room.requirements.minLevel);
    const auto profile = user_->Profile().Latest();
    // The minimum itself is enough: with minLevel 5, level 5 is open and level 4 is locked.
    // Without a profile nothing is locked.
    SetIsLocked(profile && profile->level < minLevel());
    ShowEntranceFee();
    SetIsLoaded(true);
}

// Needs tournament_. The text is empty for a bet below 1 and for a player who has already entered.
void TournamentView::ShowEntranceFee()
{
    const int fee = tournament_->Room().transactions.bet;
    const bool isFree = HasEntered() || fee < 1;
    SetEntranceFee(isFree ? QString() : localization_->GetLocalizedAmount(fee));
}

Base::Task<> TournamentView::Renew()
{
    // Takes over just the id and forces the update, since Find would otherwise return the copy
    // from before the change.
    TournamentViewPayload payload{payload_.tournamentId};
    payload.forceUpdateData = true;
    co_await scope_->Resolve<Base::Clock>()->Delay(grace);
    if (payload.tournamentId != payload_.tournamentId)
        co_return;
    LoadLeaderboard(payload.tournamentId).Forget();
    const auto tournament = co_await Find(payload);
    // Unlike Load, this shows no error and does not go home when nothing is found; what is on
    // screen stays.
    if (tournament && payload.tournamentId == payload_.tournamentId)
        ShowTournament(*tournament);
}

// Either sign is enough: the registered flag that came with the tournament, or a match the
// repository knows of. Needs tournament_.
bool TournamentView::HasEntered() const
{
    return tournament_->info.tileData.registered || tournaments_->HasPlayedInTournament(tournament_->id);
}

// ---- the ways out

void TournamentView::GoToEvents()
{
    navigator_->GoToEvents({EventsViewPayload::PreviousNavigation::TOURNAMENT}).Forget();
}

void TournamentView::GoToRules()
{
    if (tournament_)
        scope_->Resolve<TournamentNavigator>()->GoToTournamentRules(tournament_->id).Forget();
}

// Does nothing until a tournament is shown, which lets Play read tournament_ without a check.
void TournamentView::OnPlayButtonClick()
{
    if (tournament_)
        Play().Forget();
}

Base::Task<> TournamentView::Play()
{
    // Lives in the coroutine, so it is held until the awaited navigation has ended.
    const Base::Hold leaving(*this, Navigation::TakeWayOut(this));
    const auto& room = tournament_->Room();
    const auto wallet = user_->Wallet().Latest();
    // A bet of 500 with 300 chips leaves 200 missing; an absent wallet counts as 0 chips. Who has
    // already entered is let through whatever the result.
    const int missing = room.transactions.bet - (wallet ? wallet->chips : 0);
    if (!HasEntered() && missing > 0) {
        co_await navigator_->GoToNotEnoughCoinsView(missing);
        co_return;
    }
    *match_ = {room, tournament_->id};
    Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs args;
    // The tournament's id serves as both pool and preset of the search.
    args.poolId = args.presetId = tournament_->id;
    co_await navigator_->GoToMatchmakingGame(args);
}

}  // namespace Norvane::UI::Tournaments

#include "moc_TournamentView.cpp"
