/*
 * Holds the state of the block list screen and the entry points for its UI. Lists from blockList_
 * pass through OnBlockedUsersChanged into rows_, and model_ presents those as blockedUsers. Taps
 * and appearing rows come back through the two invokable methods, which rely on what Construct has
 * resolved.
 */
#pragma once

#include "domain/social/blocklist/IBlockListRepository.h"
#include "screens/social/RowSound.h"
#include "screens/social/SocialElementViewData.h"
#include "ui/navigation/View.h"
#include "ui/widgets/list/ListModel.h"

#include <QSet>

namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}

namespace Norvane::UI::Settings {

/// Whom the player has blocked, and the way to forgive them.
class BlockListView : public Navigation::View {
    Q_OBJECT
    Q_PROPERTY(QAbstractItemModel* blockedUsers READ BlockedUsers CONSTANT)
    /// There is nobody, and that is certain.
    NORVANE_VALUE(bool, isEmpty, SetIsEmpty)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void Start() override;

    Q_INVOKABLE void UnblockUser(const QString& userId);
    /// A row has come into view.
    Q_INVOKABLE void OnRowShown() { rowSound_->Play(); }

private:
    using BlockedUser = Domain::Social::BlockList::BlockedUser;

    QAbstractItemModel* BlockedUsers() { return &model_; }
    void OnBlockedUsersChanged(const std::vector<BlockedUser>& blocked);
    void OnLoadingFailed();
    // Takes the id by value, since the coroutine outlives the call that starts it and a reference
    // could dangle.
    Base::Task<> Unblock(QString userId);

    std::shared_ptr<Domain::Social::BlockList::IBlockListRepository> blockList_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Social::RowSound> rowSound_;
    // Has to stand before model_, which is built on it: members are initialised in the order of
    // declaration.
    Base::ReactiveCollection<Social::SocialElementViewData> rows_;
    Widgets::ListModel<Social::SocialElementViewData> model_{rows_};
    // Ids of users whose request is still running.
    QSet<QString> beingUnblocked_;
};

}  // namespace Norvane::UI::Settings
