#pragma once

#include "base/reactive/Subject.h"
#include "standin/Configuration.h"
#include "standin/Feature.h"
#include "standin/http/HttpServer.h"
#include "standin/http/Router.h"
#include "standin/players/Accounts.h"
#include "standin/players/Deed.h"
#include "standin/players/Inbox.h"
#include "standin/players/Ledger.h"
#include "standin/players/Town.h"
#include "standin/rooms/Rooms.h"
#include "standin/socketio/SocketServer.h"

namespace Norvane::Standin {

struct BackendSettings {
    QString folder = {};  ///< where the accounts are kept; without one they end with the program
    /// What client and backend agree on for signatures.
    QByteArray apiSecret = "development";
    QByteArray signatureDelimiter = "::";
    /// The house welcomes new players with a calendar of gifts, which opens by itself.
    bool welcomesPlayers = false;
    /// The neighbours seek the players' company.
    bool isLively = false;
};

/// The game's backend, as small as it can be: one process on loopback that speaks the real one's HTTP and socket.io.
/// It holds what the features share; everything else is theirs.
class Backend {
public:
    Backend(BackendSettings settings, std::shared_ptr<Base::Clock> clock, std::shared_ptr<Base::Random> random);
    ~Backend();

    /// On loopback only; port 0 takes any that is free. Fails with an ApplicationException.
    void Listen(quint16 port);
    /// What comes in over the wire: requests, and players who enter a namespace. Null when there is no such namespace.
    void Handle(HttpRequest request, HttpReply send);
    std::shared_ptr<IChannel> FindChannel(const QString& nsp) const;

    QString Address() const { return QStringLiteral("http://127.0.0.1:%1").arg(http.Port()); }

    qint64 NowSeconds() const { return clock->DeviceTimeMs() / 1000; }
    bool IsOnline(const Account& account) const;
    /// The account of that id; refuses the request when there is none.
    Account& Player(const QString& id);
    /// How one of the player's bonuses stands now. It reaches him before the answer to what has changed it.
    void TellOfBonus(const Account& account, const char* bonus, const Base::Json& state);

    const BackendSettings settings;
    const std::shared_ptr<Base::Clock> clock;
    const std::shared_ptr<Base::Random> random;
    const Configuration configuration;
    Timers timers;
    Trouble trouble;
    Accounts accounts;
    const Town town;
    Router routes;
    /// The events of the namespace "/".
    const std::shared_ptr<EventChannel> root = std::make_shared<EventChannel>();
    Ledger ledger;
    Inbox inbox;
    const Base::Subject<Deed> deeds;
    /// Players whose profile has changed; they are told.
    const Base::Subject<Account*> profileChanges;
    /// Namespaces beside "/". The first that knows a name answers in it.
    std::vector<std::function<std::shared_ptr<IChannel>(const QString& nsp)>> namespaces;
    /// Each writes its feature's part of a player's own data (GET /users/me).
    std::vector<std::function<void(const Account& account, Base::Json& data)>> userData;
    /// Each may know pools beside the configured ones, as they are for that player.
    std::vector<std::function<std::optional<Domain::Config::DynamicPoolSettingsConfig>(const Account&, const QString&)>>
        pools;
    Rooms rooms;

private:
    std::vector<std::unique_ptr<Feature>> features_;

public:
    // The way in and out ends before whoever answers there.
    SocketServer sockets;
    HttpServer http;

private:
    HttpResponse Respond(const HttpRequest& request, Account* account) const;
};

}  // namespace Norvane::Standin
