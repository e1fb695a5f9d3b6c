#include "screens/chat/ChatTile.h"

#include "base/injection/Scope.h"
#include "domain/services/notification/INotificationService.h"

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
    const auto accept = [this, life = GetLife(), id = conversationId()] {
        return life.expired() ? Base::CompletedTask() : TryToDelete(id);
    };
    notifications_->ShowConfirmation(
        {ConfirmationType::DeleteChat, accept, {}, PopupButtonTypes::Red, PopupButtonTypes::Green});
}

Base::Task<> ChatTile::TryToDelete(QString id)
{
    SetIsDeleting(id == conversationId());
    bool hasFailed = false;
    try {
        co_await Delete(Domain::Chat::ConversationId(id));
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("a conversation cannot be deleted: ") + error.Message());
        hasFailed = true;
    }
    SetIsDeleting(false);
    if (hasFailed)
        ShowError();
}

void ChatTile::ShowError() const { notifications_->ShowToast(ToastType::Error, ToastClass::Error); }

}  // namespace Norvane::UI::Chat

#include "moc_ChatTile.cpp"
