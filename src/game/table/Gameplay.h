#pragma once

#include "domain/ads/BannerAdInfo.h"
#include "domain/services/notification/INotificationService.h"
#include "game/presentation/ClientRoundEndController.h"
#include "game/presentation/MatchEndings.h"
#include "game/table/ClientDealController.h"
#include "game/table/ClientDrawController.h"
#include "game/table/ClientTilePlayController.h"

namespace Norvane::Games::Tessellar {

/// One match at the table: plays the server's messages in order, and sends what the player does.
///
/// The player's own tile lies on the board before the server has confirmed it; the notification then confirms or
/// corrects it.
class Gameplay : public QObject, public Base::Owner {
    Q_OBJECT

public:
    Gameplay(std::shared_ptr<Base::Tweens> tweens, std::shared_ptr<UI::Audio::AudioService> audio,
             std::shared_ptr<Domain::Localization::ILocalizationService> localization,
             std::shared_ptr<Base::Random> random);
    ~Gameplay() override;

    /// Follows this client's messages from now on, and no other's. `kind` is the key of what kind of match it is.
    void StartGame(std::shared_ptr<Domain::GameSetup::Game::IGameClient> gameClient, const QString& kind);

    /// Shows the end of a match that was played before this table opened. The seats are taken already.
    void ReturnToRematchState(const Domain::Domino::DominoInfo& configuration, const QString& winnerTeamId,
                              const Base::OrderedMap<QString, int>& matchPoints);

    /// Takes away what the last match has left, for the search for another one.
    void PutAway();

    using PopupPtr = Domain::Services::NotificationService::PopupPtr;
    /// Tells the player that a bot plays for him, and how long he may still come back.
    std::function<PopupPtr(double timeLeftInMs, double maxTimeInMs, std::function<void()> returnAction, bool instant)>
        showPlayerTimeout;
    /// The match has ended, and its end is being shown.
    std::function<void(bool ourWin)> onGameplayEnd;

    // ---- touches, in canvas units
    void OnFingerDown(int finger, const QPointF& at);
    void OnFingerMove(int finger, const QPointF& at) { tilePlayController.OnFingerMove(finger, at); }
    void OnFingerUp(int finger, const QPointF& at);
    void OnFingerCancelled(int finger) { tilePlayController.OnFingerCancelled(finger); }

    void SetCanvasSize(const QSizeF& size);
    /// Everything stands above the advertisement.
    void SetAdBannerInfo(const Domain::Ads::BannerAdInfo& info);

    /// All that happens at this table goes by it.
    Base::Clock& GetClock() const { return motion_->GetClock(); }

private:
    std::shared_ptr<Motion> motion_;
    std::shared_ptr<UI::Audio::AudioService> audio_;

public:
    const std::shared_ptr<CameraStackSystem> cameras = std::make_shared<CameraStackSystem>();
    const std::shared_ptr<TilesPool> tilesPool;
    MessageManager messages;
    Layout layout;
    GameUI gameUI;
    Boneyard boneyard;
    std::array<std::unique_ptr<InGameAvatar>, 4> avatars;
    PlayerSeatManager seats;
    ClientDealController dealController;
    ClientDrawController drawController;
    TilePlacement placement;
    ClientTilePlayController tilePlayController;
    ClientRoundEndController roundEndController;
    MatchEndings endings;

private:
    using Time = Base::Milliseconds;

    template <class Payload>
    void Handle(const Domain::Domino::ServerMessage& message,
                void (Gameplay::*handler)(const Payload&, const MessageTicket&, Time), bool isResync = false);
    void OnMessageReceived(const Domain::Domino::ServerMessage& message);
    void OnInGameMessageReceived(const Domain::Messages::InGameMessage& message);

