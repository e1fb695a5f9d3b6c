// Challenges, tournaments and leaderboards as the client knows them, against the stand-in backend.

#include "app/Evening.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "domain/leaderboards/ILeaderboardsRepository.h"
#include "domain/services/LinkInbox.h"
#include "domain/tournaments/ITournamentsRepository.h"
#include "domain/tournaments/TournamentReminders.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/challenges/ChallengeBox.h"
#include "screens/challenges/InGameChallengeBoard.h"
#include "screens/leaderboards/LeaderboardItemView.h"
#include "screens/leaderboards/LeaderboardsView.h"
#include "screens/match/DominoRepository.h"
#include "screens/match/LevelUpAnimation.h"
#include "screens/match/MatchSummaryView.h"
#include "screens/match/MatchmakingAnimation.h"
#include "screens/match/MatchmakingView.h"
#include "screens/tournaments/TournamentSummaryView.h"
#include "screens/tournaments/TournamentView.h"
#include "ui/widgets/list/ListScroller.h"

#include <gtest/gtest.h>

namespace Norvane::App {

using namespace Domain::Challenges;
using Standin::Deed;

struct ContestsTest : testing::Test {
    // A fatal failure here keeps googletest from running the test's body, so each test can count
    // on a client that has reached Home.
    void SetUp() override { ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min)); }

    // This is the backend's own record, not the client's copy. Setting wallet.chips changes what
    // the server knows, and reading it shows what was really paid. It needs a user who is signed
    // in, which SetUp brings about by waiting for Home.
    Standin::Account& Player()
    {
        return *evening.backend.accounts.Find(game.Get<Domain::Users::ICurrentUserDataRepository>()->UserId());
    }
    void Do(Deed::Kind kind, const QString& poolId)
    {
        // One deed of amount 1 in the mode "draw". The tournament tests pass the tournament's id
        // as the pool.
        evening.backend.deeds.OnNext({Player(), kind, 1, QStringLiteral("draw"), poolId});
    }
    /// Whatever a challenge may ask for.
    void DoEverything()
    {
        for (const Deed::Kind kind :
             {Deed::Kind::PlayGame, Deed::Kind::WinGame, Deed::Kind::WinChips, Deed::Kind::SendGift}) {
            // Four kinds in three modes make 12 deeds. The amount of 10000 is meant to exceed any
            // target, so no target has to be looked up.
            for (const char* mode : {"draw", "block", "all_fives"})
                evening.backend.deeds.OnNext({Player(), kind, 10000, QString::fromLatin1(mode), {}});
        }
    }
    /// On another device.
    void TakeFirstRewardElsewhere()
    {
        // Result() is read without waiting, so call this only once a reward is known to be
        // claimable, as after board.canClaim().
        const auto first = game.Get<IChallengesRepository>()->GetHighestPriorityChallenge().Result();
        // The request goes past IChallengesRepository, which therefore does not learn from its own
        // claim that the reward is gone.
        const auto claim = game.Get<Application::BestHttp::BestHttpRepository>()->Post(
            QStringLiteral("/challenges/reward"), {},
            {{QStringLiteral("challengeId"), first->id},
             {QStringLiteral("categoryId"), Base::EnumUtils::EnumToString(first->categoryId)}});
        // A failed ASSERT leaves only this helper; the calling test goes on.
        ASSERT_TRUE(game.PlayUntil([&claim] { return claim.IsCompleted(); }, 10s));
    }
    /// After a new level, which he leaves as soon as he can.
    static bool AreGainsTaken(const Games::Match::MatchSummaryView& summary)
    {
        // This is polled as a condition but also acts: it closes the level animation once that
        // allows it. findChild gives null when there was no new level, and then only the buttons
        // count.
        auto* newLevel = summary.findChild<Games::Match::LevelUpAnimation*>();
        if (newLevel && newLevel->canContinue())
            newLevel->Close();
        return summary.areButtonsShown();
    }
    void PlayOnToTournamentSummary()
    {
        ASSERT_TRUE(game.ComesTo(QStringLiteral("MatchSummary")));
        // The view is looked up only after its screen has come, and anew for each match.
        auto& match = game.ViewOf<Games::Match::MatchSummaryView>();
        ASSERT_TRUE(game.PlayUntil([&] { return AreGainsTaken(match); }, 20s));
        match.OnContinueButtonClick();
        ASSERT_TRUE(game.ComesTo(QStringLiteral("TournamentSummary"), 10s));
    }
    void Sleep(Base::Milliseconds span)
    {
        // The clock jumps in one step and no frame runs on the way, as on a sleeping device. What
        // fell due meanwhile is noticed in the next PlayUntil. The backend's time moves along,
        // which callers rely on when they reckon a span from NowSeconds().
        evening.clock->SetDeviceTimeMs(evening.clock->DeviceTimeMs() + span.count());
    }

    Evening evening;
    Game game{evening};
};

