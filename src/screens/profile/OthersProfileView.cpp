/*
 * Fills the profile of another player from a stream of user data and carries out what the
 * signed-in player does with him. Construct() resolves the services and listens to the child
 * widgets, Start() asks for the player by the id in the payload, and each answer passes through
 * OnUserData(). The first answer also starts the subscriptions that need a loaded player, so
 * `data_` doubles as the sign that there is one. The actions run as coroutines that turn failures
 * into toasts or log lines, and some of them close the profile. The onboarding flags tie the
 * actions to the hints: a duel or a like sets its flag, and FollowHints() reacts.
 */
#include "screens/profile/OthersProfileView.h"

#include "base/injection/Scope.h"
#include "base/json/EnumUtils.h"
#include "base/log/Log.h"
#include "domain/analytics/IBrazeService.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/config/IConfigRepository.h"
#include "domain/gallery/IGalleryRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/notifications/INotificationsRepository.h"
#include "domain/persistentdata/OnboardingPersistentRepository.h"
#include "domain/profile/ReportAcountUseCase.h"
#include "domain/services/image/IImageService.h"
#include "domain/services/image/ImageEffects.h"
#include "domain/services/notification/GoesWith.h"
#include "domain/social/blocklist/IBlockListRepository.h"
#include "domain/social/likes/ILikesRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/users/IUsersDataRepository.h"
#include "domain/utils/VipUtil.h"
#include "screens/profile/ProfileNavigator.h"
#include "ui/audio/AudioService.h"
#include "ui/navigation/InGameScreens.h"

#include <algorithm>

