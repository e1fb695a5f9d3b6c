/*
 * Declares the screen of a running match: the overridden Construct, OnPayload, Start and Leave are
 * its entry points from navigation, and the private methods do the work behind them. The match
 * itself is followed by a DominoViewModel, whose flags for started and ended are set once and not
 * cleared. That is why the view holds a way to make a new view model next to the current one.
 */
#pragma once

#include "domain/gamesetup/game/IGameClient.h"
#include "ui/navigation/View.h"

namespace Norvane::Domain::GameSettings {
struct CurrentMatch;
}
namespace Norvane::Domain::PersistentData {
class HomePersistentRepository;
class SinglePlayerStatisticsPersistantRepository;
}  // namespace Norvane::Domain::PersistentData
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::UI::Audio {
class AudioService;
}

namespace Norvane::Games::Match {

class DominoNavigator;
class DominoViewModel;
class TableBanner;
class TableStage;

/// An online match: gives the room's game to the table.
class DominoView : public UI::Navigation::View {
    Q_OBJECT
    NORVANE_VALUE(bool, isOver, SetIsOver)

public:
    using UI::Navigation::View::View;
    ~DominoView() override;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;
    void Leave() override;

private:
    /// What the top bar says about the match.
    QString KindOfMatch() const;
    void PlayAmbientAudio();
    void WatchGameplay();
    void NewViewModel();
    void ReturnToRematch();
    // Takes the kind of model that DominoViewModel::EndedTable() returns, which is filled in
    // before OnTableEnd() fires.
    void ShowEndOf(const Domain::GameSetup::Table::TableModel& ended);

    // Calling it can fail: the constructor of DominoViewModel reads the room's model and throws
    // RoomDestroyedException when the player is in no room.
    std::function<std::shared_ptr<DominoViewModel>()> newViewModel_;
    std::shared_ptr<DominoViewModel> vm_;
    std::shared_ptr<Base::Clock> clock_;
    Base::Disposable missedEnd_;
    std::shared_ptr<TableStage> stage_;
    std::shared_ptr<DominoNavigator> navigator_;
    std::shared_ptr<TableBanner> banner_;
    std::shared_ptr<UI::Audio::AudioService> audioService_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notificationService_;
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match_;
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home_;
    std::shared_ptr<Domain::PersistentData::SinglePlayerStatisticsPersistantRepository> singlePlayerStatistics_;
    std::shared_ptr<Domain::GameSetup::Game::IGameClient> gameClient_;
};

}  // namespace Norvane::Games::Match
