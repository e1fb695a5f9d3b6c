/*
 * Plays a match without a user and photographs its stages. Play repeats two steps until the end is
 * pictured or an hour of match time is up: Pass lets the manual clock follow real time multiplied
 * by speed_, and Look checks the present screen, takes the pictures that are due and makes a move.
 * Moments and moves are timed by that clock; real time counts only for pacing and for letting
 * layouts settle. taken_ both prevents second pictures and tells Play when to stop.
 */
#include "app/SelfPlay.h"

#include "base/injection/Scope.h"
#include "screens/match/LevelUpAnimation.h"
#include "screens/match/MatchSummaryView.h"
#include "screens/match/TableStage.h"
#include "ui/core/QmlHost.h"
#include "ui/navigation/NavigationService.h"
#include "ui/popups/PlayerTimeoutPopup.h"

#include <QCoreApplication>
#include <QDir>
#include <QImage>
#include <QThread>

#include <algorithm>

namespace Norvane::App {

using namespace Games::Tessellar;

namespace {

constexpr Base::Milliseconds frame{50};
constexpr Base::Milliseconds betweenMoves{1500};
constexpr Base::Milliseconds untilPicture{550};
constexpr auto longestMatch = std::chrono::hours(1);
constexpr int settleTime = 450;

/// In the order in which a match shows them. A training match has no search and no summary.
const QStringList moments = {QStringLiteral("matchmaking"), QStringLiteral("shuffle"),   QStringLiteral("first-player"),
                             QStringLiteral("choosing"),    QStringLiteral("game"),      QStringLiteral("drawing"),
                             QStringLiteral("round-end"),   QStringLiteral("match-end"), QStringLiteral("new-level"),
                             QStringLiteral("summary")};

}  // namespace

SelfPlay::SelfPlay(QQuickWindow& window, Base::Scope& scope, Base::ManualClock& clock, int speed, QString folder)
    : window_(window),
      host_(scope.Resolve<UI::QmlHost>()),
      navigation_(scope.Resolve<UI::Navigation::NavigationService>()),
      stage_(scope.Resolve<Games::Match::TableStage>()),
      clock_(clock),
      speed_(speed),
      folder_(std::move(folder))
{
    QDir().mkpath(folder_);
    // Pictures of an earlier run must not pass for this one's, as a match need not reach every
    // moment.
    for (const QString& moment : moments)
        QFile::remove(FileOf(moment));
    passed_.start();
}

QString SelfPlay::FileOf(const QString& moment) const
{
    // The number is the place in moments counted from one, so game gives 5-game.png and summary
    // 10-summary.png.
    return QStringLiteral("%1/%2-%3.png").arg(folder_).arg(moments.indexOf(moment) + 1).arg(moment);
}

// since_ keeps when the condition was first seen to hold and forgets it once it fails, so the 550
// ms must be unbroken: seen from 1000 on, the picture comes at 1550 at the earliest.
void SelfPlay::PictureWhile(bool lasts, const QString& moment)
{
    // A moment is worth seeing when it is under way, not as it begins.
    if (!lasts)
        since_.erase(moment);
    else if (clock_.Now() - since_.try_emplace(moment, clock_.Now()).first->second >= untilPicture)
        TakePicture(moment);
}

void SelfPlay::TakePicture(const QString& moment)
{
    if (taken_.contains(moment))
        return;
    taken_ << moment;
    // The layouts' own motion runs on real time; the match stands still meanwhile.
    QElapsedTimer settling;
    settling.start();
    while (settling.elapsed() < settleTime)
        QCoreApplication::processEvents(QEventLoop::AllEvents, 20);
    window_.grabWindow().save(FileOf(moment));
    // Without a new starting point the settling time would count as match time: 450 ms at speed 10
    // would make the clock jump by 4500.
    passed_.restart();
    passedFrom_ = clock_.Now();
}

void SelfPlay::Pass()
{
    QCoreApplication::processEvents();
    // Reckoned from the last starting point, so remainders are not lost. At speed 10, 12 ms make
    // 120 due: two frames bring the clock to 100, and the other 20 wait.
    const Base::Milliseconds due = passedFrom_ + Base::Milliseconds(passed_.elapsed() * speed_);
    if (clock_.Now() + frame > due)
        QThread::msleep(1);
    while (clock_.Now() + frame <= due)
        clock_.Advance(frame);
}

QString SelfPlay::Screen() const
{
    const auto screen = navigation_->CurrentViewController();
    return screen && screen->GetView() ? screen->ControllerName() : QString();
}

void SelfPlay::LookAtTable(Gameplay& table)
{
    // Branches are asked for only once there are some; the count is the joints on both arms.
    const std::size_t onBoard =
        table.layout.CurrentState().branches.size()
            ? table.layout.Branch(Direction::East)->JointCount() + table.layout.Branch(Direction::West)->JointCount()
            : 0;
    const std::vector<Tile*>& hand = table.seats.MyTiles().Tiles();
    const bool canPlay =
        std::any_of(hand.begin(), hand.end(), [](const Tile* tile) { return tile->moves.has_value(); });
    const auto& round = table.roundEndController;
    const int counted = round.property("winnerScore").value<QObject*>()->property("score").toInt();
    PictureWhile(!table.layout.Lead() && table.tilesPool->FreeTiles() == 0 && hand.empty(), QStringLiteral("shuffle"));
    PictureWhile(table.gameUI.announces(), QStringLiteral("first-player"));
    PictureWhile(onBoard >= 7 && canPlay, QStringLiteral("game"));
    PictureWhile(table.boneyard.isOpen(), QStringLiteral("drawing"));
    PictureWhile(round.isShown() && counted > 0, QStringLiteral("round-end"));
    PictureWhile(table.endings.isMatch() && table.endings.canContinue(), QStringLiteral("match-end"));
}

void SelfPlay::LookAtSummary()
{
    const auto* summary =
        qobject_cast<Games::Match::MatchSummaryView*>(navigation_->CurrentViewController()->GetView());
    // Pictured at once, not through PictureWhile, because Close ends it in the same step.
    if (auto* newLevel = summary->findChild<Games::Match::LevelUpAnimation*>(); newLevel && newLevel->canContinue()) {
        TakePicture(QStringLiteral("new-level"));
        newLevel->Close();
    }
    PictureWhile(summary->areButtonsShown(), QStringLiteral("summary"));
}

void SelfPlay::Act(Gameplay& table)
{
    if (clock_.Now() < nextMove_)
        return;
    nextMove_ = clock_.Now() + betweenMoves;
    // Pictures take time, and a bot may have taken over.
    if (auto* absence = host_->Root().findChild<UI::Popups::PlayerTimeoutPopup*>())
        absence->Return();
    // Pass does not run during Finger's work, so this callback moves the clock on by itself. The
    // picture of choosing waits for a lead tile on the table.
    Finger(table, std::make_shared<Base::Random>()).Act([this, &table] {
        clock_.Advance(frame);
        if (table.layout.Lead())
            TakePicture(QStringLiteral("choosing"));
    });
}

void SelfPlay::Look()
{
    const QString screen = Screen();
    PictureWhile(screen == u"Matchmaking", QStringLiteral("matchmaking"));
    if (screen == u"MatchSummary")
        LookAtSummary();
    if (screen == u"Domino" || screen == u"SinglePlayerDomino") {
        LookAtTable(stage_->Table());
        Act(stage_->Table());
    }
}

bool SelfPlay::Play()
{
    const auto hasEnded = [this] {
        // The match-end picture ends only a training match; online, play goes on through it to the
        // summary.
        return taken_.contains(QStringLiteral("summary")) ||
               (Screen() == u"SinglePlayerDomino" && taken_.contains(QStringLiteral("match-end")));
    };
    while (clock_.Now() < longestMatch && !hasEnded()) {
        Pass();
        Look();
    }
    return hasEnded();
}

}  // namespace Norvane::App
