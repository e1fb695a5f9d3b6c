/*
 * Turns named calls into presets for one shared haptics player, and switches that player on or
 * off.
 */
#pragma once

#include "domain/haptics/IHapticsPlayer.h"

#include <memory>

namespace Norvane::UI::Vibration {

/// The device's small tremors, by their occasion or strength.
class VibrationService {
public:
    // The player must not be null, as no method checks it.
    explicit VibrationService(std::shared_ptr<Domain::Haptics::IHapticsPlayer> player) : player_(std::move(player)) {}

    void Selection() const { player_->Play(Preset::Selection); }
    void Success() const { player_->Play(Preset::Success); }
    void Warning() const { player_->Play(Preset::Warning); }
    void Failure() const { player_->Play(Preset::Failure); }
    void Light() const { player_->Play(Preset::Light); }
    void Medium() const { player_->Play(Preset::Medium); }
    void Heavy() const { player_->Play(Preset::Heavy); }
    void Rigid() const { player_->Play(Preset::Rigid); }
    void Soft() const { player_->Play(Preset::Soft); }

    // The switch is set on the player and no flag is kept here, so it also affects whoever else
    // shares that player.
    void MuteHaptics() const { player_->SetEnabled(false); }
    void UnmuteHaptics() const { player_->SetEnabled(true); }

private:
    using Preset = Domain::Haptics::HapticPreset;

    std::shared_ptr<Domain::Haptics::IHapticsPlayer> player_;
};

}  // namespace Norvane::UI::Vibration
