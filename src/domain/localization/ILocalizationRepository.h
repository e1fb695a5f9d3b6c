#pragma once

#include "base/json/Json.h"
#include "base/task/Task.h"

namespace Norvane::Domain::Localization {

/// Where the texts of a language come from.
class ILocalizationRepository {
public:
    struct LocalizationRequest {
        QString lang;
        QString gameId;  ///< may be none
    };

    struct LocalizationsResponse {
        Base::JsonValue value;  ///< texts in groups, as they came
    };

    virtual ~ILocalizationRepository() = default;
    virtual Base::Task<LocalizationsResponse> GetLocalizations(LocalizationRequest request) = 0;
};

}  // namespace Norvane::Domain::Localization
