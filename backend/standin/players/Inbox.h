#pragma once

#include "base/reactive/Subject.h"
#include "domain/items/Item.h"
#include "standin/players/Accounts.h"
#include "standin/socketio/Channel.h"

namespace Norvane::Standin {

/// One entry of a player's inbox.
struct Notification {
    QString id;
    QString notificationType;
    bool read = false;
    Base::JsonValue params;  ///< what belongs to the type
    int createdAt = 0;       ///< Unix seconds
    QString senderId;
    Base::JsonValue senderProfile;
    NORVANE_RECORD(Notification, id, notificationType, read, params, createdAt, senderId, senderProfile)
};

/// What a player is told, wherever he may be.
struct News {
    const Account& receiver;
    QString type;           ///< as in the inbox, or "GameInviteSent"
    const Account* sender;  ///< null for the house
    Base::JsonValue data;
};

/// Keeps what players are told, for when they have time to read it, and tells them at once too.
class Inbox {
public:
    Inbox(Accounts& accounts, std::shared_ptr<EventChannel> root, std::function<bool(const Account&)> isOnline)
        : accounts_(accounts), root_(std::move(root)), isOnline_(std::move(isOnline))
    {
    }

    /// The oldest first.
    std::vector<Notification> Of(const Account& account) const;
    void Keep(Account& account, const std::vector<Notification>& notifications) const;

    /// `sender` is null when nobody has sent it.
    void Notify(Account& receiver, const QString& type, const Account* sender, const Base::JsonValue& params,
                qint64 nowSeconds) const;

    /// What belongs to a notification of that gift.
    static Base::Json OfGift(const Domain::Items::Item& gift);

    const Base::Subject<News> told;

private:
    Accounts& accounts_;
    std::shared_ptr<EventChannel> root_;
    std::function<bool(const Account&)> isOnline_;
};

}  // namespace Norvane::Standin
