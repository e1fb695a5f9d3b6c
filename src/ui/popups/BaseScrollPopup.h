#pragma once

#include "base/reactive/Subject.h"
#include "base/tween/Tweens.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Audio {
class AudioService;
}

namespace Norvane::UI::Popups {

/// A popup that looks like a scroll: it unrolls, and rolls up again when it closes or when the ground around it is
/// tapped. `ScrollFrame` draws the scroll.
class BaseScrollPopup : public Widget {
    Q_OBJECT
    /// How far it is unrolled, from 0 to 1.
    NORVANE_VALUE(double, openness, SetOpenness)
    NORVANE_VALUE(double, contentOpacity, SetContentOpacity)
    /// The height of what it says.
    NORVANE_SETTING(double, contentHeight, SetContentHeight)
    /// The height that it has for that: it grows and shrinks after its content.
    NORVANE_VALUE(double, scrollSize, SetScrollSize)
    /// Whether a tap around it closes it.
    NORVANE_SETTING(bool, closesOnTapOutside, EnableDisablerClick)
    /// A tap around it rolls it up without ending it.
    NORVANE_SETTING(bool, foldInsteadOfHide, SetFoldInsteadOfHide)
    NORVANE_SETTING(double, duration, SetDuration)

public:
    explicit BaseScrollPopup(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    virtual void Show();
    virtual void Hide();
    void Fold(bool shouldFadeOut);
    void UpdateSize(double newScrollSize);

    Q_INVOKABLE virtual void OnDisablerClicked();

    Base::Observable<Base::Unit> OnScrollOpened() const { return onScrollOpened_; }
    Base::Observable<Base::Unit> OnScrollFolded() const { return onScrollFolded_; }
    /// When it has taken on another size.
    Base::Observable<Base::Unit> OnUpdated() const { return onUpdated_; }
    /// When it has rolled up for good, just before it is gone.
    Base::Observable<Base::Unit> OnDestroyed() const { return onDestroyed_; }

protected:
    /// What rolls up still covers the screen, but nothing in it can be tapped any more.
    void TakeTaps(bool takesTaps) { takesTaps_ = takesTaps; }
    bool TakesTaps() const { return takesTaps_; }
    bool childMouseEventFilter(QQuickItem* receiver, QEvent* event) override;

    const std::shared_ptr<Base::Tweens>& GetTweens() const { return tweens_; }
    const std::shared_ptr<Audio::AudioService>& GetAudio() const { return audio_; }

private:
    void FollowContent();
    Base::Sequence NewSequence(const QString& sound);
    Base::Tween To(double (BaseScrollPopup::*get)() const, void (BaseScrollPopup::*set)(double), double end,
                   double seconds);
    double OpennessNow() const { return openness(); }
    double ContentOpacityNow() const { return contentOpacity(); }
    double ScrollSizeNow() const { return scrollSize(); }
    double OpacityNow() const { return opacity(); }
    void ChangeOpenness(double value) { SetOpenness(value); }
    void ChangeContentOpacity(double value) { SetContentOpacity(value); }
    void ChangeScrollSize(double value) { SetScrollSize(value); }
    void ChangeOpacity(double value) { setOpacity(value); }

    std::shared_ptr<Base::Tweens> tweens_;
    std::shared_ptr<Audio::AudioService> audio_;
    Base::Sequence sequence_;
    Base::Tween resize_;
    bool isHiding_ = false;
    bool isClosedByTap_ = false;
    bool takesTaps_ = true;
    Base::Subject<> onScrollOpened_;
    Base::Subject<> onScrollFolded_;
    Base::Subject<> onUpdated_;
    Base::Subject<> onDestroyed_;
};

}  // namespace Norvane::UI::Popups