namespace Norvane::UI::Profile {

using namespace Domain::Services::NotificationService;
using Domain::Authentication::Exceptions::MyProfileBlockedException;
using Domain::Authentication::Exceptions::TargetProfileBlockedException;
using Domain::Communication::Exceptions::BadRequestException;
using Domain::Users::UserByIdDataResponse;

void OthersProfileView::Construct(Base::Scope& scope)
{
    BaseProfileView::Construct(scope);
    users_ = scope.Resolve<Domain::Users::IUsersDataRepository>();
    images_ = scope.Resolve<Domain::Services::Image::IImageService>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    gallery_ = scope.Resolve<Domain::Gallery::IGalleryRepository>();
    likes_ = scope.Resolve<Domain::Social::Likes::ILikesRepository>();
    blockList_ = scope.Resolve<Domain::Social::BlockList::IBlockListRepository>();
    reportAccount_ = scope.Resolve<Domain::Profile::ReportAcountUseCase>();
    onboarding_ = scope.Resolve<Domain::PersistentData::OnboardingPersistentRepository>();
    braze_ = scope.Resolve<Domain::Analytics::IBrazeService>();
    inbox_ = scope.Resolve<Domain::Notifications::INotificationsRepository>();
    config_ = scope.Resolve<Domain::Config::IConfigRepository>();
    metagameNavigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    navigator_ = scope.Resolve<ProfileNavigator>();
    // With each new membership this switches to the VIP state of that one and drops the former.
    // The lambda holds VipUtil itself, so the stream does not depend on another owner of it.
    // FollowVip() subscribes to it once the player is loaded.
    isVipMember_ = scope.Resolve<Domain::Membership::IMembershipRepository>()->GetMembership().SelectSwitch(
        [vipUtil = scope.Resolve<Domain::Utils::VipUtil>()](const auto& vip) { return vipUtil->IsVipObservable(vip); });

    Own(reportUserPopup()->OnReport().SafeSubscribe([this] { Report().Forget(); }));
    Own(friendSection()->OnMyProfileBlocked().SafeSubscribe([this] { Exit(); }));
    Own(profileDuel()->OnBetChosen().SafeSubscribe([this](int bet) { StartDuel(bet).Forget(); }));
    // The mode picked in the statistics is also the mode of a duel: it is kept for the payload in
    // StartDuel() and passed on so that the duel section names it.
    Own(profileStats()->GameMode().SafeSubscribe([this](GameModeEnum mode) {
        gameMode_ = mode;
        profileDuel()->ChangeGameMode(mode);
    }));
    // The screen may finish appearing before or after the player is loaded, so both events call
    // FollowHints(), and the later one gets through.
    Own(OnActivateComplete().SafeSubscribe([this] {
        hasAppeared_ = true;
        FollowHints();
    }));
    // The texts of the reasons are translated when the list is filled, so a change of language has
    // to fill it anew.
    Own(GetLocalization()->OnLanguageChanged().SafeSubscribe([this] { FillReportReasons(); }));
    Own(user_->Xp().SafeSubscribe([this](const Domain::Profile::XP& xp) {
        SetIsXpBoosted(user_->XpBoosterActive());
        if (isXpBoosted())
            boosterTimer()->StartTimerFromLong(xp.xpBooster.expiresAt, true);
    }));
}

void OthersProfileView::Start()
{
    BaseProfileView::Start();
    Own(users_->GetNonCachedUserDataByIdObservable(Payload().id)
            .SafeSubscribe([this](const UserByIdDataResponse& response) { OnUserData(response); },
                           [this](const std::exception_ptr& error) { OnUserFailed(error); }));
}

// Rethrows the stored error to sort it by type. The two blocked cases have toasts of their own;
// any other standard exception is logged and shown as a general error. Each of these ends in
// Exit(), as there is no player to show.
void OthersProfileView::OnUserFailed(const std::exception_ptr& error)
{
    ToastType type = ToastType::Error;
    try {
        std::rethrow_exception(error);
    } catch (const MyProfileBlockedException&) {
        type = ToastType::MyProfileBlocked;
    } catch (const TargetProfileBlockedException&) {
        type = ToastType::TargetProfileBlocked;
    } catch (const std::exception& failure) {
        Base::Log::Warning(QStringLiteral("no profile: ") + Base::Describe(failure));
    }
    GetNotifications()->ShowToast(type, ToastClass::Error);
    Exit();
}

void OthersProfileView::OnUserData(const UserByIdDataResponse& response)
{
    // Has to be read before `data_` is assigned, or no answer would count as the first.
    const bool isFirst = !data_;
    data_ = response;
    // The base from which Like() counts on without asking for the player again.
    likesAmount_ = response.stats.likes;
    ShowUser(response);
    avatar()->SetData(response.ToSimpleProfile());
    // The avatar works out the VIP state from the data it was just given, so SetData() comes
    // first.
    SetIsVip(avatar()->isVip());
    SetUsername(response.profile.username.currentUsername);
    SetLevel(response.profile.level);
    SetChips(GetLocalization()->GetLocalizedAmount(response.wallet.chips));
    // A play state alone is not enough: one with an empty room id still counts as not playing.
    SetIsPlaying(response.playState && !response.playState->currentRoomId.isEmpty());
    // Settles whether a duel is offered and what it requires, which FollowHints() reads further
    // down.
    profileDuel()->ShowDuel(response.profile.level, isIngame());
    friendSection()->Init(response.friendInfo, response.ToSimpleProfile(), isIngame());
    const auto& liked = likes_->GetLikedUsers();
    SetIsLiked(std::find(liked.begin(), liked.end(), response.profile.id) != liked.end());
    SetCanLike(true);
    // What follows is done once. Repeating it for a later answer would add second subscriptions
    // and load the gallery again.
    if (!isFirst)
        return;
    // A new picture may bear the old one's name.
    images_->RefreshImage(Domain::Services::Image::ImageCategory::Avatar,
                          std::make_shared<Domain::Services::Image::CircularImageEffect>(), response.profile.avatar);
    // Comes after friendSection()->Init(), since the chat rule asks whether the player is a
    // friend.
    FollowVip();
    FollowHints();
    LoadGallery().Forget();
    Own(inbox_->Received().SafeSubscribe([this](const auto& notification) { OnGiftSent(notification); }));
    Own(user_->Permissions().SafeSubscribe([this](const Domain::Profile::Permissions& permissions) {
        SetCanDonate(permissions.giftablePacks.enabled && GetNavigation()->Has(Lobby::Places::sendDonations));
    }));
}

void OthersProfileView::FollowVip()
{
    // Away from a table, chat is on whenever its place exists. At a table it is off for a VIP
    // member or a friend and stays on for the others, for whom NavigateToPrivateChat() answers
    // with the toast that VIP is required.
    Own(isVipMember_.DistinctUntilChanged().SafeSubscribe([this](bool isVip) {
        profileGallery()->SetIsLocked(!isVip);
        SetCanChat(GetNavigation()->Has(Lobby::Places::privateChat) &&
                   !(isIngame() && (isVip || friendSection()->IsFriend())));
    }));
}

void OthersProfileView::FollowHints()
{
    // Goes on when the screen has appeared and the player is loaded, and `hints_` keeps it from
    // subscribing twice.
    if (!hasAppeared_ || !data_ || hints_)
        return;
    auto& done = onboarding_->Data();
    // Runs again when either flag changes, which leads from one hint to the next. With a duel
    // possible and both flags false, the duel hint shows and the like hint waits; once the duel
    // flag turns true, the first goes and the second appears. The sheet stays fixed as long as the
    // duel hint is shown.
    hints_ = Base::CombineLatest(done.IsDuelTutorialDone.AsObservable(), done.IsLikeTutorialDone.AsObservable())
                 .SafeSubscribe([this](const std::tuple<bool, bool>& latest) {
                     const auto& [isDuelDone, isLikeDone] = latest;
                     const bool canDuel = profileDuel()->isOffered() && profileDuel()->requirement().isEmpty();
                     if (IsLeaving())
                         return;
                     SetIsDuelHintShown(canDuel && !isDuelDone);
                     SetIsLikeHintShown(!isDuelHintShown() && !isLikeDone);
                     sheet()->SetIsFixed(isDuelHintShown());
                 });
    if (!isIngame() && !isDuelHintShown())
        braze_->SendEvent(QStringLiteral("OtherProfileOpened")).Forget();
}

// Writing the flag is enough to take the hint away, because FollowHints() listens to it.
void OthersProfileView::CompleteDuelTutorial() { onboarding_->Data().IsDuelTutorialDone = true; }

/// VIP days are celebrated here, where their frame appears, and not among the donations.
void OthersProfileView::OnGiftSent(const Domain::Notifications::Notification& notification)
{
    using namespace Domain::Notifications;
    const auto gift = notification.Donation();
    // Lets through only a sent gift package that is VIP and has a lifetime, which is dereferenced
    // below.
    if (notification.notificationType != NotificationType::GiftPackageSent || !gift || !gift->lifeTime ||
        gift->type != Domain::Items::ItemType::Vip)
        return;
    // The donations modal is closed first, so that it does not cover the celebration on this
    // profile.
    if (const auto donations = QStringLiteral("SendDonations"); GetNavigation()->IsModalActive(donations))
        GetNavigation()->CloseModal(donations);
    // Set before the signal, so that whoever handles `vipGiven` finds the new text. A localized "
    // 7 days " becomes "+7 days".
    SetVipGift(QLatin1Char('+') + GetLocalization()->GetLocalizedLifetime(*gift->lifeTime).trimmed());
    Q_EMIT vipGiven();
}

Base::Task<> OthersProfileView::LoadGallery()
{
    // A gallery that fails to load is logged, and the rest of the profile stays usable.
    try {
        const auto images = co_await gallery_->GetGallery(Payload().id);
        profileGallery()->Init(images, Payload().id, false, isIngame());
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("no photos: ") + error.Message());
    }
}

