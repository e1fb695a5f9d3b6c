/*
 * Turns notifications tapped on the device into actions inside the game. Take empties the device's
 * list and passes each entry to Handle, which may hand a duel invitation straight to the banners
 * and may store a destination in way_. LeadOn runs that stored step only when the current screen
 * belongs to the lobby side. It is tried right after a take and again after screen changes, so a
 * destination can outlast the start or a running game. There is one way_ for all entries, and a
 * later destination replaces an earlier one.
 */
#include "screens/notifications/TappedNotifications.h"

#include "base/json/Serialization.h"
#include "base/time/Clock.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/notifications/PushNotificationDeeplink.h"
#include "domain/services/LinkInbox.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/notifications/TopBarNotificationService.h"
#include "screens/profile/ProfilePlaces.h"
#include "ui/navigation/InGameScreens.h"
#include "ui/navigation/NavigationService.h"

#include <QUrl>

namespace Norvane::UI::Notifications {

using Domain::Notifications::PushNotificationDeeplink;

namespace {

// Empty text gives a default JsonValue and never reaches the parser, so a link without a payload
// is no error.
Base::JsonValue ParsePayload(const QString& json)
{
    return json.isEmpty() ? Base::JsonValue() : Base::ParseJson(json.toUtf8());
}

}  // namespace

TappedNotifications::TappedNotifications(std::shared_ptr<Domain::Notifications::IDeviceNotifications> device,
                                         std::shared_ptr<Navigation::NavigationService> navigation,
                                         std::shared_ptr<TopBarNotificationService> banners,
                                         std::shared_ptr<Domain::Services::LinkInbox> links,
                                         std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                                         std::shared_ptr<Domain::Analytics::IFirebaseAnalyticsRepository> analytics,
                                         std::shared_ptr<Base::Clock> clock)
    : device_(std::move(device)),
      navigation_(std::move(navigation)),
      banners_(std::move(banners)),
      links_(std::move(links)),
      user_(std::move(user)),
      analytics_(std::move(analytics)),
      clock_(std::move(clock))
{
    // Waits for the end of the frame, so that LeadOn judges the screen on which a chain of changes
    // has come to rest, not one passed on the way.
    Own(navigation_->OnCurrentViewControllerChange().SafeSubscribe([this] {
        settling_ = clock_->AtEndOfFrame([this] { LeadOn(); });  // a way leads over several screens
    }));
    Own(device_->OnTapped().SafeSubscribe([this] { Take(); }));
    Own(user_->Profile().Take(1).SafeSubscribe([this] { Take(); }));
}

void TappedNotifications::Take()
{
    for (const Notification& notification : device_->TakeTapped()) {
        if (notification.id > 0)  // a reminder of the game's own
            analytics_->SendEvent(QStringLiteral("notification_open"), {{QStringLiteral("id"), notification.id}});
        // The try is inside the loop: one unreadable notification is logged, and those after it
        // are still handled.
        try {
            Handle(notification);
        } catch (const Base::Exception& error) {
            Base::Log::Warning(QStringLiteral("a notification leads nowhere: ") + error.Message());
        }
    }
    device_->CancelAllDisplayed();
    // A player who is in the lobby already may cause no screen change, so the way is tried here at
    // once.
    LeadOn();
}

void TappedNotifications::Handle(const Notification& notification)
{
    // Goes first, so that a deeplink with a path overrides the way that the push data has set.
    HandlePush(notification);
    if (notification.deeplink.isEmpty())
        return;
    const auto link = Base::FromJsonText<PushNotificationDeeplink>(notification.deeplink.toUtf8());
    const Domain::DeepLink::DeepLink target{link.PATH, ParsePayload(link.PAYLOAD)};
    if (!link.PATH.isEmpty())
        way_ = [this, target] { links_->Receive(target); };
}

void TappedNotifications::HandlePush(const Notification& notification)
{
    const Base::OrderedMap<QString, QString>& push = notification.push;
    const QString* data = push.Find(QStringLiteral("data"));
    if (data && push.Get(QStringLiteral("type")) == u"GameInviteSent") {
        // The device has noted by its own clock when it came.
        const qint64 age = notification.firesAt > 0 ? (clock_->DeviceTimeMs() - notification.firesAt) / 1000 : 0;
        const auto invitation = Base::FromJsonText<TopBarNotificationService::Invitation>(data->toUtf8());
        // The age is in whole seconds: 90500 ms since firesAt gives 90. A device clock that was
        // set back would give a negative age, which counts as 0.
        banners_->OnInviteReceived(invitation, std::max<qint64>(0, age));
    }
    if (const QString* path = push.Find(QStringLiteral("path")))
        LeadTo(QUrl::fromPercentEncoding(path->toUtf8()));
}

void TappedNotifications::LeadTo(const QString& path)
{
    if (path.contains(u"MyAchievements")) {
        way_ = [this] {
            navigation_->CloseAllModals();
            const Profile::NavigateToProfileData achievements{user_->UserId(), false, true};
            navigation_->GoTo(Profile::Places::myProfile, achievements).Forget();
        };
        return;
    }
    Domain::DeepLink::DeepLink target{path, {}};
    if (path.contains(u"Tournament/")) {
        Domain::Tournaments::TournamentViewPayload payload;
        // Takes what follows the last slash: "Tournament/42" gives "42".
        payload.tournamentId = path.section(QLatin1Char('/'), -1);
        target = {Lobby::Places::tournament.Path(), Base::ToJson(payload)};
    }
    way_ = [this, target] { links_->Receive(target); };
}

void TappedNotifications::LeadOn()
{
    const auto screen = navigation_->CurrentViewController();
    // The scene's root alone is there while the start still runs.
    const bool isInLobby = screen && screen->Parent() && !Navigation::IsInGame(screen->ControllerName());
    // The exchange empties way_ before the step runs. The step may change screens and so bring
    // LeadOn back, which must not find the same way again.
    if (way_ && isInLobby)
        std::exchange(way_, nullptr)();
}

}  // namespace Norvane::UI::Notifications
