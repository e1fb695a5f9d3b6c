/*
 * Keeps a flag for each tutorial in the player's own file and saves it whenever one changes. The
 * constructor also watches the profile, so the carousel flag can be set without the tutorial
 * having run.
 */
#pragma once

#include "domain/persistentdata/UserPersistentRepository.h"

namespace Norvane::Domain::PersistentData {

struct OnboardingPersistentData : IPersistentData<OnboardingPersistentData> {
    static constexpr auto FileName = "OnboardingData.json";
    Base::ReactiveProperty<bool> IsCarouselTutorialDone;
    Base::ReactiveProperty<bool> IsLikeTutorialDone;
    Base::ReactiveProperty<bool> IsDuelTutorialDone;
    Base::ReactiveProperty<bool> IsCashbackTutorialDone;
    Base::ReactiveProperty<bool> IsStampCardTutorialDone;
    NORVANE_RECORD_OF(IPersistentData, OnboardingPersistentData, IsCarouselTutorialDone, IsLikeTutorialDone,
                      IsDuelTutorialDone, IsCashbackTutorialDone, IsStampCardTutorialDone)
};

/// A player who comes with some experience needs no carousel tutorial.
class OnboardingPersistentRepository : public UserPersistentRepository<OnboardingPersistentData> {
public:
    OnboardingPersistentRepository(std::shared_ptr<ISaveSystem> saveSystem,
                                   std::shared_ptr<Users::ICurrentUserDataRepository> currentUser);

    // Looks at the carousel flag alone: the like, duel, cashback and stamp card tutorials may
    // still be open when this is true.
    bool AreOnBoardingsTutorialsDone() const { return Data().IsCarouselTutorialDone.Value(); }
};

}  // namespace Norvane::Domain::PersistentData
