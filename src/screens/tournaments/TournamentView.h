#pragma once

#include "domain/tournaments/TournamentViewPayload.h"
#include "screens/leaderboards/LeaderboardView.h"
#include "screens/tournaments/TournamentLooks.h"
#include "screens/tournaments/TournamentReminder.h"
#include "screens/tournaments/TournamentStatus.h"
#include "ui/navigation/View.h"

namespace Norvane::Domain::GameSettings {
struct CurrentMatch;
}
namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::Domain::Tournaments {
class ITournamentsRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::UI::Tournaments {

/// One tournament: what it is about, who leads, and the way into a match. `Tournament` draws it.
class TournamentView : public Navigation::View {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Tournaments::TournamentLooks*, looks, SetLooks)
    NORVANE_SETTING(Norvane::UI::Tournaments::TournamentStatus*, status, SetStatus)
    NORVANE_SETTING(Norvane::UI::Tournaments::TournamentReminder*, reminder, SetReminder)
    NORVANE_SETTING(Norvane::UI::Leaderboards::LeaderboardView*, board, SetBoard)
    NORVANE_SETTING(Norvane::UI::Widgets::FormattedCountDownTimer*, xpBoosterExpireTimer, SetXpBoosterExpireTimer)
    NORVANE_VALUE(bool, isLoaded, SetIsLoaded)
    NORVANE_VALUE(bool, isLocked, SetIsLocked)
    NORVANE_VALUE(int, minLevel, SetMinLevel)
    /// Empty once he has paid, and where nothing is to be paid.
    NORVANE_VALUE(QString, entranceFee, SetEntranceFee)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;

    Q_INVOKABLE void GoToEvents();
    Q_INVOKABLE void GoToRules();
    Q_INVOKABLE void OnPlayButtonClick();

private:
    using Tournament = Domain::Tournaments::TournamentResponse;

    Base::Task<> Load();
    /// Empty when neither the server nor the memory knows it.
    Base::Task<std::optional<Tournament>> Find(Domain::Tournaments::TournamentViewPayload payload);
    Base::Task<> LoadLeaderboard(QString id);
    void ShowTournament(const Tournament& tournament);
    void ShowEntranceFee();
    /// Once a period has begun or ended: the entry and the ranking are those of the next one.
    Base::Task<> Renew();
    bool HasEntered() const;
    Base::Task<> Play();

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Tournaments::ITournamentsRepository> tournaments_;
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    Domain::Tournaments::TournamentViewPayload payload_;
    std::optional<Tournament> tournament_;
    bool isStarted_ = false;
};

}  // namespace Norvane::UI::Tournaments
