/*
 * Connects the lobby's frame to the news that MetagameViewModel gathers. Construct resolves the
 * services and then subscribes, and each piece of news ends as a badge or animation on the
 * navigation bar, a tooltip notification, a popup or a number for the layout. The admin bonus
 * takes the longest way: its signal starts a short delay, the delay queues an overlay action, and
 * the action looks at the bonus once more before it opens the screen.
 */
#include "screens/lobby/MetagameView.h"

#include "base/injection/Scope.h"
#include "base/time/Clock.h"
#include "domain/ads/IAdsService.h"
#include "domain/bonuses/IAdminBonusRepository.h"
#include "domain/notifications/ITooltipNotificationService.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/services/overlay/OverlayAction.h"
#include "screens/lobby/LeadTo.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/lobby/MetagameRepository.h"
#include "screens/lobby/MetagameViewModel.h"
#include "ui/audio/AudioService.h"

#include <algorithm>

namespace Norvane::UI::Lobby {

namespace {
/// The player sees where he is before anything lies over it, and a link that he has come by has led him on.
constexpr Base::Milliseconds untilFirstOffer{300};
}  // namespace

// The members are filled before FollowChallenges and FollowNews run, because the handlers use them
// and a stream that already holds a value may call its handler at once.
void MetagameView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    clock_ = scope.Resolve<Base::Clock>();
    vm_ = scope.Instantiate<MetagameViewModel>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    ads_ = scope.Resolve<Domain::Ads::IAdsService>();
    tooltips_ = scope.Resolve<Domain::Notifications::ITooltipNotificationService>();
    notifications_ = scope.Resolve<Domain::Services::NotificationService::INotificationService>();
    overlays_ = scope.Resolve<Domain::Services::Overlay::IOverlayManagerService>();
    adminBonus_ = scope.Resolve<Domain::Bonuses::IAdminBonusRepository>();

    LeadTo(Places::chats, *scope.Resolve<Navigation::NavigationService>(), *chatsButton(),
           [this] { return navigator_->GoToChats(); });
    // Turns the carousel's 0 to 1 into a shift of 0.5 to -0.5: 0.25 gives 0.25 and 1 gives -0.5.
    // Positions beyond the ends are clamped, so 1.2 gives -0.5 too. Exactly 0 is passed over and
    // leaves the shift as it was.
    Own(scope.Resolve<MetagameRepository>()->carouselScrollX.SafeSubscribe([this](float position) {
        if (position != 0)  // before the carousel has a place
            SetBackgroundShift(0.5 - std::clamp(position, 0.0F, 1.0F));
    }));
    FollowChallenges();
    FollowNews();
    ads_->DestroyBanner();
    scope.Resolve<Audio::AudioService>()->PlayAmbient(QStringLiteral("metagame"));
}

void MetagameView::Show()
{
    View::Show();
    // Done again at each showing, as a banner may have come up since Construct.
    ads_->DestroyBanner();
}

void MetagameView::FollowChallenges()
{
    // An amount of 3 shows the badge "3" and adds the tooltip; 0 takes both away.
    Own(vm_->Data.readyChallengesAmount.SafeSubscribe([this](int amount) {
        if (amount > 0)
            navigationBar()->ShowBadge(Widgets::NavigationBarTabType::Challenges, QString::number(amount));
        else
            navigationBar()->HideBadge(Widgets::NavigationBarTabType::Challenges);
        PointTo(Tooltip::MISSION_REWARD(), amount > 0);
    }));
    Own(vm_->Data.allNewChallengeReady.SafeSubscribe(
        [this](bool areAllNew) { PointTo(Tooltip::NEW_MISSION(), areAllNew); }));
}

void MetagameView::FollowNews()
{
    Own(vm_->Data.unreadPrivateConversations.SafeSubscribe([this](int amount) {
        // A fall to 0 adds nothing, and it does not withdraw an earlier notification either.
        if (amount > 0)
            tooltips_->AddNotification(Tooltip::NEW_MESSAGE());
    }));
    Own(vm_->Data.cashbackReady.SafeSubscribe([this] { tooltips_->AddNotification(Tooltip::CASHBACK()); }));
    Own(vm_->Data.tournamentRewardReady.SafeSubscribe(
        [this] { tooltips_->AddNotification(Tooltip::TOURNAMENT_REWARD()); }));
    Own(vm_->Data.activeTournaments.SafeSubscribe([this](const std::vector<QString>& ids) {
        // Each tournament gets a notification of its own, told apart by its id. An empty list adds
        // none and switches the animation off.
        for (const QString& id : ids)
            tooltips_->AddNotification(Tooltip::ACTIVE_TOURNAMENT(id));
        navigationBar()->EnableAnimation(Widgets::NavigationBarTabType::Events, !ids.empty());
    }));
    Own(vm_->Data.stampCardUpdated.SafeSubscribe([this] { notifications_->ShowStampCardPopup(); }));
    Own(vm_->Data.unreadConversations.SafeSubscribe([this](int amount) { SetUnreadConversations(amount); }));
    // The handle of the delay is kept in a member because the callback uses this view.
    Own(vm_->Data.adminBonusReady.SafeSubscribe(
        [this] { untilPresent_ = clock_->After(untilFirstOffer, [this] { OfferAdminBonus(); }); }));
}

void MetagameView::OfferAdminBonus()
{
    // The action holds its own shared pointers instead of this view, so it can still run when the
    // view is gone. The last argument is what follows the first '#' in the path: "a#b" would give
    // "b".
    overlays_->AddAction(std::make_shared<Domain::Services::Overlay::OverlayAction>(
        [repository = adminBonus_, navigator = navigator_] {  // he may have taken it meanwhile
            // Without a known bonus, or with one that is no longer ready, a completed task ends
            // the action and no screen opens.
            const auto bonus = repository->GetAdminBonus().Latest();
            return bonus && bonus->isReady ? navigator->GoToAdminBonus() : Base::CompletedTask();
        },
        Places::adminBonus.Path().section(QLatin1Char('#'), 1)));
}

void MetagameView::PointTo(const Tooltip& news, bool isNew)
{
    // The other branch can also run for news that was never added, as when the first amount to
    // arrive is 0.
    if (isNew)
        tooltips_->AddNotification(news);
    else
        tooltips_->ConsumeNotification(news, false);
}

}  // namespace Norvane::UI::Lobby

#include "moc_MetagameView.cpp"
