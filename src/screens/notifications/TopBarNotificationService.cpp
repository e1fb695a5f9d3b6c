/*
 * Decides which top banner the player sees, and when. Notifications, duel invitations and warnings
 * pass their own checks and then go into queue_, either to be shown or deferred until the player
 * has left the game. ShowNext takes entries until one can be shown, and Make ties the end of that
 * banner to the next ShowNext, so the chain runs by itself. Conditions are checked on arrival and
 * again on showing, because time, screen and modals may have changed in between. Invitations are
 * also stored, so that they survive a restart.
 */
#include "screens/notifications/TopBarNotificationService.h"

#include "base/injection/Scope.h"
#include "base/json/Serialization.h"
#include "domain/config/IConfigRepository.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"
#include "domain/notifications/INotificationsRepository.h"
#include "domain/persistentdata/DuelPersistentRepository.h"
#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/notifications/DuelAcceptance.h"
#include "screens/notifications/DuelTopBarNotification.h"
#include "screens/notifications/LeadingTopBarNotification.h"
#include "ui/core/QmlHost.h"
#include "ui/navigation/InGameScreens.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Notifications {

using Domain::Notifications::ClientNotificationType;
using Domain::Notifications::NotificationType;

namespace {

// In seconds, like the server time that it is compared with.
constexpr qint64 invitationTime = 5 * 60;
constexpr Base::Milliseconds lookInterval{10000};

}  // namespace

TopBarNotificationService::TopBarNotificationService(
    Base::Scope& scope, std::shared_ptr<QmlHost> host, std::shared_ptr<Navigation::NavigationService> navigation,
    std::shared_ptr<Domain::Notifications::INotificationsRepository> inbox,
    std::shared_ptr<Domain::Notifications::EndingSoon> endings,
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
    std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> games,
    std::shared_ptr<Domain::PersistentData::DuelPersistentRepository> store,
    std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository> settings,
    std::shared_ptr<Domain::Config::IConfigRepository> config, std::shared_ptr<DuelAcceptance> acceptance,
    std::shared_ptr<Domain::Utils::TimeService> time)
    : scope_(scope),
      host_(std::move(host)),
      navigation_(std::move(navigation)),
      endings_(std::move(endings)),
      user_(std::move(user)),
      games_(std::move(games)),
      store_(std::move(store)),
      settings_(std::move(settings)),
      config_(std::move(config)),
      acceptance_(std::move(acceptance)),
      time_(std::move(time))
{
    Own(inbox->Received().SafeSubscribe([this](const Notification& notification) { OnNotification(notification); }));
    Own(inbox->DuelInvitations().SafeSubscribe([this](const Invitation& invitation) { OnInviteReceived(invitation); }));
    Own(endings_->OnWarning().SafeSubscribe([this](ClientNotificationType type) { OnWarning(type); }));
    Own(navigation_->OnCurrentModalControllerChange().SafeSubscribe([this] { OnModalChanged(); }));
    // Only the screen on which the frame ends counts, so passing through others neither defers nor
    // brings back anything.
    Own(navigation_->OnCurrentViewControllerChange().SafeSubscribe(
        [this] { settling_ = time_->GetClock()->AtEndOfFrame([this] { OnScreenChanged(); }); }));
    Own(user_->Profile().Take(1).SafeSubscribe([this] { RestoreInvitation(); }));
    Own(time_->GetClock()->Every(lookInterval, [this] { HideWhatIsOver(); }));
}

TopBarNotificationService::~TopBarNotificationService()
{
    EndLife();
    RemoveCurrent();
}

// ---- where the player is

QString TopBarNotificationService::Screen() const
{
    const auto screen = navigation_->CurrentViewController();
    return screen ? screen->ControllerName() : QString();
}

bool TopBarNotificationService::IsInGame() const { return Navigation::IsInGame(Screen()); }
bool TopBarNotificationService::IsInTutorial() const
{
    return Screen() == u"Tutorial" || Screen() == u"TutorialPicker";
}

