#include "app/SelfPlay.h"

#include <QCoreApplication>
#include <QDir>
#include <QElapsedTimer>
#include <QImage>

#include <algorithm>

namespace Norvane::App {

using namespace Games::Tessellar;

namespace {

constexpr Base::Milliseconds frame{50};
constexpr int framesPerMatch = 60 * 60 * 20;  // an hour
constexpr int framesBetweenMoves = 30;
constexpr int framesUntilPicture = 11;
constexpr int settleTime = 800;

/// In the order in which a match shows them.
const QStringList moments = {QStringLiteral("shuffle"), QStringLiteral("first-player"), QStringLiteral("choosing"),
                             QStringLiteral("game"),    QStringLiteral("drawing"),      QStringLiteral("round-end"),
                             QStringLiteral("match-end")};

}  // namespace

SelfPlay::SelfPlay(QQuickWindow& window, Gameplay& table, Base::ManualClock& clock, QString folder)
    : window_(window), table_(table), clock_(clock), folder_(std::move(folder))
{
    QDir().mkpath(folder_);
    for (const QString& moment : moments)
        QFile::remove(FileOf(moment));
}

QString SelfPlay::FileOf(const QString& moment) const
{
    return QStringLiteral("%1/%2-%3.png").arg(folder_).arg(moments.indexOf(moment) + 1).arg(moment);
}

void SelfPlay::PictureWhile(bool lasts, const QString& moment)
{
    // A moment is worth seeing when it is under way, not as it begins.
    int& frames = lasting_[moment];
    frames = lasts ? frames + 1 : 0;
    if (frames >= framesUntilPicture)
        TakePicture(moment);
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
    window_.grabWindow().save(FileOf(moment));
}

void SelfPlay::Look()
{
    const std::size_t onBoard = table_.layout.CurrentState().branches.size()
                                    ? table_.layout.Branch(Direction::East)->JointCount() +
                                          table_.layout.Branch(Direction::West)->JointCount()
                                    : 0;
    const std::vector<Tile*>& hand = table_.seats.MyTiles().Tiles();
    const bool canPlay = std::any_of(hand.begin(), hand.end(), [](const Tile* tile) { return tile->moves.has_value(); });
    const auto& round = table_.roundEndController;
    PictureWhile(!table_.layout.Lead() && table_.tilesPool->FreeTiles() == 0 && hand.empty(), QStringLiteral("shuffle"));
    PictureWhile(table_.gameUI.announces(), QStringLiteral("first-player"));
    PictureWhile(onBoard >= 7 && canPlay, QStringLiteral("game"));
    PictureWhile(table_.boneyard.isOpen(), QStringLiteral("drawing"));
    PictureWhile(round.isShown() && !round.pointsToWin().isEmpty(), QStringLiteral("round-end"));
    PictureWhile(table_.endings.isMatch() && table_.endings.canContinue(), QStringLiteral("match-end"));
}

bool SelfPlay::Play()
{
    Finger finger(table_, std::make_shared<Base::Random>());
    for (int i = 0; i < framesPerMatch && !taken_.contains(QStringLiteral("match-end")); ++i) {
        clock_.Advance(frame);
        QCoreApplication::processEvents();
        Look();
        if (i % framesBetweenMoves == 0)
            finger.Act([this] {
                clock_.Advance(frame);
                if (table_.layout.Lead())
                    TakePicture(QStringLiteral("choosing"));
            });
    }
    return taken_.contains(QStringLiteral("match-end"));
}

}  // namespace Norvane::App