TEST_F(ContestsTest, ChallengesOfTenDaysAreCurrentAndPaidOnce)
{
    const auto challenges = game.Get<IChallengesRepository>();
    std::vector<Challenge> daily, weekly;
    // The subscriptions are declared after the lists they write to, so they are released first and
    // cannot write to a list that is gone.
    const Base::Disposable one = challenges->GetDailyChallenges(false).SafeSubscribe([&](const auto& l) { daily = l; });
    const Base::Disposable two =
        challenges->GetWeeklyChallenges(false).SafeSubscribe([&](const auto& l) { weekly = l; });
    ASSERT_TRUE(game.PlayUntil([&] { return !daily.empty(); }, 10s));
    // Adds up only what is ready and not yet taken, which is what the end of a period still has to
    // pay.
    const auto unclaimed = [](const std::vector<Challenge>& list) {
        int chips = 0;
        for (const Challenge& challenge : list)
            chips += challenge.IsClaimable() ? challenge.RewardAmount() : 0;
        return chips;
    };
    for (int day = 1; day <= 10; ++day) {
        SCOPED_TRACE(day);
        DoEverything();
        ASSERT_TRUE(game.PlayUntil([&] { return unclaimed(daily) > 0; }, 10s));
        // One is taken by hand, whatever the line does.
        const auto ready = std::find_if(daily.begin(), daily.end(), std::mem_fn(&Challenge::IsClaimable));
        // The id is copied because a claim can replace daily, after which the iterator is no
        // longer valid.
        const QString id = ready->id;
        const int chips = Player().wallet.chips + ready->RewardAmount();
        challenges->ClaimChallenge(id, ChallengesCategoryIds::Daily).Forget();
        // The same claim again, before the first has been answered. A second payment would show in
        // the exact sum at the end of the day.
        challenges->ClaimChallenge(id, ChallengesCategoryIds::Daily).Forget();
        ASSERT_TRUE(game.PlayUntil([&] { return Player().wallet.chips == chips; }, 10s));
        game.PlayUntil([] { return false; }, 1s);

        const qint64 end = daily.front().expiresAt;
        // Equal ends mean that the week closes with this day, so its open rewards are due at the
        // same moment and belong in the sum.
        const bool isWeekOver = weekly.front().expiresAt == end;
        const int left = unclaimed(daily) + (isWeekOver ? unclaimed(weekly) : 0);
        // On days 3, 6 and 9 the line is cut as well, so the change of day also has to work
        // through a reconnect.
        if (day % 3 == 0)
            evening.backend.sockets.Cut({});
        // Odd days wake exactly at the end, even days two hours after it. With 600 s left, the
        // jump is 600 s on day 1 and 7800 s on day 2.
        Sleep(std::chrono::seconds(end - evening.backend.NowSeconds() + (day % 2 == 0 ? 7200 : 0)));
        ASSERT_TRUE(game.PlayUntil([&] { return daily.front().expiresAt > end; }, 1min));
        game.PlayUntil([] { return false; }, 10s);
        // chips already holds the reward taken by hand. If 500 were left unclaimed, exactly 500
        // more must have come, whichever way the day ended.
        EXPECT_EQ(Player().wallet.chips, chips + left);
        // Checked on each day, not only when the week turns: a weekly list whose time is over must
        // not stay.
        EXPECT_GT(weekly.front().expiresAt, evening.backend.NowSeconds());
    }
}