void TopBarNotificationService::OnModalChanged()
{
    // This clears the waiting cashback notices only; a cashback banner already on the screen is
    // left alone.
    if (navigation_->IsModalActive(QStringLiteral("Cashback")))
        queue_.RemoveCashback();
    if (!navigation_->IsModalActive(QStringLiteral("Inbox")))
        return;
    // There he reads it all.
    queue_.KeepOnlyDuels();
    if (current_ && !CurrentDuel())
        RemoveCurrent();
}

void TopBarNotificationService::OnScreenChanged()
{
    // Entering a game may put off the duel that is shown. Any other screen brings the deferred
    // entries back, and showing starts only if no banner is up.
    if (IsInGame())
        DeferDuel();
    else if (queue_.BringBackDeferred())
        ShowIfIdle();
}

// ---- what comes

void TopBarNotificationService::OnNotification(const Notification& notification)
{
    const bool isInboxOpen = navigation_->IsModalActive(QStringLiteral("Inbox"));
    switch (notification.notificationType) {
    case NotificationType::CashbackReady:
        // A cashback in a game is put off even while the inbox is open. In the tutorial it passes
        // on to the check below and is dropped there.
        if (!IsInTutorial() && IsInGame()) {
            queue_.Defer(notification);
            return;
        }
        break;
    case NotificationType::FriendRequestSent:
    case NotificationType::GiftPackageRecieved:
    case NotificationType::LikeRecieved: break;
    default: return;
    }
    if (isInboxOpen || IsInTutorial())
        return;
    queue_.Add(notification);
    if (notification.notificationType != NotificationType::CashbackReady)  // that waits for the next one
        ShowIfIdle();
}

void TopBarNotificationService::OnWarning(ClientNotificationType type)
{
    // The same warning is not wanted twice: neither while it is on the screen nor while it waits
    // in the queue.
    const bool isShown = current_ && shownWarning_ == type;
    if (isShown || queue_.Holds(type) || navigation_->IsModalActive(QStringLiteral("Inbox")))
        return;
    if (IsInGame()) {
        queue_.Defer(type);
        return;
    }
    queue_.Add(type);
    ShowIfIdle();
}

// ---- duels

bool TopBarNotificationService::DuelAcceptInProgress() const
{
    const DuelTopBarNotification* duel = CurrentDuel();
    return duel && duel->AcceptInProgress();
}

Base::Task<bool> TopBarNotificationService::IsDuelStillOn()
{
    // Without an acceptance under way there is nothing to ask about, and the answer is true at
    // once.
    return DuelAcceptInProgress() ? acceptance_->IsStillOn(CurrentDuel()->GetInvitation()) : Base::CompletedTask(true);
}

bool TopBarNotificationService::IsOver(qint64 arrivedAt) const
{
    // The limit itself is already over: what arrived at 1000 is still good at 1299 and over at
    // 1300.
    return time_->GetServerTimeS() >= arrivedAt + invitationTime;
}

/// It may have stood on the screen of a sleeping device. Nobody has declined the duel.
void TopBarNotificationService::HideWhatIsOver()
{
    const DuelTopBarNotification* duel = CurrentDuel();
    // A duel that is just being accepted stays, however old it is.
    const bool isOldDuel = duel && !duel->AcceptInProgress() && IsOver(duel->ArrivedAt());
    const bool isOldWarning = shownWarning_ && !endings_->IsStillSo(*shownWarning_);
    // Hide and not RemoveCurrent: the banner slides away, and its end brings the next one. A set
    // shownWarning_ goes with a banner in current_, since Make comes before it and RemoveCurrent
    // clears both.
    if (isOldDuel || isOldWarning)
        current_->Hide();
}

