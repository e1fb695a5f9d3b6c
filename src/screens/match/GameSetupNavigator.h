#pragma once

#include "domain/gamesetup/game/IGameSetupNavigator.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::Games::Match {

/// A room may still wait for an answer when its player has gone: then it leads nobody anywhere.
class GameSetupNavigator : public Domain::GameSetup::Game::IGameSetupNavigator, public Base::IDisposable {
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

    void Dispose() override { navigation_ = nullptr; }

private:
    template <class Payload, class... Told>
    Base::Task<> GoTo(const UI::Navigation::Place<Payload>& place, Told... told)
    {
        return navigation_ ? navigation_->GoTo(place, std::move(told)...) : Base::CompletedTask();
    }
    /// What he reads on the way there would cover it, and his time runs.
    template <class Payload, class... Told>
    Base::Task<> GoToUncovered(const UI::Navigation::Place<Payload>& place, Told... told)
    {
        if (navigation_ && CurrentScreen() != UI::Navigation::Path(place.Path()).LastSegment())
            navigation_->CloseAllModals();
        return GoTo(place, std::move(told)...);
    }

    std::shared_ptr<UI::Navigation::NavigationService> navigation_;
};

}  // namespace Norvane::Games::Match
