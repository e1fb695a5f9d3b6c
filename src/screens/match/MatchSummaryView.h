/*
 * Carries the screen that stands over the table once an online match has ended, adding a rematch
 * offer, a way on and a leave countdown to what RewardsView shows. Construct, OnPayload and Start
 * override the steps of the base, the two invokable methods are what the buttons call, and the
 * private handlers take in what changes while the screen is open. Work that takes time is a Task,
 * and leaving has a member of its own, so it can be awaited from more than one place.
 */
#pragma once

#include "base/random/Random.h"
#include "domain/gamesetup/game/IGameSetupNavigator.h"
#include "screens/match/RewardsView.h"

namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::UI::Challenges {
class InGameChallengeBoard;
}
namespace Norvane::Games::Tessellar {
class PlayerSeat;
}

namespace Norvane::Games::Match {

class MatchSummaryViewModel;
class TableStage;

/// What an online match has brought, over the table where it was played, and whether the others stay for another match.
class MatchSummaryView : public RewardsView {
    Q_OBJECT
    /// The players' pictures: InGameAvatar.
    NORVANE_VALUE(QVariantList, avatars, SetAvatars)
    NORVANE_VALUE(bool, hasRematch, SetHasRematch)
    NORVANE_VALUE(bool, canRematch, EnableRematchButton)
    NORVANE_VALUE(QString, rematchPrice, SetRematchPrice)
    NORVANE_VALUE(bool, isRematchTooDear, SetIsRematchTooDear)
    NORVANE_VALUE(bool, canContinue, EnableContinueButton)
    NORVANE_VALUE(bool, isTournament, SetIsTournament)
    NORVANE_VALUE(QString, autoLeaveTimer, SetAutoLeaveTimer)

public:
    using RewardsView::RewardsView;
    ~MatchSummaryView() override;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;

    Q_INVOKABLE void OnRematchButtonClick();
    // A click has nobody to hand the task to, so it is forgotten; code that must know when the
    // player has left awaits GoOn instead.
    Q_INVOKABLE void OnContinueButtonClick() { GoOn().Forget(); }
    /// As the button does. Ends when he has left, or cannot.
    Base::Task<> GoOn();

private:
    using MatchSummaryViewPayload = Domain::GameSetup::Game::MatchSummaryViewPayload;

    void SeatPlayers();
    void FollowRematch();
    Base::Task<> Run();
    Gains ReadGains(int myLevel) const;
    void OnGainsShown() override;
    void OnCollected() override;

    void OnRematchAvailable(bool isAvailable);
    void OnOfferEnded();
    void ForgetOthersWishes();
    void FollowCountDown();
    void OnAutoLeaveTimerUpdate(const QString& value);
    void OnPlayerRematched(const QString& id);
    void OnPlayerLeft(const QString& id);
    void UpdateRematchButton();
    Tessellar::PlayerSeat* SeatOf(const QString& id) const;
    Base::Task<> Rematch();
    Base::Task<> Continue();

    std::shared_ptr<MatchSummaryViewModel> vm_;
    std::shared_ptr<TableStage> stage_;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Base::Random> random_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> userRepository_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localizationService_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notificationService_;
    // A plain pointer that deletes nothing, and null until it is set.
    UI::Challenges::InGameChallengeBoard* challengeBoard_ = nullptr;

    MatchSummaryViewPayload payload_;
    // Starts out completed, so awaiting it before any leaving has begun returns at once.
    Base::Task<> leaving_ = Base::CompletedTask();
    bool isRematchButtonClickable_ = true;
    Base::Disposable autoLeave_;
    Base::Disposable patience_;
    // One handle for each key, so a single timer can be dropped while the others run on.
    std::map<QString, Base::Disposable> botRematchTimers_;
};

}  // namespace Norvane::Games::Match