bool TopBarNotificationService::IsForLater(const Invitation& invitation) const
{
    const auto wallet = user_->Wallet().Latest();
    // In a game, a bet of 500 with 300 chips waits, and so does one while the wallet is unknown;
    // with 500 chips it does not. Outside a game nothing waits, whatever the chips.
    return IsInGame() && (!wallet || wallet->chips < invitation.bet);
}

/// On the screen, or the room in which the player is already.
bool TopBarNotificationService::IsKnown(const Invitation& invitation) const
{
    const DuelTopBarNotification* duel = CurrentDuel();
    // Compared by room, so a second message about the same duel is dropped while its banner is up.
    if (duel && duel->GetInvitation().roomId == invitation.roomId)
        return true;
    const auto client = games_->CurrentPlayClient();
    const auto room = client ? client->CurrentRoom() : nullptr;
    return room && room->Id() == invitation.roomId;
}

void TopBarNotificationService::RestoreInvitation()
{
    const auto& stored = store_->Data();
    const qint64 arrivedAt = stored.Timestamp.Value().toSecsSinceEpoch();
    if (stored.Args.Value().IsNull())
        return;
    // Keeps the first arrival time, so a restart does not lengthen the invitation: one that came
    // 200 s ago has 100 s left.
    const DuelInvite duel{Base::FromJson<Invitation>(stored.Args.Value()), arrivedAt};
    if (IsOver(duel.arrivedAt))
        acceptance_->ForgetInvitation();
    else if (!IsKnown(duel.args))
        InviteNow(duel);
}

void TopBarNotificationService::OnInviteReceived(const Invitation& invitation, qint64 age)
{
    // An invitation that names no receiver counts as the player's own.
    const bool isMine = invitation.receiverId.isEmpty() || invitation.receiverId == user_->UserId();
    const qint64 now = time_->GetServerTimeS();
    // The age turns the device's measure into server time. One tapped 310 s after it came is over
    // before it is shown.
    const qint64 arrivedAt = now - age;
    if (!isMine || IsOver(arrivedAt) || IsInTutorial() || IsKnown(invitation) ||
        cooldowns_.IsBlocked(invitation.profile.id, now))
        return;
    // Stored before InviteNow, which may defer it or show nothing at all. The arrival time goes
    // along, because RestoreInvitation judges the age by it.
    store_->Data().Args = Base::ToJson(invitation);
    store_->Data().Timestamp = QDateTime::fromSecsSinceEpoch(arrivedAt, Qt::UTC);
    InviteNow({invitation, arrivedAt});
}

void TopBarNotificationService::InviteNow(const DuelInvite& duel)
{
    if (!settings_->Data().DuelTopBarNotifications.Value())
        return;
    // A new invitation replaces those of the same sender that still wait.
    queue_.RemoveDuelsOf(duel.args.profile.id);
    if (IsForLater(duel.args)) {
        queue_.Defer(duel);
        return;
    }
    queue_.Add(duel);
    // A duel does not wait for other kinds: ShowNext removes the current banner at once, and
    // nothing puts that one back into the queue. If a duel is up, the new one waits for its end.
    if (!CurrentDuel())
        ShowNext();
}

void TopBarNotificationService::DeferDuel()
{
    DuelTopBarNotification* duel = CurrentDuel();
    if (!duel || duel->AcceptInProgress() || !IsForLater(duel->GetInvitation()))
        return;
    // If the queue holds a duel of this sender already, that one stays and the shown one is not
    // added. Otherwise it is deferred with its old arrival time, so waiting does not extend it.
    if (!queue_.HoldsDuelOf(duel->GetInvitation().profile.id))
        queue_.Defer(DuelInvite{duel->GetInvitation(), duel->ArrivedAt()});
    duel->Hide();
}

void TopBarNotificationService::OnInviteDeclined(const Invitation& invitation)
{
    // Blocks the sender, not the room. OnInviteReceived asks the same cooldowns_ with the same
    // server clock before it takes an invitation.
    cooldowns_.Decline(invitation.profile.id, config_->Content().games.gameCooldowns.gameInvite,
                       time_->GetServerTimeS());
}

