/*
 * Holds the signed-in player's data as observable values and keeps them in step with the server.
 * FetchAllUserData fills them from one answer; socket events and the player's own changes then
 * alter single values, with a call of lastWord_.OnChange where fetched data are touched, and the
 * full answer is asked for through the same lastWord_. SetProfile, SetVip and SetXp also note
 * whether an end is still ahead, so that a timer can tell when it has come.
 * SubscribeForSocketEvents connects the events and has Restore run again after a reconnect.
 */
#include "application/users/CurrentUserDataRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "application/membership/MembershipRepository.h"
#include "application/tutorials/TutorialRepository.h"
#include "base/exceptions/ConnectionExceptions.h"
#include "base/log/Log.h"
#include "domain/authentication/exceptions/SessionRefusal.h"
#include "domain/services/image/ImageEffects.h"
#include "domain/socketservice/ServerEvents.h"
#include "domain/socketservice/SocketRecords.h"
#include "domain/utils/TimeService.h"

#include <algorithm>

namespace Norvane::Application::Users {

using namespace Domain::Profile;
using Domain::Generic::Reward::ItemType;
using Domain::Services::Image::CircularImageEffect;
using Domain::Services::Image::ImageCategory;
using Domain::SocketService::ServerEvents;

namespace {

// The shape of the answer of /users/me and also of the UpdateState event, from which only the
// profile and the remaining name changes are taken.
struct CurrentUserData {
    Domain::Bonuses::BonusDto bonuses;
    ProfileModel profile;
    Wallet wallet;
    XP xp;
    Settings settings;
    Stats stats;
    Permissions permissions;
    Domain::Analytics::AnalyticsModel analytics;
    std::vector<QString> completedTutorials;
    std::vector<QString> authentications;
    GlobalFeedMuted isGlobalFeedMuted;
    ProfileChat chat;
    int remainingUsernameChanges = 0;
    NORVANE_RECORD(CurrentUserData, bonuses, profile, wallet, xp, settings, stats, permissions, analytics,
                   completedTutorials, authentications, isGlobalFeedMuted, chat, remainingUsernameChanges)
};

/// The same answer, for whoever wants to know only that.
struct BalanceData {
    CurrentUserWallet::Balance wallet;
    NORVANE_RECORD(BalanceData, wallet)
};

BestHttp::BestHttpRepository::Fields PlatformHeaders()
{
    return {{QStringLiteral("user-platform"), QStringLiteral("ANDROID_MOBILE")}};
}

/// The server takes every change of the profile as the value of "data".
template <class T>
struct Change {
    T data;
    NORVANE_RECORD(Change, data)
};

struct NewName {
    QString username;
    NORVANE_RECORD(NewName, username)
};

struct PasswordChange {
    QString current;
    QString next;
    QString confirm;

