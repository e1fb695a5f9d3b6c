/*
 * Keeps the graphics quality, the marks of checks already made, and the switches for sound,
 * vibration and notifications in one file for the installation. A change of player therefore
 * neither resets them nor repeats a check that goes by its mark. Each change saves the store by
 * itself.
 */
#pragma once

#include "domain/persistentdata/DevicePersistentRepository.h"

namespace Norvane::Domain::PersistentData {

struct MainSettingsData : IPersistentData<MainSettingsData> {
    static constexpr auto FileName = "MainSettingsData.json";
    // Starts at QualityLevel::high, the top of the scale that begins with extraLow at 0.
    Base::ReactiveProperty<int> QualityLevel{3};
    Base::ReactiveProperty<bool> HasPerformanceBeenMeasured;
    Base::ReactiveProperty<bool> HasAndroidVersionBeenChecked;
    Base::ReactiveProperty<bool> HasAndroidRAMBeenChecked;
    Base::ReactiveProperty<bool> AmbientSound{true};
    Base::ReactiveProperty<bool> EffectsSound{true};
    Base::ReactiveProperty<bool> Vibrations{true};
    Base::ReactiveProperty<bool> Bonuses{true};     ///< bonus notifications are wanted
    Base::ReactiveProperty<bool> Challenges{true};  ///< challenge notifications are wanted
    Base::ReactiveProperty<bool> DuelTopBarNotifications{true};
    NORVANE_RECORD_OF(IPersistentData, MainSettingsData, QualityLevel, HasPerformanceBeenMeasured,
                      HasAndroidVersionBeenChecked, HasAndroidRAMBeenChecked, AmbientSound, EffectsSound, Vibrations,
                      Bonuses, Challenges, DuelTopBarNotifications)
};

class MainSettingsPersistentRepository : public DevicePersistentRepository<MainSettingsData> {
public:
    using DevicePersistentRepository::DevicePersistentRepository;
};

}  // namespace Norvane::Domain::PersistentData
