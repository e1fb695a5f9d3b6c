/*
 * Drives one tile of the private list: it formats the time of the last message, opens the
 * conversation, and pins, unpins or deletes it through the chat service.
 */
#include "screens/chat/PrivateChatTile.h"

#include "base/injection/Scope.h"
#include "domain/chat/IPrivateChatService.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/utils/TimeService.h"
#include "screens/profile/ProfileNavigator.h"

namespace Norvane::UI::Chat {

using Domain::Chat::ConversationId;

PrivateChatTile::PrivateChatTile(QQuickItem* parent) : ChatTile(parent)
{
    connect(this, &PrivateChatTile::lastMessageAtChanged, this, &PrivateChatTile::ShowTime);
}

void PrivateChatTile::Construct(Base::Scope& scope)
{
    ChatTile::Construct(scope);
    chat_ = scope.Resolve<Domain::Chat::IPrivateChatService>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    navigator_ = scope.Resolve<Profile::ProfileNavigator>();
}

void PrivateChatTile::ShowTime()
{
    // Zero stands for no message and gives an empty text instead of a date in 1970. 5 March,
    // 14:07:09 local time reads 05/03 14:07:09.
    const auto time = static_cast<double>(lastMessageAt());
    SetTimestamp(lastMessageAt() == 0
                     ? QString()
                     : Domain::Utils::TimeService::UnixTimeStampToDateTime(time).toLocalTime().toString(
                           QStringLiteral("dd/MM HH:mm:ss")));
}

void PrivateChatTile::OpenConversation()
{
    if (otherUserId().isEmpty())
        return;
    const QString house = localization_->GetLocalizedTextByKey(QStringLiteral("PRIVATE_CHAT/ADMIN_CHAT"));
    // A username that is not known yet goes along empty; PrivateChatView then looks it up itself.
    const Domain::Chat::PrivateChatViewPayload payload{Domain::Core::UserId(otherUserId()),
                                                       isAdmin() ? house : username(), true};
    navigator_->GoToPrivateChat(payload).Forget();
}

void PrivateChatTile::PinOrUnpin()
{
    const ConversationId id(conversationId());
    // The tile does not change isPinned here; the property only decides which of the two requests
    // is sent.
    OrToast(isPinned() ? chat_->UnpinConversation(id) : chat_->PinConversation(id)).Forget();
}

Base::Task<> PrivateChatTile::Delete(ConversationId id) { return chat_->DeleteConversation(id); }

}  // namespace Norvane::UI::Chat

#include "moc_PrivateChatTile.cpp"
