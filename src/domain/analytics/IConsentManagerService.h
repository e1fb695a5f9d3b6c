#pragma once

#include <QString>

namespace Norvane::Domain::Analytics {

/// Asks the player what may be known about him.
class IConsentManagerService {
public:
    virtual ~IConsentManagerService() = default;
    virtual void StartCMP(const QString& userId, const QString& language) = 0;
    virtual void ClearLocalData() = 0;
};

}  // namespace Norvane::Domain::Analytics
