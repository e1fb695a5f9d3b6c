#pragma once

#include "domain/gamesetup/table/TableModel.h"
#include "ui/navigation/View.h"

namespace Norvane::Base {
class Random;
}
namespace Norvane::Domain::Profile {
struct ProfileModel;
}
namespace Norvane::Domain::Services::NotificationService {
class IPopup;
}
namespace Norvane::Games::Tessellar::Vantrel {
class SinglePlayerGameClient;
struct GameResult;
}  // namespace Norvane::Games::Tessellar::Vantrel

namespace Norvane::Games::Match {

/// What a new training match plays.
struct SinglePlayerDominoViewPayload {
    int playersCount = 4;
    QString gameMode;
    int gamePoints = 100;
};

/// The table's description of a match of the player and bots. Fails for a mode or a number of players that there is
/// not.
Domain::GameSetup::Table::GameInfo CreateGameInfo(const SinglePlayerDominoViewPayload& payload, const QString& playerId,
                                                  Base::Random& random);

/// A training match against bots. A match that was left open is offered first; leaving keeps the running one.
class SinglePlayerDominoView : public UI::Navigation::View {
    Q_OBJECT

public:
    using UI::Navigation::View::View;
    ~SinglePlayerDominoView() override;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;
    void Leave() override;

private:
    struct Services;

    std::shared_ptr<Tessellar::Vantrel::SinglePlayerGameClient> CreateSinglePlayerGameClient(
        const Domain::GameSetup::Table::GameInfo& info);
    void OfferSavedGame();
    void StartNewGame();
    void StartSavedGame();
    Domain::Profile::ProfileModel Me() const;

    Base::Task<> ShowInterstitial();
    Base::Task<bool> CheckVipRequirement();
    void OnContinueButtonClicked();
    void GameEnded(const Tessellar::Vantrel::GameResult& result);
    Base::Task<> GoToHome();

    std::shared_ptr<Services> services_;
    SinglePlayerDominoViewPayload payload_;
    std::shared_ptr<Tessellar::Vantrel::SinglePlayerGameClient> gameClient_;
    std::shared_ptr<Domain::Services::NotificationService::IPopup> savedGameQuestion_;
    bool isWinner_ = false;
};

}  // namespace Norvane::Games::Match
