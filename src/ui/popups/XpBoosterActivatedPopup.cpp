/*
 * Plays the entrance of an activated booster as one timed sequence, holds it for three seconds and
 * fades it out. Show builds the sequence, whose last step calls Hide; a tap may call Hide earlier,
 * and isHiding_ lets only the first call through.
 */
#include "ui/popups/XpBoosterActivatedPopup.h"

#include "base/injection/Scope.h"
#include "ui/audio/AudioService.h"
#include "ui/widgets/rewards/BoosterPicture.h"

namespace Norvane::UI::Popups {

namespace {

constexpr double intervalBeforeDeactivate = 3;

}  // namespace

void XpBoosterActivatedPopup::Construct(Base::Scope& scope)
{
    tweens_ = scope.Resolve<Base::Tweens>();
    audioService_ = scope.Resolve<Audio::AudioService>();
}

// Setter takes const double& because a member pointer must match the property setters' signature
// exactly.
Base::Tween XpBoosterActivatedPopup::Change(Setter set, double from, double to, double seconds)
{
    return tweens_->FromTo([this, set](double value) { (this->*set)(value); }, from, to, seconds);
}

void XpBoosterActivatedPopup::Show(const QString& clientPreviewUrl)
{
    using Self = XpBoosterActivatedPopup;
    audioService_->PlayEffect(QStringLiteral("xp_booster_activated_animation"));
    SetBoosterPicture(Widgets::BoosterPicture(clientPreviewUrl));
    SetIsGlowTurning(true);
    setOpacity(0);
    sequence_ = tweens_->NewSequence();
    // Insert places a step at an absolute second. The text's settling ends last, at 0.7 + 0.075 =
    // 0.775 s; then skipping opens, and Hide follows three seconds later.
    sequence_.Insert(0, tweens_->FromTo([this](double value) { setOpacity(value); }, 0.0, 1.0, 0.4))
        .Insert(0.4, Change(&Self::SetBoosterScale, 0, 1.15, 0.15))
        .Insert(0.4, Change(&Self::SetTextScale, 0, 1.15, 0.15))
        .Insert(0.4, Change(&Self::SetGlowOpacity, 0, 1, 0.15))
        .Insert(0.55, Change(&Self::SetBoosterScale, 1.15, 1, 0.075))
        .Insert(0.55, Change(&Self::SetGlowScale, 0, 1, 0.15))
        .Insert(0.7, Change(&Self::SetTextScale, 1.15, 1, 0.075))
        .AppendCallback([this] { SetCanSkip(true); })
        .AppendInterval(intervalBeforeDeactivate)
        .AppendCallback([this] { Hide(); });
    sequence_.BindTo(*this);
}

void XpBoosterActivatedPopup::Hide()
{
    if (std::exchange(isHiding_, true))
        return;
    // Without this, an early Hide would leave the remaining steps running against the fade.
    sequence_.Kill();
    SetCanSkip(false);
    SetIsGlowTurning(false);
    tweens_->To([this] { return opacity(); }, [this](double value) { setOpacity(value); }, 0, 0.4).BindTo(*this);
    // Waits 0.5 s, a little longer than the 0.4 s fade, before telling observers and retiring.
    end_ = tweens_->GetClock()->After(Base::Milliseconds(500), [this] {
        onDestroyed_.OnNext();
        Retire();
    });
}

}  // namespace Norvane::UI::Popups

#include "moc_XpBoosterActivatedPopup.cpp"
