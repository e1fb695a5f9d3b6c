#pragma once

#include <QString>

namespace Norvane::Infrastructure::Analytics {

/// Asks players what may be known about them, and keeps their answers.
class IConsentPlatform {
public:
    virtual ~IConsentPlatform() = default;
    /// False when this build has none.
    virtual bool IsThere() const = 0;
    /// Shows the question of the European campaign, where this player has not answered it.
    virtual void LoadMessage(const QString& userId, const QString& language) = 0;
    virtual void ClearAllData() = 0;
};

}  // namespace Norvane::Infrastructure::Analytics
