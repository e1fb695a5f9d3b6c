/*
 * Asks the player to confirm and then runs the deletion that a derived tile supplies, with
 * isDeleting set for as long as it takes.
 */
#include "screens/chat/ChatTile.h"

#include "base/injection/Scope.h"
#include "domain/services/notification/GoesWith.h"

namespace Norvane::UI::Chat {

using namespace Domain::Services::NotificationService;

ChatTile::ChatTile(QQuickItem* parent) : SocialElementView(parent)
{
    connect(this, &ChatTile::conversationIdChanged, this, [this] { SetIsDeleting(false); });
}

void ChatTile::Construct(Base::Scope& scope)
{
    SocialElementView::Construct(scope);
    notifications_ = scope.Resolve<INotificationService>();
}

void ChatTile::DeleteConversation()
{
    // The id is fixed when the question is put, because the tile may show another conversation by
    // the time of the answer.
    const auto accept = [this, life = GetLife(), id = conversationId()] {
        return life.expired() ? Base::CompletedTask() : TryToDelete(id);
    };
    GoesWith(*this, notifications_->ShowConfirmation(
                        {ConfirmationType::DeleteChat, accept, {}, PopupButtonTypes::Red, PopupButtonTypes::Green}));
}

Base::Task<> ChatTile::TryToDelete(QString id)
{
    // Stays false if the tile has moved on to another conversation meanwhile.
    SetIsDeleting(id == conversationId());
    co_await OrToast(Delete(Domain::Chat::ConversationId(id)));
    SetIsDeleting(false);
}

}  // namespace Norvane::UI::Chat

#include "moc_ChatTile.cpp"
