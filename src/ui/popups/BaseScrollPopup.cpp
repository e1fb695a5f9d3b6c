/*
 * Animates a popup through opening, folding and hiding by tweening its openness, its content's
 * opacity and its own opacity. Show, Hide and Fold each take their sequence from NewSequence, so
 * at most one of them runs at a time. Resizing has a separate tween, resize_, and can run beside
 * them. Taps on children are blocked through takesTaps_ from the start of a close until Show or
 * the end of a fold. Hide ends in Retire, whereas a folded popup stays and can be shown again.
 */
#include "ui/popups/BaseScrollPopup.h"

#include "base/injection/Scope.h"
#include "ui/audio/AudioService.h"

namespace Norvane::UI::Popups {

BaseScrollPopup::BaseScrollPopup(QQuickItem* parent) : Widget(parent)
{
    setOpacity(0);
    SetDuration(0.4);
    EnableDisablerClick(true);
    setFiltersChildMouseEvents(true);
    connect(this, &BaseScrollPopup::contentHeightChanged, this, &BaseScrollPopup::FollowContent);
}

void BaseScrollPopup::Construct(Base::Scope& scope)
{
    tweens_ = scope.Resolve<Base::Tweens>();
    audio_ = scope.Resolve<Audio::AudioService>();
}

Base::Tween BaseScrollPopup::To(double (BaseScrollPopup::*get)() const, void (BaseScrollPopup::*set)(double),
                                double end, double seconds)
{
    return tweens_->To([this, get] { return (this->*get)(); }, [this, set](double value) { (this->*set)(value); }, end,
                       seconds);
}

Base::Sequence BaseScrollPopup::NewSequence(const QString& sound)
{
    // The running sequence is killed first, or an opening and a closing would both write the same
    // values.
    sequence_.Kill();
    sequence_ = tweens_->NewSequence();
    sequence_.BindTo(*this).OnStart([this, sound] { audio_->PlayEffect(sound); });
    return sequence_;
}

void BaseScrollPopup::Show()
{
    isHiding_ = false;
    TakeTaps(true);
    // Only a click that OnDisablerClicked switched off is switched on again; a popup whose owner
    // has disabled it stays that way.
    if (std::exchange(isClosedByTap_, false))
        EnableDisablerClick(true);
    setOpacity(0);
    SetContentOpacity(0);
    SetOpenness(0);
    const double time = duration();
    Base::Sequence show = NewSequence(QStringLiteral("popup_scroll_openning"));
    show.Insert(0, To(&BaseScrollPopup::OpacityNow, &BaseScrollPopup::ChangeOpacity, 1, time))
        .Insert(0, To(&BaseScrollPopup::OpennessNow, &BaseScrollPopup::ChangeOpenness, 1, time))
        .Insert(0.5 * time, To(&BaseScrollPopup::ContentOpacityNow, &BaseScrollPopup::ChangeContentOpacity, 1, time))
        .OnComplete([this] { onScrollOpened_.OnNext(); });
}

void BaseScrollPopup::Hide()
{
    // Repeated calls are dropped until the next Show, so they neither restart the sequence nor
    // replay the sound.
    if (std::exchange(isHiding_, true))
        return;
    TakeTaps(false);
    const double time = duration();
    Base::Sequence hide = NewSequence(QStringLiteral("popup_scroll_closing"));
    hide.Insert(0, To(&BaseScrollPopup::ContentOpacityNow, &BaseScrollPopup::ChangeContentOpacity, 0, 0.2))
        .Insert(0, To(&BaseScrollPopup::OpennessNow, &BaseScrollPopup::ChangeOpenness, 0, time))
        .Insert(0.58 * time, To(&BaseScrollPopup::OpacityNow, &BaseScrollPopup::ChangeOpacity, 0, 0.42 * time))
        .OnComplete([this] {
            onDestroyed_.OnNext();
            Retire();
        });
}

void BaseScrollPopup::Fold(bool shouldFadeOut)
{
    TakeTaps(false);
    const double time = duration();
    Base::Sequence fold = NewSequence(QStringLiteral("popup_scroll_closing"));
    // Without the fade only openness changes, and both opacities stay as they were.
    if (shouldFadeOut) {
        fold.Insert(0, To(&BaseScrollPopup::ContentOpacityNow, &BaseScrollPopup::ChangeContentOpacity, 0, 0.2))
            .Insert(0.58 * time, To(&BaseScrollPopup::OpacityNow, &BaseScrollPopup::ChangeOpacity, 0, 0.42 * time));
    }
    fold.Insert(0, To(&BaseScrollPopup::OpennessNow, &BaseScrollPopup::ChangeOpenness, 0, time)).OnComplete([this] {
        isClosedByTap_ = false;
        EnableDisablerClick(true);
        TakeTaps(true);
        onScrollFolded_.OnNext();
    });
}

void BaseScrollPopup::OnDisablerClicked()
{
    // The second tap of a quick pair does not close what the first one has opened.
    if (!closesOnTapOutside() || contentOpacity() == 0)
        return;
    EnableDisablerClick(false);  // one tap closes once
    isClosedByTap_ = true;
    if (foldInsteadOfHide())
        Fold(true);
    else
        Hide();
}

void BaseScrollPopup::UpdateSize(double newScrollSize)
{
    resize_.Kill();
    resize_ = To(&BaseScrollPopup::ScrollSizeNow, &BaseScrollPopup::ChangeScrollSize, newScrollSize, duration());
    resize_.BindTo(*this).OnComplete([this] { onUpdated_.OnNext(); });
}

void BaseScrollPopup::FollowContent()
{
    // Only a fully unrolled scroll glides to its new height. In other states the height is set at
    // once, without OnUpdated, and the old tween is killed first so that it cannot overwrite it.
    if (openness() == 1) {
        UpdateSize(contentHeight());
        return;
    }
    resize_.Kill();
    SetScrollSize(contentHeight());
}

bool BaseScrollPopup::childMouseEventFilter(QQuickItem*, QEvent* event)
{
    if (takesTaps_)
        return false;
    event->accept();
    return true;
}

}  // namespace Norvane::UI::Popups

#include "moc_BaseScrollPopup.cpp"
