#pragma once

#include "domain/gamesetup/duel/DuelMatchmakingPayload.h"
#include "ui/navigation/View.h"

namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::Domain::Utils {
class VipUtil;
}

namespace Norvane::Games::Match {

class DuelMatchmakingAnimation;
class DuelMatchmakingViewModel;
class TableStage;
enum class DuelMmAnimationState;

/// Waits for the other player of a duel at the table where it will be played.
class DuelMatchmakingView : public UI::Navigation::View {
    Q_OBJECT
    /// False on the way to a table where both sit already.
    NORVANE_VALUE(bool, isDuelAwaited, SetIsDuelAwaited)

public:
    using UI::Navigation::View::View;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;

    Q_INVOKABLE void Cancel();

private:
    Base::Task<> Open();
    /// False when there is no duel to wait for.
    Base::Task<bool> HostDuel();
    Base::Task<bool> JoinDuel();
    Base::Task<> CancelDuel();
    void OnAnimStateChange(DuelMmAnimationState state);
    void SeatPlayers();

    std::shared_ptr<DuelMatchmakingViewModel> vm_;
    std::shared_ptr<TableStage> stage_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Utils::VipUtil> vipUtil_;
    DuelMatchmakingAnimation* duelMmAnimation_ = nullptr;
    std::optional<Domain::GameSetup::Duel::DuelMatchmakingPayload> payload_;
    bool canCancel_ = true;
};

}  // namespace Norvane::Games::Match
