#pragma once

#include "domain/chat/ChatIds.h"
#include "domain/profile/Permissions.h"
#include "domain/services/notification/PopupKinds.h"
#include "screens/chat/ChatInputView.h"

#include <optional>

namespace Norvane::Domain::Analytics {
class IFirebaseAnalyticsRepository;
}
namespace Norvane::Domain::Chat {
class IGlobalChatService;
}
namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::PersistentData {
class ChatsPersistentRepository;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::Domain::Utils {
class VipUtil;
}

namespace Norvane::UI::Chat {

/// Writes into a topic. Without one, the first line opens a new topic, and those that follow go there as well.
/// `GlobalChatInput` draws it.
class GlobalChatInputView : public ChatInputView {
    Q_OBJECT

public:
    using ChatInputView::ChatInputView;

    void Construct(Base::Scope& scope) override;

    void Init(const Domain::Chat::ConversationId& conversationId) { conversationId_ = conversationId; }
    Base::Observable<Domain::Chat::ConversationId> OnNewConversationCreated() const { return newConversation_; }

    /// Tells what the player lacks to write here.
    Q_INVOKABLE void ExplainRequirements();

protected:
    Base::Task<> Submit(QString message) override;

private:
    using ToastType = Domain::Services::NotificationService::ToastType;

    struct Lack {
        bool level = false;
        bool vip = false;
    };

    bool DoesMessagePassFilteredWords(const QString& message) const;
    Base::Task<> SendTextMessage(QString message);
    Base::Task<> CreateNewConversation(QString message);
    void ShowError(ToastType type) const;

    std::shared_ptr<Domain::Chat::IGlobalChatService> chat_;
    std::shared_ptr<Domain::Analytics::IFirebaseAnalyticsRepository> analytics_;
    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    std::shared_ptr<Domain::PersistentData::ChatsPersistentRepository> chats_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Utils::VipUtil> vip_;
    Lack lack_;
    std::optional<Domain::Chat::ConversationId> conversationId_;
    std::vector<QString> opening_;  ///< the lines of a topic that is being created
    Base::Subject<Domain::Chat::ConversationId> newConversation_;
};

}  // namespace Norvane::UI::Chat
