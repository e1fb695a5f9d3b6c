#pragma once

#include "game/presentation/GameTopBar.h"
#include "game/scene/Motion.h"
#include "game/table/Tile.h"
#include "ui/audio/AudioService.h"

#include <QPointF>

namespace Norvane::Games::Tessellar {

/// What lies over the table: scores, announcements, the points of open ends, and the shade behind great moments.
class GameUI : public QObject, public Base::Owner {
    Q_OBJECT
    Q_PROPERTY(QObject* topbar READ TopBarObject CONSTANT FINAL)
    NORVANE_VALUE(bool, isShown, SetIsShown)
    NORVANE_VALUE(bool, isWaiting, SetIsWaiting)  ///< for the other players
    NORVANE_VALUE(bool, isDimmed, SetIsDimmed)
    /// Who plays first, and why.
    NORVANE_VALUE(bool, announces, SetAnnounces)
    NORVANE_VALUE(QString, announcedPlayer, SetAnnouncedPlayer)
    NORVANE_VALUE(QString, announcement, SetAnnouncement)
    NORVANE_VALUE(QString, callout, SetCallout)  ///< a great word over the table: the spinner, the last game
    /// Of a tile that is being chosen: {x, y, score} for each end where it fits.
    NORVANE_VALUE(QVariantList, branchScores, SetBranchScores)

public:
    GameUI(std::shared_ptr<Motion> motion, std::shared_ptr<UI::Audio::AudioService> audio,
           std::shared_ptr<Domain::Localization::ILocalizationService> localization);
    ~GameUI() override { EndLife(); }

    GameTopBar topbar;

    void ShowUI();
    void HideUI();

    void SetScores(int us, int them);
    void AddScore(bool myTeamScore, int score);
    /// The points of a play rise from the board and join the team's score.
    Base::Sequence PlayAllFivesScoreAnimation(bool ourScore, int score, const QPointF& from);

    void ShowFirstPlayerAnnounce(const QString& username, bool isFirstRound, bool isMe);
    void ShowLastGame();
    void ShowSpinnerText();

    /// A score begins its flight to the top bar; it takes `scoreFlightSeconds`.
    Q_SIGNAL void scoreFlies(int score, const QPointF& from, bool ours);
    static constexpr double scoreFlightSeconds = 0.9;

private:
    QObject* TopBarObject() { return &topbar; }
    void CallOut(const QString& key, Base::Milliseconds duration);

    std::shared_ptr<Motion> motion_;
    std::shared_ptr<UI::Audio::AudioService> audio_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    Base::Disposable announceEnd_, calloutEnd_;
};

}  // namespace Norvane::Games::Tessellar
