/*
 * Keeps the signed-in player's data in one reactive property per part and hands the parts to
 * observers as read-only streams. Where a part can still be missing, the stream goes through
 * Present, which holds back the empty state, so an observer first hears of a part when it has a
 * value. The balance is kept apart in a CurrentUserWallet, as events and answers both write to it.
 * The id that other members build on is read from the profile, so it is empty until a profile has
 * been set.
 */
#pragma once

#include "application/users/CurrentUserWallet.h"
#include "application/utils/LastWord.h"
#include "domain/services/image/IImageService.h"
#include "domain/socketservice/ISocketService.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <set>

namespace Norvane::Domain::Utils {
class TimeService;
}

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}
namespace Norvane::Application::Membership {
class MembershipRepository;
}
namespace Norvane::Application::Tutorials {
class TutorialRepository;
}

namespace Norvane::Application::Users {

/// Fetches the signed-in player's data, and keeps them current with the server's events.
class CurrentUserDataRepository : public Domain::Users::ICurrentUserDataRepository, public Base::Owner {
public:
    // The services are shared with other owners, and this object holds on to each of them for its
    // whole life.
    CurrentUserDataRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                              std::shared_ptr<Domain::SocketService::ISocketService> socketService,
                              std::shared_ptr<Membership::MembershipRepository> membershipRepository,
                              std::shared_ptr<Tutorials::TutorialRepository> tutorialRepository,
                              std::shared_ptr<Domain::Services::Image::IImageService> imageService,
                              std::shared_ptr<Domain::Utils::TimeService> timeService);

    Base::Observable<Domain::Profile::ProfileModel> Profile() const override { return Present(profile_); }
    Base::Observable<Domain::Analytics::AnalyticsModel> Analytics() const override { return Present(analytics_); }
    // Current() gives a property of an optional Wallet, which is the same type as
    // Property<Wallet>, so Present takes it like the members below.
    Base::Observable<Domain::Profile::Wallet> Wallet() const override { return Present(wallet_.Current()); }
    Base::Observable<Domain::Profile::XP> Xp() const override { return Present(xp_); }
    Base::Observable<Domain::Profile::Settings> Settings() const override { return Present(settings_); }
    Base::Observable<Domain::Profile::Stats> Stats() const override { return Present(stats_); }
    Base::Observable<Domain::Profile::GlobalFeedMuted> IsGlobalFeedMuted() const override
    {
        return Present(isGlobalFeedMuted_);
    }
    Base::Observable<Domain::Profile::ProfileChat> Chat() const override { return Present(chat_); }
    Base::Observable<Domain::Profile::Permissions> Permissions() const override { return Present(permissions_); }
    // A plain number without an empty state: an observer also gets the value from before the
    // server has told anything, and can't tell the two apart.
    Base::Observable<int> RemainingUsernameChanges() const override { return remainingUsernameChanges_; }
    Base::Observable<Domain::Bonuses::BonusDto> Bonuses() const override { return Present(bonuses_); }
    // Goes out unfiltered, so observers also get the empty list and have to take it as "nothing to
    // show".
    Base::Observable<std::vector<Domain::Generic::Reward::RewardItem>> LevelUpRewards() const override
    {
        return levelUpRewards_;
    }
    // Notifies even if the list was empty already, so each call reaches the observers with an
    // empty list.
    void ForgetLevelUpRewards() override { levelUpRewards_.SetValueAndForceNotify({}); }
    Base::Observable<std::vector<QString>> Authentications() const override { return Present(authentications_); }
    Base::Observable<std::vector<QString>> CompletedTutorials() const override;

    void AddUsernameChange(const QString& transactionId) override;
    void AddMergedAccountProvider(const QString& provider) override;
    Base::Task<> UpdateUsername(QString username) override;
    Base::Task<> UpdateAvatar(QString image) override;
    Base::Task<> ChangePassword(QString current, QString next, QString confirm) override;
    Base::Task<> DeleteAccount() override;
    Base::Task<> ReportAccount(Domain::Users::ReportRequest request) override;
    Base::Task<> UpdateSettings(Domain::Profile::Settings settings) override;

    // Empty as long as there is no profile. Callers that build a path or a name from it need the
    // profile first.
    QString UserId() const override { return profile_.Value() ? profile_.Value()->id : QString(); }
    // Wraps the empty string too, so having a UserId object doesn't prove that a player is known.
    Domain::Core::UserId CurrentUserId() const override { return Domain::Core::UserId(UserId()); }
    bool SkippiesEnabled() const override;
    bool XpBoosterActive() const override;

