/*
 * Opens and closes a report popup in three steps: the whole fades in, the scroll unrolls, the
 * content fades in, and closing runs them backwards. One sequence at a time drives all three
 * values. Reporting is possible only after an option has been chosen, and each Show or Hide takes
 * that permission back.
 */
#include "ui/widgets/reportuser/ReportUserPopup.h"

#include "ui/audio/AudioService.h"

namespace Norvane::UI::Widgets {

ReportUserPopup::ReportUserPopup(QQuickItem* parent) : BaseScrollPopup(parent)
{
    SetDuration(0.6);
    setVisible(false);
}

void ReportUserPopup::Construct(Base::Scope& scope)
{
    BaseScrollPopup::Construct(scope);
    if (dropdownMenu())
        Own(dropdownMenu()->OnOptionChange().SafeSubscribe([this] { SetCanReport(true); }));
}

Base::Tween ReportUserPopup::Fade(void (ReportUserPopup::*set)(double), double from, double to)
{
    // Each step takes 0.33 of the duration: with 0.6 seconds that is 0.198, so the three together
    // last just under the whole.
    return GetTweens()->FromTo([this, set](double value) { (this->*set)(value); }, from, to, duration() * 0.33);
}

Base::Sequence ReportUserPopup::NewSequence(const QString& sound)
{
    GetAudio()->PlayEffect(sound);
    // Show and Hide move the same values, so the earlier sequence must end before the new one
    // begins.
    sequence_.Kill();
    sequence_ = GetTweens()->NewSequence();
    sequence_.BindTo(*this);
    return sequence_;
}

void ReportUserPopup::Show()
{
    setVisible(true);
    setOpacity(0);
    SetContentOpacity(0);
    SetOpenness(0);
    SetCanReport(false);
    TakeTaps(true);
    EnableDisablerClick(true);
    NewSequence(QStringLiteral("popup_scroll_openning"))
        .Append(Fade(&ReportUserPopup::FadeWhole, 0, 1))
        .Append(Fade(&ReportUserPopup::Unroll, 0, 1))
        .Append(Fade(&ReportUserPopup::FadeContent, 0, 1));
}

void ReportUserPopup::Hide()
{
    SetCanReport(false);
    TakeTaps(false);
    EnableDisablerClick(false);
    // Each step starts from the present value, so closing a popup that is only half open does not
    // make it jump to fully open first.
    NewSequence(QStringLiteral("popup_scroll_closing"))
        .Append(Fade(&ReportUserPopup::FadeContent, contentOpacity(), 0))
        .Append(Fade(&ReportUserPopup::Unroll, openness(), 0))
        .Append(Fade(&ReportUserPopup::FadeWhole, opacity(), 0))
        .OnComplete([this] { setVisible(false); });
}

void ReportUserPopup::OnDisablerClicked()
{
    if (closesOnTapOutside())
        Hide();
}

void ReportUserPopup::Report()
{
    if (canReport())
        onReport_.OnNext();
}

}  // namespace Norvane::UI::Widgets

#include "moc_ReportUserPopup.cpp"
