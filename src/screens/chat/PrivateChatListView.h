/*
 * Declares the list of private conversations and the state behind it. The rows live in rows_,
 * which model_ presents to QML; ShowConversations is what fills them, called from updatePolish.
 * Three flags steer the loading: whether the first fetch has succeeded, whether a page is under
 * way and whether the last page has been reached.
 */
#pragma once

#include "domain/chat/PrivateConversation.h"
#include "screens/chat/PlayerCards.h"
#include "screens/chat/PrivateChatRow.h"
#include "ui/core/Widget.h"
#include "ui/widgets/list/ListModel.h"
#include "ui/widgets/list/ListScroller.h"

namespace Norvane::Domain::Chat {
class IPrivateChatService;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::Domain::Notifications {
class ITooltipNotificationService;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Chat {

/// The player's private conversations: the administrators', the pinned ones and the others, each part with the newest
/// talk first. `PrivateChatList` draws it.
class PrivateChatListView : public Widget {
    Q_OBJECT
    Q_PROPERTY(QAbstractItemModel* conversations READ Conversations CONSTANT)
    /// There is none, and that is certain.
    NORVANE_VALUE(bool, isEmpty, SetIsEmpty)
    NORVANE_SETTING(Norvane::UI::Widgets::ListScroller*, scroller, SetScroller)
    NORVANE_VALUE(bool, isLoadingMore, SetIsLoadingMore)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    /// To where friends are found.
    Q_INVOKABLE void StartChatting();

protected:
    /// However many conversations have changed at once.
    void updatePolish() override { ShowConversations(); }

private:
    QAbstractItemModel* Conversations() { return &model_; }
    // Repeats the first fetch until it succeeds, then sets isKnown_.
    Base::Task<> Load();
    // Requests a page if the end is near and none of the flags forbids it; otherwise does nothing.
    void LookFurther();
    Base::Task<> RequestMoreConversations();
    void Follow(const Domain::Chat::PrivateConversationCell& conversation);
    void ShowConversations();
    // Reads the other player's card from cards_ as it is now, possibly with only the id filled in.
    PrivateChatRow Describe(const Domain::Chat::PrivateConversation& conversation) const;

    std::shared_ptr<Domain::Chat::IPrivateChatService> chat_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Domain::Notifications::ITooltipNotificationService> tooltips_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<PlayerCards> cards_;
    Base::ReactiveCollection<PrivateChatRow> rows_;
    // Built from rows_, so it has to be declared after it.
    Widgets::ListModel<PrivateChatRow> model_{rows_};
    // One entry for each followed conversation; erasing it ends what Follow subscribed to.
    std::map<Domain::Chat::ConversationId, Base::CompositeDisposable> following_;
    bool isKnown_ = false;  ///< whether there are conversations
    // Also set during the pause after a failed page, not just during the request.
    bool waitingForData_ = false;
    // Taken from the service's answer and reset on reconnection.
    bool noMorePages_ = false;
};

}  // namespace Norvane::UI::Chat
