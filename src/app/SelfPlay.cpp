#include "app/SelfPlay.h"

#include <QCoreApplication>
#include <QDir>
#include <QElapsedTimer>
#include <QImage>

#include <cstdio>

namespace Norvane::App {

using namespace Games::Tessellar;

namespace {

constexpr Base::Milliseconds frame{50};
constexpr int framesPerMatch = 60 * 60 * 20;  // an hour
constexpr int framesBetweenMoves = 20;
constexpr int settleTime = 800;

}  // namespace

SelfPlay::SelfPlay(QQuickWindow& window, Gameplay& table, Base::ManualClock& clock, QString folder)
    : window_(window), table_(table), clock_(clock), folder_(std::move(folder))
{
    QDir().mkpath(folder_);
}

void SelfPlay::TakePicture(const QString& moment)
{
    if (taken_.contains(moment))
        return;
    taken_ << moment;
    // The layouts' own motion runs on real time.
    QElapsedTimer passed;
    passed.start();
    while (passed.elapsed() < settleTime)
        QCoreApplication::processEvents(QEventLoop::AllEvents, 20);
    window_.grabWindow().save(QStringLiteral("%1/%2-%3.png").arg(folder_).arg(taken_.size()).arg(moment));
}

void SelfPlay::Look()
{
    const std::size_t onBoard = table_.layout.CurrentState().branches.size()
                                    ? table_.layout.Branch(Direction::East)->JointCount() +
                                          table_.layout.Branch(Direction::West)->JointCount()
                                    : 0;
    if (!table_.layout.Lead() && table_.tilesPool->FreeTiles() == 0 && table_.seats.MyTiles().Tiles().empty())
        TakePicture(QStringLiteral("shuffle"));
    if (table_.gameUI.announces())
        TakePicture(QStringLiteral("first-player"));
    if (onBoard >= 8 && table_.seats.MySeat().Avatar().isOnTurn())
        TakePicture(QStringLiteral("game"));
    if (table_.boneyard.isOpen())
        TakePicture(QStringLiteral("drawing"));
    if (table_.roundEndController.isShown() && !table_.roundEndController.pointsToWin().isEmpty())
        TakePicture(QStringLiteral("round-end"));
    if (table_.endings.isMatch() && table_.endings.canContinue())
        TakePicture(QStringLiteral("match-end"));
}

bool SelfPlay::Play()
{
    Finger finger(table_, std::make_shared<Base::Random>());
    for (int i = 0; i < framesPerMatch && !taken_.contains(QStringLiteral("match-end")); ++i) {
        clock_.Advance(frame);
        QCoreApplication::processEvents();
        Look();
        if (i % framesBetweenMoves == 0)
            finger.Act();
    }
    return taken_.contains(QStringLiteral("match-end"));
}

}  // namespace Norvane::App