TEST_F(ContestsTest, ARewardIsTakenOnceHoweverOftenItIsTapped)
{
    DoEverything();
    game.Navigation().GoTo(UI::Lobby::Places::challenges).Forget();
    UI::Challenges::ChallengeBox* box = nullptr;
    ASSERT_TRUE(game.PlayUntil(
        [&] {
            // The condition keeps a box already found when the next one cannot be claimed, so the
            // last claimable box wins.
            for (auto* one : game.scope.Resolve<UI::QmlHost>()->Root().findChildren<UI::Challenges::ChallengeBox*>())
                box = one->canClaim() ? one : box;
            return box != nullptr;
        },
        10s));
    const int chips = Player().wallet.chips;
    using Trouble = Standin::TroubleRule::Kind;
    // Once the server answers with an error, once the request is dropped. After either, the reward
    // must be on offer again with no coins paid, which also readies the box for the next round.
    for (const Trouble kind : {Trouble::Refuse, Trouble::Drop}) {
        Standin::TroubleRule trouble;
        trouble.what = QStringLiteral("POST /challenges/reward");
        trouble.kind = kind;
        trouble.status = 500;
        evening.backend.trouble.Add(trouble);
        box->OnClaimButtonClick();
        // The button must be blocked at once, before any answer; this is what makes a second tap
        // harmless.
        EXPECT_FALSE(box->canClaim());
        ASSERT_TRUE(game.PlayUntil([&] { return box->canClaim(); }, 1min));
        EXPECT_EQ(Player().wallet.chips, chips);
    }
    box->OnClaimButtonClick();
    // Now nothing stands in the way, and two taps in a row must still end in one claim.
    box->OnClaimButtonClick();
    ASSERT_TRUE(game.PlayUntil([&] { return !box->isVisible(); }, 10s));
    EXPECT_GT(Player().wallet.chips, chips);
    // A claim hides the box but takes no entry out of the daily list.
    EXPECT_EQ(game.Get<IChallengesRepository>()->GetDailyChallenges(false).Latest()->size(), 3u);
}

TEST_F(ContestsTest, AfterAMatchOneRewardFollowsTheOther)
{
    game.PlayUntil([] { return false; }, 1s);
    game.Begin({QStringLiteral("draw"), 2, 50, true});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("MatchSummary")));
    // Done only once the summary is there, so that the rewards fall due while the board can show
    // them.
    DoEverything();
    auto& summary = game.ViewOf<Games::Match::MatchSummaryView>();
    auto& board = *summary.findChild<UI::Challenges::InGameChallengeBoard*>();
    ASSERT_TRUE(game.PlayUntil([&] { return AreGainsTaken(summary); }, 20s));
    ASSERT_TRUE(game.PlayUntil([&board] { return board.canClaim(); }, 20s));
    // The board still offers this reward, so the next tap claims one that is already gone. It must
    // then move on to the others instead of getting stuck.
    TakeFirstRewardElsewhere();
    board.OnClaimButtonClick();
    // Five rewards remain after the one taken elsewhere. The board is expected to close after the
    // fifth, so a change in the number of challenges changes this count too.
    for (int rewards = 5; rewards > 0; --rewards) {
        SCOPED_TRACE(rewards);
        ASSERT_TRUE(game.PlayUntil([&board] { return board.canClaim(); }, 20s));
        // Read anew in each round, once the next reward is ready, so that coins from the round
        // before do not count as this one's.
        const int chips = Player().wallet.chips;
        board.OnClaimButtonClick();
        board.OnClaimButtonClick();
        ASSERT_TRUE(game.PlayUntil([&] { return Player().wallet.chips > chips; }, 10s));
    }
    game.PlayUntil([] { return false; }, 500ms);
    EXPECT_TRUE(board.isShown()) << "until its last coins have landed";
    EXPECT_TRUE(game.PlayUntil([&board] { return !board.isShown(); }, 5s));
}

