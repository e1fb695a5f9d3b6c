#pragma once

#include "ui/widgets/avatar/Avatar.h"

namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::UI::Social {

/// One player of a list, which uses it again for others. `SocialFriendElement`, `SocialUserElement` and
/// `SocialBlockedElement` draw it.
class SocialElementView : public Widget {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Widgets::Avatar*, avatar, SetAvatar)
    // The player's record.
    NORVANE_SETTING(QString, userId, SetUserId)
    NORVANE_SETTING(QString, username, SetUsername)
    NORVANE_SETTING(QString, picture, SetPicture)
    NORVANE_SETTING(int, level, SetLevel)
    NORVANE_SETTING(bool, isOnline, SetIsOnline)
    NORVANE_SETTING(qint64, vipExpireAt, SetVipExpireAt)

public:
    explicit SocialElementView(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void OpenProfile();

protected:
    void updatePolish() override { ShowPlayer(); }

private:
    void ShowPlayer();

    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
};

}  // namespace Norvane::UI::Social
