#pragma once

#include "domain/persistentdata/UserPersistentRepository.h"

namespace Norvane::Domain::PersistentData {

struct RateUsPersistentData : IPersistentData<RateUsPersistentData> {
    static constexpr auto FileName = "RateUsData.json";
    Base::ReactiveProperty<QString> LastReviewedVersion{
        QStringLiteral("")};                             ///< the app version that the player reviewed
    Base::ReactiveProperty<qint64> RateUsTimeStamp{-1};  ///< Unix seconds; no prompt before that time
    Base::ReactiveProperty<int> RateUsTimesOpened;
    NORVANE_RECORD_OF(IPersistentData, RateUsPersistentData, LastReviewedVersion, RateUsTimeStamp, RateUsTimesOpened)
};

class RateUsPersistentRepository : public UserPersistentRepository<RateUsPersistentData> {
public:
    using UserPersistentRepository::UserPersistentRepository;
};

}  // namespace Norvane::Domain::PersistentData
