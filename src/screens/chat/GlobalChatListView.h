#pragma once

#include "domain/chat/GlobalConversation.h"
#include "domain/profile/Permissions.h"
#include "screens/chat/GlobalChatTopic.h"
#include "screens/chat/PlayerCards.h"
#include "ui/core/Widget.h"
#include "ui/widgets/dropdown/DropdownMenu.h"
#include "ui/widgets/gated/ButtonExtVipAndLevelRequired.h"
#include "ui/widgets/list/ListModel.h"
#include "ui/widgets/list/ListScroller.h"

#include <map>

namespace Norvane::Domain::Chat {
class IGlobalChatService;
}
namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::PersistentData {
class ChatsPersistentRepository;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::UI::Chat {

/// The topics of one channel, pinned ones first, and the choice of the channel. `GlobalChatList` draws it.
class GlobalChatListView : public Widget {
    Q_OBJECT
    Q_PROPERTY(QAbstractItemModel* topics READ Topics CONSTANT)
    /// There is no topic, and that is certain.
    NORVANE_VALUE(bool, isEmpty, SetIsEmpty)
    // Who may open a topic.
    NORVANE_VALUE(bool, mayCreate, SetMayCreate)
    NORVANE_VALUE(bool, needsVipToCreate, SetNeedsVipToCreate)
    NORVANE_VALUE(int, levelToCreate, SetLevelToCreate)
    NORVANE_VALUE(bool, lacksLevelToCreate, SetLacksLevelToCreate)
    NORVANE_SETTING(Norvane::UI::Widgets::DropdownMenu*, channelDropdownMenu, SetChannelDropdownMenu)
    NORVANE_SETTING(Norvane::UI::Widgets::ListScroller*, scroller, SetScroller)
    NORVANE_SETTING(Norvane::UI::Widgets::ButtonExtVipAndLevelRequired*, addNewTopicButton, SetAddNewTopicButton)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void NavigateToCreatingGlobalChat();

protected:
    /// However many topics have changed at once.
    void updatePolish() override { ShowTopics(); }

private:
    QAbstractItemModel* Topics() { return &model_; }
    void ShowWhoMayCreate(const Domain::Profile::Permissions& permissions, int level);
    void ShowChannel();
    void ChangeChannel(const QString& channel);
    /// Until it has succeeded, or another channel is chosen.
    Base::Task<> Load();
    /// With the cards of those who have opened the topics. Answers whether they are there.
    Base::Task<bool> LoadTopics();
    void Follow(const Domain::Chat::GlobalConversationCell& topic);
    void ShowTopics();
    GlobalChatTopic Describe(const Domain::Chat::GlobalConversation& topic) const;
    Base::Task<> LearnOwners();

    std::shared_ptr<Domain::Chat::IGlobalChatService> chat_;
    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Domain::PersistentData::ChatsPersistentRepository> chats_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<PlayerCards> cards_;
    Base::ReactiveCollection<GlobalChatTopic> rows_;
    Widgets::ListModel<GlobalChatTopic> model_{rows_};
    std::map<Domain::Chat::ConversationId, Base::Disposable> following_;
    int load_ = 0;
    bool isKnown_ = false;  ///< what there is in the channel
};

}  // namespace Norvane::UI::Chat
