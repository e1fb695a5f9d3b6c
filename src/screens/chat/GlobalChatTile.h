#pragma once

#include "domain/services/notification/PopupKinds.h"
#include "screens/social/SocialElementView.h"

namespace Norvane::Domain::Chat {
class IGlobalChatService;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::Domain::Utils {
class TimeService;
}

namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Chat {

/// One topic of the list, which uses it again for others. `GlobalChatTopicTile` draws it.
class GlobalChatTile : public Social::SocialElementView {
    Q_OBJECT
    NORVANE_SETTING(QString, conversationId, SetConversationId)
    NORVANE_SETTING(bool, isLiked, SetIsLiked)
    /// When it was opened, in Unix milliseconds.
    NORVANE_SETTING(qint64, createdAt, SetCreatedAt)
    NORVANE_SETTING(int, likes, SetLikes)
    NORVANE_SETTING(int, messagesCount, SetMessagesCount)
    // Those as the player reads them.
    NORVANE_VALUE(QString, age, SetAge)
    NORVANE_VALUE(QString, likesText, SetLikesText)
    NORVANE_VALUE(QString, messagesText, SetMessagesText)
    /// What the player has asked for is under way.
    NORVANE_VALUE(bool, isLiking, SetIsLiking)
    NORVANE_VALUE(bool, isDeleting, SetIsDeleting)

public:
    explicit GlobalChatTile(QQuickItem* parent = nullptr);
    ~GlobalChatTile() override { EndLife(); }

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void OpenConversation();
    Q_INVOKABLE void LikeOrUnlike();
    Q_INVOKABLE void DeleteConversation();

private:
    void ShowAge();
    void ShowNumbers();
    Base::Task<> Like();
    Base::Task<> Delete(QString id);

    std::shared_ptr<Domain::Chat::IGlobalChatService> chat_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Utils::TimeService> time_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    Base::Disposable aging_;
};

}  // namespace Norvane::UI::Chat
