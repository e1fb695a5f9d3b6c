#pragma once

#include "domain/notifications/Notification.h"
#include "screens/notifications/InboxEntry.h"
#include "ui/navigation/View.h"
#include "ui/widgets/list/ListModel.h"

#include <set>

namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::Domain::Notifications {
class FriendRequestAnswers;
class INotificationsRepository;
class ITooltipNotificationService;
}  // namespace Norvane::Domain::Notifications
namespace Norvane::Domain::Social::Likes {
class ILikesRepository;
}

namespace Norvane::UI::Notifications {

/// What has happened while the player was looking elsewhere, and his answers to it. `Inbox` draws it.
class InboxView : public Navigation::View {
    Q_OBJECT
    Q_PROPERTY(QAbstractItemModel* entries READ Entries CONSTANT)
    /// There is nothing, and that is certain.
    NORVANE_VALUE(bool, isEmpty, SetIsEmpty)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void Start() override { Load().Forget(); }

    // By the notification's id.
    Q_INVOKABLE void Accept(const QString& id);
    Q_INVOKABLE void Decline(const QString& id);
    Q_INVOKABLE void LikeBack(const QString& id);
    Q_INVOKABLE void Delete(const QString& id);
    Q_INVOKABLE void GoToCashback();

private:
    using Notification = Domain::Notifications::Notification;
    using Answer = Base::Task<> (InboxView::*)(Notification);

    QAbstractItemModel* Entries() { return &model_; }
    Base::Task<> Load();
    void ShowList(const std::vector<Notification>& list);
    void ShowEntries();
    Base::Task<> ReadAll(int timestamp);
    /// The entry takes no further taps until the answer has arrived, or for good when it is gone with it.
    Base::Task<> Carry(QString id, Answer answer);
    Base::Task<> AcceptRequest(Notification request);
    Base::Task<> DeclineRequest(Notification request);
    Base::Task<> LikeSender(Notification like);
    Base::Task<> DeleteEntry(Notification entry);

    std::shared_ptr<Domain::Notifications::INotificationsRepository> inbox_;
    std::shared_ptr<Domain::Notifications::FriendRequestAnswers> answers_;
    std::shared_ptr<Domain::Notifications::ITooltipNotificationService> tooltips_;
    std::shared_ptr<Domain::Social::Likes::ILikesRepository> likes_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::vector<Notification> list_;
    std::set<QString> busy_;
    Base::ReactiveCollection<InboxEntry> entries_;
    Widgets::ListModel<InboxEntry> model_{entries_};
};

}  // namespace Norvane::UI::Notifications
