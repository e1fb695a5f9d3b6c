/*
 * Gives an online table the services it talks to, without a server behind them. The gift shop
 * offers a fixed catalogue and leaves an order open until the test settles it, the room keeps what
 * is said in it, and the analytics keep the names of events. BindTableServices binds them under
 * the interfaces that the game's code asks for, together with the real gifts use case, which then
 * works on top of the shop.
 */
#pragma once

#include "base/exceptions/ConnectionExceptions.h"
#include "base/injection/Scope.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/gamesetup/client/IClientGameService.h"
#include "domain/gifts/GiftsUseCase.h"

namespace Norvane::Tests {

/// Sells what is asked for, once the test lets it.
struct GiftShop : Domain::Gifts::IGiftsRepository {
    Base::Task<Domain::Gifts::GiftsResponse> GetGiftsData() override
    {
        // Reading the flag also clears it, so one closed shop fails one request and the next gets
        // the catalogue. This is no coroutine: the exception leaves the call itself and does not
        // travel in a task.
        if (std::exchange(isClosed, false))
            throw Base::ConnectionException();
        Domain::Gifts::GiftsResponse catalogue;
        for (const char* gift : {"grog:50", "compass:75", "egg:75", "pipe:100", "hat:150", "farsight:200", "gem:500",
                                 "smelly_fish:50", "crab:75", "bomb:100", "kiss:100", "love:150", "treasure:100000"}) {
            // An entry is an id and a price around a colon: "grog:50" becomes the product "grog"
            // for 50 chips. An entry without the colon would have no parts[1] to read.
            const QStringList parts = QString::fromLatin1(gift).split(QLatin1Char(':'));
            Domain::Gifts::GiftsProduct product;
            product.item.id = parts[0];
            product.prices = {{QStringLiteral("chips"), parts[1].toDouble()}};
            catalogue.products.push_back(product);
        }
        return Base::CompletedTask(std::move(catalogue));
    }
    Base::Task<> SendGiftToPlayer(Domain::Gifts::GiftsRequest request) override
    {
        orders.push_back(std::move(request));
        // Each order gets a new source, and its task stays open until the test settles `answer`.
        // After a second order `answer` belongs to that one, so the first has to be settled before
        // the second is sent.
        answer = {};
        return answer.GetTask();
    }
    bool isClosed = false;  ///< to the next who asks what there is
    std::vector<Domain::Gifts::GiftsRequest> orders;
    Base::TaskCompletionSource<> answer;
};

/// The room, as far as players talk in it.
struct TalkingRoom : Domain::GameSetup::Client::IClientGameService {
    void SendInGameMessage(Domain::Messages::InGameMessage message) override { said.push_back(std::move(message)); }
    QString GetRoomId() const override { return QStringLiteral("room"); }
    QString GetMyPlayerId() const override { return QStringLiteral("me"); }

    void OnTableUpdate(const Domain::GameSetup::Table::TableModel&) override {}
    Base::Task<> StartGame(Domain::GameSetup::Room::RoomModel, Domain::GameSetup::Table::TableModel) override
    {
        return Base::CompletedTask();
    }
    Base::Task<> ReloadGame() override { return Base::CompletedTask(); }
    void AskForState() override {}
    // Each call makes a new subject that nobody else holds, so nothing is ever sent through it and
    // subscribers stay undisturbed.
    Base::Observable<Base::Unit> OnStateAskedFor() const override { return Base::Subject<Base::Unit>(); }
    void OnConnectionLost() override {}
    void UseNamespace(Domain::SocketService::SocketNamespacePtr) override {}
    void Subscribe(Domain::GameSetup::Client::EGameServiceEvent, std::function<void()>) override {}
    void Unsubscribe(Domain::GameSetup::Client::EGameServiceEvent) override {}
    Domain::GameSetup::Client::EClientGameState GameState() const override { return {}; }
    // There is no game behind this room, so the pointer is null.
    std::shared_ptr<Domain::GameSetup::Game::IGameClient> GameClient() const override { return {}; }
    void Dispose() override {}
    Domain::GameSetup::Player::Profile GetUserProfile(const QString&) const override { return {}; }

    std::vector<Domain::Messages::InGameMessage> said;
};

struct CountedEvents : Domain::Analytics::IFirebaseAnalyticsRepository {
    void SetUserId(const QString&) override {}
    // The event's parameters are dropped; a test can check which events were sent and in what
    // order, but not what they carried.
    void SendEvent(const QString& name, const QVariantMap&) override { names << name; }
    QStringList names;
};

/// What an online table asks for beside the services of popups.
inline void BindTableServices(Base::Scope& scope)
{
    // Types are bound here, not finished instances, so the scope makes the objects itself.
    scope.Bind<GiftShop>().As<Domain::Gifts::IGiftsRepository>();
    scope.Bind<Domain::Gifts::GiftsUseCase>();
    scope.Bind<TalkingRoom>().As<Domain::GameSetup::Client::IClientGameService>();
    scope.Bind<CountedEvents>().As<Domain::Analytics::IFirebaseAnalyticsRepository>();
}

}  // namespace Norvane::Tests
