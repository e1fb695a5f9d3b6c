#pragma once

#include "domain/gamesetup/activeroomprotocol/RoomSearchArgs.h"
#include "domain/gamesetup/duel/DuelMatchmakingPayload.h"
#include "ui/navigation/View.h"

namespace Norvane::Domain::GameSettings {
struct CurrentMatch;
}
namespace Norvane::Domain::GameSetup::GamesPlayClient {
class IGamesPlayClientService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::Games::Match {

/// Holds the table for all that happens online, from the search to the summary, in the room of the match's tier.
class GameView : public UI::Navigation::View {
    Q_OBJECT
    /// A tier: "beginners", "rookies", "advanced", "duel"; or "training".
    NORVANE_VALUE(QString, room, SetRoom)

public:
    using UI::Navigation::View::View;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;

private:
    void HandlePayload();
    void ChangeTableMaterial(const QString& presetId);
    void DressForCurrentRoom();

    std::shared_ptr<UI::Navigation::NavigationService> navigation_;
    std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> gamesPlayClientService_;
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::optional<Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs> matchmakingArgs_;
    std::optional<Domain::GameSetup::Duel::DuelMatchmakingPayload> duelPayload_;
    bool alreadyStarted_ = false;
};

}  // namespace Norvane::Games::Match
