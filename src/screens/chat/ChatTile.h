#pragma once

#include "domain/chat/ChatIds.h"
#include "screens/social/SocialElementView.h"

namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}

namespace Norvane::UI::Chat {

/// A conversation of either kind in its list, which uses the tile again for others.
class ChatTile : public Social::SocialElementView {
    Q_OBJECT
    NORVANE_SETTING(QString, conversationId, SetConversationId)
    NORVANE_VALUE(bool, isDeleting, SetIsDeleting)

public:
    explicit ChatTile(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    /// Once the player has said so again.
    Q_INVOKABLE void DeleteConversation();

protected:
    virtual Base::Task<> Delete(Domain::Chat::ConversationId id) = 0;

private:
    Base::Task<> TryToDelete(QString id);

    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
};

}  // namespace Norvane::UI::Chat
