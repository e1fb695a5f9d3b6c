/*
 * Holds the state that a seat's picture displays and lets the short-lived parts of it lapse by the
 * clock. A turn runs from `StartTimer` through `Tick` on each frame until the time is used up or
 * `StopTimer` is called. Blocked notice, shine, talk, gift and gift pause each have a handle of
 * their own, so one can be cut short without touching the others. Phrases and emojis share one
 * bubble and one end, as both go through `Say`.
 */
#include "game/presentation/InGameAvatar.h"

namespace Norvane::Games::Tessellar {

namespace {

constexpr Base::Milliseconds blockedNotice{1300};
constexpr Base::Milliseconds shine{1000};
constexpr Base::Milliseconds destroyDelay{3000};
constexpr Base::Milliseconds giftDuration{60000};
constexpr Base::Milliseconds giftDelay{5000};

const QString littleTimeLeft = QStringLiteral("avatar_littleTimeLeft");

}  // namespace

void InGameAvatar::UpdateData(const PlayerData& data, bool isMyTeam, bool isMe)
{
    // Talk, gift and gift pause belong to the person, not the seat. A refresh of the same player
    // leaves them running.
    if (playerId() != data.id) {
        DestroyOldPhraseOrEmoji();
        DestroyOldGift();
        ReEnableGifts();
    }
    SetPlayerId(data.id);
    SetName(data.name);
    SetPicture(data.avatar);
    SetLevel(data.level);
    SetIsVip(data.isVip);
    SetIsMyTeam(isMyTeam);
    SetIsMe(isMe);
}

void InGameAvatar::StartTimer(int timeInMs)
{
    StopTimer();
    SetIsOnTurn(true);
    // A turn without an end still marks the player as on turn; `StopTimer` has just left
    // `timeLeft` at 0 and no frame callback is started.
    if (timeInMs <= 0)
        return;
    turn_ = timeInMs / 1000.0;
    startedAt_ = clock_->Now();
    warned_ = false;
    // Sets the full ring and its colour at once, instead of leaving the old ones until the next
    // frame.
    Tick();
    ticks_ = clock_->EachFrame([this](double) { Tick(); });
}

void InGameAvatar::Tick()
{
    const double elapsed = static_cast<double>((clock_->Now() - startedAt_).count()) / 1000;
    if (elapsed > turn_) {
        StopTimer();
        return;
    }
    SetTimeLeft(1 - elapsed / turn_);
    // With a turn of 20 s yellow starts at 10 s and red at about 15 s, when a quarter is left.
    const bool red = elapsed >= turn_ / 1.33;
    SetTimeColor(red                    ? QStringLiteral("red")
                 : elapsed >= turn_ / 2 ? QStringLiteral("yellow")
                                        : QStringLiteral("green"));
    // `warned_` lets the sound start once per turn and tells `StopTimer` whether there is one to
    // stop.
    if (red && !std::exchange(warned_, true))
        audio_->PlayCachedEffect(littleTimeLeft, true);
}

void InGameAvatar::StopTimer()
{
    ticks_.Dispose();
    if (std::exchange(warned_, false))
        audio_->StopCachedEffect(littleTimeLeft, 0);
    SetIsOnTurn(false);
    SetTimeLeft(0);
}

void InGameAvatar::ShowBlockedNotification()
{
    audio_->PlayEffect(QStringLiteral("avatar_blocked"));
    SetIsBlocked(true);
    blockedEnd_ = clock_->After(blockedNotice, [this] { SetIsBlocked(false); });
}

void InGameAvatar::PlayLightEffect()
{
    SetShines(true);
    shineEnd_ = clock_->After(shine, [this] { SetShines(false); });
}

void InGameAvatar::Say(const QString& message, const QString& emojiId, bool fancy, bool permanent)
{
    // Without this the end of an earlier phrase would also close a permanent one, which sets no
    // end of its own.
    talkEnd_.Dispose();
    SetPhrase(message);
    SetEmoji(emojiId);
    SetIsPhraseFancy(fancy);
    SetIsTalking(true);
    if (!permanent)
        talkEnd_ = clock_->After(destroyDelay, [this] { SetIsTalking(false); });
    Q_EMIT said();
}

void InGameAvatar::ShowPhrase(const QString& message, bool fancy, bool permanent)
{
    if (!message.isEmpty())
        Say(message, {}, fancy, permanent);
}

void InGameAvatar::ShowEmoji(const QString& emojiId) { Say({}, emojiId, false, false); }

void InGameAvatar::DestroyOldPhraseOrEmoji()
{
    talkEnd_.Dispose();
    SetIsTalking(false);
}

void InGameAvatar::SetCurrentGift(const QString& giftId)
{
    // Going through empty makes the value change even when the same gift is given twice running.
    ShowGift({});
    ShowGift(giftId);
    giftEnd_ = clock_->After(giftDuration, [this] { ShowGift({}); });
}

void InGameAvatar::DestroyOldGift()
{
    giftEnd_.Dispose();
    ShowGift({});
}

void InGameAvatar::SetTimerForSendingGift()
{
    SetIsReadyForGift(false);
    giftPause_ = clock_->After(giftDelay, [this] { ReEnableGifts(); });
}

void InGameAvatar::ReEnableGifts()
{
    giftPause_.Dispose();
    SetIsReadyForGift(true);
}

}  // namespace Norvane::Games::Tessellar

#include "moc_InGameAvatar.cpp"
