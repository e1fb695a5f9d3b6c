#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "base/time/Clock.h"
#include "ui/core/Widget.h"

#include <QVariant>

namespace Norvane::UI::Audio {
class AudioService;
}

namespace Norvane::UI::Widgets {

/// Tabs side by side with a knob under the selected one. The screen switches its content by the selected index, which
/// counts hidden tabs too. `TabStrip` draws it.
class TabSelector : public Widget {
    Q_OBJECT
    /// The key paths of the captions, in the tabs' order.
    NORVANE_SETTING(QStringList, tabs, SetTabs)
    NORVANE_SETTING(double, knobExtraWidth, SetKnobExtraWidth)
    NORVANE_SETTING(double, animationDurationSeconds, SetAnimationDurationSeconds)
    NORVANE_VALUE(int, selectedTab, SetSelectedTab)
    /// The indices of the tabs that are not there.
    NORVANE_VALUE(QVariantList, hiddenTabs, SetHiddenTabs)
    NORVANE_VALUE(double, knobWidth, SetKnobWidth)
    /// From the strip's middle to the knob's.
    NORVANE_VALUE(double, knobOffset, SetKnobOffset)
    /// The knob is on its way; no tab takes a tap.
    NORVANE_VALUE(bool, isChanging, SetIsChanging)

public:
    explicit TabSelector(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    /// The selected index at once, and every later one.
    Base::Observable<int> InitialTabIndex() const { return initialTabIndex_; }
    void SelectTab(int index);
    /// Hides a tab; with only one left, the whole strip.
    void DisableTab(int tabIndex);

    Q_INVOKABLE void Tap(int index);

protected:
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    void Select(int index);
    bool IsVisibleTab(int index) const;
    void PlaceKnob();

    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Audio::AudioService> audio_;
    Base::Disposable change_;
    Base::BehaviorSubject<int> initialTabIndex_{0};
};

}  // namespace Norvane::UI::Widgets
