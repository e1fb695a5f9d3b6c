/*
 * Stands in for the account's user repository with a fixed local profile. The constructor fills
 * the profile and publishes it once through a behaviour subject, so those who subscribe to Profile
 * later still receive it; the other streams are default-constructed and both flags are false.
 */
#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::App {

/// The player of this machine, for games that need no account.
class LocalPlayer : public Domain::Users::ICurrentUserDataRepository {
public:
    explicit LocalPlayer(const QString& name)
    {
        profile.id = QStringLiteral("local");
        profile.username.currentUsername = name;
        profile.avatar = QStringLiteral("default-avatar-01");
        profile.level = 1;
        // Must come last, as it hands on the profile as filled so far.
        profile_.OnNext(profile);
    }

    // Open to change from outside. UserId and CurrentUserId read it at each call, but changing it
    // publishes nothing to the subscribers of Profile.
    Domain::Profile::ProfileModel profile;

    Base::Observable<Domain::Profile::ProfileModel> Profile() const override { return profile_; }
    Base::Observable<Domain::Profile::Wallet> Wallet() const override { return {}; }
    Base::Observable<Domain::Profile::XP> Xp() const override { return {}; }
    Base::Observable<Domain::Profile::Settings> Settings() const override { return {}; }
    Base::Observable<Domain::Profile::Stats> Stats() const override { return {}; }
    Base::Observable<Domain::Profile::Permissions> Permissions() const override { return {}; }
    Base::Observable<Domain::Bonuses::BonusDto> Bonuses() const override { return {}; }
    Base::Observable<std::vector<Domain::Generic::Reward::RewardItem>> LevelUpRewards() const override { return {}; }
    QString UserId() const override { return profile.id; }
    Domain::Core::UserId CurrentUserId() const override { return Domain::Core::UserId(profile.id); }
    bool SkippiesEnabled() const override { return false; }
    bool XpBoosterActive() const override { return false; }

private:
    Base::BehaviorSubject<Domain::Profile::ProfileModel> profile_;
};

}  // namespace Norvane::App
