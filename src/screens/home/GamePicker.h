#pragma once

#include "domain/gamesetup/activeroomprotocol/RoomSearchArgs.h"
#include "screens/home/Carousel.h"
#include "screens/home/DynamicGameBoardView.h"
#include "screens/home/SinglePlayerGameBoardView.h"

namespace Norvane::Domain::GameSettings {
class IGameSettingsRepository;
}
namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}

namespace Norvane::UI {
class QmlHost;
}

namespace Norvane::UI::Home {

class HomeNavigator;

/// Puts the boards into the carousel, and turns a tap on "Play" into the match that the tapped board shows.
class GamePicker : public Widget {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Home::Carousel*, carousel, SetCarousel)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    /// Makes the boards.
    void Start();
    /// No further match begins here.
    void Disable() { isDisabled_ = true; }

    /// To the highest board that the player may play.
    void NavigateToMultiplayerTable();
    Q_INVOKABLE void NavigateToTrainingRoom() { carousel()->MoveToBoard(0); }

private:
    BaseGameBoardView* MakeBoard(const BoardPools& pools);
    Base::Task<> OnGameBoardClicked(BaseGameBoardView* board, GameBoardData data);
    Base::Task<> OnSinglePlayerGameBoardClicked(BaseGameBoardView* board, SinglePlayerGameBoardView::Payload payload);
    Base::Task<> OfferCoins(int missing);
    Base::Task<> Enter(Base::Task<> navigation);

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<QmlHost> host_;
    std::shared_ptr<GameBoardGenerator> generator_;
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::GameSettings::IGameSettingsRepository> settings_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> metagameNavigator_;
    std::shared_ptr<HomeNavigator> navigator_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    bool isDisabled_ = false;
    bool isEntering_ = false;  ///< a match has been accepted, and the way there has not failed
};

}  // namespace Norvane::UI::Home
