#pragma once

#include "game/presentation/GameUI.h"
#include "game/presentation/PlayerSeatManager.h"
#include "game/presentation/RoundEndScore.h"
#include "game/table/MessageManager.h"

namespace Norvane::Games::Tessellar {

/// Shows how a round ended: every hand is turned up, its pips are counted before everybody's eyes, and the points fly
/// to the winners' score. In a blocked round both teams are counted side by side.
class ClientRoundEndController : public QObject, public Base::Owner {
    Q_OBJECT
    Q_PROPERTY(QObject* winnerScore READ WinnerScoreObject CONSTANT FINAL)
    Q_PROPERTY(QObject* usScore READ UsScoreObject CONSTANT FINAL)
    Q_PROPERTY(QObject* themScore READ ThemScoreObject CONSTANT FINAL)
    NORVANE_VALUE(bool, isShown, SetIsShown)
    NORVANE_VALUE(QString, title, SetTitle)
    NORVANE_VALUE(QString, result, SetResult)
    NORVANE_VALUE(QString, pointsToWin, SetPointsToWin)  ///< empty when it is not for the player to see
    /// The pips over the tiles that are left: RoundEndScore objects.
    NORVANE_VALUE(QVariantList, tileScores, SetTileScores)

public:
    ClientRoundEndController(PlayerSeatManager& seats, GameUI& gameUI, std::shared_ptr<CameraStackSystem> cameras,
                             std::shared_ptr<Motion> motion, std::shared_ptr<UI::Audio::AudioService> audio,
                             std::shared_ptr<Domain::Localization::ILocalizationService> localization);
    ~ClientRoundEndController() override { EndLife(); }

    /// The pips that will be counted are shown: whoever explains them may take his time.
    std::function<Base::Task<>()> onPipsShown;

    /// Completes the ticket when all is counted and the hands are empty.
    Base::Task<> PlayTileDisplay(Domain::Domino::RoundEndData data, int gamePoints, QString mode, MessageTicket ticket,
                                 bool instant);
    void Reset();

private:
    QObject* WinnerScoreObject() { return &winnerScore_; }
    QObject* UsScoreObject() { return &usScore_; }
    QObject* ThemScoreObject() { return &themScore_; }

    Base::Task<> Wait(double seconds);
    double SecondsSince(Base::Milliseconds start) const;
    QString Text(const char* key, const QVariantList& args = {}) const;
    void ShowPointsToWin(const Domain::Domino::RoundScore& score, const Base::OrderedMap<QString, int>& totals,
                         int gamePoints);
    /// Ends when all of them lie still.
    Base::Task<> ShowHands(const Domain::Domino::RoundEndData& data);
    /// Shows the pips of a team's tiles and flies them into the badge, which counts them.
    Base::Task<> CountTeam(QString teamId, RoundEndScore* badge);
    Base::Task<> RoundToFive(RoundEndScore* badge);
    /// The server's sums hold, whatever was counted here.
    void ShowTotals(const Domain::Domino::RoundScore& score);
    Base::Task<> CarryToTopBar(RoundEndScore* badge, Domain::Domino::RoundScore score);
    void Shine(RoundEndScore& badge, const QString& teamId);
    Base::Task<> HideTiles();
    QPointF Centre() const;

    PlayerSeatManager& seats_;
    GameUI& gameUI_;
    std::shared_ptr<CameraStackSystem> cameras_;
    std::shared_ptr<Motion> motion_;
    std::shared_ptr<UI::Audio::AudioService> audio_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    RoundEndScore winnerScore_, usScore_, themScore_;
    std::vector<std::unique_ptr<RoundEndScore>> pips_;
    Base::Sequence counting_;
};

}  // namespace Norvane::Games::Tessellar