    // Written out by hand instead of with NORVANE_RECORD, because the key "new" is a keyword in
    // C++ and cannot be a member's name.
    template <class Visitor>
    static void VisitMembers(Visitor&& visit)
    {
        visit("current", &PasswordChange::current);
        visit("new", &PasswordChange::next);
        visit("confirm", &PasswordChange::confirm);
    }
};

struct NewPassword {
    PasswordChange password;
    NORVANE_RECORD(NewPassword, password)
};

struct NewAvatar {
    QString image;
    NORVANE_RECORD(NewAvatar, image)
};

struct BalanceChange {
    int amount = 0;
    NORVANE_RECORD(BalanceChange, amount)
};

struct BoughtProduct {
    Domain::Store::Item item;
    NORVANE_RECORD(BoughtProduct, item)
};

struct Transaction {
    QString transactionId;
    BoughtProduct product;
    NORVANE_RECORD(Transaction, transactionId, product)
};

struct XpStatsUpdateData {
    int level = 0;
    int xp = 0;
    int nextLevelAt = 0;
    int previousLevelAt = 0;
    NORVANE_RECORD(XpStatsUpdateData, level, xp, nextLevelAt, previousLevelAt)
};

/// How far an end that has come is moved into the past, so that everybody who compares sees it.
constexpr qint64 expired = 10;

}  // namespace

CurrentUserDataRepository::CurrentUserDataRepository(
    std::shared_ptr<BestHttp::BestHttpRepository> repository,
    std::shared_ptr<Domain::SocketService::ISocketService> socketService,
    std::shared_ptr<Membership::MembershipRepository> membershipRepository,
    std::shared_ptr<Tutorials::TutorialRepository> tutorialRepository,
    std::shared_ptr<Domain::Services::Image::IImageService> imageService,
    std::shared_ptr<Domain::Utils::TimeService> timeService)
    : repository_(std::move(repository)),
      socketService_(std::move(socketService)),
      membershipRepository_(std::move(membershipRepository)),
      tutorialRepository_(std::move(tutorialRepository)),
      imageService_(std::move(imageService)),
      timeService_(std::move(timeService)),
      wallet_(timeService_->GetClock(), [this] { return FetchBalance(); }),
      lastWord_(timeService_->GetClock())
{
    // Takes over a membership that was changed elsewhere. One with the same end is passed over,
    // and that includes the one SetProfile has just handed on; before the first answer there is no
    // profile to put it into.
    Own(membershipRepository_->GetMembership().SafeSubscribe([this](const Domain::Membership::Membership& membership) {
        if (!profile_.Value() || profile_.Value()->vip.GetExpireAt() == membership.GetExpireAt())
            return;
        lastWord_.OnChange();
        SetVip(membership);
    }));
}

/// One list for all: he may complete one between two answers of the server.
Base::Observable<std::vector<QString>> CurrentUserDataRepository::CompletedTutorials() const
{
    return tutorialRepository_->GetCompletedTutorials();
}

bool CurrentUserDataRepository::SkippiesEnabled() const
{
    return permissions_.Value() && permissions_.Value()->skippies.enabled;
}

bool CurrentUserDataRepository::XpBoosterActive() const
{
    return xp_.Value() && xp_.Value()->xpBooster.expiresAt > timeService_->GetServerTimeS();
}

Base::Task<> CurrentUserDataRepository::FetchAllUserData()
{
    Base::Log::Info(QStringLiteral("Trying to get currentUser data."));
    CurrentUserWallet::Request request;
    // The wallet's request is begun inside the lambda, so that it belongs to the very GET that is
    // started with it; request then carries the number of the latest one.
    const auto data = co_await lastWord_.Ask([this, &request] {
        request = wallet_.BeginRequest();
        return repository_->Get<CurrentUserData>(QStringLiteral("/users/me"), PlatformHeaders());
    });
    // Checked before anything is stored, so an answer without a player leaves the old data
    // untouched.
    if (data.profile.id.isEmpty())
        throw Base::ApplicationException(QStringLiteral("the answer about the player tells of nobody"));
    if (request.number < newestAnswer_)
        co_return;  // whoever has asked later knows more
    newestAnswer_ = request.number;
    tutorialRepository_->Seed(data.completedTutorials);
    SetProfile(data.profile);
    analytics_.SetValueAndForceNotify(data.analytics);
    wallet_.TakeAnswer(data.wallet, request);
    SetXp(data.xp);
    settings_.SetValueAndForceNotify(data.settings);
    stats_.SetValueAndForceNotify(data.stats);
    authentications_.SetValueAndForceNotify(data.authentications);
    isGlobalFeedMuted_.SetValueAndForceNotify(data.isGlobalFeedMuted);
    bonuses_.SetValueAndForceNotify(data.bonuses);
    chat_.SetValueAndForceNotify(data.chat);
    permissions_.SetValueAndForceNotify(data.permissions);
    remainingUsernameChanges_ = data.remainingUsernameChanges;
    // Started only when the data are there, and put in place of the timer from the fetch before.
    expiries_ = timeService_->GetClock()->Every(std::chrono::seconds(1), [this] { TellExpiries(); });
}

void CurrentUserDataRepository::AddUsernameChange(const QString& transactionId)
{
    // A purchase may be reported more than once: the id t1 counts the first time and is passed
    // over after that. Without an id there is nothing to compare, and each call counts.
    if (!transactionId.isEmpty() && !boughtUsernameChanges_.insert(transactionId).second)
        return;
    lastWord_.OnChange();
    remainingUsernameChanges_ = remainingUsernameChanges_.Value() + 1;
}

void CurrentUserDataRepository::AddMergedAccountProvider(const QString& provider)
{
    auto all = authentications_.Value().value_or(std::vector<QString>());
    if (std::find(all.begin(), all.end(), provider) != all.end())
        return;
    lastWord_.OnChange();
    all.push_back(provider);
    authentications_.SetValueAndForceNotify(all);
}

Base::Task<> CurrentUserDataRepository::UpdateUsername(QString username)
{
    const Change<NewName> change{{username}};
    co_await repository_->PostRawData(QStringLiteral("/users/profile/update"), {}, change);
    lastWord_.OnChange();
    // Copied after the request, not before, so that what came in meanwhile, such as a new level,
    // is not overwritten with an old profile.
    ProfileModel profile = *profile_.Value();
    profile.username.currentUsername = username;
    profile_.SetValueAndForceNotify(profile);
}

// Shows the new picture before the server has it and puts the old name back if the upload fails.
// When no answer came, the server is asked what it holds, and the upload counts as done if the
// profile names the uploaded picture. Errors are kept in failure and dealt with after the
// handlers, since co_await is not allowed inside one.
Base::Task<> CurrentUserDataRepository::UpdateAvatar(QString image)
{
    const QString before = profile_.Value()->avatar;
    const QString name = UploadedAvatarName();
    const auto round = std::make_shared<CircularImageEffect>();
    uploadedAvatar_ = imageService_->RefreshImageWithBase64(ImageCategory::Avatar, round, name, image);
    ShowAvatar(name);
    // While this is set, SetProfile shows the uploaded picture in place of the old one, so an
    // event that arrives during the upload does not bring the old one back.
    replacedAvatar_ = before;
    const NewAvatar change{image};
    std::exception_ptr failure;
    bool isUnanswered = false;
    try {
        co_await repository_->PostRawData(QStringLiteral("/users/profile/update/avatar"), {}, change);
    } catch (const Base::ConnectionException&) {
        failure = std::current_exception();
        isUnanswered = true;
    } catch (const Base::Exception&) {
        failure = std::current_exception();
    }
    // Cleared before FetchAllUserData, which must show what the server really names: with it still
    // set, the old name would be turned into the uploaded one and a failed upload taken for a
    // success.
    replacedAvatar_.reset();
    lastWord_.OnChange();
    if (!failure)
        co_return;
    if (profile_.Value()->avatar == name)  // else he has chosen a third one meanwhile
        ShowAvatar(before);
    // It may be there all the same. Every upload has the same name, so that only the first can be told.
    if (isUnanswered && before != name) {
        co_await FetchAllUserData();
        if (profile_.Value()->avatar == name)
            co_return;
    }
    imageService_->RefreshImage(ImageCategory::Avatar, round, name);
    std::rethrow_exception(failure);
}

Base::Task<> CurrentUserDataRepository::ChangePassword(QString current, QString next, QString confirm)
{
    const Change<NewPassword> change{{{current, next, confirm}}};
    return repository_->PostRawData(QStringLiteral("/users/profile/update"), {}, change);
}

Base::Task<> CurrentUserDataRepository::DeleteAccount()
{
    return repository_->Post(QStringLiteral("/auth/request-account-reset"));
}

Base::Task<> CurrentUserDataRepository::ReportAccount(Domain::Users::ReportRequest request)
{
    return repository_->PostRawData(QStringLiteral("/feedback/profileReport"), {}, request);
}

// The settings are sent as they were passed, and once the server has taken them they are merged
// into the local copy, so that a change of lang alone leaves privacy and notifications as they
// are.
Base::Task<> CurrentUserDataRepository::UpdateSettings(Domain::Profile::Settings settings)
{
    const Change<Domain::Profile::Settings> change{settings};
    co_await repository_->PostRawData(QStringLiteral("/users/profile/update/settings"), {}, change);
    lastWord_.OnChange();
    Domain::Profile::Settings current = settings_.Value().value_or(Domain::Profile::Settings());
    if (!settings.lang.isNull())
        current.lang = settings.lang;
    if (settings.privacy) {
        PrivacySettings privacy = current.privacy.value_or(PrivacySettings());
        for (auto flag : {&PrivacySettings::marketing, &PrivacySettings::profiling, &PrivacySettings::targeting,
                          &PrivacySettings::termsPrivacy}) {
            // Merged one by one, so a request that sets marketing alone keeps the other three; the
            // notification settings below are replaced as a whole.
            if ((*settings.privacy).*flag)
                privacy.*flag = (*settings.privacy).*flag;
        }
        current.privacy = privacy;
    }
    if (settings.pushNotificationsSettings)
        current.pushNotificationsSettings = settings.pushNotificationsSettings;
    settings_.SetValueAndForceNotify(current);
}

Base::Task<> CurrentUserDataRepository::Restore()
{
    try {
        co_await FetchAllUserData();
    } catch (const Domain::Core::Exceptions::DomainException& refusal) {
        // A refused session is logged and ends here without a word from restored_, so nobody
        // starts work for a player who is signed out. Other errors go to the caller.
        if (!Domain::Authentication::Exceptions::IsSessionRefused(refusal))
            throw;
        Base::Log::Warning(QStringLiteral("the sign-in is over: ") + refusal.ErrorCode);
        co_return;
    }
    restored_.OnNext();
}

// Does not hand the membership back to membershipRepository_, since it came from there.
void CurrentUserDataRepository::SetVip(const Domain::Membership::Membership& membership)
{
    ProfileModel profile = *profile_.Value();
    profile.vip = membership;
    isVipRunning_ = membership.GetExpireAt() > timeService_->GetServerTimeS();
    profile_.SetValueAndForceNotify(profile);
}

void CurrentUserDataRepository::SetProfile(ProfileModel profile)
{
    // replacedAvatar_ is empty unless an upload runs, and an empty optional equals no name. With
    // a1 being replaced, an answer that names a1 shows the upload, and one that names b2 is left
    // alone.
    if (profile.avatar == replacedAvatar_)
        profile.avatar = UploadedAvatarName();
    isVipRunning_ = profile.vip.GetExpireAt() > timeService_->GetServerTimeS();
    profile_.SetValueAndForceNotify(profile);
    // Has to come after profile_ is set: the subscription made in the constructor then finds both
    // ends equal and stops. The other way round it would take the server's own answer for a change
    // from elsewhere.
    membershipRepository_->SetMembership(profile.vip);
}

void CurrentUserDataRepository::SetXp(const XP& xp)
{
    isBoosterRunning_ = xp.xpBooster.expiresAt > timeService_->GetServerTimeS();
    xp_.SetValueAndForceNotify(xp);
}

void CurrentUserDataRepository::ShowAvatar(const QString& name)
{
    ProfileModel profile = *profile_.Value();
    profile.avatar = name;
    profile_.SetValueAndForceNotify(profile);
}

Base::Task<CurrentUserWallet::Balance> CurrentUserDataRepository::FetchBalance()
{
    const auto asking = repository_->Get<BalanceData>(QStringLiteral("/users/me"), PlatformHeaders());
    const BalanceData data = co_await asking;
    co_return data.wallet;
}

// Called once a second. The flags see to it that each end is told once: an end at 1000 is moved to
// 990 when that second comes, and SetProfile or SetXp finds it past and clears the flag. A flag
// that is set also means that profile_ or xp_ has a value.
void CurrentUserDataRepository::TellExpiries()
{
    const qint64 now = timeService_->GetServerTimeS();
    if (isVipRunning_ && profile_.Value()->vip.GetExpireAt() <= now) {
        ProfileModel profile = *profile_.Value();
        profile.vip.tiers.Find(Domain::Membership::MembershipTierId::FULL)->expiresAt -= expired;
        SetProfile(profile);
    }
    if (isBoosterRunning_ && xp_.Value()->xpBooster.expiresAt <= now) {
        XP xp = *xp_.Value();
        xp.xpBooster.expiresAt -= expired;
        SetXp(xp);
    }
}

Base::Task<> CurrentUserDataRepository::SubscribeForSocketEvents()
{
    const auto root = socketService_->CreateNamespace(QStringLiteral("/"), 30000, true);
    co_await root->Initialized();
    // Without this a second call would leave two handlers for each event, and a change of 50 chips
    // would be added twice.
    socketEvents_.Clear();
    // Events may have been missed while the connection was down, so the data are fetched as a
    // whole after it is back.
    socketEvents_.Add(
        root->OnReconnect().SafeSubscribe([this] { lastWord_.Renew([this] { return Restore(); }).Forget(); }));
    socketEvents_.Add(root->OnConnectionLost().SafeSubscribe([this] { lastWord_.OnChange(); }));
    const auto on = [this, &root]<class T>(ServerEvents event, std::type_identity<T>, auto handler) {
        socketEvents_.Add(
            Domain::SocketService::On<T>(*root, Base::EnumUtils::EnumToString(event), std::move(handler)));
    };
    on(ServerEvents::WalletChipsUpdate, std::type_identity<BalanceChange>(), [this](const BalanceChange& change) {
        lastWord_.OnChange();
        // The amount is a difference and not the new balance, so it is added to what wallet_
        // holds.
        wallet_.Add({.chips = change.amount});
    });
    on(ServerEvents::WalletSkippiesUpdate, std::type_identity<BalanceChange>(), [this](const BalanceChange& change) {
        lastWord_.OnChange();
        wallet_.Add({.skippies = change.amount});
    });
    // The content is not used: the data are only marked as changed, and bonuses_ keeps its value
    // until the next full fetch.
    on(ServerEvents::BonusesUpdated, std::type_identity<Base::JsonValue>(),
       [this](const Base::JsonValue&) { lastWord_.OnChange(); });
    on(ServerEvents::XpUpdated, std::type_identity<XpStatsUpdateData>(), [this](const XpStatsUpdateData& update) {
        lastWord_.OnChange();
        XP xp = xp_.Value().value_or(XP());
        // The event carries no booster, so the current record is changed field by field and keeps
        // its xpBooster.
        xp.currentXp = update.xp;
        xp.previousLevelAt = update.previousLevelAt;
        xp.nextLevelAt = update.nextLevelAt;
        xp.level = update.level;
        SetXp(xp);
        ProfileModel profile = profile_.Value().value_or(ProfileModel());
        // The level stands in the profile too, so both are changed. This goes past SetProfile, as
        // neither the avatar nor the membership is touched.
        profile.level = update.level;
        profile_.SetValueAndForceNotify(profile);
    });
    on(ServerEvents::LevelUpReward, std::type_identity<Domain::Generic::Reward::CollectResult>(),
       [this](const Domain::Generic::Reward::CollectResult& result) {
           if (!result.reward.current.items.empty())
               levelUpRewards_.SetValueAndForceNotify(result.reward.current.items);
       });
    on(ServerEvents::UpdateState, std::type_identity<CurrentUserData>(), [this](const CurrentUserData& data) {
        lastWord_.OnChange();
        // Refreshed before the profile is published, since the picture may have changed under the
        // same name.
        imageService_->RefreshImage(ImageCategory::Avatar, std::make_shared<CircularImageEffect>(),
                                    data.profile.avatar);
        SetProfile(data.profile);
        remainingUsernameChanges_.SetValueAndForceNotify(data.remainingUsernameChanges);
    });
    on(ServerEvents::XpBoosterUpdated, std::type_identity<XpBooster>(), [this](const XpBooster& booster) {
        lastWord_.OnChange();
        XP xp = xp_.Value().value_or(XP());
        xp.xpBooster = booster;
        SetXp(xp);
    });
    on(ServerEvents::IAPPurchase, std::type_identity<Transaction>(), [this](const Transaction& transaction) {
        if (transaction.product.item.type == Base::EnumUtils::EnumToString(ItemType::NameChanger))
            AddUsernameChange(transaction.transactionId);
    });
}

}  // namespace Norvane::Application::Users
