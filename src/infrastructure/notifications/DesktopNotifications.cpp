/*
 * Shows notifications on a desktop, which has no scheduler for them, so the game keeps the list
 * and a timer itself. Schedule, Cancel and the timer change a copy of the stored list and hand it
 * to Keep, which saves it and sets the next wake-up. ShowDue takes out what is due and passes it
 * to Show unless the game is in front. What is on screen stays in displayed_, keyed by the game's
 * own id, with the desktop's handle beside it. Signals from the desktop carry only that handle,
 * and a tap is recorded before onTapped_ fires.
 */
#include "infrastructure/notifications/DesktopNotifications.h"

#include "domain/persistentdata/ScheduledNotificationsPersistentRepository.h"
#include "domain/services/AppLifecycleService.h"

#include <QDBusMessage>
#include <QDBusPendingCall>
#include <QDBusPendingCallWatcher>
#include <QDBusPendingReply>

#include <algorithm>

namespace Norvane::Infrastructure::Notifications {

namespace {

const QString service = QStringLiteral("org.freedesktop.Notifications");
const QString path = QStringLiteral("/org/freedesktop/Notifications");
// The notification protocol gives this key to a click on the notification itself, as opposed to a
// button.
const QString tap = QStringLiteral("default");

QDBusMessage Call(const char* method)
{
    return QDBusMessage::createMethodCall(service, path, service, QString::fromLatin1(method));
}

auto Is(int id)
{
    return [id](const Domain::Notifications::DeviceNotification& other) { return other.id == id; };
}

}  // namespace

DesktopNotifications::DesktopNotifications(std::shared_ptr<Store> store,
                                           std::shared_ptr<Domain::Services::AppLifecycleService> lifecycle,
                                           std::shared_ptr<Base::Clock> clock, const QDBusConnection& bus)
    : store_(std::move(store)), lifecycle_(std::move(lifecycle)), clock_(std::move(clock)), bus_(bus)
{
    bus_.connect(service, path, service, QStringLiteral("ActionInvoked"), this, SLOT(OnActionInvoked(uint, QString)));
    bus_.connect(service, path, service, QStringLiteral("NotificationClosed"), this,
                 SLOT(OnNotificationClosed(uint, uint)));
    AskForMarkup();
    std::vector<Notification> scheduled = store_->Data().Scheduled.Value();
    // What came due while the game was not running is dropped, not shown late: at time 10000 an
    // entry for 10000 goes and one for 10001 stays.
    std::erase_if(scheduled,
                  [now = clock_->DeviceTimeMs()](const Notification& other) { return other.firesAt <= now; });
    // Needed even when nothing was dropped, since it also starts the timer for the entries left
    // from the last run.
    Keep(std::move(scheduled));
}

void DesktopNotifications::AskForMarkup()
{
    auto* call = new QDBusPendingCallWatcher(bus_.asyncCall(Call("GetCapabilities")), this);
    connect(call, &QDBusPendingCallWatcher::finished, this, [this, call] {
        const QDBusPendingReply<QStringList> capabilities = *call;
        // If the desktop does not answer the question, it is taken to read markup, and texts are
        // escaped.
        readsMarkup_ = capabilities.isError() || capabilities.value().contains(QStringLiteral("body-markup"));
        call->deleteLater();
    });
}

// ---- what is to come

void DesktopNotifications::CreateChannel(const Domain::Notifications::NotificationChannel& channel)
{
    // Only silent channels are remembered; a notification of an unknown channel makes a sound.
    if (channel.isSilent)
        silentChannels_.insert(channel.id);
}

void DesktopNotifications::Schedule(const Notification& notification)
{
    std::vector<Notification> scheduled = store_->Data().Scheduled.Value();
    // An id is scheduled at most once, so a new notification replaces the waiting one with the
    // same id.
    std::erase_if(scheduled, Is(notification.id));
    scheduled.push_back(notification);
    Keep(std::move(scheduled));
    // Shows at once what is already due, without waiting for the timer.
    ShowDue();
}

bool DesktopNotifications::IsScheduled(int id) const
{
    const auto& scheduled = store_->Data().Scheduled.Value();
    return std::any_of(scheduled.begin(), scheduled.end(), Is(id));
}

void DesktopNotifications::Keep(std::vector<Notification> scheduled)
{
    // Ends the former timer first, so that at most one is running. An empty list leaves none.
    waiting_.Dispose();
    if (!scheduled.empty()) {
        const auto next = std::min_element(scheduled.begin(), scheduled.end(), [](const auto& one, const auto& other) {
            return one.firesAt < other.firesAt;
        });
        // The device may sleep, and its clock be corrected: both show at the next look.
        constexpr qint64 longestWait = 60000;
        // An entry due in 150000 ms is reached by waits of 60000, 60000 and 30000; at the first
        // two ShowDue finds nothing and Keep sets the next. An overdue entry gives 0, not a
        // negative wait.
        const qint64 wait = std::clamp<qint64>(next->firesAt - clock_->DeviceTimeMs(), 0, longestWait);
        waiting_ = clock_->After(Base::Milliseconds(wait), [this] { ShowDue(); });
    }
    // Moved last, because next points into this vector.
    store_->Data().Scheduled = std::move(scheduled);
}

void DesktopNotifications::ShowDue()
{
    std::vector<Notification> scheduled = store_->Data().Scheduled.Value();
    // Puts what is still to come first and what is due behind it, both in their old order: at time
    // 100, entries for 50, 200 and 100 become 200, then 50 and 100.
    const auto due = std::stable_partition(
        scheduled.begin(), scheduled.end(),
        [now = clock_->DeviceTimeMs()](const Notification& other) { return other.firesAt > now; });
    const std::vector<Notification> shown(due, scheduled.end());
    scheduled.erase(due, scheduled.end());
    // Saved before anything is shown, so the next look does not show the same ones again.
    Keep(std::move(scheduled));
    // While the player is in the game, due notifications are dropped and not put off until he
    // leaves.
    if (lifecycle_->IsInFront())
        return;
    for (const Notification& notification : shown)
        Show(notification);
}

// ---- what is shown

void DesktopNotifications::Show(const Notification& notification)
{
    // Handing the former handle back makes the desktop replace that notification instead of adding
    // another. A 0 means that there is nothing to replace.
    const uint former = displayed_[notification.id].handle;
    // Entered before the desktop has answered, so that Cancel can find and remove it in the
    // meantime.
    displayed_[notification.id].notification = notification;
    QVariantMap hints{{QStringLiteral("desktop-entry"), QStringLiteral("dominoes")}};
    if (silentChannels_.contains(notification.channelId))
        hints.insert(QStringLiteral("suppress-sound"), true);
    else
        hints.insert(QStringLiteral("sound-name"), QStringLiteral("message-new-instant"));
    constexpr int asTheDesktopLikes = -1;
    QDBusMessage call = Call("Notify");
    call << QStringLiteral("Dominoes") << former << QStringLiteral("dominoes") << notification.title
         << (readsMarkup_ ? notification.text.toHtmlEscaped() : notification.text) << QStringList{tap, QString()}
         << hints << asTheDesktopLikes;
    auto* watcher = new QDBusPendingCallWatcher(bus_.asyncCall(call), this);
    // The id is copied, since the reference may no longer be valid when the reply comes.
    connect(watcher, &QDBusPendingCallWatcher::finished, this, [this, watcher, id = notification.id] {
        const QDBusPendingReply<uint> handle = *watcher;
        watcher->deleteLater();
        // Looked up again because the entry may have been cancelled or closed while the call was
        // under way.
        const auto shown = displayed_.find(id);
        if (handle.isError())
            displayed_.erase(id);
        else if (shown != displayed_.end())
            shown->second.handle = handle.value();
        else
            Close({{}, handle.value()});  // it was taken back meanwhile
    });
}

void DesktopNotifications::Close(const Displayed& displayed)
{
    // The desktop has not told the handle yet. If the entry has been removed by the time it does,
    // the reply in Show closes the notification.
    if (displayed.handle == 0)
        return;
    QDBusMessage call = Call("CloseNotification");
    call << displayed.handle;
    bus_.send(call);
}

void DesktopNotifications::Cancel(int id)
{
    // Takes the entry out before closing, so the desktop's closing signal finds nothing left to
    // remove.
    if (const auto shown = displayed_.extract(id))
        Close(shown.mapped());
    std::vector<Notification> scheduled = store_->Data().Scheduled.Value();
    // Without a match the list is neither saved again nor the timer restarted.
    if (std::erase_if(scheduled, Is(id)) > 0)
        Keep(std::move(scheduled));
}

void DesktopNotifications::CancelAllDisplayed()
{
    // The map is emptied before the first close, and the loop runs over what it held.
    for (const auto& [id, displayed] : std::exchange(displayed_, {}))
        Close(displayed);
}

void DesktopNotifications::CancelAll()
{
    CancelAllDisplayed();
    Keep({});
    // Taps that were recorded but not yet collected are forgotten as well.
    tapped_.clear();
}

// ---- what the player does with it

std::map<int, DesktopNotifications::Displayed>::iterator DesktopNotifications::Find(uint handle)
{
    // The map is ordered by the game's ids, so a handle has to be searched for entry by entry.
    return std::find_if(displayed_.begin(), displayed_.end(),
                        [handle](const auto& entry) { return entry.second.handle == handle; });
}

void DesktopNotifications::OnActionInvoked(uint handle, const QString& action)
{
    const auto shown = Find(handle);
    // Handles that are not in displayed_ and actions other than the click are ignored.
    if (shown == displayed_.end() || action != tap)
        return;
    tapped_.push_back(shown->second.notification);
    Close(shown->second);
    displayed_.erase(shown);
    // Comes last, when the tap is recorded and the entry gone, so that a listener finds everything
    // settled and may cancel or schedule in turn.
    onTapped_.OnNext();
}

void DesktopNotifications::OnNotificationClosed(uint handle, uint)
{
    // After a tap or a cancellation the entry is gone already, and the signal changes nothing.
    if (const auto shown = Find(handle); shown != displayed_.end())
        displayed_.erase(shown);
}

}  // namespace Norvane::Infrastructure::Notifications

#include "moc_DesktopNotifications.cpp"
