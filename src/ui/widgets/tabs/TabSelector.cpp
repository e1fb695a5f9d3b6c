/*
 * Keeps a selected index and the knob's place in step while tabs are hidden or the strip is
 * resized. Tap refuses input during a change, SelectTab checks the index and plays the sound, and
 * Select makes the change without either check. Subscribers hear of it after the knob has been
 * placed.
 */
#include "ui/widgets/tabs/TabSelector.h"

#include "base/injection/Scope.h"
#include "ui/audio/AudioService.h"

namespace Norvane::UI::Widgets {

TabSelector::TabSelector(QQuickItem* parent) : Widget(parent)
{
    SetAnimationDurationSeconds(0.4);
    connect(this, &TabSelector::tabsChanged, this, &TabSelector::PlaceKnob);
    connect(this, &TabSelector::knobExtraWidthChanged, this, &TabSelector::PlaceKnob);
}

void TabSelector::Construct(Base::Scope& scope)
{
    clock_ = scope.Resolve<Base::Clock>();
    audio_ = scope.Resolve<Audio::AudioService>();
}

bool TabSelector::IsVisibleTab(int index) const
{
    return index >= 0 && index < tabs().size() && !hiddenTabs().contains(index);
}

void TabSelector::PlaceKnob()
{
    const auto visible = static_cast<double>(tabs().size() - hiddenTabs().size());
    if (visible <= 0)
        return;
    int before = 0;
    for (int i = 0; i < selectedTab(); ++i)
        before += IsVisibleTab(i) ? 1 : 0;
    const double slot = width() / visible;
    SetKnobWidth(slot + knobExtraWidth());
    // With a width of 600, three tabs, the first hidden and the last selected, a slot is 300 and
    // one visible tab lies before: 300 * 1.5 - 300 = 150.
    SetKnobOffset(slot * (before + 0.5) - width() / 2);
}

void TabSelector::SelectTab(int index)
{
    if (index == selectedTab() || !IsVisibleTab(index))
        return;
    audio_->PlayEffect(QStringLiteral("leaderboard_toggle"));
    Select(index);
}

void TabSelector::Select(int index)
{
    SetIsChanging(true);
    change_ = clock_->After(Base::Milliseconds(qRound64(animationDurationSeconds() * 1000)),
                            [this] { SetIsChanging(false); });
    SetSelectedTab(index);
    PlaceKnob();
    initialTabIndex_.OnNext(index);
}

void TabSelector::Tap(int index)
{
    if (!isChanging())
        SelectTab(index);
}

void TabSelector::DisableTab(int tabIndex)
{
    // Refusing a tab already hidden keeps the list free of duplicates, on which the counts by
    // subtraction rely.
    if (!IsVisibleTab(tabIndex))
        return;
    SetHiddenTabs(hiddenTabs() + QVariantList{tabIndex});
    setVisible(tabs().size() - hiddenTabs().size() > 1);
    // If the selected tab was the one hidden, the first visible tab takes over, silently; with
    // none left the selection stays.
    for (int i = 0; i < tabs().size() && !IsVisibleTab(selectedTab()); ++i) {
        if (IsVisibleTab(i))
            Select(i);
    }
    PlaceKnob();
}

void TabSelector::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry)
{
    Widget::geometryChange(newGeometry, oldGeometry);
    PlaceKnob();
}

}  // namespace Norvane::UI::Widgets

#include "moc_TabSelector.cpp"