TEST_F(ContestsTest, ATournamentLeadsThroughAMatchToTheNewRank)
{
    game.Navigation().GoTo(UI::Lobby::Places::tournament, {QStringLiteral("4100-harbour-sprint")}).Forget();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Tournament"), 10s));
    auto& tournament = game.ViewOf<UI::Tournaments::TournamentView>();
    ASSERT_TRUE(game.PlayUntil([&] { return tournament.isLoaded(); }, 10s));
    EXPECT_EQ(tournament.entranceFee(), u"100");
    tournament.OnPlayButtonClick();
    // A second tap at once must not enter him twice; the bet checked below shows that the fee is
    // asked for only once.
    tournament.OnPlayButtonClick();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Matchmaking"), 10s));
    const auto* search = game.ViewOf<Games::Match::MatchmakingView>().findChild<Games::Match::MatchmakingAnimation*>();
    EXPECT_EQ(search->tournamentTitle(), u"Harbour Sprint");
    // Two matches in one tournament: the first carries the fee of 100, the second is played on the
    // same entry and has a bet of 0.
    for (const bool isFirst : {true, false}) {
        ASSERT_TRUE(game.ComesTo(QStringLiteral("TournamentDomino"), 1min));
        // Asked while the match is still running, so the entry must be noted at its beginning and
        // not with its result.
        EXPECT_TRUE(game.Get<Domain::Tournaments::ITournamentsRepository>()->HasPlayedInTournament(
            QStringLiteral("4100-harbour-sprint")))
            << "however the match ends";
        const auto& room = evening.backend.rooms.RoomOf(Player().id)->Model();
        EXPECT_EQ(room.settings.transactions.bet, isFirst ? 100 : 0) << "he pays once";
        if (!isFirst) {  // the game may be restarted in between
            game.Start();
            // The old screen has to go first, or ComesTo would be content with the match as it
            // stood before the restart.
            ASSERT_TRUE(game.PlayUntil([&] { return game.Screen() != u"TournamentDomino"; }, 10s));
            ASSERT_TRUE(game.ComesTo(QStringLiteral("TournamentDomino"), 1min));
        }
        PlayOnToTournamentSummary();
        auto& summary = game.ViewOf<UI::Tournaments::TournamentSummaryView>();
        // The outcome is filled in after the screen appears, so it is waited for before anything
        // is read or pressed.
        ASSERT_TRUE(game.PlayUntil([&] { return !summary.outcome().isEmpty(); }, 10s));
        EXPECT_EQ(summary.looks()->title(), u"Harbour Sprint");
        if (isFirst)
            summary.PlayAgain();
        else
            summary.LeaveForTournament();
    }
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Tournament"), 10s));
    auto& again = game.ViewOf<UI::Tournaments::TournamentView>();
    ASSERT_TRUE(game.PlayUntil([&] { return again.isLoaded(); }, 10s));
    // An empty fee means that he is already entered, in contrast to the "100" at the start.
    EXPECT_EQ(again.entranceFee(), u"");
}

TEST_F(ContestsTest, ALinkLeadsAwayFromTheSummaryOfAMatch)
{
    struct Case {
        bool isTournament;
        bool isLeaving;  ///< he has just pressed "back"
    };
    // Three of the four combinations are tried; leaving a tournament's summary is not among them.
    // Each case starts from the challenges screen where the one before ended.
    for (const auto& [isTournament, isLeaving] : {Case{false, false}, Case{false, true}, Case{true, false}}) {
        SCOPED_TRACE(testing::Message() << "tournament: " << isTournament << ", leaving: " << isLeaving);
        if (isTournament) {
            game.Navigation().GoTo(UI::Lobby::Places::tournament, {QStringLiteral("4100-harbour-sprint")}).Forget();
            ASSERT_TRUE(game.ComesTo(QStringLiteral("Tournament"), 10s));
            auto& tournament = game.ViewOf<UI::Tournaments::TournamentView>();
            ASSERT_TRUE(game.PlayUntil([&] { return tournament.isLoaded(); }, 10s));
            tournament.OnPlayButtonClick();
        } else {
            game.PlayUntil([] { return false; }, 1s);
            game.Begin({QStringLiteral("block"), 2, 50, true});
        }
        ASSERT_TRUE(game.ComesTo(QStringLiteral("MatchSummary")));
        game.PlayUntil([] { return false; }, 1s);
        // The way back is already under way when the link arrives, so two moves compete and the
        // link has to win.
        if (isLeaving)
            game.PressEscape();
        game.scope.Resolve<Domain::Services::LinkInbox>()->Receive(QStringLiteral("dominoes://open?path=") +
                                                                   UI::Lobby::Places::challenges.Path());
        EXPECT_TRUE(game.ComesTo(QStringLiteral("Challenges"), 10s));
        // Three more seconds, because a late step of the way back could still replace the screen
        // that the link opened.
        game.PlayUntil([] { return false; }, 3s);
        EXPECT_EQ(game.Screen(), u"Challenges");
    }
}