void OthersProfileView::FillReportReasons()
{
    Widgets::DropdownMenu::Options reasons;
    for (const QString& reason : config_->Core().feedback.reportReasons) {
        // Reasons from the config outside these four are left out. With "ABUSE" and "OTHER"
        // configured, the menu gets one entry, whose text has the key "TEXT/ABUSE".
        static const QStringList known{QStringLiteral("ABUSE"), QStringLiteral("CHEATING"),
                                       QStringLiteral("BAD_CONTENT"), QStringLiteral("INTENTIONAL_GAME_LOSS")};
        if (known.contains(reason))
            reasons[reason] = GetLocalization()->GetLocalizedTextByKey(QStringLiteral("TEXT/") + reason);
    }
    reportUserPopup()->dropdownMenu()->UpdateOptions(
        GetLocalization()->GetLocalizedTextByKey(QStringLiteral("PROFILE/CHOOSE_REASON")), reasons);
}

// ---- what can be done with him

Base::Task<> OthersProfileView::Like()
{
    if (!canLike())
        co_return;
    // Works as a lock: a second tap during the request finds `canLike` false and returns. Each way
    // out below sets it again, directly or through RefuseLike().
    SetCanLike(false);
    if (isLiked()) {
        RefuseLike();
        co_return;
    }
    // The handlers just note what went wrong. A bad request is taken to mean that the like exists
    // already.
    std::optional<ToastType> failure;
    try {
        co_await likes_->LikeAccount(Payload().id);
    } catch (const BadRequestException&) {
        failure = ToastType::ProfileAlreadyLiked;
    } catch (const MyProfileBlockedException&) {
        failure = ToastType::MyProfileBlocked;
    } catch (const Base::Exception&) {
        failure = ToastType::Error;
    }
    // The service knows of a like that the local list lacked, so the heart is filled but the count
    // stays as it is.
    if (failure == ToastType::ProfileAlreadyLiked) {
        SetIsLiked(true);
        RefuseLike();
        co_return;
    }
    SetCanLike(true);
    if (failure) {
        GetNotifications()->ShowToast(*failure, ToastClass::Error);
        if (failure == ToastType::MyProfileBlocked)
            Exit();
        co_return;
    }
    GetAudio()->PlayEffect(QStringLiteral("likeButton_click"));
    // Takes the like hint away through the subscription in FollowHints().
    onboarding_->Data().IsLikeTutorialDone = true;
    SetIsLiked(true);
    // Counts on from the last loaded number, so 41 likes show as 42 at once.
    ShowLikes(++likesAmount_);
}

