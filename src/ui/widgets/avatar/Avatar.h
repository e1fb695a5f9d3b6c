#pragma once

#include "base/tween/Tweens.h"
#include "domain/core/Id.h"
#include "domain/gamesetup/player/SimpleProfile.h"
#include "domain/services/image/IImageService.h"
#include "ui/widgets/buttons/ButtonExt.h"
#include "ui/widgets/loaders/LoaderBase.h"

namespace Norvane::Domain::Utils {
class VipUtil;
}

namespace Norvane::UI::Widgets {

/// A player in lists, on cards and in popups: his picture in a circle, name, level, VIP frame and whether he is online.
/// `PlayerAvatar` draws it.
class Avatar : public Widget {
    Q_OBJECT
    NORVANE_VALUE(QImage, avatarImage, SetAvatarTexture)
    /// The loaded picture, and the default one below it.
    NORVANE_VALUE(double, avatarImageAlpha, SetAvatarImageAlpha)
    NORVANE_VALUE(double, defaultAvatarImageAlpha, SetDefaultAvatarImageAlpha)
    NORVANE_VALUE(QString, username, SetUsernameText)
    NORVANE_VALUE(QString, level, SetLevelText)
    NORVANE_VALUE(bool, isVip, SetIsVip)
    /// "online", "offline" or "inGame".
    NORVANE_VALUE(QString, status, SetStatusDot)
    /// Lies over the picture; what a tap does is up to the screen. May be absent, as may the loaders.
    NORVANE_SETTING(Norvane::UI::Widgets::ButtonExt*, avatarButton, SetAvatarButton)
    NORVANE_SETTING(Norvane::UI::Widgets::LoaderBase*, imageLoader, SetImageLoader)
    NORVANE_SETTING(Norvane::UI::Widgets::LoaderBase*, levelLoader, SetLevelLoader)
    /// Stands in for a picture that is on its way or cannot be had.
    NORVANE_SETTING(QImage, defaultAvatarTexture, SetDefaultAvatarTexture)
    /// Milliseconds.
    NORVANE_SETTING(int, avatarFadeDuration, SetAvatarFadeDuration)

public:
    using SimpleProfile = Domain::GameSetup::Player::SimpleProfile;

    explicit Avatar(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    /// Shows this player from now on. With `shouldReset` the default picture stands in until his own has come.
    void SetData(const SimpleProfile& profile, bool shouldReset = false);
    /// Follows a player; a profile that is blocked ends that and leaves what is shown.
    void SetData(const Base::Observable<SimpleProfile>& profiles);

    void SetAvatarImage(const QString& path, bool shouldReset);
    /// An empty name changes nothing.
    void SetUsername(const QString& name);
    void SetLevel(int level);
    /// An empty record changes nothing.
    void SetVip(const Domain::Membership::Membership& membership);
    virtual void SetOnlineStatus(bool online);

    Domain::Core::UserId UserId() const { return Domain::Core::UserId(profile_.id); }

protected:
    const SimpleProfile& Profile() const { return profile_; }
    void updatePolish() override;

private:
    void Show(const SimpleProfile& profile, bool shouldReset);
    void Load(const QString& path, int tries);
    void TryAgain(const std::exception_ptr& failure, const QString& path, int tries);
    /// Between the loaded picture and the default one.
    void Fade(bool toLoaded, bool instant);

    std::shared_ptr<Domain::Services::Image::IImageService> imageService_;
    std::shared_ptr<Domain::Utils::VipUtil> vipUtil_;
    std::shared_ptr<Base::Tweens> tweens_;
    SimpleProfile profile_;
    Base::Disposable following_, picture_, nextTry_;
    Domain::Services::Image::TexturePtr texture_;
    Base::Tween fading_;
};

/// The avatar on another player's profile: it also tells that he is in a game. `OthersAvatar` draws it.
class OthersProfileAvatar : public Avatar {
    Q_OBJECT

public:
    using Avatar::Avatar;

    void SetOnlineStatus(bool online) override;
};

}  // namespace Norvane::UI::Widgets
