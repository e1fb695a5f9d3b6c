#pragma once

#include "base/task/Task.h"
#include "domain/localization/LocalizationSchema.h"

namespace Norvane::Domain::Localization {

/// Where the texts of a language come from.
class ILocalizationRepository {
public:
    struct LocalizationRequest {
        QString lang;
        QString gameId;  ///< may be none
    };

    struct LocalizationsResponse {
        LocalizationSchema value;
    };

    virtual ~ILocalizationRepository() = default;
    virtual Base::Task<LocalizationsResponse> GetLocalizations(LocalizationRequest request) = 0;
};

}  // namespace Norvane::Domain::Localization
