#pragma once

#include "ui/widgets/avatar/Avatar.h"

namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
class IUsersDataRepository;
}  // namespace Norvane::Domain::Users

namespace Norvane::UI::Chat {

/// Who says something: his picture beside it, which leads to his profile. `Speaker` draws it.
class SpeakerView : public Widget {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Widgets::Avatar*, avatar, SetAvatar)
    NORVANE_SETTING(QString, userId, SetUserId)
    NORVANE_VALUE(QString, username, SetUsername)

public:
    explicit SpeakerView(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    /// Does nothing before his data are there.
    Q_INVOKABLE void OpenProfile();

private:
    void Follow();
    void Show(const Widgets::Avatar::SimpleProfile& profile, bool shouldReset);
    /// Of somebody who has blocked the player, or is blocked, there is still the card.
    Base::Task<> ShowCard(QString id);

    std::shared_ptr<Domain::Users::IUsersDataRepository> users_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    bool isKnown_ = false;
    Base::Disposable following_;
};

}  // namespace Norvane::UI::Chat