TEST_F(ContestsTest, AMatchOverATournamentsEndTakesNoPoints)
{
    const QString id = QStringLiteral("4100-harbour-sprint");
    // The player begins a game before he wins one, as in the other tests that collect tournament
    // points. This one win is worth 10.
    Do(Deed::Kind::BeginGame, id);
    Do(Deed::Kind::WinGame, id);
    game.Navigation().GoTo(UI::Lobby::Places::tournament, {id}).Forget();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Tournament"), 10s));
    auto& tournament = game.ViewOf<UI::Tournaments::TournamentView>();
    ASSERT_TRUE(game.PlayUntil([&] { return tournament.isLoaded(); }, 10s));
    tournament.OnPlayButtonClick();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("TournamentDomino"), 1min));
    game.PlayUntil([] { return false; }, 5s);
    // An hour goes by in the middle of the match, which takes it past the end of the round it was
    // begun in.
    Sleep(1h);
    PlayOnToTournamentSummary();
    auto& summary = game.ViewOf<UI::Tournaments::TournamentSummaryView>();
    // A fixed wait, since the outcome is expected to stay empty and there is nothing to wait for.
    game.PlayUntil([] { return false; }, 5s);
    EXPECT_EQ(summary.outcome(), u"");
    // Still the 10 from the win before the match; its own result has added nothing.
    EXPECT_EQ(summary.score(), u"10");
}

TEST_F(ContestsTest, AMatchThatWasWonIsNotCalledLostInTheNextRound)
{
    const QString id = QStringLiteral("4100-harbour-sprint");
    // No match is played here. The two repositories are set as if one had just been won in this
    // tournament.
    game.Get<Domain::GameSettings::CurrentMatch>()->tournamentId = id;
    game.Get<Games::Match::DominoRepository>()->isWinner = true;
    for (const bool isNextRound : {false, true}) {
        Do(Deed::Kind::BeginGame, id);
        Do(Deed::Kind::WinGame, id);
        Do(Deed::Kind::WinGame, id);
        // This makes the client remember the score before the summary compares it with a new one.
        game.Get<Domain::Tournaments::ITournamentsRepository>()->GetTournamentLeaderboard(id).Forget();
        game.PlayUntil([] { return false; }, 2s);
        if (isNextRound) {
            Sleep(1h);
            // The new round has a single win, fewer than the score remembered from the old one. A
            // plain difference would look like a loss, so the summary must say nothing.
            Do(Deed::Kind::BeginGame, id);
            Do(Deed::Kind::WinGame, id);
        }
        game.Navigation().GoTo(Games::Match::Places::tournamentSummary).Forget();
        game.PlayUntil([] { return false; }, 5s);
        auto& summary = game.ViewOf<UI::Tournaments::TournamentSummaryView>();
        // In the same round nothing was won between the two looks at the score, so the difference
        // is 0 and counts as a draw.
        EXPECT_EQ(summary.outcome(), isNextRound ? u"" : u"draw");
        EXPECT_EQ(summary.points()->text(), isNextRound ? u"" : u"You lost 0 points");
        // He goes home in between, so that the second round opens the summary afresh.
        game.Navigation().GoTo(UI::Lobby::Places::home).Forget();
        game.PlayUntil([] { return false; }, 1s);
    }
}

