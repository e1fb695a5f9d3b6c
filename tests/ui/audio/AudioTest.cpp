/*
 * Drives AudioService with a fake loudspeaker and a clock that moves only when a test says so. The
 * tests ask for music or effects, let fades run with Wait and then read how loud a clip is. A fake
 * source enters the speaker's set when it is made and leaves it when destroyed, so the set shows
 * both what sounds and what has been let go. Checks without a Wait before them demand a change at
 * once.
 */
#include "ui/audio/AudioService.h"

#include "base/log/Log.h"
#include "base/time/ManualClock.h"

#include <gtest/gtest.h>

#include <set>

namespace Norvane::UI::Audio {
namespace {

/// Knows what sounds at this moment, and how loud.
struct Loudspeaker : Domain::Audio::ISoundDevice {
    struct Source : Domain::Audio::ISoundSource {
        explicit Source(Loudspeaker& owner) : speaker(owner) { speaker.sources.insert(this); }
        ~Source() override { speaker.sources.erase(this); }
        void Play(const QString& next, bool) override { clip = next; }
        void Stop() override { clip.clear(); }
        double Volume() const override { return volume; }
        void SetVolume(double value) override { volume = value; }
        Loudspeaker& speaker;
        QString clip;
        double volume = 0;
    };
    bool HasClip(const QString& clip) const override { return clip != u"missing"; }
    double LengthInSeconds(const QString&) const override { return 2; }
    std::unique_ptr<Domain::Audio::ISoundSource> NewSource() override { return std::make_unique<Source>(*this); }
    void PlayOnce(const QString&, double) override { ++playedOnce; }
    void StopPlayedOnce() override { playedOnce = 0; }

    /// Of all sources that play the clip.
    double Loudness(const char* clip) const
    {
        // A stopped source has an empty clip and adds nothing, while two sources with the same
        // clip add up, so a doubled sound shows as 2 instead of 1.
        double sum = 0;
        for (const Source* source : sources)
            sum += source->clip == QLatin1String(clip) ? source->volume : 0;
        return sum;
    }

