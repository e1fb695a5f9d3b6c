#pragma once

#include "base/task/Task.h"

#include <QString>

#include <memory>

namespace Norvane::Domain::Bonuses {
class IBonusesRepository;
class IStampCardRepository;
}  // namespace Norvane::Domain::Bonuses
namespace Norvane::Domain::Challenges {
class IChallengesRepository;
}
namespace Norvane::Domain::Chat {
class IGlobalChatService;
class IPrivateChatService;
}  // namespace Norvane::Domain::Chat
namespace Norvane::Domain::Maintenance {
class IMaintenanceRepository;
}
namespace Norvane::Domain::Notifications {
class INotificationsRepository;
}
namespace Norvane::Domain::Tournaments {
class ITournamentsRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Domain::Main {

/// Opens the line on which the server tells what changes while the player is in the lobby.
class LiveUpdates : public Base::Owner {
public:
    LiveUpdates(std::shared_ptr<Users::ICurrentUserDataRepository> user,
                std::shared_ptr<Maintenance::IMaintenanceRepository> maintenance,
                std::shared_ptr<Bonuses::IBonusesRepository> bonuses,
                std::shared_ptr<Bonuses::IStampCardRepository> stampCard,
                std::shared_ptr<Challenges::IChallengesRepository> challenges,
                std::shared_ptr<Notifications::INotificationsRepository> notifications,
                std::shared_ptr<Tournaments::ITournamentsRepository> tournaments,
                std::shared_ptr<Chat::IPrivateChatService> privateChat,
                std::shared_ptr<Chat::IGlobalChatService> globalChat);

    /// Ends when the player's own data are live and whole. The rest follows by itself, and stays empty if it fails.
    Base::Task<> Open();

private:
    Base::Task<> OpenTheRest();
    /// One that was announced before the player signed in.
    Base::Task<> LookForMaintenance();
    static Base::Task<> Try(QString what, std::function<Base::Task<>()> work);

    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Maintenance::IMaintenanceRepository> maintenance_;
    std::shared_ptr<Bonuses::IBonusesRepository> bonuses_;
    std::shared_ptr<Bonuses::IStampCardRepository> stampCard_;
    std::shared_ptr<Challenges::IChallengesRepository> challenges_;
    std::shared_ptr<Notifications::INotificationsRepository> notifications_;
    std::shared_ptr<Tournaments::ITournamentsRepository> tournaments_;
    std::shared_ptr<Chat::IPrivateChatService> privateChat_;
    std::shared_ptr<Chat::IGlobalChatService> globalChat_;
};

}  // namespace Norvane::Domain::Main
