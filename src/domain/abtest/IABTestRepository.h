#pragma once

#include <QString>

namespace Norvane::Domain::ABTest {

/// Hands the game that the player has chosen in the tutorial over to the home screen, within one run.
class IABTestRepository {
public:
    virtual ~IABTestRepository() = default;

    virtual void SetPlayerCount(int playerCount) = 0;
    virtual void SetGameMode(const QString& gameMode) = 0;
    virtual int GetPlayerCount() const = 0;
    virtual QString GetGameMode() const = 0;
    virtual bool IsGameParamsEnabled() const = 0;
    virtual void SetGameParamsEnabled(bool enable) = 0;
};

}  // namespace Norvane::Domain::ABTest