    void OnMatchInit(const Domain::Domino::MatchInitData& data, const MessageTicket& ticket, Time);
    void OnGameInit(const Domain::Domino::GameInitData& data, const MessageTicket& ticket, Time);
    void OnFirstPlayerNotification(const Domain::Domino::FirstPlayerNotificationData& data, const MessageTicket& ticket,
                                   Time);
    void OnDeal(const Domain::Domino::DealData& data, const MessageTicket& ticket, Time);
    void OnTilePlayRequest(const Domain::Domino::TilePlayRequestData& data, const MessageTicket& ticket,
                           Time timeAdded);
    void OnTilePlayNotification(const Domain::Domino::TilePlayNotificationData& data, const MessageTicket& ticket,
                                Time);
    void OnTileDrawRequest(const Domain::Domino::TileDrawRequestData& data, const MessageTicket& ticket,
                           Time timeAdded);
    void OnTileDrawNotification(const Domain::Domino::TileDrawNotificationData& data, const MessageTicket& ticket,
                                Time);
    void OnPlayerBlocked(const Domain::Domino::PlayerBlockedNotificationData& data, const MessageTicket& ticket, Time);
    void OnRoundInit(const Domain::Domino::RoundInitData& data, const MessageTicket& ticket, Time);
    void OnRoundEnd(const Domain::Domino::RoundEndData& data, const MessageTicket& ticket, Time);
    void OnGameEnd(const Domain::Domino::GameEndData& data, const MessageTicket& ticket, Time);
    void OnMatchEnd(const Domain::Domino::MatchEndData& data, const MessageTicket& ticket, Time);
    void EndMatch(const QString& winnerTeamId, const Base::OrderedMap<QString, int>& matchPoints);
    void OnPlayerTimeout(const Domain::Domino::PlayerTimeoutData& data, const MessageTicket& ticket, Time);
    void OnPlayerCameback(const Domain::Domino::PlayerComebackData& data, const MessageTicket& ticket, Time);
    void ReturnToGameplay(const Domain::Domino::StateData& data, const MessageTicket& ticket, Time);

    Base::Task<> Deal(std::vector<QString> tiles, MessageTicket ticket);
    Base::Task<> AskMe(std::vector<Domain::Domino::PlayableTile> playableTiles, MessageTicket ticket);
    Base::Task<> ShowPlayedTile(Domain::Domino::TilePlayNotificationData data, MessageTicket ticket);
    Base::Task<> ConfirmMyTile(Domain::Domino::TilePlayNotificationData data, MessageTicket ticket);
    Base::Task<> ShowDraw(Domain::Domino::TileDrawNotificationData data, MessageTicket ticket);

    void OnTilePlaced(Tile* tile, const Move& move);
    void Send(Domain::Domino::ClientMessageType type, Base::JsonValue data);
    void ReturnPlayer();
    void OpenTimeoutPopup(double timebankLeft, bool instant);
    void HideTimeoutPopup();
    void EndTurns();
    void OpenPile(const std::vector<QString>& tilesToDraw);
    void ClosePile();
    void DestroyGifts();
    void OfferTiles(const std::vector<Domain::Domino::PlayableTile>& tiles);
    /// None can be played, and none stays in the air.
    void DisableMyTiles();
    int TurnTime(Time timeAdded) const;
    bool IsReplaced() const { return seats.MySeat().data.isReplacedByBot; }
    bool IsMe(const QString& playerId) const { return playerId == gameClient_->MyPlayerId(); }
    /// Every tile back to the pool, everything at rest.
    void ClearTable();

    /// What the player put on the board and the server has not answered yet.
    struct OwnPlay {
        QString tileId;
        Move move;
        bool isLastTile = false;
        std::optional<Base::Task<>> shown;
    };
    /// The board and the hand as they were before it.
    void TakeBack(const OwnPlay& play);
    void CorrectMyTile(const OwnPlay& play, const Domain::Domino::TilePlayNotificationData& data);

    std::shared_ptr<Domain::GameSetup::Game::IGameClient> gameClient_;
    Base::Disposable listening_, hearing_;
    QSizeF canvasSize_ = cameras->canvasSize;  ///< with the advertisement
    Domain::Domino::DominoInfo configuration_;
    std::optional<Domain::Domino::ServerMessage> opening_;  ///< the running match's first message
    std::optional<OwnPlay> ownPlay_;
    bool playLastTile_ = false;  ///< the player on turn has just drawn: he plays that tile
    PopupPtr timeoutPopup_;
    Tile* pickedInPile_ = nullptr;
    QPointF pickedAt_;
};

}  // namespace Norvane::Games::Tessellar
