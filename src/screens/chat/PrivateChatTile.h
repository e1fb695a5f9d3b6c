#pragma once

#include "screens/chat/ChatTile.h"

namespace Norvane::Domain::Chat {
class IPrivateChatService;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::UI::Profile {
class ProfileNavigator;
}

namespace Norvane::UI::Chat {

/// One private conversation of the list. `PrivateChatListTile` draws it.
class PrivateChatTile : public ChatTile {
    Q_OBJECT
    NORVANE_SETTING(QString, otherUserId, SetOtherUserId)
    NORVANE_SETTING(bool, isAdmin, SetIsAdmin)
    NORVANE_SETTING(bool, isPinned, SetIsPinned)
    /// In Unix milliseconds; 0 without a message.
    NORVANE_SETTING(qint64, lastMessageAt, SetLastMessageAt)
    /// That as the player reads it.
    NORVANE_VALUE(QString, timestamp, SetTimestamp)

public:
    explicit PrivateChatTile(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void OpenConversation();
    Q_INVOKABLE void PinOrUnpin();

protected:
    Base::Task<> Delete(Domain::Chat::ConversationId id) override;

private:
    void ShowTime();

    std::shared_ptr<Domain::Chat::IPrivateChatService> chat_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Profile::ProfileNavigator> navigator_;
};

}  // namespace Norvane::UI::Chat
