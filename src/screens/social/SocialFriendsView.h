#pragma once

#include "screens/social/RowSound.h"
#include "screens/social/SocialElementViewData.h"
#include "ui/core/Widget.h"
#include "ui/widgets/list/ListModel.h"

namespace Norvane::Domain::Social::Friends {
class IFriendsRepository;
}

namespace Norvane::UI::Social {

/// The player's friends: first those who are online. `SocialFriends` draws it.
class SocialFriendsView : public Widget {
    Q_OBJECT
    Q_PROPERTY(QAbstractItemModel* friends READ Friends CONSTANT)
    /// There is nobody, and that is certain.
    NORVANE_VALUE(bool, isEmpty, SetIsEmpty)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_SIGNAL void addFriendClicked();
    /// A row has come into view.
    Q_INVOKABLE void OnRowShown() { rowSound_->Play(); }

private:
    QAbstractItemModel* Friends() { return &model_; }
    Base::Task<> Load();
    void ShowFriends(const std::vector<Domain::GameSetup::Player::SimpleProfile>& friends);

    std::shared_ptr<Domain::Social::Friends::IFriendsRepository> friendsRepository_;
    std::shared_ptr<RowSound> rowSound_;
    Base::ReactiveCollection<SocialElementViewData> rows_;
    Widgets::ListModel<SocialElementViewData> model_{rows_};
    Base::Disposable following_;
};

}  // namespace Norvane::UI::Social
