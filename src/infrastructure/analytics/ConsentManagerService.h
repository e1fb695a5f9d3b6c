#pragma once

#include "domain/analytics/IConsentManagerService.h"

#include <memory>

namespace Norvane::Infrastructure::Analytics {

class IConsentPlatform;

class ConsentManagerService : public Domain::Analytics::IConsentManagerService {
public:
    explicit ConsentManagerService(std::shared_ptr<IConsentPlatform> platform) : platform_(std::move(platform)) {}

    /// Once for each player who signs in.
    void StartCMP(const QString& userId, const QString& language) override;
    void ClearLocalData() override;

    /// The language in which the platform asks: English where it has none.
    static QString GetMessageLanguage(const QString& isoCode);

private:
    std::shared_ptr<IConsentPlatform> platform_;
    QString asked_;  ///< the player
};

}  // namespace Norvane::Infrastructure::Analytics
