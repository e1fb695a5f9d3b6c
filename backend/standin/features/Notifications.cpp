/*
 * Lets a player list, count, mark and delete the entries of his inbox, and lets a caller without
 * an account put one in. The routes that change something take a copy of the list from Inbox,
 * alter it and hand it back with Keep. Without that last step the change would be lost.
 */
#include "base/json/Serialization.h"
#include "standin/Backend.h"

#include <algorithm>

namespace Norvane::Standin {

namespace {

struct NotifyRequest {
    QString player;
    QString type;
    QString sender;  ///< a player's id; may be absent
    Base::JsonValue params;
    NORVANE_RECORD(NotifyRequest, player, type, sender, params)
};

}  // namespace

/// The inbox. `POST /standin/notification` puts something into it.
const RegisteredRoutes registered([](Backend& backend) {
    // The handlers hold references into the backend, so it has to outlive its routes.
    const Inbox& inbox = backend.inbox;
    backend.routes.Signed("GET", QStringLiteral("/notifications"),
                          [&inbox](const Call& call) { return HttpResponse(Base::ToJson(inbox.Of(*call.account))); });
    backend.routes.Signed("GET", QStringLiteral("/notifications/unread"), [&inbox](const Call& call) {
        const auto all = inbox.Of(*call.account);
        const auto unread = std::count_if(all.begin(), all.end(), [](const auto& entry) { return !entry.read; });
        return HttpResponse(Base::Json{{"unreadCount", unread}});
    });
    backend.routes.Signed("POST", QStringLiteral("/notifications/read"), [&inbox](const Call& call) {
        // Text that is no number gives 0, which is earlier than the time of an ordinary entry, so
        // nothing new is marked.
        const int last = call.request.Form().Get(QStringLiteral("timestamp")).toInt();
        auto all = inbox.Of(*call.account);
        // With 200 sent, entries created at 100 and 200 become read and one from 300 stays as it
        // is. An entry once read never turns unread here.
        for (Notification& notification : all)
            notification.read = notification.read || notification.createdAt <= last;
        inbox.Keep(*call.account, all);
        return HttpResponse();
    });
    backend.routes.Signed("DELETE", QStringLiteral("/notifications"), [&inbox](const Call& call) {
        const QString id = call.request.Form().Get(QStringLiteral("notificationId"));
        auto all = inbox.Of(*call.account);
        // The number of erased entries tells whether the id was there; when it was not, the
        // refusal comes before Keep and the inbox is untouched.
        if (std::erase_if(all, [&id](const Notification& notification) { return notification.id == id; }) == 0)
            throw Refusal(QStringLiteral("notFound"), 404);
        inbox.Keep(*call.account, all);
        return HttpResponse();
    });
    backend.routes.Open("POST", QStringLiteral("/standin/notification"), [&backend](const Call& call) {
        const auto request = Base::FromJson<NotifyRequest>(call.request.Json());
        Account* player = backend.accounts.Find(request.player);
        if (!player)
            throw Refusal(QStringLiteral("notFound"), 404);
        // Only the receiver must exist. A sender who is absent or unknown is passed on as a null
        // pointer, not refused.
        backend.inbox.Notify(*player, request.type, backend.accounts.Find(request.sender), request.params,
                             backend.NowSeconds());
        return HttpResponse();
    });
});

}  // namespace Norvane::Standin
