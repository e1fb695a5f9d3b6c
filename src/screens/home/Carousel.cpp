/*
 * Scrolls the boards sideways, brings one to rest in the middle and keeps the saved choice in
 * step. A change of offset reaches OnMoved, which marks the front board and starts the frame loop;
 * OnFrame then swings the boards, settles a coasting drag and ends the loop at rest. Taps, flicks,
 * the wheel and settling lead to SnapTo, which saves the choice before the movement begins.
 * Construct must come before Init, and Init needs at least one board. Unlocking and the tutorial
 * are timed sequences during which isShowing holds off dragging and the wheel.
 */
#include "screens/home/Carousel.h"

#include "base/injection/Scope.h"
#include "domain/analytics/IBrazeService.h"
#include "domain/persistentdata/OnboardingPersistentRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/lobby/MetagameRepository.h"
#include "ui/audio/AudioService.h"
#include "ui/vibration/VibrationService.h"

#include <algorithm>
#include <cmath>

namespace Norvane::UI::Home {

namespace {
constexpr double snapSeconds = 0.4;
constexpr double slowEnoughToSettle = 300;  // units per second
// With three boards 900 apart the whole way is 1800, so settling over 90 units or less gives no
// vibration.
constexpr double unfeltTravel = 0.05;       // of the way through all boards
}  // namespace

Carousel::Carousel(QQuickItem* parent) : ScrollRectEx(parent)
{
    SetHorizontal(true);
    SetVertical(false);
    SetPitch(900);
    SetSwipeThreshold(100);
    SetSwipeElapsedTime(150);
    connect(this, &Carousel::offsetChanged, this, &Carousel::OnMoved);
}

void Carousel::Construct(Base::Scope& scope)
{
    ScrollRectEx::Construct(scope);
    tweens_ = scope.Resolve<Base::Tweens>();
    home_ = scope.Resolve<Domain::PersistentData::HomePersistentRepository>();
    onboarding_ = scope.Resolve<Domain::PersistentData::OnboardingPersistentRepository>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    braze_ = scope.Resolve<Domain::Analytics::IBrazeService>();
    vibration_ = scope.Resolve<Vibration::VibrationService>();
    audio_ = scope.Resolve<Audio::AudioService>();
    metagame_ = scope.Resolve<Lobby::MetagameRepository>();
    // Left in the middle of the show, it is not playing any more.
    Own(Base::Disposable([home = home_] { home->Data().IsCurrentlyPlayingGameBoardAnimation = false; }));
}

void Carousel::Init(std::vector<BaseGameBoardView*> boards, int lastPlayedBoard, int levelBefore)
{
    boards_ = std::move(boards);
    levelSeen_ = levelBefore;
    SetBoardCount(Count());
    SetContentWidth(width() + pitch() * (Count() - 1));
    for (int place = 0; place < Count(); ++place) {
        BaseGameBoardView& board = *boards_[static_cast<std::size_t>(place)];
        board.setX(place * pitch() + (width() - board.width()) / 2);
        connect(contentPanel(), &QQuickItem::heightChanged, &board,
                [this, &board] { board.setHeight(contentPanel()->height()); });
        Own(board.OnBoardClick().SafeSubscribe([this](int index) { MoveToBoard(index); }));
    }
    StandAt(PlaceOf(GetBackboardSavedIndex()));
    FadeIn();
    Own(onboarding_->Data().IsCarouselTutorialDone.SkipLatestValueOnSubscribe().SafeSubscribe([this](bool isDone) {
        if (isDone)
            onTutorialsDone_.OnNext();
    }));
    // The value that is there already is skipped here and handled below, where the show starts
    // from the board played last instead of the saved one.
    auto& newBoard = home_->Data().ShowNewUnlockedGameBoardAnimation;
    Own(newBoard.SkipLatestValueOnSubscribe().SafeSubscribe([this](bool isWanted) {
        if (isWanted)
            PlayUnlockingNextBoardAnimation(GetBackboardSavedIndex());
    }));
    if (newBoard.Value()) {
        PlayUnlockingNextBoardAnimation(lastPlayedBoard);
    } else {
        levelSeen_ = Level();
        PlayCarouselTutorial();
    }
}

void Carousel::FadeIn()
{
    for (BaseGameBoardView* board : boards_)
        tweens_->FromTo([board](double value) { board->SetShown(value); }, 0.0, 1.0, 0.2).BindTo(*board);
}

// ---- which board

int Carousel::PlaceOf(int index) const
{
    // An index names a tier, a place counts the boards that exist. With indices 0, 1 and 3, index
    // 3 stands at place 2 and index 2 gives -1.
    const auto found = std::find_if(boards_.begin(), boards_.end(),
                                    [index](const BaseGameBoardView* board) { return board->Index() == index; });
    return found == boards_.end() ? -1 : static_cast<int>(found - boards_.begin());
}

/// Half the way between two boards belongs to the later one.
int Carousel::NearestTo(double x) const
{
    // At a pitch of 900, 449 gives 0 and 450 gives 1. The clamp catches offsets beyond the ends.
    return std::clamp(static_cast<int>(std::floor(x / pitch() + 0.5)), 0, Count() - 1);
}

/// A board that is there. Who may play no online board yet has none in front; then it is the first.
int Carousel::GetBackboardSavedIndex()
{
    const int stored = home_->Data().BackboardIndex.Value();
    if (PlaceOf(stored) >= 0)
        return stored;
    BaseGameBoardView* first = boards_.front();
    // A stored -1 stays, so that GameBoardGenerator::Generate still picks the highest open board
    // later. A tier that has gone is replaced by the first board.
    if (stored >= 0) {
        home_->Data().BackboardIndex = first->Index();
        first->UpdatePersistentData();
    }
    return first->Index();
}

void Carousel::MoveToBoard(int index)
{
    // SnapTo saves its target at once, so a second tap on a board that is already coming does not
    // start the movement again.
    if (const int place = PlaceOf(index); place >= 0 && index != home_->Data().BackboardIndex.Value())
        SnapTo(place, QEasingCurve::Linear, true);
}

void Carousel::PutInFront(BaseGameBoardView& board)
{
    const int place = PlaceOf(board.Index());
    if (offset().x() != place * pitch())
        SnapTo(place, QEasingCurve::OutQuad, true);
    home_->Data().BackboardIndex = board.Index();
    board.UpdatePersistentData();
}

// ---- moving

void Carousel::StandAt(int place)
{
    snap_.Kill();
    StopGliding();
    isCoasting_ = false;
    SetOffset({place * pitch(), 0});
    OnMoved();
    // OnMoved may have started the frame loop. With lastX_ at the new offset its first velocity is
    // 0, and the jump swings nothing.
    lastX_ = offset().x();  // they have not swung there
}

void Carousel::SnapTo(int place, Base::Ease ease, bool isFelt)
{
    snap_.Kill();
    StopGliding();
    isCoasting_ = false;
    BaseGameBoardView& board = *boards_[static_cast<std::size_t>(place)];
    if (home_->Data().BackboardIndex.Value() != board.Index()) {
        home_->Data().BackboardIndex = board.Index();
        board.UpdatePersistentData();
    }
    snap_ = tweens_->To([this] { return offset().x(); },
                        [this](double x) {
                            SetOffset({x, 0});
                        },
                        place * pitch(), snapSeconds);
    snap_.SetEase(std::move(ease)).BindTo(*this).OnComplete([this, isFelt] {
        if (isFelt)
            vibration_->Light();
    });
}

/// Not quite a whole board further: a flick that has come far already still ends at the next one.
void Carousel::Step(int direction)
{
    // Three boards 900 apart give 600. A flick from 700 aims at 1300, which is nearest to place 1;
    // a full 900 would aim at 1600 and skip to place 2.
    const double way = pitch() * (Count() - 1) / Count();
    SnapTo(NearestTo(offset().x() + direction * way), QEasingCurve::OutQuad, true);
}

void Carousel::OnMoved()
{
    if (boards_.empty())
        return;
    const double range = pitch() * (Count() - 1);
    metagame_->carouselScrollX = range > 0 ? static_cast<float>(offset().x() / range) : 0;
    const int nearest = NearestTo(offset().x());
    // Tested before the loop is started below, so a jump from rest makes no sound.
    if (frames_ && nearest != selectedBoardIndex())
        audio_->PlayEffect(QStringLiteral("board_swing"));
    SetSelectedBoardIndex(nearest);
    for (int place = 0; place < Count(); ++place)
        boards_[static_cast<std::size_t>(place)]->SetIsInFront(place == nearest);
    if (!frames_ && offset().x() != lastX_)
        frames_ = tweens_->GetClock()->EachFrame([this](double seconds) { OnFrame(seconds); });
}

void Carousel::OnFrame(double seconds)
{
    const double x = offset().x();
    // lastX_ moves on only when time has passed; travel in a frame of zero length counts in the
    // next one. 15 units in 1/60 second give 900.
    const double velocity = seconds > 0 ? (x - std::exchange(lastX_, x)) / seconds : 0;
    for (BaseGameBoardView* board : boards_)
        board->PlaySidewaysMoveTween(velocity);
    if (isCoasting_ && std::abs(Velocity().x()) < slowEnoughToSettle) {
        const int nearest = NearestTo(x);
        const double travel = std::abs(nearest * pitch() - x) / (pitch() * std::max(1, Count() - 1));
        SnapTo(nearest, QEasingCurve::OutQuad, travel > unfeltTravel);
    }
    // The boards have been given velocity 0 by now, so the loop may end. Coasting or a running
    // snap keeps it alive even through a frame without movement.
    if (velocity == 0 && !isCoasting_ && !snap_.IsActive())
        frames_.Dispose();
}

// ---- the finger

/// Boards that coast are caught. Where they only settle a tap is a tap, and they stand still for it: what he touches
/// must not slip away under his finger.
bool Carousel::OnPress(const QPointF& position)
{
    if (!snap_.IsActive())
        return ScrollRectEx::OnPress(position);
    // Paused, not killed: losing the mouse grab plays it on to its board, while a drag kills it.
    snap_.Pause();
    return false;
}

bool Carousel::childMouseEventFilter(QQuickItem* receiver, QEvent* event)
{
    if (event->type() == QEvent::UngrabMouse)  // the finger has gone, or begun to drag
        snap_.Play();
    return ScrollRectEx::childMouseEventFilter(receiver, event);
}

void Carousel::mouseUngrabEvent()
{
    snap_.Play();
    ScrollRectEx::mouseUngrabEvent();
}

void Carousel::OnBeginDrag(const QPointF& position)
{
    snap_.Kill();
    isCoasting_ = false;
    dragStart_ = GetClock()->Now();
    SetIsHeld(true);
    ScrollRectEx::OnBeginDrag(position);
}

void Carousel::OnDrag(const QPointF& position)
{
    if (!isShowing())
        ScrollRectEx::OnDrag(position);
}

void Carousel::OnEndDrag(const QPointF& position)
{
    SetIsHeld(false);
    ScrollRectEx::OnEndDrag(position);
    if (isShowing()) {
        StopGliding();
        return;
    }
    const double velocity = Velocity().x();
    const auto elapsed = GetClock()->Now() - dragStart_;
    // With the constructor's values, 120 ms at 800 units per second is a flick; 400 ms at the same
    // speed coasts.
    if (elapsed <= Base::Milliseconds(swipeElapsedTime()) && std::abs(velocity) > swipeThreshold()) {
        Step(velocity > 0 ? 1 : -1);
        return;
    }
    isCoasting_ = true;
    // If the finger rested before it let go, the loop has stopped, and without movement OnMoved
    // does not start it again. OnFrame is needed to settle the boards.
    if (!frames_)
        frames_ = GetClock()->EachFrame([this](double seconds) { OnFrame(seconds); });
}

void Carousel::wheelEvent(QWheelEvent* event)
{
    const QPoint notches = event->angleDelta();
    // A sideways turn goes before an upright one; -120 moves towards the next board. Turns during
    // a snap are dropped, so a fast wheel does not pile up steps.
    const int turn = notches.x() != 0 ? notches.x() : notches.y();
    if (turn != 0 && !snap_.IsActive() && !isShowing())
        Step(turn < 0 ? 1 : -1);
}

// ---- what is shown to the player

int Carousel::Level() const
{
    const auto xp = user_->Xp().Latest();
    return xp ? xp->level : 0;
}

/// The highest board that his level has opened since he was here last.
BaseGameBoardView* Carousel::FindNewBoard()
{
    const int level = Level();
    // The level counts as seen from now on, so a second call at the same level finds nothing. From
    // level 3 to 10, boards opening at 5 and 10 both match, and the later one in the list wins.
    const int before = std::exchange(levelSeen_, level);
    BaseGameBoardView* newest = nullptr;
    for (BaseGameBoardView* board : boards_) {
        const int opensAt = board->Pools().MinimumLevel();
        if (before < opensAt && opensAt <= level)
            newest = board;
    }
    return newest;
}

void Carousel::PlayUnlockingNextBoardAnimation(int lastPlayedBoard)
{
    auto& stored = home_->Data();
    // Read before FindNewBoard overwrites it.
    const int levelBefore = levelSeen_;
    BaseGameBoardView* board = FindNewBoard();
    if (!board) {
        stored.ShowNewUnlockedGameBoardAnimation = false;
        PlayCarouselTutorial();
        return;
    }
    show_.Kill();
    SetIsShowing(true);
    stored.IsCurrentlyPlayingGameBoardAnimation = true;
    stored.UserLevel = levelBefore;  // who leaves before the end sees it the next time
    // Generate may have saved the new board already. MoveToBoard would then do nothing, so the
    // choice goes back to the old board first.
    stored.BackboardIndex = PlaceOf(lastPlayedBoard) >= 0 ? lastPlayedBoard : boards_.front()->Index();
    StandAt(PlaceOf(stored.BackboardIndex.Value()));
    board->LockBoard();
    show_ = tweens_->NewSequence();
    // The snap takes 0.4 seconds and fits into the 0.5 before the lock opens, 1.85 seconds after
    // the start.
    show_.AppendInterval(1.35)
        .AppendCallback([this, board] { MoveToBoard(board->Index()); })
        .AppendInterval(0.5)
        .AppendCallback([board] { board->UnlockBoard(); })
        .BindTo(*this)
        .OnComplete([this] {
            home_->Data().UserLevel = Level();
            home_->Data().ShowNewUnlockedGameBoardAnimation = false;
            home_->Data().IsCurrentlyPlayingGameBoardAnimation = false;
            SetIsShowing(false);
            PlayCarouselTutorial();
        });
}

void Carousel::PlayCarouselTutorial()
{
    if (onboarding_->AreOnBoardingsTutorialsDone())
        return;
    show_.Kill();
    SetIsShowing(true);
    show_ = tweens_->NewSequence();
    show_.AppendInterval(0.65).BindTo(*this).OnComplete([this] {
        // Input is free before the flag is set, since setting it fires OnTutorialsDone through the
        // subscription in Init.
        SetIsShowing(false);
        onboarding_->Data().IsCarouselTutorialDone = true;
        braze_->SendEvent(QStringLiteral("TutorialCompleted")).Forget();
    });
}

}  // namespace Norvane::UI::Home

#include "moc_Carousel.cpp"
