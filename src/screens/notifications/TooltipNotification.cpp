/*
 * Runs the life of one lobby bubble: it picks the words, appears, calls for attention at
 * intervals, and fades out. Show sets the values that the layout reads and starts the repeating
 * Call. Hide puts a single delayed Retire in the same calling_ handle, so the bubble is either
 * calling or on its way out.
 */
#include "screens/notifications/TooltipNotification.h"

#include "base/injection/Scope.h"
#include "domain/services/AppLifecycleService.h"
#include "ui/audio/AudioService.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Notifications {

using namespace std::chrono_literals;

namespace {

constexpr Base::Milliseconds fadeTime = 200ms;
constexpr Base::Milliseconds callInterval = 4750ms;  ///< four seconds of rest, and the time that it shakes

struct Words {
    const char* key;
    bool isGain;
};

// Kinds without a branch of their own end at the last line and get the piggy bank words, as a
// gain.
Words WordsOf(const QString& kind)
{
    if (kind == u"activeTournament")
        return {"TOOLTIP_NOTIFICATIONS/ACTIVE_TOURNAMENT", false};
    if (kind == u"tournamentReward")
        return {"TOOLTIP_NOTIFICATIONS/TOURNAMENT_REWARD", true};
    if (kind == u"missionReward")
        return {"TOOLTIP_NOTIFICATIONS/MISSION_REWARD", true};
    if (kind == u"newMission")
        return {"TOOLTIP_NOTIFICATIONS/NEW_MISSION", false};
    if (kind == u"newMessage")
        return {"TOOLTIP_NOTIFICATIONS/NEW_MESSAGE", false};
    if (kind == u"newNotification")
        return {"TOOLTIP_NOTIFICATIONS/NEW_NOTIFICATION", false};
    return {"TOOLTIP_NOTIFICATIONS/PIGGY_BANK_READY", true};
}

}  // namespace

void TooltipNotification::Construct(Base::Scope& scope)
{
    clock_ = scope.Resolve<Base::Clock>();
    audio_ = scope.Resolve<Audio::AudioService>();
    lifecycle_ = scope.Resolve<Domain::Services::AppLifecycleService>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
}

void TooltipNotification::Show(bool isBelow, const Type& type)
{
    // Only the part before the first dash is the kind: "newMission-7" gives "newMission". An id
    // without a dash is taken whole.
    const Words words = WordsOf(type.id.section(QLatin1Char('-'), 0, 0));
    SetWords(QString::fromLatin1(words.key));
    SetIsGain(words.isGain);
    SetIsBelow(isBelow);
    SetIsShown(true);
    if (IsSeen())
        audio_->PlayEffect(QStringLiteral("tooltipNotification_idle"));
    calling_ = clock_->Every(callInterval, [this] { Call(); });
}

/// He may be at a table, or look at something else on his desktop.
bool TooltipNotification::IsSeen() const { return isVisible() && lifecycle_->IsInFront(); }

void TooltipNotification::Call()
{
    if (!IsSeen() || isResting())
        return;
    SetCalls(calls() + 1);
    // An open modal mutes the sound only; the count has grown already, so the bubble still shakes.
    if (!navigation_->CurrentModalController())
        audio_->PlayEffect(QStringLiteral("tooltipNotification_idle"));
}

void TooltipNotification::Hide()
{
    SetIsShown(false);
    // Retiring waits out the 200 ms, so that the fade can be seen.
    calling_ = clock_->After(fadeTime, [this] { Retire(); });
}

}  // namespace Norvane::UI::Notifications

#include "moc_TooltipNotification.cpp"
