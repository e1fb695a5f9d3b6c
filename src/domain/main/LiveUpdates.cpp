/*
 * Subscribes to the server's events and fetches the state those events build on. Open waits for
 * the player's own data alone and lets a failure there reach its caller. It then starts
 * OpenTheRest without waiting, which goes through the other repositories one by one. There each
 * step runs inside Try, which turns a failure into a warning, so one missing part does not stop
 * the next.
 */
#include "domain/main/LiveUpdates.h"

#include "base/log/Log.h"
#include "domain/bonuses/IBonusesRepository.h"
#include "domain/bonuses/IStampCardRepository.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/chat/IGlobalChatService.h"
#include "domain/chat/IPrivateChatService.h"
#include "domain/maintenance/IMaintenanceRepository.h"
#include "domain/notifications/INotificationsRepository.h"
#include "domain/tournaments/ITournamentsRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Main {

LiveUpdates::LiveUpdates(std::shared_ptr<Users::ICurrentUserDataRepository> user,
                         std::shared_ptr<Maintenance::IMaintenanceRepository> maintenance,
                         std::shared_ptr<Bonuses::IBonusesRepository> bonuses,
                         std::shared_ptr<Bonuses::IStampCardRepository> stampCard,
                         std::shared_ptr<Challenges::IChallengesRepository> challenges,
                         std::shared_ptr<Notifications::INotificationsRepository> notifications,
                         std::shared_ptr<Tournaments::ITournamentsRepository> tournaments,
                         std::shared_ptr<Chat::IPrivateChatService> privateChat,
                         std::shared_ptr<Chat::IGlobalChatService> globalChat)
    : user_(std::move(user)),
      maintenance_(std::move(maintenance)),
      bonuses_(std::move(bonuses)),
      stampCard_(std::move(stampCard)),
      challenges_(std::move(challenges)),
      notifications_(std::move(notifications)),
      tournaments_(std::move(tournaments)),
      privateChat_(std::move(privateChat)),
      globalChat_(std::move(globalChat))
{
}

Base::Task<> LiveUpdates::Open()
{
    // Subscribed before the fetch: the other way round, a change that fell between the two would
    // be in neither the fetched data nor the events.
    co_await user_->SubscribeForSocketEvents();
    co_await user_->FetchAllUserData();  // events tell only of changes from now on
    // Reached only when both steps above went through, so the rest can rely on the player's data
    // being there.
    OpenTheRest().Forget();
}

// Awaits each step before it begins the next. The order matters within a pair: maintenance,
// tournaments and challenges subscribe first and ask for the present state afterwards.
Base::Task<> LiveUpdates::OpenTheRest()
{
    co_await Try(QStringLiteral("maintenance"), [this] { return maintenance_->SubscribeForSocketEvents(); });
    co_await Try(QStringLiteral("maintenance"), [this] { return LookForMaintenance(); });
    co_await Try(QStringLiteral("bonuses"), [this] { return bonuses_->SubscribeForSocketEvents(); });
    co_await Try(QStringLiteral("the stamp card"), [this] { return stampCard_->SubscribeForSocketEvents(); });
    co_await Try(QStringLiteral("the inbox"), [this] { return notifications_->SubscribeForSocketEvents(); });
    co_await Try(QStringLiteral("private chats"), [this] { return privateChat_->SubscribeForSocketEvents(); });
    co_await Try(QStringLiteral("tournaments"), [this] { return tournaments_->SubscribeForSocketEvents(); });
    co_await Try(QStringLiteral("tournaments' rewards"), [this] { return tournaments_->FetchTournamentsRewards(); });
    co_await Try(QStringLiteral("challenges"), [this] { return challenges_->SubscribeForChallenges(); });
    co_await Try(QStringLiteral("challenges"), [this] { return challenges_->GenerateChallenges(); });
    // Read from what Open has fetched. With no permissions known, or the global chat switched off,
    // its conversations are not asked for.
    const auto permissions = user_->Permissions().Latest();
    if (permissions && permissions->globalChat.enabled)
        co_await Try(QStringLiteral("the global chat"), [this] { return globalChat_->GetConversations(); });
}

// Awaits the answer and returns nothing, which gives the call the Task<> shape that Try accepts.
Base::Task<> LiveUpdates::LookForMaintenance() { co_await maintenance_->GetMaintenance(); }

// Both arguments are taken by value, so the label and the closure live in this coroutine's frame
// until the work is done, even across suspensions.
Base::Task<> LiveUpdates::Try(QString what, std::function<Base::Task<>()> work)
{
    // The work is called inside the try as well as awaited there, so a throw on starting it is
    // caught too. Exceptions outside Base::Exception still pass through.
    try {
        co_await work();
    } catch (const Base::Exception& error) {
        Base::Log::Warning(what + QStringLiteral(" cannot be had: ") + error.Message());
    }
}

}  // namespace Norvane::Domain::Main