    Base::Task<> FetchAllUserData() override;
    Base::Observable<Base::Unit> OnRestored() const override { return restored_; }
    Base::Task<> SubscribeForSocketEvents() override;

    /// The bonuses are among the player's data, and the server need not tell of a claim by an event as well.
    void OnBonusClaimed() { lastWord_.OnChange(); }

private:
    // The optional tells "not known yet" from a value that happens to be zero or empty, such as a
    // wallet with no chips.
    template <class T>
    using Property = Base::ReactiveProperty<std::optional<T>>;

    // Turns the property into a stream of plain values. The filter has to come before the Select,
    // which dereferences without a check: for a property that goes from null to a wallet of 5
    // chips, the observer gets the wallet alone.
    template <class T>
    static Base::Observable<T> Present(const Property<T>& property)
    {
        return property.AsObservable().WhereNonNull().Select([](const std::optional<T>& value) { return *value; });
    }

    /// Events tell only of changes: those of a time without connection are lost.
    Base::Task<> Restore();
    void SetProfile(Domain::Profile::ProfileModel profile);
    /// The server has told of his membership alone.
    void SetVip(const Domain::Membership::Membership& membership);
    void SetXp(const Domain::Profile::XP& xp);
    void ShowAvatar(const QString& name);
    // Depends on nothing but the id: player "42" gets "avatars/42.jpg" for each picture, so a new
    // upload has the same name as the one before, and the name can't tell them apart. Without a
    // profile it would be "avatars/.jpg".
    QString UploadedAvatarName() const { return QStringLiteral("avatars/%1.jpg").arg(UserId()); }
    // Has the form that CurrentUserWallet wants for its fetch function. There an empty result
    // leaves the balance as it is, and an ApplicationException leads to another attempt five
    // seconds later.
    Base::Task<CurrentUserWallet::Balance> FetchBalance();
    /// Publishes once more what has just run out, for those who compare only when they are told.
    void TellExpiries();

    // Members are destroyed in reverse order, so the wallet, the subscriptions and lastWord_
    // further down are gone before these pointers let go of the services. Keep the services first.
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    std::shared_ptr<Domain::SocketService::ISocketService> socketService_;
    std::shared_ptr<Membership::MembershipRepository> membershipRepository_;
    std::shared_ptr<Tutorials::TutorialRepository> tutorialRepository_;
    std::shared_ptr<Domain::Services::Image::IImageService> imageService_;
    std::shared_ptr<Domain::Utils::TimeService> timeService_;

    // Source of UserId(), and through it of CurrentUserId() and UploadedAvatarName(); a change of
    // the profile shows in all three at once.
    Property<Domain::Profile::ProfileModel> profile_;
    Property<Domain::Analytics::AnalyticsModel> analytics_;
    // Not a Property itself: an answer with a balance in it should go through BeginRequest and
    // TakeAnswer, and an event through Add, or the wallet can't tell which changes have been
    // counted.
    CurrentUserWallet wallet_;
    Property<Domain::Profile::XP> xp_;
    Property<Domain::Profile::Settings> settings_;
    Property<Domain::Profile::Stats> stats_;
    Property<Domain::Profile::GlobalFeedMuted> isGlobalFeedMuted_;
    Property<Domain::Profile::ProfileChat> chat_;
    Property<Domain::Profile::Permissions> permissions_;
    Base::ReactiveProperty<int> remainingUsernameChanges_;
    Property<Domain::Bonuses::BonusDto> bonuses_;
    Property<std::vector<QString>> authentications_;
    Base::ReactiveProperty<std::vector<Domain::Generic::Reward::RewardItem>> levelUpRewards_;

    Base::Subject<> restored_;
    int newestAnswer_ = 0;  ///< the number of its request
    // A set, so a string that is put in twice still counts once.
    std::set<QString> boughtUsernameChanges_;
    std::optional<QString> replacedAvatar_;  ///< while the new one is on its way; the server's data still have it
    Domain::Services::Image::TexturePtr uploadedAvatar_;  ///< keeps it until the next one
    Base::CompositeDisposable socketEvents_;
    Base::Disposable expiries_;
    bool isVipRunning_ = false;
    bool isBoosterRunning_ = false;
    // Its Renew repeats a load until one succeeds. A call during that time only records the change
    // and returns, so there is one loop at a time.
    Utils::LastWord lastWord_;
};

}  // namespace Norvane::Application::Users
