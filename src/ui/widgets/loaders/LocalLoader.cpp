/*
 * Holds a loader back for a while, and once it has appeared keeps it for a minimum time. Show and
 * Hide each cancel the other's timer. The time of appearance links them: while it is set, the
 * loader counts as being there.
 */
#include "ui/widgets/loaders/LocalLoader.h"

#include "base/injection/Scope.h"

namespace Norvane::UI::Widgets {

LocalLoader::LocalLoader(QQuickItem* parent) : LoaderBase(parent)
{
    SetDuration(0.25);
    SetShowDelay(700);
}

void LocalLoader::Construct(Base::Scope& scope) { tweens_ = scope.Resolve<Base::Tweens>(); }

void LocalLoader::Fade(double end)
{
    fading_.Kill();
    fading_ = tweens_->To([this] { return alpha(); }, [this](double value) { SetAlpha(value); }, end, duration())
                  .BindTo(*this);
}

void LocalLoader::Show()
{
    if (std::exchange(isShown_, true))
        return;
    hideTimer_.Dispose();
    if (!appearedAt_)  // else it is still there from the last time
        showTimer_ = tweens_->GetClock()->After(Base::Milliseconds(showDelay()), [this] { OnShowTimerElapsed(); });
}

void LocalLoader::OnShowTimerElapsed()
{
    appearedAt_ = tweens_->GetClock()->Now();
    Fade(1);
}

void LocalLoader::Hide(bool instant)
{
    // A Hide without a Show before it changes nothing, and a repeated one does not restart the
    // timer.
    if (!std::exchange(isShown_, false))
        return;
    showTimer_.Dispose();
    if (!appearedAt_)
        return;
    // Having appeared at 1000 and been hidden at 1200, it stays for 1000 + 600 - 1200 = 400 more
    // milliseconds. Even an instant Hide waits for this; it skips just the fade.
    const Base::Milliseconds left = *appearedAt_ + MinLifetime - tweens_->GetClock()->Now();
    if (left < Base::Milliseconds(0))
        OnHideTimerElapsed(instant);
    else
        hideTimer_ = tweens_->GetClock()->After(left, [this, instant] { OnHideTimerElapsed(instant); });
}

void LocalLoader::OnHideTimerElapsed(bool instant)
{
    appearedAt_.reset();
    Fade(0);
    if (instant)
        fading_.Complete();
}

}  // namespace Norvane::UI::Widgets

#include "moc_LocalLoader.cpp"
