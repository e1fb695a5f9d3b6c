#include "infrastructure/device/HapticsPlayer.h"

#include <QDBusMessage>
#include <QVariantMap>

namespace Norvane::Infrastructure::Device {

namespace {

using Domain::Haptics::HapticPreset;

/// The service knows occasions, not strengths: each of these trembles as long as the preset should.
QString EventOf(HapticPreset preset)
{
    switch (preset) {
    case HapticPreset::Selection:
    case HapticPreset::Light:
    case HapticPreset::Soft: return QStringLiteral("button-released");
    case HapticPreset::Medium:
    case HapticPreset::Rigid: return QStringLiteral("button-pressed");
    case HapticPreset::Heavy: return QStringLiteral("window-close");
    case HapticPreset::Success: return QStringLiteral("timeout-completed");
    case HapticPreset::Warning: return QStringLiteral("bell-terminal");
    case HapticPreset::Failure: return QStringLiteral("message-new-instant");
    }
    return {};
}

}  // namespace

void HapticsPlayer::Play(HapticPreset preset)
{
    if (!isEnabled_)
        return;
    QDBusMessage call =
        QDBusMessage::createMethodCall(QStringLiteral("org.sigxcpu.Feedback"), QStringLiteral("/org/sigxcpu/Feedback"),
                                       QStringLiteral("org.sigxcpu.Feedback"), QStringLiteral("TriggerFeedback"));
    // The quiet profile trembles where the loud one would play a sound.
    const QVariantMap hints{{QStringLiteral("profile"), QStringLiteral("quiet")}};
    constexpr int once = -1;
    call << QStringLiteral("com.norvane.domino") << EventOf(preset) << hints << once;
    bus_.send(call);
}

}  // namespace Norvane::Infrastructure::Device