// Ends both paths on which the player turns out to be liked already: known beforehand, or learned
// from the service. It has to restore `canLike`, which Like() cleared.
void OthersProfileView::RefuseLike()
{
    SetCanLike(true);
    GetAudio()->PlayEffect(QStringLiteral("alreadyLikedButton_click"));
    GetNotifications()->ShowToast(ToastType::ProfileAlreadyLiked, ToastClass::Info);
    Q_EMIT heartShaken();
}

Base::Task<> OthersProfileView::Report()
{
    // The chosen reason is read before the popup is hidden.
    const Domain::Profile::ReportAcountCommand report{Payload().id,
                                                      reportUserPopup()->dropdownMenu()->GetSelectedOption()};
    reportUserPopup()->Hide();
    co_await OrToast(reportAccount_->Execute(report));
}

void OthersProfileView::ShowBlockUserPopup()
{
    // The confirmation may be answered after this view is gone. `life` is then expired, and the
    // callback returns a finished task without touching `this`.
    const auto block = [this, life = GetLife()] { return life.expired() ? Base::CompletedTask() : Block(); };
    GoesWith(*this, GetNotifications()->ShowConfirmation(
                        {ConfirmationType::BlockUser, block, {}, PopupButtonTypes::Yellow, PopupButtonTypes::Red}));
}

// Closes the profile on success alone; after a failure it stays open so that he can try again. A
// bad request is taken to mean that the block list is full.
Base::Task<> OthersProfileView::Block()
{
    std::optional<ToastType> failure;
    try {
        co_await blockList_->BlockUser(Payload().id);
    } catch (const BadRequestException&) {
        failure = ToastType::ReachedBlockListMax;
    } catch (const Base::Exception&) {
        failure = ToastType::Error;
    }
    if (failure) {
        GetNotifications()->ShowToast(*failure, ToastClass::Error);
        co_return;
    }
    GetNotifications()->ShowToast(ToastType::ProfileBlockedSuccessfully, ToastClass::Info);
    Exit();
}

void OthersProfileView::NavigateToPrivateChat()
{
    if (!data_)
        return;
    if (isIngame()) {
        GetNotifications()->ShowToast(ToastType::VipRequired, ToastClass::Warning);
        return;
    }
    // Gathered while the view is still open, since Exit() comes before the navigation.
    const Domain::Chat::PrivateChatViewPayload chat{Domain::Core::UserId(Payload().id), username(),
                                                    friendSection()->IsFriend()};
    Exit();
    navigator_->GoToPrivateChat(chat).Forget();
}

void OthersProfileView::NavigateToSendDonations()
{
    if (data_)
        metagameNavigator_->GoToSendDonations({data_->ToSimpleProfile(), isIngame()}).Forget();
}

Base::Task<> OthersProfileView::StartDuel(int bet)
{
    // A wallet that has not arrived yet counts as a default-constructed one.
    const int chips = user_->Wallet().Latest().value_or(Domain::Profile::Wallet()).chips;
    if (isStartingDuel_ || !data_)
        co_return;
    // Having exactly the bet is enough. With 300 chips and a bet of 500, the next view is told
    // that 200 are missing. `isStartingDuel_` is not set yet, so he can choose again afterwards.
    if (chips < bet) {
        metagameNavigator_->GoToNotEnoughCoinsView(bet - chips).Forget();
        co_return;
    }
    isStartingDuel_ = true;
    // Clears the flag however the coroutine ends, so a failed start does not block the next one.
    const Base::Finally end(*this, [this] { isStartingDuel_ = false; });
    CompleteDuelTutorial();
    const auto screen = GetNavigation()->CurrentViewController();
    // The state is saved when the current screen is not one of the game's own.
    if (screen && !Navigation::IsInGame(screen->ControllerName()))
        GetNavigation()->SaveNavigationState();
    const auto& profile = data_->profile;
    Domain::GameSetup::Duel::DuelMatchmakingPayload payload;
    payload.playerData.name = profile.username.currentUsername;
    payload.playerData.id = profile.id;
    payload.playerData.avatar = profile.avatar;
    payload.playerData.level = profile.level;
    // `isVip` here is that of the shown player, taken from his avatar in OnUserData().
    payload.playerData.isVip = isVip();
    payload.gameMode = gameMode_;
    payload.iAmHost = true;
    payload.betAmount = bet;
    // Kept in the coroutine, so that closing the modals does not have to go through the view after
    // the wait.
    const auto navigation = GetNavigation();
    try {
        co_await metagameNavigator_->GoToDuelMatchmakingGame(payload);
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("no duel: ") + error.Message());
    }
    // Reached after a success and after a logged failure alike.
    navigation->CloseAllModals();
}

}  // namespace Norvane::UI::Profile

#include "moc_OthersProfileView.cpp"
