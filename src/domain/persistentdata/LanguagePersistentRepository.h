#pragma once

#include "domain/persistentdata/DevicePersistentRepository.h"

namespace Norvane::Domain::PersistentData {

struct LanguagePersistentData : IPersistentData<LanguagePersistentData> {
    static constexpr auto FileName = "LanguageData.json";
    Base::ReactiveProperty<QString> Language;  ///< the chosen language's two letters; null until the player chose one
    NORVANE_RECORD_OF(IPersistentData, LanguagePersistentData, Language)
};

class LanguagePersistentRepository : public DevicePersistentRepository<LanguagePersistentData> {
public:
    using DevicePersistentRepository::DevicePersistentRepository;
};

}  // namespace Norvane::Domain::PersistentData
