/*
 * Copies the stored sound and vibration settings into Data when built, and afterwards carries out
 * the player's choices. Each Update method writes the persistent settings first and then mutes or
 * unmutes the service concerned, so the choice is both kept and heard or felt at once. Data
 * remains a snapshot that the Update methods don't touch.
 */
#include "screens/settings/SettingsScrollPopupViewModel.h"

#include "ui/audio/AudioService.h"
#include "ui/vibration/VibrationService.h"

namespace Norvane::UI::Settings {

SettingsScrollPopupViewModel::SettingsScrollPopupViewModel(
    std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository> settings,
    std::shared_ptr<Audio::AudioService> audio, std::shared_ptr<Vibration::VibrationService> vibration)
    : settings_(std::move(settings)), audio_(std::move(audio)), vibration_(std::move(vibration))
{
    // Only the values are taken over, so Data has properties of its own and a later change in the
    // store doesn't reach them.
    const auto& stored = settings_->Data();
    Data.effectsSound = stored.EffectsSound.Value();
    Data.ambientSound = stored.AmbientSound.Value();
    Data.vibrations = stored.Vibrations.Value();
}

void SettingsScrollPopupViewModel::UpdateEffectsSound(bool on)
{
    settings_->Data().EffectsSound = on;
    if (on)
        audio_->UnmuteEffects(true);
    else
        audio_->MuteEffects(true);
}

void SettingsScrollPopupViewModel::UpdateAmbientSound(bool on)
{
    settings_->Data().AmbientSound = on;
    if (on)
        audio_->UnmuteAmbient(true);
    else
        audio_->MuteAmbient(true);
}

void SettingsScrollPopupViewModel::UpdateVibrations(bool on)
{
    settings_->Data().Vibrations = on;
    if (on) {
        // Unmuted first, so that the sample pulse below isn't asked for while haptics are still
        // muted.
        vibration_->UnmuteHaptics();
        vibration_->Light();  // so that it feels like what was chosen
    } else {
        vibration_->MuteHaptics();
    }
}

}  // namespace Norvane::UI::Settings
