/*
 * Declares the use case that starts the lobby for a signed-in player and the answer it gives. The
 * answer is a landing, with the duel's details when the landing is a duel. Moving to a screen is
 * left to the caller. The work is shared out among three helpers, for live updates, introductions
 * and a running room, and this class sets their order.
 */
#pragma once

#include "domain/core/IUseCase.h"
#include "domain/gamesetup/duel/DuelMatchmakingPayload.h"

#include <memory>
#include <optional>

namespace Norvane::Domain::Authentication::Sessions {
class ISessionService;
}
namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Tutorials {
class ITutorialRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Domain::Main {

class Introduction;
class LiveUpdates;
class RunningRoom;

// Empty, as the start needs no input; the use case template still wants a type for its command.
struct MainCommand {};

/// Where the player stands when the lobby's start is through.
enum class Landing { Home, TutorialPicker, Room, Duel, SignIn };

// The duel is filled exactly when the landing is Duel. Check the landing before reading it.
struct MainResult {
    Landing landing = Landing::Home;
    std::optional<GameSetup::Duel::DuelMatchmakingPayload> duel = {};
};

/// Brings a signed-in player into the lobby, or back to where he was playing.
class MainUseCase : public Core::IUseCase<MainCommand, MainResult>, public Base::Owner {
public:
    MainUseCase(std::shared_ptr<LiveUpdates> liveUpdates, std::shared_ptr<Introduction> introduction,
                std::shared_ptr<RunningRoom> runningRoom, std::shared_ptr<Users::ICurrentUserDataRepository> user,
                std::shared_ptr<Authentication::Sessions::ISessionService> session,
                std::shared_ptr<Tutorials::ITutorialRepository> tutorials,
                std::shared_ptr<Localization::ILocalizationService> localization,
                std::shared_ptr<Config::IConfigRepository> config);

    /// Fails when the line or the server does; the player stays signed in then.
    Base::Task<MainResult> Execute(MainCommand command) override;

private:
    // Opens the live updates; when the socket fails, it fetches the user's data to learn whether
    // the session was refused.
    Base::Task<> OpenLine();
    // Does nothing unless the account names a language. Execute starts it and does not wait.
    Base::Task<> SetLanguage();

    std::shared_ptr<LiveUpdates> liveUpdates_;
    std::shared_ptr<Introduction> introduction_;
    std::shared_ptr<RunningRoom> runningRoom_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Authentication::Sessions::ISessionService> session_;
    std::shared_ptr<Tutorials::ITutorialRepository> tutorials_;
    std::shared_ptr<Localization::ILocalizationService> localization_;
    std::shared_ptr<Config::IConfigRepository> config_;
};

}  // namespace Norvane::Domain::Main
