#pragma once

#include "base/time/Clock.h"
#include "domain/gamesetup/player/PlayerData.h"
#include "domain/gamesetup/player/SimpleProfile.h"
#include "game/table/GameDefs.h"
#include "ui/audio/AudioService.h"
#include "ui/core/Value.h"

#include <QPointF>

namespace Norvane::Games::Tessellar {

using Domain::GameSetup::Player::PlayerData;

/// A player's picture at his seat, with the time of his turn running round it. `SeatAvatar` draws it.
class InGameAvatar : public QObject, public Base::Owner {
    Q_OBJECT
    NORVANE_VALUE(bool, isSeated, SetIsSeated)
    NORVANE_VALUE(QString, playerId, SetPlayerId)
    /// The picture's middle on the canvas.
    NORVANE_VALUE(QPointF, place, SetPlace)
    NORVANE_VALUE(QString, name, SetName)
    NORVANE_VALUE(QString, picture, SetPicture)
    NORVANE_VALUE(int, level, SetLevel)
    NORVANE_VALUE(bool, isVip, SetIsVip)
    NORVANE_VALUE(bool, isMyTeam, SetIsMyTeam)
    NORVANE_VALUE(bool, isMe, SetIsMe)
    NORVANE_VALUE(bool, isOnTurn, SetIsOnTurn)
    /// What is left of the turn, from 1 to 0; nothing is shown for a turn without an end.
    NORVANE_VALUE(double, timeLeft, SetTimeLeft)
    /// "green", "yellow" or "red".
    NORVANE_VALUE(QString, timeColor, SetTimeColor)
    NORVANE_VALUE(bool, isBlocked, SetIsBlocked)
    NORVANE_VALUE(bool, shines, SetShines)
    /// While he talks: a phrase or an emoji.
    NORVANE_VALUE(bool, isTalking, SetIsTalking)
    NORVANE_VALUE(QString, phrase, SetPhrase)
    NORVANE_VALUE(bool, isPhraseFancy, SetIsPhraseFancy)
    NORVANE_VALUE(QString, emoji, SetEmoji)
    /// The gift that he was given last, while it is shown.
    NORVANE_VALUE(QString, currentGift, ShowGift)
    /// Nobody may be given two gifts at once.
    NORVANE_VALUE(bool, isReadyForGift, SetIsReadyForGift)
    /// An empty seat: whoever will sit here is still looked for.
    NORVANE_VALUE(bool, isAwaited, SetIsAwaited)
    NORVANE_VALUE(bool, acceptsRematch, SetAcceptsRematch)

public:
    InGameAvatar(std::shared_ptr<Base::Clock> clock, std::shared_ptr<UI::Audio::AudioService> audio)
        : clock_(std::move(clock)), audio_(std::move(audio))
    {
        SetIsReadyForGift(true);
    }
    ~InGameAvatar() override { EndLife(); }

    void UpdateData(const PlayerData& data, bool isMyTeam, bool isMe);

    void StartTimer(int timeInMs);
    void StopTimer();

    /// The notice that he has to pass. It goes by itself, unless somebody keeps it to hide it later.
    void ShowBlockedNotification();
    void KeepBlockedNotification() { blockedEnd_.Dispose(); }
    void HideBlockedNotification() { SetIsBlocked(false); }
    void PlayLightEffect();

    /// A permanent one stays until he says something else.
    void ShowPhrase(const QString& message, bool fancy, bool permanent);
    void ShowEmoji(const QString& emojiId);
    void DestroyOldPhraseOrEmoji();
    /// A new bubble, in place of the last one.
    Q_SIGNAL void said();

    void SetCurrentGift(const QString& giftId);
    void DestroyOldGift();
    /// The next gift may follow after a while.
    void SetTimerForSendingGift();
    void ReEnableGifts();

private:
    void Tick();
    void Say(const QString& message, const QString& emojiId, bool fancy, bool permanent);

    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<UI::Audio::AudioService> audio_;
    Base::Disposable ticks_, blockedEnd_, shineEnd_, talkEnd_, giftEnd_, giftPause_;
    Base::Milliseconds startedAt_{0};
    double turn_ = 0;  ///< seconds
    bool warned_ = false;
};

}  // namespace Norvane::Games::Tessellar
