/*
 * Declares the step that runs when the home screen opens with word of where the player came from.
 * The one public call takes a HomeViewPayload and hands back, through a task, whether the rating
 * pop-up should be shown; advertising and reports are private steps behind it. The steps that
 * return a task may suspend, while the two const checks answer at once with a plain bool. What
 * they share is the set of services given at construction, held for as long as the object lives.
 */
#pragma once

#include "domain/core/IUseCase.h"
#include "domain/main/HomeViewPayload.h"

#include <memory>

namespace Norvane::Base {
// Named here and not included: a shared_ptr member can hold an incomplete type. Code that calls
// into these classes needs their full headers.
class Clock;
class Random;
}  // namespace Norvane::Base
namespace Norvane::Domain::Ads {
class IAdsClient;
class IAdsRepository;
}  // namespace Norvane::Domain::Ads
namespace Norvane::Domain::Analytics {
class IAnalyticsService;
class IBrazeService;
}  // namespace Norvane::Domain::Analytics
namespace Norvane::Domain::Membership {
class IMembershipRepository;
}
namespace Norvane::Domain::PersistentData {
class OnboardingPersistentRepository;
class RateUsPersistentRepository;
class SinglePlayerGamePersistentRepository;
}  // namespace Norvane::Domain::PersistentData
namespace Norvane::Domain::Services {
class IReachability;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::Domain::Utils {
class TimeService;
class VipUtil;
}  // namespace Norvane::Domain::Utils

namespace Norvane::Domain::Main {

struct HandleHomePayloadResult {
    // Starts as false, so a result handed back untouched asks for no pop-up.
    bool shouldShowRateUsPopUp = false;
};

/// What follows when the player comes home from a match: an advertisement, reports, and perhaps the wish for a rating.
class HandleHomePayloadUseCase : public Core::IUseCase<HomeViewPayload, HandleHomePayloadResult>, public Base::Owner {
public:
    // The parameters stand in the order of the members below. Members are initialised in the order
    // they are declared, whatever an initialiser list says, so keep both in step when a service is
    // added.
    HandleHomePayloadUseCase(
        std::shared_ptr<Ads::IAdsRepository> adsRepository, std::shared_ptr<Ads::IAdsClient> adsClient,
        std::shared_ptr<Users::ICurrentUserDataRepository> user,
        std::shared_ptr<Membership::IMembershipRepository> membership, std::shared_ptr<Utils::VipUtil> vipUtil,
        std::shared_ptr<Analytics::IAnalyticsService> analytics, std::shared_ptr<Analytics::IBrazeService> braze,
        std::shared_ptr<PersistentData::RateUsPersistentRepository> rateUs,
        std::shared_ptr<PersistentData::SinglePlayerGamePersistentRepository> training,
        std::shared_ptr<PersistentData::OnboardingPersistentRepository> onboarding,
        std::shared_ptr<Services::IReachability> reachability, std::shared_ptr<Utils::TimeService> time,
        std::shared_ptr<Base::Clock> clock, std::shared_ptr<Base::Random> random);

    /// Never fails: reports and offers may, and the player is home all the same.
    Base::Task<HandleHomePayloadResult> Execute(HomeViewPayload payload) override;

private:
    /// True when one was to be shown and failed.
    Base::Task<bool> ShowInterstitial(PreviousNavigation from);
    // A const check that cannot suspend. The const covers the pointers held here, not the objects
    // behind them.
    bool IsInterstitialDue() const;
    Base::Task<> SendTrainingLeft();
    // Takes its own copy of the payload, so the task does not depend on how long the caller's
    // lives.
    Base::Task<> SendGameFinished(HomeViewPayload payload);
    Base::Task<bool> ShouldAskForRating(bool isWinner);
    bool MayAskForRating() const;

    std::shared_ptr<Ads::IAdsRepository> adsRepository_;
    std::shared_ptr<Ads::IAdsClient> adsClient_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Membership::IMembershipRepository> membership_;
    std::shared_ptr<Utils::VipUtil> vipUtil_;
    std::shared_ptr<Analytics::IAnalyticsService> analytics_;
    std::shared_ptr<Analytics::IBrazeService> braze_;
    std::shared_ptr<PersistentData::RateUsPersistentRepository> rateUs_;
    std::shared_ptr<PersistentData::SinglePlayerGamePersistentRepository> training_;
    std::shared_ptr<PersistentData::OnboardingPersistentRepository> onboarding_;
    std::shared_ptr<Services::IReachability> reachability_;
    std::shared_ptr<Utils::TimeService> time_;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Base::Random> random_;
};

}  // namespace Norvane::Domain::Main
