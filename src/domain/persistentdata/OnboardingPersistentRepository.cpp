#include "domain/persistentdata/OnboardingPersistentRepository.h"

#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::PersistentData {

namespace {
constexpr int experiencedLevel = 3;
}

OnboardingPersistentRepository::OnboardingPersistentRepository(
    std::shared_ptr<ISaveSystem> saveSystem, std::shared_ptr<Users::ICurrentUserDataRepository> currentUser)
    : UserPersistentRepository(std::move(saveSystem), currentUser)
{
    // Only the level that a player comes with counts: levels won later leave a running tutorial alone.
    Own(currentUser->Profile().SafeSubscribe([this, player = QString()](const Profile::ProfileModel& profile) mutable {
        if (std::exchange(player, profile.id) != profile.id && profile.level >= experiencedLevel)
            Data().IsCarouselTutorialDone = true;
    }));
}

}  // namespace Norvane::Domain::PersistentData
