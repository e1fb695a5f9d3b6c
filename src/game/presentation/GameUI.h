#pragma once

#include "domain/messages/InGameMessage.h"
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
    /// Of the advertisement at the table's foot.
    NORVANE_VALUE(double, bannerHeight, SetBannerHeight)
    /// Others can hear what the player says and get what he gives.
    NORVANE_VALUE(bool, isOnline, SetIsOnline)
    NORVANE_VALUE(bool, isGiftsButtonOn, SetIsGiftsButtonOn)
    NORVANE_VALUE(bool, isPhrasesButtonOn, SetIsPhrasesButtonOn)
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

    void EnableOrDisableUI(bool enableGiftsButton, bool enablePhrasesButton);

    // What players say and give to each other; the panels for it listen.
    void PhraseReceived(const Domain::Messages::InGameMessage& message);
    void EmoteiconReceived(const Domain::Messages::InGameMessage& message);
    void GiftReceived(const Domain::Messages::InGameMessage& message);
    Q_SIGNAL void phraseReceived(const QString& phraseId, const QString& userId);
    Q_SIGNAL void emojiReceived(const QString& emojiId, const QString& userId);
    Q_SIGNAL void giftReceived(const QString& giftId, const QString& receiverId, const QString& senderId);
    void HidePhrasesAndEmojis() { Q_EMIT phrasesAndEmojisHidden(); }
    void HideGiftsView() { Q_EMIT giftsViewHidden(); }
    Q_SIGNAL void phrasesAndEmojisHidden();
    Q_SIGNAL void giftsViewHidden();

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
