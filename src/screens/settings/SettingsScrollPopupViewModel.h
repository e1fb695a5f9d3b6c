#pragma once

#include "domain/persistentdata/MainSettingsPersistentRepository.h"

namespace Norvane::UI::Audio {
class AudioService;
}
namespace Norvane::UI::Vibration {
class VibrationService;
}

namespace Norvane::UI::Settings {

/// As stored when the popup opened.
struct SettingsScrollPopupViewData {
    Base::ReactiveProperty<bool> effectsSound;
    Base::ReactiveProperty<bool> ambientSound;
    Base::ReactiveProperty<bool> vibrations;
};

/// What the device may be heard and felt with. A choice is stored and holds at once.
class SettingsScrollPopupViewModel {
public:
    SettingsScrollPopupViewModel(std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository> settings,
                                 std::shared_ptr<Audio::AudioService> audio,
                                 std::shared_ptr<Vibration::VibrationService> vibration);

    SettingsScrollPopupViewData Data;

    void UpdateEffectsSound(bool on);
    void UpdateAmbientSound(bool on);
    void UpdateVibrations(bool on);

private:
    std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository> settings_;
    std::shared_ptr<Audio::AudioService> audio_;
    std::shared_ptr<Vibration::VibrationService> vibration_;
};

}  // namespace Norvane::UI::Settings