// ---- one at a time

DuelTopBarNotification* TopBarNotificationService::CurrentDuel() const
{
    // The cast gives null for another kind of banner and also for none, so callers need only one
    // check.
    return qobject_cast<DuelTopBarNotification*>(current_.data());
}

void TopBarNotificationService::RemoveCurrent()
{
    // The subscription goes first, so that the end of the removed banner cannot call ShowNext.
    // current_ is emptied before Retire for a like reason: nothing finds the former banner there
    // any more.
    currentEnd_.Dispose();
    declining_.Dispose();
    shownWarning_.reset();
    if (TopBarNotification* former = std::exchange(current_, nullptr))
        former->Retire();
}

void TopBarNotificationService::ShowIfIdle()
{
    if (!current_)
        ShowNext();
}

void TopBarNotificationService::ShowNext()
{
    RemoveCurrent();
    while (const auto next = queue_.Take()) {
        // False means that the entry was out of date or has been deferred, and the next one gets
        // its turn. If the queue runs out, no banner is left and current_ stays empty.
        if (std::visit([this](const auto& banner) { return Show(banner); }, *next))
            return;
    }
}

template <class T>
T& TopBarNotificationService::Make(const char* layout)
{
    T* banner = host_->Create<T>(QString::fromLatin1(layout), scope_, host_->Root().LayerItem(Layer::HigherModals));
    // Expects that ShowNext has removed the former banner, since current_ and currentEnd_ are
    // simply overwritten. Both are set before the caller shows the banner, so its end cannot be
    // missed.
    current_ = banner;
    currentEnd_ = banner->OnHidden().SafeSubscribe([this] { ShowNext(); });
    return *banner;
}

bool TopBarNotificationService::Show(const Notification& notification)
{
    const auto show = [&](const char* layout) {
        auto& banner = Make<TopBarNotification>(layout);
        banner.SetData(notification);
        banner.Show();
        return true;
    };
    switch (notification.notificationType) {
    case NotificationType::FriendRequestSent: return show("FriendRequestBanner");
    case NotificationType::LikeRecieved: return show("LikeBanner");
    case NotificationType::CashbackReady:
        // He may have opened the cashback or entered a game while this waited, so both are asked
        // again here.
        if (navigation_->IsModalActive(QStringLiteral("Cashback")))
            return false;  // he is there
        if (!IsInGame())
            return show("CashbackBanner");
        queue_.Defer(notification);
        return false;
    // Of the types that OnNotification lets into the queue, only the gift package is left for this
    // case.
    default: return show("DonationBanner");
    }
}

bool TopBarNotificationService::Show(const DuelInvite& duel)
{
    // It may have grown too old behind another banner; then it is dropped without a cooldown for
    // its sender.
    if (IsOver(duel.arrivedAt))
        return false;
    if (IsForLater(duel.args)) {
        queue_.Defer(duel);
        return false;
    }
    auto& banner = Make<DuelTopBarNotification>("DuelBanner");
    // Subscribed before the banner shows its buttons, and kept apart from currentEnd_: a refusal
    // only sets the cooldown, while the end of the banner leads to the next.
    declining_ =
        banner.OnInviteDeclined().SafeSubscribe([this](const Invitation& invitation) { OnInviteDeclined(invitation); });
    banner.SetInvitation(duel.args, duel.arrivedAt);
    banner.Show();
    return true;
}

bool TopBarNotificationService::Show(ClientNotificationType type)
{
    if (!endings_->IsStillSo(type))
        return false;
    auto& banner = Make<EndingSoonTopBarNotification>("EndingSoonBanner");
    // Set after ShowNext has cleared the former value. OnWarning uses it to spot a repeat, and
    // HideWhatIsOver to see whether the warning still holds.
    shownWarning_ = type;
    banner.SetType(type);
    banner.Show();
    return true;
}

}  // namespace Norvane::UI::Notifications
