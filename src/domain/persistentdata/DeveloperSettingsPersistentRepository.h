/*
 * Holds overrides for two addresses and a switch for banners in one file for the installation, so
 * they stay the same whoever signs in. Each change saves the store by itself.
 */
#pragma once

#include "domain/persistentdata/DevicePersistentRepository.h"

namespace Norvane::Domain::PersistentData {

struct DeveloperSettingsData : IPersistentData<DeveloperSettingsData> {
    static constexpr auto FileName = "DeveloperSettingsData.json";
    Base::ReactiveProperty<QString> BaseUrl;    ///< replaces the environment's, unless empty
    Base::ReactiveProperty<QString> SocketUrl;  ///< replaces the environment's, unless empty
    // A fresh record has this on, as after a failed load.
    Base::ReactiveProperty<bool> BrazeBannersEnabled{true};
    NORVANE_RECORD_OF(IPersistentData, DeveloperSettingsData, BaseUrl, SocketUrl, BrazeBannersEnabled)
};

class DeveloperSettingsPersistentRepository : public DevicePersistentRepository<DeveloperSettingsData> {
public:
    using DevicePersistentRepository::DevicePersistentRepository;
};

}  // namespace Norvane::Domain::PersistentData
