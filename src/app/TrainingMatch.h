#pragma once

#include "domain/persistentdata/SinglePlayerGamePersistentRepository.h"
#include "game/rules/SinglePlayerGameClient.h"
#include "game/view/TableView.h"

namespace Norvane::App {

class LocalPlayer;

/// What a new training match plays.
struct TrainingChoice {
    QString mode;
    int players = 4;
    int gamePoints = 100;
};

/// The table's description of a match of the local player and bots. Fails for a mode or a number of players that there
/// is not.
Domain::GameSetup::Table::GameInfo CreateTrainingGame(const TrainingChoice& choice, const QString& playerId,
                                                      Base::Random& random);

/// One table with training matches on it: the saved one first, then one after the other. Leaving keeps the running match.
class TrainingMatch : public Base::Owner {
public:
    TrainingMatch(Base::Scope& scope, Games::Tessellar::TableView& view, TrainingChoice choice);
    ~TrainingMatch();

    /// Goes on with the saved match, if there is one and it is wanted.
    void Start(bool goOnWithSaved);

private:
    std::shared_ptr<Games::Tessellar::Vantrel::SinglePlayerGameClient> NewClient(
        const Domain::GameSetup::Table::GameInfo& info);

    Base::Scope& scope_;
    Games::Tessellar::TableView& view_;
    TrainingChoice choice_;
    std::shared_ptr<LocalPlayer> player_;
    std::shared_ptr<Games::Tessellar::Vantrel::ISavedMatchStore> store_;
    std::shared_ptr<Games::Tessellar::Vantrel::SinglePlayerGameClient> client_;
};

}  // namespace Norvane::App
