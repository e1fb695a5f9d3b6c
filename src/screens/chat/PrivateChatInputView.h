/*
 * Declares the input of a private chat, which adds a recipient and the sending to what
 * ChatInputView does. Construct fetches the services, Init names the recipient, and Submit needs
 * both to have happened.
 */
#pragma once

#include "domain/core/Id.h"
#include "screens/chat/ChatInputView.h"

namespace Norvane::Domain::Analytics {
class IFirebaseAnalyticsRepository;
}
namespace Norvane::Domain::Chat {
class IPrivateChatService;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}

namespace Norvane::UI::Chat {

/// What is written goes to one player, or to the administrators. `PrivateChatInput` draws it.
class PrivateChatInputView : public ChatInputView {
    Q_OBJECT

public:
    using ChatInputView::ChatInputView;

    void Construct(Base::Scope& scope) override;

    // Can be called again to change the recipient; the next Submit reads the new one.
    void Init(const Domain::Core::UserId& otherUserId) { otherUserId_ = otherUserId; }

protected:
    Base::Task<> Submit(QString message) override;

private:
    std::shared_ptr<Domain::Chat::IPrivateChatService> chat_;
    std::shared_ptr<Domain::Analytics::IFirebaseAnalyticsRepository> analytics_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    // Empty until Init.
    std::optional<Domain::Core::UserId> otherUserId_;
};

}  // namespace Norvane::UI::Chat
