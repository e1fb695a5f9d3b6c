#pragma once

#include "screens/social/SocialPlayersViewModel.h"
#include "ui/core/Widget.h"
#include "ui/widgets/list/ListModel.h"
#include "ui/widgets/textinput/TextInput.h"

namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Social {

/// All players, and a search among them. `SocialPlayers` draws it.
class SocialPlayersView : public Widget {
    Q_OBJECT
    Q_PROPERTY(QAbstractItemModel* players READ Players NOTIFY playersChanged)
    /// A localised number; empty until it is known.
    NORVANE_VALUE(QString, usersOnline, SetUsersOnline)
    NORVANE_SHOWN(bool, isOnlineOnly, vm_->Data.isCheckboxChecked)
    NORVANE_SHOWN(bool, isNobodyFound, vm_->Data.isNobodyFound)
    /// The last card that can be seen soon, or could be if there were as many.
    NORVANE_SETTING(int, lastSeen, SetLastSeen)
    NORVANE_SETTING(Norvane::UI::Widgets::TextInput*, searchTextInput, SetSearchTextInput)
    NORVANE_SHOWN(bool, isLoadingMore, vm_->Data.isAskingMore)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;
    Q_SIGNAL void playersChanged();

    Q_INVOKABLE void Search();
    Q_INVOKABLE void ToggleOnlineOnly();
    /// Asks for more players when the list's end is in sight.
    Q_INVOKABLE void LookFurther();

private:
    QAbstractItemModel* Players() { return model_.get(); }
    void FollowSearchField();
    void ShowError(Domain::Validators::ValidationMessageType type);
    Base::Task<> SearchIfValid();

    std::shared_ptr<SocialPlayersViewModel> vm_;
    std::unique_ptr<Widgets::ListModel<SocialElementViewData>> model_;
    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
};

}  // namespace Norvane::UI::Social
