/*
 * Holds a number of players, a game mode and a switch for game parameters in memory only. A new
 * object starts with 0, an empty mode and the switch off; setters check nothing, and getters
 * return the last value set.
 */
#pragma once

#include "domain/abtest/IABTestRepository.h"

namespace Norvane::Application::ABTest {

class ABTestRepository : public Domain::ABTest::IABTestRepository {
public:
    void SetPlayerCount(int playerCount) override { playerCount_ = playerCount; }
    void SetGameMode(const QString& gameMode) override { gameMode_ = gameMode; }
    int GetPlayerCount() const override { return playerCount_; }
    QString GetGameMode() const override { return gameMode_; }
    bool IsGameParamsEnabled() const override { return isGameParamsEnabled_; }
    void SetGameParamsEnabled(bool enable) override { isGameParamsEnabled_ = enable; }

private:
    bool isGameParamsEnabled_ = false;
    QString gameMode_;
    int playerCount_ = 0;
};

}  // namespace Norvane::Application::ABTest
