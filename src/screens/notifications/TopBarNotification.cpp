/*
 * Moves a banner in and out and counts down its time. Show slides it down and starts the timer
 * once it has arrived; Hide stops the timer, slides it up and then reports through OnHidden. Close
 * and the actions of derived banners call Work first, which turns off the buttons and the
 * countdown. Construct has to run before the other calls, because it fetches the services that
 * they use.
 */
#include "screens/notifications/TopBarNotification.h"

#include "base/injection/Scope.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/services/AppLifecycleService.h"
#include "screens/notifications/NotificationWords.h"
#include "ui/core/QmlHost.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Notifications {

namespace {

constexpr double slideTime = 0.1;
constexpr double lifeTime = 5;
const QStringList tables = {QStringLiteral("Domino"), QStringLiteral("TournamentDomino"),
                            QStringLiteral("SinglePlayerDomino")};

}  // namespace

TopBarNotification::TopBarNotification(QQuickItem* parent) : Widget(parent)
{
    SetTimeLeft(1);
    EnableButtons(true);
    SetHasTimer(true);
}

void TopBarNotification::Construct(Base::Scope& scope)
{
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    lifecycle_ = scope.Resolve<Domain::Services::AppLifecycleService>();
    host_ = scope.Resolve<QmlHost>();
    tweens_ = scope.Resolve<Base::Tweens>();
    Own(scope.Resolve<Navigation::NavigationService>()->OnCurrentViewControllerChange().SafeSubscribe(
        [this](const Navigation::ViewControllerPtr& screen) {
            SetIsLow(screen && IsLowOn(screen->ControllerName()));
        }));
}

bool TopBarNotification::IsLowOn(const QString& screen) const { return tables.contains(screen); }

void TopBarNotification::SetData(const Notification& notification)
{
    notification_ = notification;
    const NotificationWords words = NotificationWords::Of(notification);
    SetWords(words.key);
    SetWordsValues(words.values);
    const auto sender = notification.Sender();
    SetSender(sender.username.currentUsername);
    // The avatar is optional in a layout, and a notification may come without a sender.
    if (avatar() && !sender.id.isEmpty())
        avatar()->SetData(sender);
}

Base::Tween TopBarNotification::Slide(double end)
{
    // Ends the running slide first, so that two tweens never write the position together. The new
    // one starts from wherever the banner is now, which lets it turn back halfway.
    sliding_.Kill();
    sliding_ = tweens_->To([this] { return position(); }, [this](double next) { SetPosition(next); }, end, slideTime)
                   .SetEase(QEasingCurve::OutQuad)
                   .BindTo(*this);
    return sliding_;
}

void TopBarNotification::Show()
{
    Slide(1).OnComplete([this] { StartTimer(); });
}

void TopBarNotification::StartTimer()
{
    if (!hasTimer())
        return;
    timer_ = tweens_->GetClock()->EachFrame([this](double seconds) {
        // Out of reach, the countdown pauses and keeps what is left; it does not start again from
        // 1.
        if (!IsWithinReach())
            return;
        // The share of five seconds that this frame took: 0.02 s takes off 0.004. The floor at 0
        // makes the exact comparison below work.
        SetTimeLeft(std::max(0.0, timeLeft() - seconds / lifeTime));
        if (timeLeft() == 0)
            Close();
    });
}

bool TopBarNotification::IsGameInFront() const { return lifecycle_->IsInFront(); }

bool TopBarNotification::IsWithinReach() const
{
    if (!IsGameInFront())
        return false;
    // Only the banner's middle is tested. A popup that covers a corner does not stop the clock.
    const QPointF middle = mapToItem(&host_->Root(), QPointF(width() / 2, height() / 2));
    const QQuickItem* above = host_->Root().LayerItem(Layer::Popups)->childAt(middle.x(), middle.y());
    return !above;
}

void TopBarNotification::Hide()
{
    timer_.Dispose();
    // Reported after the slide, so whoever waits for the end does not cut it short.
    Slide(0).OnComplete([this] { onHidden_.OnNext(); });
}

void TopBarNotification::Work()
{
    EnableButtons(false);
    timer_.Dispose();
}

void TopBarNotification::Close()
{
    Work();
    Hide();
}

void TopBarNotification::NavigateToProfile()
{
    if (const QString id = notification_.Sender().id; !id.isEmpty())
        navigator_->GoToOthersProfile(id).Forget();
}

}  // namespace Norvane::UI::Notifications

#include "moc_TopBarNotification.cpp"
