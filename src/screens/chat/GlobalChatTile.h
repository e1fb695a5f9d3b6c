#pragma once

#include "screens/chat/ChatTile.h"

namespace Norvane::Domain::Chat {
class IGlobalChatService;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Utils {
class TimeService;
}

namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Chat {

/// One topic of the list. `GlobalChatTopicTile` draws it.
class GlobalChatTile : public ChatTile {
    Q_OBJECT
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

public:
    explicit GlobalChatTile(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void OpenConversation();
    Q_INVOKABLE void LikeOrUnlike();

protected:
    Base::Task<> Delete(Domain::Chat::ConversationId id) override;

private:
    void ShowAge();
    void ShowNumbers();
    Base::Task<> Like();

    std::shared_ptr<Domain::Chat::IGlobalChatService> chat_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Domain::Utils::TimeService> time_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    Base::Disposable aging_;
};

}  // namespace Norvane::UI::Chat
