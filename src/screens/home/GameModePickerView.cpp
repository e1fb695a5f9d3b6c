/*
 * Keeps the wheel of modes and the chosen mode in step. The position runs on without bounds and is
 * brought back to a mode's index only by IndexAt. The choice itself lies in the home repository:
 * letting go of the wheel writes it there, and a change from elsewhere comes back through
 * OnModeChanged and turns the wheel. Drags and animated turns both move through MoveTo, which
 * gives the tick at each mode reached.
 */
#include "screens/home/GameModePickerView.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "ui/audio/AudioService.h"
#include "ui/core/Canvas.h"
#include "ui/vibration/VibrationService.h"
#include "ui/widgets/tooltip/TooltipService.h"

#include <algorithm>
#include <cmath>

namespace Norvane::UI::Home {

namespace {
constexpr double turnSeconds = 0.35;
constexpr double centre = 0.05;  // how near to the middle a mode counts as standing there
constexpr double throwSeconds =
    0.15;  // a thrown wheel turns on as far as it would come in that time, but for one mode at most

QString NameKey(const QString& mode) { return QStringLiteral("GAME_MODE/") + mode.toUpper(); }
}  // namespace

GameModePickerView::GameModePickerView(QQuickItem* parent) : DragArea(parent)
{
    SetHorizontal(true);
    SetCellWidth(260);
}

void GameModePickerView::Construct(Base::Scope& scope)
{
    tweens_ = scope.Resolve<Base::Tweens>();
    home_ = scope.Resolve<Domain::PersistentData::HomePersistentRepository>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    vibration_ = scope.Resolve<Vibration::VibrationService>();
    audio_ = scope.Resolve<Audio::AudioService>();
    tooltips_ = scope.Resolve<Widgets::TooltipService>();
    QStringList keys;
    for (const QString& mode : home_->GameModes)
        keys << NameKey(mode);
    // Before the subscription, as OnModeChanged divides by Count(), the number of these names.
    SetNames(keys);
    Own(home_->Data().GameMode.SafeSubscribe([this](const QString& mode) { OnModeChanged(mode); }));
}

int GameModePickerView::IndexAt(double position) const
{
    const int index = static_cast<int>(std::lround(position)) % Count();
    // The remainder of a negative number is negative: with 5 modes, position -1 gives -1 and so
    // index 4.
    return index < 0 ? index + Count() : index;
}

/// Another board's wheel, or the game itself, may have chosen it.
void GameModePickerView::OnModeChanged(const QString& mode)
{
    const auto& modes = home_->GameModes;
    const int index = static_cast<int>(std::find(modes.begin(), modes.end(), mode) - modes.begin());
    // During a turn its goal counts, not the place the wheel is passing.
    const double heading = turning_.IsActive() ? heading_ : wheelPosition();
    // A mode that is not in the list gives Count(). A drag is left alone, since its end makes a
    // choice of its own.
    if (index == Count() || isDragged_ || IndexAt(heading) == index)
        return;
    double way = index - std::round(heading);
    // Takes off whole rounds, so that the way is at most half a round. With 5 modes, from 4 to
    // index 0: -4 becomes 1, and the wheel turns on to 5, which is index 0 again.
    way -= Count() * std::round(way / Count());
    TurnTo(std::round(heading) + way, !IsVisible());
}

void GameModePickerView::SelectCell(int index)
{
    home_->Data().GameMode = home_->GameModes.at(static_cast<std::size_t>(IndexAt(index)));
}

void GameModePickerView::TurnTo(double position, bool isInstant)
{
    turning_.Kill();
    heading_ = position;
    if (isInstant) {
        // Set by hand, as MoveTo is passed over: an instant turn neither ticks nor vibrates.
        isCentred_ = true;
        SetWheelPosition(position);
        return;
    }
    turning_ =
        tweens_->To([this] { return wheelPosition(); }, [this](double value) { MoveTo(value); }, position, turnSeconds);
    turning_.SetEase(QEasingCurve::OutCubic).BindTo(*this);
}

void GameModePickerView::MoveTo(double position)
{
    SetWheelPosition(position);
    const bool isCentred = std::abs(position - std::round(position)) < centre;
    // Only the step from outside to inside counts, so a wheel resting near a mode does not tick
    // again.
    if (isCentred && !isCentred_ && IsVisible()) {
        vibration_->Light();
        audio_->PlayEffect(QStringLiteral("gameModePicker_modeChange"));
    }
    isCentred_ = isCentred;
}

/// Turns there, and lets everybody know: once, however many modes have passed by.
void GameModePickerView::Choose(double position)
{
    // The turn comes first: when the choice is written, OnModeChanged finds the wheel already
    // heading there and starts no second turn.
    TurnTo(std::round(position), false);
    SelectCell(IndexAt(position));
}

void GameModePickerView::Settle()
{
    // Before the check below, because Choose starts a turn that must be ended here too.
    if (isDragged_) {
        isDragged_ = false;
        Choose(wheelPosition());
    }
    if (turning_.IsActive())
        turning_.Kill(true);
}

bool GameModePickerView::IsVisible() const
{
    const Canvas* canvas = Canvas::Of(*this);
    // The wheel of a board beside the canvas may be visible to Qt, so the middle of the wheel
    // decides. Without a canvas the answer is no.
    const double middle = canvas ? canvas->mapFromItem(this, {width() / 2, 0}).x() : -1;
    return isVisible() && middle >= 0 && middle < Canvas::unitsWide;
}

void GameModePickerView::ShowTooltip(const QPointF& position)
{
    const QString rules = NameKey(home_->Data().GameMode.Value()) + QStringLiteral("_DESCRIPTION");
    tooltips_->Show(position, localization_->GetLocalizedTextByKey(rules));
}

// ---- the finger

bool GameModePickerView::OnPress(const QPointF&) { return turning_.IsActive(); }

void GameModePickerView::OnBeginDrag(const QPointF& position)
{
    turning_.Kill();
    SetIsHeld(true);
    isDragged_ = true;
    dragOrigin_ = position.x();
    positionAtDrag_ = wheelPosition();
    swipe_.Clear();
}

void GameModePickerView::OnDrag(const QPointF& position)
{
    if (!isDragged_)
        return;
    if (swipe_.IsEmpty())
        dragOrigin_ = position.x();  // no jump over the distance that made it a drag
    swipe_.Add(tweens_->GetClock()->Now(), position);
    // A finger going left turns the wheel forward: 130 to the left, with cells of 260, adds 0.5.
    MoveTo(positionAtDrag_ - (position.x() - dragOrigin_) / cellWidth());
}

void GameModePickerView::OnEndDrag(const QPointF& position)
{
    SetIsHeld(false);
    // Settle may have ended the drag already, and then nothing more is chosen.
    if (!std::exchange(isDragged_, false))
        return;
    const double velocity = swipe_.Velocity(tweens_->GetClock()->Now(), position).x();
    // At 2.1 with a velocity of -1040 the throw is -156, or -0.6 of a cell: 2.7, so the wheel goes
    // to 3.
    Choose(wheelPosition() - std::clamp(velocity * throwSeconds / cellWidth(), -1.0, 1.0));
}

}  // namespace Norvane::UI::Home

#include "moc_GameModePickerView.cpp"
