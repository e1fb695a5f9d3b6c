/*
 * Holds the state of everything drawn over the table and turns game events into property changes,
 * signals and sounds. Scores pass through to the top bar, while messages from players are sent on
 * as signals for the panels. Announcements and callouts show at once and are taken down again by
 * timers on the motion clock.
 */
#include "game/presentation/GameUI.h"

#include "base/json/Serialization.h"
#include "domain/gifts/GiftData.h"

namespace Norvane::Games::Tessellar {

namespace {

constexpr Base::Milliseconds announcementTime{2000};

}  // namespace

// The top bar is declared before the private members and so is built first; it copies the
// localization pointer before that pointer is moved into its own member.
GameUI::GameUI(std::shared_ptr<Motion> motion, std::shared_ptr<UI::Audio::AudioService> audio,
               std::shared_ptr<Domain::Localization::ILocalizationService> localization)
    : topbar(localization), motion_(std::move(motion)), audio_(std::move(audio)), localization_(std::move(localization))
{
}

void GameUI::ShowUI()
{
    SetIsWaiting(false);
    SetIsShown(true);
}

void GameUI::HideUI()
{
    HidePhrasesAndEmojis();
    SetIsShown(false);
    SetBranchScores({});
}

void GameUI::EnableOrDisableUI(bool enableGiftsButton, bool enablePhrasesButton)
{
    SetIsGiftsButtonOn(enableGiftsButton);
    SetIsPhrasesButtonOn(enablePhrasesButton);
}

void GameUI::PhraseReceived(const Domain::Messages::InGameMessage& message)
{
    Q_EMIT phraseReceived(message.id, message.userId);
}

void GameUI::EmoteiconReceived(const Domain::Messages::InGameMessage& message)
{
    Q_EMIT emojiReceived(message.id, message.userId);
}

// The gift is read from the message's JSON payload, which names a sender of its own. It is
// announced only if that sender is also the message's author; otherwise it is logged and dropped.
void GameUI::GiftReceived(const Domain::Messages::InGameMessage& message)
{
    const auto gift = Base::FromJson<Domain::Gifts::GiftData>(message.payload);
    if (gift.senderId == message.userId)
        Q_EMIT giftReceived(gift.giftId, gift.receiverId, gift.senderId);
    else
        Base::Log::Warning(QStringLiteral("a gift in another player's name is ignored"));
}

// Sets absolute scores. The sound plays only if one of them changes, so repeating the same totals
// stays silent.
void GameUI::SetScores(int us, int them)
{
    if (us != topbar.usScore() || them != topbar.themScore())
        audio_->PlayEffect(QStringLiteral("gameTopBar_fill"));
    topbar.SetUsScore(us);
    topbar.SetThemScore(them);
}

// Adds to what the top bar shows at that moment, and always plays its sound, even for zero points.
void GameUI::AddScore(bool myTeamScore, int score)
{
    audio_->PlayEffect(QStringLiteral("gameTopBar_fill_byAllFiveTilePoints"));
    if (myTeamScore)
        topbar.SetUsScore(topbar.usScore() + score);
    else
        topbar.SetThemScore(topbar.themScore() + score);
}

// Sound and signal come when the sequence begins; the score is added 0.9 s later, when the flight
// drawn by the signal's listener is due to land. The arguments are captured by value because the
// callbacks run after this call has returned.
Base::Sequence GameUI::PlayAllFivesScoreAnimation(bool ourScore, int score, const QPointF& from)
{
    Base::Sequence flight = motion_->NewSequence();
    flight.AppendCallback([this, score, from, ourScore] {
        audio_->PlayEffect(QStringLiteral("layoutScore_show"));
        Q_EMIT scoreFlies(score, from, ourScore);
    });
    flight.AppendInterval(scoreFlightSeconds);
    flight.AppendCallback([this, ourScore, score] { AddScore(ourScore, score); });
    return flight;
}

void GameUI::ShowFirstPlayerAnnounce(const QString& username, bool isFirstRound, bool isMe)
{
    // In the first round the reason is the highest double, later simply who starts; each has one
    // form for "you" and one for a named player.
    const char* key =
        isFirstRound ? (isMe ? "HAVE_HIGHEST_DOUBLE" : "HAS_HIGHEST_DOUBLE") : (isMe ? "START_FIRST" : "STARTS_FIRST");
    SetAnnouncedPlayer(isMe ? localization_->GetLocalizedTextByKey(QStringLiteral("DOMINO/YOU")) : username);
    SetAnnouncement(
        localization_->GetLocalizedTextByKey(QStringLiteral("DOMINO/FIRST_PLAYER_ANNOUNCE/") + QLatin1String(key)));
    SetAnnounces(true);
    // Only the flag is cleared, so name and text stay in place while the announcement goes away.
    announceEnd_ = motion_->GetClock().After(announcementTime, [this] { SetAnnounces(false); });
}

// Here the text itself is the switch: an empty callout means that nothing is shown.
void GameUI::CallOut(const QString& key, Base::Milliseconds duration)
{
    SetCallout(localization_->GetLocalizedTextByKey(key));
    calloutEnd_ = motion_->GetClock().After(duration, [this] { SetCallout({}); });
}

void GameUI::ShowLastGame()
{
    audio_->PlayEffect(QStringLiteral("finalGame_announce"));
    CallOut(QStringLiteral("DOMINO/FINAL_GAME"), Base::Milliseconds(1800));
}

void GameUI::ShowSpinnerText() { CallOut(QStringLiteral("DOMINO/SPINNER"), Base::Milliseconds(900)); }

}  // namespace Norvane::Games::Tessellar

#include "moc_GameUI.cpp"
