/*
 * Runs the rating question and the feedback letter as two sections of one view, with one faded out
 * as the other comes in. Construct resolves the services and opens the question; Yes and a letter
 * that was sent end in Exit, while No swaps the sections. isRatesOpened records which section is
 * up, and Leave relies on it to hide the right one. The section animations share one tween id, so
 * they can be stopped together.
 */
#include "ui/popups/RateUsPopupView.h"

#include "base/injection/Scope.h"
#include "domain/utils/AppVersion.h"

#include <QCoreApplication>

namespace Norvane::UI::Popups {

using namespace Domain::Services::NotificationService;

namespace {
constexpr qint64 nextRateUsAfterDays = 2;
const QString backgroundTween = QStringLiteral("background_tween");
}  // namespace

void RateUsPopupView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    tweens_ = scope.Resolve<Base::Tweens>();
    sendFeedback_ = scope.Resolve<Domain::Support::SendFeedbackUseCase>();
    rateUs_ = scope.Resolve<Domain::PersistentData::RateUsPersistentRepository>();
    notifications_ = scope.Resolve<INotificationService>();
    overlays_ = scope.Resolve<Domain::Services::Overlay::IOverlayManagerService>();
    urls_ = scope.Resolve<Domain::Services::IUrlService>();
    ShowRates();
}

Base::Tween RateUsPopupView::Fade(QQuickItem& section, double opacity, double seconds)
{
    // The lambdas hold the section by reference, so it has to outlive the tween.
    return tweens_
        ->To([&section] { return section.opacity(); }, [&section](double value) { section.setOpacity(value); }, opacity,
             seconds)
        .SetId(backgroundTween)
        .BindTo(*this);
}

Base::Tween RateUsPopupView::Grow(QQuickItem& section, double scale, double seconds)
{
    return tweens_
        ->To([&section] { return section.scale(); }, [&section](double value) { section.setScale(value); }, scale,
             seconds)
        .SetEase(QEasingCurve::InOutSine);
}

void RateUsPopupView::ShowRates()
{
    SetIsRatesOpened(true);
    EnableButtons(true);
    feedbackSection()->setVisible(false);
    rateSection()->setScale(0);
    rateSection()->setOpacity(0);
    Fade(*rateSection(), 1, 0.25);
    Base::Sequence pop = tweens_->NewSequence();
    // Overshoots to 1.15 in 0.15 s and settles at 1 in 0.1 s, which together match the 0.25 s
    // fade.
    pop.Append(Grow(*rateSection(), 1.15, 0.15)).Append(Grow(*rateSection(), 1, 0.1));
    pop.SetId(backgroundTween).BindTo(*this);
}

void RateUsPopupView::HideSection(QQuickItem& section)
{
    // Stops whatever still animates the sections; otherwise an unfinished entrance would go on
    // writing the same opacity and scale as the exit.
    tweens_->KillById(backgroundTween);
    Fade(section, 0, 0.25);
    Base::Sequence pop = tweens_->NewSequence();
    pop.Append(Grow(section, 1.15, 0.1)).Append(Grow(section, 0, 0.15));
    pop.SetId(backgroundTween).BindTo(*this);
}

void RateUsPopupView::Yes()
{
    if (urls_->HasStore())
        urls_->OpenUrl(QStringLiteral("market://details?id=com.norvane.domino"));
    else
        notifications_->ShowToast(ToastType::ImproveFeedback, ToastClass::Confirmation);
    // Recorded whether the store was opened or only thanks were shown.
    rateUs_->Data().LastReviewedVersion = Domain::Utils::VersionIn(QCoreApplication::applicationVersion()).toString();
    Exit();
}

void RateUsPopupView::No()
{
    SetIsRatesOpened(false);
    Fade(*rateSection(), 0, 0.1).OnComplete([this] { rateSection()->setVisible(false); });
    // Made visible and then set to zero opacity before the fade, so the letter does not flash up
    // whole.
    feedbackSection()->setVisible(true);
    feedbackSection()->setOpacity(0);
    Fade(*feedbackSection(), 1, 0.1);
}

// The text is taken by value so that the coroutine owns it across the co_await; Submit has only a
// reference and does not wait.
Base::Task<> RateUsPopupView::SubmitFeedback(QString feedback)
{
    Domain::Support::SendFeedbackCommand command;
    command.content = feedback;
    EnableButtons(false);  // one letter is sent once
    const bool isSent = co_await OrToast(sendFeedback_->Execute(command));
    // Turned on again before the result is looked at, so after a failure the view stays open and
    // the player can try once more.
    EnableButtons(true);
    if (!isSent)
        co_return;
    notifications_->ShowToast(ToastType::ImproveFeedback, ToastClass::Confirmation);
    Exit();
}

void RateUsPopupView::Leave()
{
    const qint64 now = tweens_->GetClock()->DeviceTimeMs() / 1000;
    // A moment in the future, in seconds: now plus 2 * 24 * 60 * 60 = 172800.
    rateUs_->Data().RateUsTimeStamp = now + nextRateUsAfterDays * 24 * 60 * 60;
    EnableButtons(false);
    HideSection(isRatesOpened() ? *rateSection() : *feedbackSection());
    overlays_->ClearCurrentAction();
}

}  // namespace Norvane::UI::Popups

#include "moc_RateUsPopupView.cpp"
