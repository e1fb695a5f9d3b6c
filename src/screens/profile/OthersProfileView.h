/*
 * Holds the state that the drawn profile of another player binds to, and the calls it can make.
 * Values go out through the properties, which the private handlers write as the repositories
 * report; taps come in through the invokable methods, some of which start a coroutine and let it
 * run. The child widgets are settings that must be in place before Construct(), which subscribes
 * to several of them. `data_`, `hasAppeared_` and `hints_` together decide when the hints may
 * start.
 */
#pragma once

#include "screens/profile/BaseProfileView.h"
#include "screens/profile/FriendSectionView.h"
#include "screens/profile/ProfileDuel.h"
#include "screens/profile/ProfileGallery.h"
#include "ui/widgets/avatar/Avatar.h"
#include "ui/widgets/reportuser/ReportUserPopup.h"
#include "ui/widgets/timer/FormattedCountDownTimer.h"

namespace Norvane::Domain::Analytics {
class IBrazeService;
}
namespace Norvane::Domain::Gallery {
class IGalleryRepository;
}
namespace Norvane::Domain::Notifications {
class INotificationsRepository;
struct Notification;
}  // namespace Norvane::Domain::Notifications
namespace Norvane::Domain::PersistentData {
class OnboardingPersistentRepository;
}
namespace Norvane::Domain::Profile {
class ReportAcountUseCase;
}
namespace Norvane::Domain::Services::Image {
class IImageService;
}
namespace Norvane::Domain::Social::BlockList {
class IBlockListRepository;
}
namespace Norvane::Domain::Social::Likes {
class ILikesRepository;
}
namespace Norvane::Domain::Users {
class IUsersDataRepository;
}

namespace Norvane::UI::Profile {

/// Another player, and all that can be done with him: befriend, like, challenge, write to, report and block him.
/// `OthersProfile` draws it.
class OthersProfileView : public BaseProfileView {
    Q_OBJECT
    NORVANE_VALUE(QString, username, SetUsername)
    NORVANE_VALUE(int, level, SetLevel)
    /// He sits at a table now.
    NORVANE_VALUE(bool, isPlaying, SetIsPlaying)
    NORVANE_VALUE(bool, isLiked, SetIsLiked)
    NORVANE_VALUE(bool, canLike, SetCanLike)
    NORVANE_VALUE(bool, canChat, SetCanChat)
    NORVANE_VALUE(bool, canDonate, SetCanDonate)
    /// The signed-in player earns more for a duel now.
    NORVANE_VALUE(bool, isXpBoosted, SetIsXpBoosted)
    /// How long a VIP gift lasts that the player has just given away.
    NORVANE_VALUE(QString, vipGift, SetVipGift)
    // What a new player is told once: that he can challenge others, then that he can like them.
    NORVANE_VALUE(bool, isDuelHintShown, SetIsDuelHintShown)
    NORVANE_VALUE(bool, isLikeHintShown, SetIsLikeHintShown)
    NORVANE_SETTING(Norvane::UI::Widgets::Avatar*, avatar, SetAvatar)
    NORVANE_SETTING(Norvane::UI::Widgets::FormattedCountDownTimer*, boosterTimer, SetBoosterTimer)
    NORVANE_SETTING(Norvane::UI::Widgets::ReportUserPopup*, reportUserPopup, SetReportUserPopup)
    NORVANE_SETTING(Norvane::UI::Profile::FriendSectionView*, friendSection, SetFriendSection)
    NORVANE_SETTING(Norvane::UI::Profile::ProfileDuel*, profileDuel, SetProfileDuel)
    NORVANE_SETTING(Norvane::UI::Profile::ProfileGallery*, profileGallery, SetProfileGallery)

public:
    using BaseProfileView::BaseProfileView;

    void Construct(Base::Scope& scope) override;
    void Start() override;

    // Called from the drawn profile, and by StartDuel() too, as a player who starts a duel no
    // longer needs the hint.
    Q_INVOKABLE void CompleteDuelTutorial();
    // Nobody awaits the task, so Like() reports its own failures as toasts.
    Q_INVOKABLE void LikeAccount() { Like().Forget(); }
    Q_INVOKABLE void OpenReport() { reportUserPopup()->Show(); }
    Q_INVOKABLE void ShowBlockUserPopup();
    Q_INVOKABLE void NavigateToPrivateChat();
    Q_INVOKABLE void NavigateToSendDonations();

    /// It has been liked before.
    Q_SIGNAL void heartShaken();
    // Emitted after `vipGift` has its new text.
    Q_SIGNAL void vipGiven();

private:
    using GameModeEnum = Domain::GameSettings::GameModeEnum;

    // May run several times: every answer refreshes the shown values, and the first also sets up
    // the subscriptions.
    void OnUserData(const Domain::Users::UserByIdDataResponse& response);
    void OnUserFailed(const std::exception_ptr& error);
    void OnGiftSent(const Domain::Notifications::Notification& notification);
    Base::Task<> LoadGallery();
    void FollowVip();
    // Called from two sides, and does nothing until the screen has appeared and the player is
    // loaded.
    void FollowHints();
    void FillReportReasons();
    Base::Task<> Like();
    void RefuseLike();
    Base::Task<> Report();
    Base::Task<> Block();
    // `bet` is in chips and is compared with the wallet before anything else is started.
    Base::Task<> StartDuel(int bet);

    // Looks up the shown player by id, while `user_` below is the signed-in one, with his wallet,
    // experience and permissions.
    std::shared_ptr<Domain::Users::IUsersDataRepository> users_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Gallery::IGalleryRepository> gallery_;
    std::shared_ptr<Domain::Social::Likes::ILikesRepository> likes_;
    std::shared_ptr<Domain::Social::BlockList::IBlockListRepository> blockList_;
    std::shared_ptr<Domain::Profile::ReportAcountUseCase> reportAccount_;
    std::shared_ptr<Domain::PersistentData::OnboardingPersistentRepository> onboarding_;
    std::shared_ptr<Domain::Analytics::IBrazeService> braze_;
    std::shared_ptr<Domain::Notifications::INotificationsRepository> inbox_;
    std::shared_ptr<Domain::Services::Image::IImageService> images_;
    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> metagameNavigator_;
    std::shared_ptr<ProfileNavigator> navigator_;
    // Whether the signed-in player is a VIP member; the `isVip` property is about the shown
    // player.
    Base::Observable<bool> isVipMember_;
    // Empty until the first answer. The chat, donation and duel actions do nothing before that.
    std::optional<Domain::Users::UserByIdDataResponse> data_;
    // Follows the mode picked in the statistics and goes into the duel's payload.
    GameModeEnum gameMode_ = GameModeEnum::Block;
    // The loaded number plus the like given here, until the next answer replaces it.
    int likesAmount_ = 0;
    // True while matchmaking is awaited, so that a second bet does not start another duel.
    bool isStartingDuel_ = false;
    bool hasAppeared_ = false;
    // The subscription to the onboarding flags; being set also marks that FollowHints() has done
    // its work.
    Base::Disposable hints_;
};

}  // namespace Norvane::UI::Profile