TEST_F(ContestsTest, ATournamentPaysThosePlacedWhenItEnds)
{
    const auto tournaments = game.Get<Domain::Tournaments::ITournamentsRepository>();
    std::vector<Domain::Tournaments::PromoTournamentReward> prizes;
    const Base::Disposable following =
        tournaments->TournamentsRewards().SafeSubscribe([&](const auto& l) { prizes = l; });
    const auto list = tournaments->GetAllTournaments();
    ASSERT_TRUE(game.PlayUntil([&] { return list.IsCompleted(); }, 10s));
    const auto sprint = list.Result().front();
    ASSERT_TRUE(sprint.IsActive(evening.backend.NowSeconds()));
    Do(Deed::Kind::BeginGame, sprint.id);
    // Playing alone brings no points: together with one win the score is still 10.
    Do(Deed::Kind::PlayGame, sprint.id);
    Do(Deed::Kind::WinGame, sprint.id);
    const auto board = tournaments->GetTournamentLeaderboard(sprint.id);
    ASSERT_TRUE(game.PlayUntil([&] { return board.IsCompleted(); }, 10s));
    EXPECT_EQ(board.Result().position.position, 1);
    EXPECT_EQ(tournaments->MyRankModel(sprint.id)->score, 10);
    // Counting starts at 1 because one win is already in, so 8 more make 9.
    for (int win = 1; win < 9; ++win)
        Do(Deed::Kind::WinGame, sprint.id);

    // The jump has to pass the end of the round, or no prize would be due when the rewards are
    // fetched.
    Sleep(50min);
    tournaments->FetchTournamentsRewards().Forget();
    ASSERT_TRUE(game.PlayUntil([&] { return !prizes.empty(); }, 10s));
    EXPECT_EQ(prizes.size(), 1u) << "it is announced and fetched";
    EXPECT_EQ(prizes.front().placementReward.place, 1);
    // Taken before the claim, so that the 5000 for first place must come from the claim itself.
    const int chips = Player().wallet.chips;
    const auto claim = tournaments->ClaimTournamentReward(prizes.front().id);
    ASSERT_TRUE(game.PlayUntil([&] { return claim.IsCompleted(); }, 10s));
    EXPECT_TRUE(claim.Result().collected);
    EXPECT_EQ(Player().wallet.chips, chips + 5000);
    EXPECT_TRUE(prizes.empty());
    // Fetching again must not bring back a prize that has been collected.
    tournaments->FetchTournamentsRewards().Forget();
    game.PlayUntil([] { return false; }, 1s);
    EXPECT_TRUE(prizes.empty());
}

TEST_F(ContestsTest, TournamentsOfTenDaysArePaidOnce)
{
    const QString id = QStringLiteral("4200-captains-cup");
    const auto tournaments = game.Get<Domain::Tournaments::ITournamentsRepository>();
    std::vector<Domain::Tournaments::PromoTournamentReward> prizes;
    const Base::Disposable following =
        tournaments->TournamentsRewards().SafeSubscribe([&](const auto& l) { prizes = l; });
    game.Navigation().GoTo(UI::Lobby::Places::events, {}).Forget();
    for (int day = 1; day <= 10; ++day) {
        SCOPED_TRACE(day);
        std::optional<Domain::Tournaments::TournamentResponse> cup;
        ASSERT_TRUE(game.PlayUntil(
            [&] {
                // registered must be false again: it shows that the client has the new round and
                // not yesterday's, in which he took part.
                cup = tournaments->FindTournament(id);
                return cup && cup->IsActive(evening.backend.NowSeconds()) && !cup->info.tileData.registered;
            },
            5min));
        // The end is read for the running period, before the wins and the jump, because the period
        // changes with the clock.
        const qint64 end = cup->PhaseAt(evening.backend.NowSeconds()).period.to;
        Do(Deed::Kind::BeginGame, id);
        for (int win = 0; win < 40; ++win)
            Do(Deed::Kind::WinGame, id);
        // The device sleeps over the end.
        Sleep(std::chrono::seconds(end - evening.backend.NowSeconds() + 7200));
        // Cut after the jump, so the client has to find out about its prize when it comes back.
        evening.backend.sockets.Cut({});
        ASSERT_TRUE(game.PlayUntil([&] { return !prizes.empty(); }, 1min));
        EXPECT_EQ(prizes.size(), 1u);
        const int chips = Player().wallet.chips;
        const auto first = tournaments->ClaimTournamentReward(prizes.front().id);
        // Both calls read prizes.front(), so the list must still hold the prize when the first one
        // returns. Both then report it as collected, while the wallet grows by 50000 only once.
        const auto second = tournaments->ClaimTournamentReward(prizes.front().id);
        ASSERT_TRUE(game.PlayUntil([&] { return first.IsCompleted() && second.IsCompleted(); }, 10s));
        EXPECT_TRUE(first.Result().collected && second.Result().collected);
        EXPECT_EQ(Player().wallet.chips, chips + 50000);
        EXPECT_TRUE(prizes.empty());
    }
}