    std::set<const Source*> sources;
    int playedOnce = 0;
};

struct AudioTest : testing::Test {
    void Wait(int milliseconds) { clock->Advance(Base::Milliseconds(milliseconds)); }
    static QString Q(const char* text) { return QString::fromLatin1(text); }

    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    std::shared_ptr<Loudspeaker> speaker = std::make_shared<Loudspeaker>();
    // Declared last because it is built from the speaker and the clock above; sharing the clock is
    // what lets Wait move its fades.
    AudioService audio{speaker, std::make_shared<Base::Tweens>(clock)};
};

}  // namespace

TEST_F(AudioTest, MusicCrossFades)
{
    audio.PlayAmbient(Q("lobby"));
    Wait(900);
    EXPECT_DOUBLE_EQ(speaker->Loudness("lobby"), 0.15);
    audio.PlayAmbient(Q("table"));
    Wait(400);
    EXPECT_GT(speaker->Loudness("lobby"), 0);
    EXPECT_GT(speaker->Loudness("table"), 0);
    Wait(500);
    EXPECT_EQ(speaker->Loudness("lobby"), 0);
    EXPECT_DOUBLE_EQ(speaker->Loudness("table"), 0.15);

    const Base::LogCapture log;
    audio.PlayAmbient(Q("missing"));
    Wait(900);
    EXPECT_EQ(speaker->Loudness("table"), 0);
    EXPECT_TRUE(log.Contains(Q("Audio clip refernece is missing for missing not found")));
}

TEST_F(AudioTest, IsSilentWhileAnybodyHushesIt)
{
    audio.PlayAmbient(Q("lobby"));
    Wait(900);
    audio.MuteEffects(true);
    Base::Disposable film = audio.Hush();
    Base::Disposable call = audio.Hush();
    film.Dispose();
    // One of two hushes is left, so this music must stay silent, yet be remembered until the last
    // one goes.
    audio.PlayAmbient(Q("table"));
    Wait(900);
    EXPECT_EQ(speaker->Loudness("table"), 0);
    call.Dispose();
    Wait(900);
    EXPECT_DOUBLE_EQ(speaker->Loudness("table"), 0.15);
    audio.PlayEffect(Q("click"));
    EXPECT_EQ(speaker->playedOnce, 0) << "the player wants none";
}

/// What is asked for last counts, also while the music is fading out.
TEST_F(AudioTest, MusicObeysTheLastWord)
{
    struct Case {
        const char* name;
        std::function<void(AudioService&)> act;
        double loudness;
    };
    const std::vector<Case> cases = {
        {"play again", [](AudioService& sound) { sound.PlayAmbient(Q("lobby")); }, 0.15},
        {"mute", [](AudioService& sound) { sound.MuteAmbient(false); }, 0},
        {"unmute", [](AudioService& sound) { sound.UnmuteAmbient(true); }, 0},
        {"play again, muted",
         [](AudioService& sound) {
             sound.MuteAmbient(true);
             sound.PlayAmbient(Q("lobby"));
         },
         0},
    };
    for (const Case& each : cases) {
        // The case before may have left the music muted.
        audio.UnmuteAmbient(true);
        audio.PlayAmbient(Q("lobby"));
        Wait(900);
        audio.StopAmbient();
        Wait(400);
        each.act(audio);
        Wait(2000);
        EXPECT_DOUBLE_EQ(speaker->Loudness("lobby"), each.loudness) << each.name;
    }
    // The last case ended muted but with the lobby asked for, so lifting the mute alone has to
    // bring it back.
    audio.UnmuteAmbient(false);
    Wait(900);
    EXPECT_DOUBLE_EQ(speaker->Loudness("lobby"), 0.15);
}

TEST_F(AudioTest, IsSilentAtOnceBehindOtherPrograms)
{
    audio.PlayAmbient(Q("lobby"));
    audio.PlayCachedEffect(Q("clock"), true);
    audio.PlayEffect(Q("click"));
    Wait(900);
    audio.SetPaused(true);
    EXPECT_EQ(speaker->Loudness("lobby") + speaker->Loudness("clock") + speaker->playedOnce, 0);
    // Asked for while paused: the music is kept for later, the one-shot click is dropped.
    audio.PlayAmbient(Q("table"));
    audio.PlayEffect(Q("click"));
    Wait(900);
    EXPECT_EQ(speaker->Loudness("table") + speaker->playedOnce, 0);
    // No Wait follows, so the music asked for last has to stand at its full loudness at once.
    audio.SetPaused(false);
    EXPECT_DOUBLE_EQ(speaker->Loudness("table"), 0.15);
    EXPECT_EQ(speaker->Loudness("lobby"), 0);
    EXPECT_GT(speaker->Loudness("clock"), 0);
}

TEST_F(AudioTest, LongEffectsStopAndBeginAnew)
{
    // Sources that exist before an effect has played; the count at the end must come back to this.
    const std::size_t idle = speaker->sources.size();
    audio.PlayCachedEffect(Q("clock"), true);
    audio.PlayCachedEffect(Q("clock"), true);
    EXPECT_EQ(speaker->Loudness("clock"), 1);
    audio.StopCachedEffect(Q("clock"), 0.2);
    Wait(100);
    audio.PlayCachedEffect(Q("clock"), true);  // while the old one fades
    Wait(1000);
    // The old source's fade would have ended by now and must not have taken the new sound with it.
    EXPECT_EQ(speaker->Loudness("clock"), 1);
    audio.PlayEffect(Q("click"));
    audio.MuteEffects(true);
    audio.PlayEffect(Q("click"));
    // Muting has stopped the first click, which sets the count back to 0, and swallowed the
    // second.
    EXPECT_EQ(speaker->Loudness("clock") + speaker->playedOnce, 0);
    audio.UnmuteEffects(true);
    EXPECT_DOUBLE_EQ(speaker->Loudness("clock"), 0.42);
    audio.StopCachedEffect(Q("clock"), 0);
    audio.PlayCachedEffect(Q("bell"), false);
    // Each clip lasts 2 seconds here: at 1.9 the bell still sounds, at 2.1 its source must be
    // gone.
    Wait(1900);
    EXPECT_EQ(speaker->Loudness("bell"), 1);
    Wait(200);
    EXPECT_EQ(speaker->sources.size(), idle);
}

}  // namespace Norvane::UI::Audio
