/*
 * Limits how often the row sound plays: while silence_ holds a timer, Play does nothing, and the
 * timer's callback clears it. With rows at 0, 15 and 45 ms, the first and third are heard.
 */
#include "screens/social/RowSound.h"

#include "ui/audio/AudioService.h"

namespace Norvane::UI::Social {

namespace {

constexpr Base::Milliseconds delayBetweenScrollingSound{40};

}  // namespace

RowSound::RowSound(std::shared_ptr<Audio::AudioService> audio, std::shared_ptr<Base::Clock> clock)
    : audio_(std::move(audio)), clock_(std::move(clock))
{
}

void RowSound::Play()
{
    if (silence_)
        return;
    audio_->PlayEffect(QStringLiteral("leaderboard_scrolling"));
    silence_ = clock_->After(delayBetweenScrollingSound, [this] { silence_.Dispose(); });
}

// Blocks Play until the frame ends, so rows that a list update brings in during this frame stay
// silent.
void RowSound::BeSilentForNow()
{
    silence_ = clock_->AtEndOfFrame([this] { silence_.Dispose(); });
}

}  // namespace Norvane::UI::Social
