/*
 * Feeds the chat screen from subscriptions made in Construct: permissions decide whether the
 * global chat is offered, the two chat services supply the unread counts, and the tab selector
 * says which list is shown.
 */
#include "screens/chat/ChatsView.h"

#include "base/injection/Scope.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/chat/IGlobalChatService.h"
#include "domain/chat/IPrivateChatService.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::UI::Chat {

void ChatsView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    Own(scope.Resolve<Domain::Users::ICurrentUserDataRepository>()->Permissions().SafeSubscribe(
        [this](const Domain::Profile::Permissions& permissions) {
            if (permissions.globalChat.enabled)
                return;
            // Leaves the global tab before it is disabled, so that the player isn't left on a list
            // he may not use.
            tabSelector()->SelectTab(Private);
            SetIsGlobalChatEnabled(false);
        }));
    Own(scope.Resolve<Domain::Chat::IGlobalChatService>()->UnreadGlobalConversationsAmount().SafeSubscribe(
        [this](int amount) { SetUnreadGlobalConversations(amount); }));
    Own(scope.Resolve<Domain::Chat::IPrivateChatService>()->UnreadPrivateConversationsAmount().SafeSubscribe(
        [this](int amount) { SetUnreadPrivateConversations(amount); }));
    // Until this first reports an index, selectedView stays at the -1 set in the constructor,
    // which matches neither Tab.
    Own(tabSelector()->InitialTabIndex().SafeSubscribe([this](int index) { OnSelectedViewChanged(index); }));
    scope.Resolve<Domain::Analytics::IFirebaseAnalyticsRepository>()->SendEvent(QStringLiteral("chatsOpened"));
}

}  // namespace Norvane::UI::Chat

#include "moc_ChatsView.cpp"
