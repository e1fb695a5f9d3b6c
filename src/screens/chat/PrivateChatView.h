#pragma once

#include "domain/chat/PrivateChatViewPayload.h"
#include "domain/membership/Membership.h"
#include "screens/chat/PlayerCards.h"
#include "screens/chat/PrivateChatInputView.h"
#include "screens/chat/PrivateChatMessageCarouselView.h"
#include "ui/navigation/View.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::Domain::Utils {
class VipUtil;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Chat {

/// The conversation with one player, or with the administrators. `PrivateChat` draws it.
class PrivateChatView : public Navigation::View {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Chat::PrivateChatMessageCarouselView*, messageCarouselView, SetMessageCarouselView)
    NORVANE_SETTING(Norvane::UI::Chat::PrivateChatInputView*, inputView, SetInputView)
    NORVANE_VALUE(QString, otherUserName, SetOtherUserName)
    /// Other conversations that wait for the player, as he reads it; empty without any.
    NORVANE_VALUE(QString, unreadConversations, SetUnreadConversations)
    /// Only VIPs begin to talk to somebody who is no friend.
    NORVANE_VALUE(bool, isLocked, SetIsLocked)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;
    void Leave() override { messageCarouselView()->ReadLastMessage(); }

    /// To the list of conversations.
    Q_INVOKABLE void GoBack();
    /// Out of the chats.
    Q_INVOKABLE void LeaveChats();
    Q_INVOKABLE void NavigateToVipPopup();

private:
    /// The list that has led here may not have known it yet.
    void LearnName();
    Base::Task<> GetConversation();
    void Open(const Domain::Chat::PrivateConversationCell& conversation);
    void ShowWhetherHeMayWrite();
    void ShowUnreadConversations();

    std::shared_ptr<Domain::Chat::IPrivateChatService> chat_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Domain::Utils::VipUtil> vip_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<PlayerCards> cards_;
    std::optional<Domain::Chat::PrivateChatViewPayload> payload_;
    Domain::Chat::PrivateConversationCell conversation_;
    Domain::Membership::Membership membership_;
    int unreadAmount_ = 0;
    int request_ = 0;  ///< the newest one counts
};

}  // namespace Norvane::UI::Chat
