#pragma once

#include "domain/gamesetup/game/IGameSetupNavigator.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::Games::Match {

class GameSetupNavigator : public Domain::GameSetup::Game::IGameSetupNavigator {
public:
    explicit GameSetupNavigator(std::shared_ptr<UI::Navigation::NavigationService> navigation)
        : navigation_(std::move(navigation))
    {
    }

    Base::Task<> GoToHome() override;
    Base::Task<> GoToDomino(std::shared_ptr<Domain::GameSetup::Game::IGameClient> gameClient) override;
    Base::Task<> GoToMatchSummary(Domain::GameSetup::Room::RoomType roomType,
                                  Domain::GameSetup::Game::MatchSummaryViewPayload payload) override;
    QString CurrentScreen() const override;

private:
    std::shared_ptr<UI::Navigation::NavigationService> navigation_;
};

}  // namespace Norvane::Games::Match