TEST_F(ContestsTest, ATournamentBeginsAnewWhileThePlayerLooksOn)
{
    const QString id = QStringLiteral("4100-harbour-sprint");
    // Turns a moment in the backend's seconds into the span that Sleep needs.
    const auto at = [this](qint64 moment) { Sleep(std::chrono::seconds(moment - evening.backend.NowSeconds())); };
    // Only the client is told that he has played; no deed goes to the backend. That is enough to
    // make the fee disappear.
    game.Get<Domain::Tournaments::ITournamentsRepository>()->AddPlayedTournament(id);
    game.Navigation().GoTo(UI::Lobby::Places::tournament, {id}).Forget();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Tournament"), 10s));
    auto& view = game.ViewOf<UI::Tournaments::TournamentView>();
    ASSERT_TRUE(game.PlayUntil([&] { return view.isLoaded(); }, 10s));
    EXPECT_EQ(view.entranceFee(), u"");

    // The next full hour: at 7300 the division gives 2, and (2 + 1) * 3600 is 10800. Exactly on
    // the hour, at 7200, it is also 10800 and not the present moment.
    const qint64 next = (evening.backend.NowSeconds() / 3600 + 1) * 3600;
    at(next - 600);
    ASSERT_TRUE(game.PlayUntil([&] { return view.reminder()->isOffered(); }, 10s));
    view.reminder()->Ask();
    ASSERT_TRUE(game.PlayUntil([&] { return view.reminder()->isSet(); }, 10s));
    // The reminder is filed under the number that the tournament's id begins with.
    const auto* reminder = game.tray->Find(4100);
    ASSERT_TRUE(reminder);
    // firesAt is in milliseconds and next in seconds. The reminder is due 300 s before the start,
    // give or take 2 s.
    EXPECT_NEAR(static_cast<double>(reminder->firesAt) / 1000, static_cast<double>(next - 300), 2);
    at(next);
    // The fee is back without leaving the page, because the entry held only for the round that is
    // over.
    ASSERT_TRUE(game.PlayUntil([&] { return view.entranceFee() == u"100"; }, 20s));

    Do(Deed::Kind::BeginGame, id);
    // This time the backend knows of the entry, and the forced update has to bring it into the
    // page that is already open.
    game.Navigation().GoTo(UI::Lobby::Places::tournament, {.tournamentId = id, .forceUpdateData = true}).Forget();
    ASSERT_TRUE(game.PlayUntil([&] { return view.entranceFee().isEmpty(); }, 10s));
    Sleep(1h);
    EXPECT_TRUE(game.PlayUntil([&] { return view.entranceFee() == u"100"; }, 20s)) << "this one he has not entered";

    game.Navigation().GoTo(UI::Lobby::Places::tournament, {QStringLiteral("4200-captains-cup")}).Forget();
    // The same view now shows another tournament. Both conditions are needed, as isLoaded() may
    // still be true for the one before.
    EXPECT_TRUE(game.PlayUntil([&] { return view.isLoaded() && view.entranceFee() == u"500"; }, 10s));
    EXPECT_EQ(view.looks()->title(), u"Captain's Cup");
}

TEST_F(ContestsTest, ATournamentsRemindersTakeNoOthersPlace)
{
    // Two hours ahead, so that both reminders lie in the future and can be scheduled.
    const qint64 start = evening.backend.NowSeconds() + 7200;
    Domain::Tournaments::TournamentResponse tournament;
    tournament.info.tileData.poolSettings.activeHours = {{start, start + 60}, {start + 3600, start + 3660}};
    struct Case {
        const char* id;
        int first, second;
    };
    // The number that leads the id is used for the first start and the next number for the second:
    // 123 and 124. Without one, counting begins at 1. A number that is taken moves up by 100000,
    // so 2 becomes 100002, 8 becomes 100008 and 10000 becomes 110000.
    for (const Case& one : {Case{"123abc-4", 123, 124}, Case{"harbour", 1, 100002}, Case{"8-sails", 100008, 9},
                            Case{"9999-knots", 9999, 110000}}) {
        SCOPED_TRACE(one.id);
        // Emptied for each case, so that the count of 2 covers this tournament's reminders alone.
        game.tray->CancelAll();
        tournament.id = QString::fromLatin1(one.id);
        game.Get<Domain::Tournaments::TournamentReminders>()->Set(tournament);
        EXPECT_EQ(game.tray->all.size(), 2);
        EXPECT_TRUE(game.tray->IsScheduled(one.first) && game.tray->IsScheduled(one.second));
    }
}

