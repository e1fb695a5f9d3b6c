#pragma once

#include "base/time/Clock.h"
#include "ui/widgets/textinput/TextInput.h"

namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Profile {
class EditUsernameUseCase;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::Domain::Store {
class GetStoreProductsUseCase;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::UI::Store {
class Cashier;
}

namespace Norvane::UI::Profile {

/// The player's name, which he can change where it stands. `EditUsername` draws it.
class EditUsernameView : public Widget {
    Q_OBJECT
    NORVANE_VALUE(QString, username, SetUsername)
    /// He has changes left, or can buy one.
    NORVANE_VALUE(bool, canRename, SetCanRename)
    NORVANE_VALUE(bool, isEditing, SetIsEditing)
    /// At a table nothing is sold.
    NORVANE_SETTING(bool, isIngame, SetIsIngame)
    /// Something more important is going on.
    NORVANE_SETTING(bool, isOn, SetIsOn)
    NORVANE_SETTING(Norvane::UI::Widgets::TextInput*, textInput, SetTextInput)

public:
    explicit EditUsernameView(QQuickItem* parent = nullptr) : Widget(parent) { SetIsOn(true); }

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void RenameUsername();

private:
    using ValidationMessageType = Domain::Validators::ValidationMessageType;

    void ShowWhetherHeCan();
    Base::Task<> OfferNameChanger();
    void ShowMessage(ValidationMessageType type);
    Base::Task<> ConfirmUsername();
    Base::Task<> UpdateUsername(QString username);
    void RevertUsername();

    std::shared_ptr<Domain::Profile::EditUsernameUseCase> editUsername_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Store::GetStoreProductsUseCase> getProducts_;
    std::shared_ptr<Store::Cashier> cashier_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    std::shared_ptr<Base::Clock> clock_;
    int usernameChangesLeft_ = 0;
    bool isNameChangerSold_ = false;
    bool isConfirming_ = false;  ///< the question is open, or its answer under way
    Base::Disposable message_;
};

}  // namespace Norvane::UI::Profile
