#pragma once

#include "domain/analytics/IAnalyticsService.h"
#include "domain/gamesetup/game/IGameClient.h"
#include "domain/profile/ProfileModel.h"
#include "domain/utils/VipUtil.h"
#include "game/rules/Domino.h"

namespace Norvane::Games::Tessellar::Vantrel {

/// Where the one training match of a player is kept. A null text is none.
class ISavedMatchStore {
public:
    virtual ~ISavedMatchStore() = default;
    virtual QString Match() const = 0;
    virtual void SetMatch(const QString& text) = 0;
    /// What the running match is about, for whoever reports it; not kept.
    virtual void SetDescription(const QString& mode, int gamePoints, int playersPerTeam) = 0;
};

/// A training match against bots: to the table it is a game like any other. The match is kept in the store and can be
/// gone on with later.
class SinglePlayerGameClient : public Domain::GameSetup::Game::IGameClient, public Base::Owner {
public:
    SinglePlayerGameClient(const Domain::GameSetup::Table::GameInfo& gameInfo,
                           const Domain::Profile::ProfileModel& myProfile, std::function<Base::Task<>()> playAd,
                           std::function<void(const GameResult&)> gameEnded, std::shared_ptr<ISavedMatchStore> store,
                           std::shared_ptr<Domain::Utils::VipUtil> vipUtil,
                           std::shared_ptr<Domain::Analytics::IAnalyticsService> analytics,
                           std::shared_ptr<Base::Clock> clock, std::shared_ptr<Base::Random> random);
    ~SinglePlayerGameClient() override;

    bool IsThereSavedGame() const { return !store_->Match().isNull(); }

    void LoadNewGame();
    /// False when the saved match cannot be read: it is dropped, and a new one must be loaded.
    bool LoadSavedGame();
    // Once the table listens:
    void StartNewGame();
    void StartSavedGame();

    /// Keeps the match as it stands when it waits for the player; until his next turn, his last one is kept.
    void Keep();
    /// Leaves the match. One that has not ended goes on to the player's next turn and is kept.
    void Destroy();

    const Base::OrderedMap<QString, int>& TeamGameScores() const { return server_->GetGame().teamGameScores; }
    QString MyTeamId() const;

    const Domain::GameSetup::Table::GameInfo& GameInfo() const override { return gameInfo_; }
    Base::Observable<ServerMessage> OnGameMessage() const override { return onGameMessage_; }
    Base::Observable<Domain::Messages::InGameMessage> OnInGameMessage() const override { return onInGameMessage_; }
    QString MyPlayerId() const override { return myProfile_.id; }
    void SendMessage(const ClientMessage& message) override;
    void SendInGameMessage(const Domain::Messages::InGameMessage& message) override;
    Domain::GameSetup::Player::Profile GetUserProfile(const QString& userId) const override;

private:
    void Connect();
    void Save();
    void Report(const QString& trainingState);

    Domain::GameSetup::Table::GameInfo gameInfo_;
    Domain::Profile::ProfileModel myProfile_;
    std::function<Base::Task<>()> playAd_;
    std::function<void(const GameResult&)> gameEnded_;
    std::shared_ptr<ISavedMatchStore> store_;
    std::shared_ptr<Domain::Utils::VipUtil> vipUtil_;
    std::shared_ptr<Domain::Analytics::IAnalyticsService> analytics_;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Base::Random> random_;
    std::unique_ptr<Domino> server_;
    Base::Subject<ServerMessage> onGameMessage_;
    Base::Subject<Domain::Messages::InGameMessage> onInGameMessage_;
};

}  // namespace Norvane::Games::Tessellar::Vantrel