TEST_F(ContestsTest, LeaderboardsKnowThePlayersPlace)
{
    // Set in the backend before the board is asked for, and enough to put him ahead of the others.
    Player().wallet.chips = 20000000;
    const auto board = game.Get<Domain::Leaderboards::ILeaderboardsRepository>()->GetRichestLeaderboard();
    ASSERT_TRUE(game.PlayUntil([&] { return board.IsCompleted(); }, 10s));
    EXPECT_EQ(board.Result().leaderboard.rankings.size(), 100u);
    EXPECT_EQ(board.Result().position.position, 1);
    EXPECT_EQ(board.Result().leaderboard.rankings.front().profile.id, Player().id);
}

TEST_F(ContestsTest, NoPlaceOfARankingIsHiddenByHisOwn)
{
    // So few chips put him behind the hundred places that the list holds, so his own row has to be
    // shown apart from them.
    Player().wallet.chips = 5;
    game.PlayUntil([] { return false; }, 10s);  // at home he is shown around first
    game.Navigation().GoTo(UI::Lobby::Places::leaderboards).Forget();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Leaderboards"), 10s));
    auto& view = game.ViewOf<UI::Leaderboards::LeaderboardsView>();
    view.tabs()->SelectTab(1);
    ASSERT_TRUE(game.PlayUntil([&view] { return view.board()->me()[QStringLiteral("rank")].toInt() > 100; }, 10s));
    game.PlayUntil([] { return false; }, 3s);
    auto* list = view.board()->findChild<UI::Widgets::ListScroller*>();
    auto* mine = list->findChild<UI::Leaderboards::LeaderboardItemView*>();
    // findChild returns the first row below the scroller, so isMe() makes sure that it is his own
    // and not one of the ranking.
    ASSERT_TRUE(mine && mine->isMe());

    const QPointF from = mine->mapToScene(mine->boundingRect().center());
    const auto touch = [&](QEvent::Type type, int way) {
        // way counts upwards, so it is taken off y: 40 means 40 pixels above the middle of his
        // row.
        const QPointF at = from - QPointF(0, way);
        QMouseEvent event(type, at, at, Qt::LeftButton, Qt::LeftButton, Qt::NoModifier);
        QCoreApplication::sendEvent(&game.window, &event);
    };
    touch(QEvent::MouseButtonPress, 0);
    // Several moves, because a press becomes a drag only after some distance. It begins on his own
    // row, which must pass it on to the list.
    for (const int way : {40, 80, 120})
        touch(QEvent::MouseMove, way);
    touch(QEvent::MouseButtonRelease, 120);
    EXPECT_GT(list->Above(), 0) << "it takes part in a drag";

    list->ScrollTo(Qt::BottomEdge, 0.1);
    // The scrolling takes time, and the rows are measured only once they have come to rest.
    game.PlayUntil([] { return false; }, 1s);
    double lowest = 0;
    for (const QQuickItem* row : list->list()->property("contentItem").value<QQuickItem*>()->childItems()) {
        // The content item has other children too, so the cast picks the rows. The lower edge of
        // each is converted to the scroller's coordinates and the largest is kept.
        if (row->isVisible() && qobject_cast<const UI::Leaderboards::LeaderboardItemView*>(row))
            lowest = std::max(lowest, row->mapToItem(list, QPointF(0, row->height())).y());
    }
    // Without a visible row, lowest would stay 0 and the next check would pass without proving
    // anything.
    EXPECT_GT(lowest, 0);
    // At the very end of the list the last place must stop where his own row begins, not slip
    // under it.
    EXPECT_LE(lowest, mine->y());
}

}  // namespace Norvane::App
