/*
 * Ties the search for a match to its screen: the view model does the searching, the animation
 * shows it and the table behind receives the seats. Payload and start come from the navigation, in
 * that order, because Start looks at the arguments that OnPayload has stored. The three invokable
 * methods are the player's ways to stop, repeat or leave.
 */
#pragma once

#include "domain/gamesetup/activeroomprotocol/RoomSearchArgs.h"
#include "ui/navigation/View.h"

namespace Norvane::Domain::GameSettings {
struct CurrentMatch;
}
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

class MatchmakingAnimation;
class MatchmakingViewModel;
class TableStage;
// A scoped enum can be declared without its values, which is enough for a parameter.
enum class MmAnimationState;

/// Looks for a match over the empty table. The table's own screen comes over it when there is one.
class MatchmakingView : public UI::Navigation::View {
    Q_OBJECT
    NORVANE_VALUE(bool, isSearchShown, SetIsSearchShown)

public:
    using UI::Navigation::View::View;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;

    Q_INVOKABLE void Cancel();
    Q_INVOKABLE void TryAgain();
    Q_INVOKABLE void GoHome();

private:
    Base::Task<> Search(Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs args);
    Base::Task<> CancelSearch();
    Base::Task<> SearchAgain();
    void OnAnimStateChange(MmAnimationState state);
    void SeatPlayers();

    std::shared_ptr<MatchmakingViewModel> vm_;
    std::shared_ptr<TableStage> stage_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Utils::VipUtil> vipUtil_;
    // A child of this view, which Qt deletes together with it; null until Construct has found it.
    MatchmakingAnimation* mmAnimation_ = nullptr;
    // Empty when the view was opened without a search.
    std::optional<Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs> args_;
    // False while a cancellation is under way.
    bool canCancel_ = true;
};

}  // namespace Norvane::Games::Match
