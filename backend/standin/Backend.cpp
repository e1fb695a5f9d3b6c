/*
 * Ties the parts of the backend together and leads each request through them. Features register
 * their makers before a Backend exists, and its constructor builds them once the shared members
 * stand. Handle finds the player, sends the request through trouble to Respond, and sends the
 * response through trouble again on its way out. Respond turns exceptions into error answers.
 */
#include "standin/Backend.h"

#include "base/json/Serialization.h"

#include <QRegularExpression>
#include <QWebSocket>

namespace Norvane::Standin {

namespace {

// Registrations run while globals of other source files are being initialised, in no fixed order
// among files. A static inside a function exists from its first use, whichever file comes first.
std::vector<FeatureMaker>& FeatureMakers()
{
    static std::vector<FeatureMaker> makers;
    return makers;
}

}  // namespace

void RegisterFeature(FeatureMaker maker) { FeatureMakers().push_back(std::move(maker)); }

// Members are built in the order of their declaration in the class, not of this list, so one that
// needs another must be declared after it. The inbox gets a callback that reaches rooms, which is
// built later, so it must not be called during construction.
Backend::Backend(BackendSettings theSettings, std::shared_ptr<Base::Clock> theClock,
                 std::shared_ptr<Base::Random> theRandom)
    : settings(std::move(theSettings)),
      clock(std::move(theClock)),
      random(std::move(theRandom)),
      trouble(clock),
      accounts(settings.folder, clock, random),
      town(accounts, clock, random),
      ledger(accounts, root, clock),
      inbox(accounts, root, [this](const Account& account) { return IsOnline(account); }),
      rooms(*this),
      sockets(clock, timers, trouble),
      http([this](HttpRequest request, HttpReply reply) { Handle(std::move(request), std::move(reply)); },
           [this](std::unique_ptr<QWebSocket> socket) { sockets.Accept(std::move(socket)); },
           [this] { return clock->DeviceTimeMs(); })
{
    sockets.FindPlayer = [this](const QUrlQuery& query) {
        const Account* account = accounts.FindByToken(query.queryItemValue(QStringLiteral("token")));
        return account ? account->id : QString();
    };
    sockets.FindChannel = [this](const QString& nsp) { return FindChannel(nsp); };
    // Features come last because their constructors may use any public member of the backend.
    for (const FeatureMaker& make : FeatureMakers())
        features_.push_back(make(*this));
}

Backend::~Backend() = default;

void Backend::Listen(quint16 port)
{
    if (!http.Listen(port))
        throw Base::ApplicationException(
            QStringLiteral("cannot listen on port %1: %2").arg(port).arg(http.ErrorText()));
}

// Neighbours have no connection of their own, so the town or a seat at a table speaks for them; a
// real player is online while the root channel knows him.
bool Backend::IsOnline(const Account& account) const
{
    return account.isNeighbour ? town.IsOnline(account) || rooms.IsAtTable(account.id)
                               : root->Find(account.id) != nullptr;
}

Account& Backend::Player(const QString& id)
{
    Account* account = accounts.Find(id);
    if (!account)
        throw Refusal(QStringLiteral("notFound"), 404);
    return *account;
}

void Backend::TellOfBonus(const Account& account, const char* bonus, const Base::Json& state)
{
    root->Send(account.id, QStringLiteral("bonusesUpdated"), Base::Json{{bonus, state}});
}

std::shared_ptr<IChannel> Backend::FindChannel(const QString& nsp) const
{
    // Checked first, so that no feature can take over the root namespace.
    if (nsp == u"/")
        return root;
    for (const auto& find : namespaces) {
        if (auto channel = find(nsp))
            return channel;
    }
    return nullptr;
}

void Backend::Handle(HttpRequest request, HttpReply send)
{
    // A request may arrive twice and be answered twice, but a second answer would be taken for that to the next one.
    const auto isAnswered = std::make_shared<bool>(false);
    const HttpReply reply = [isAnswered, send](const HttpResponse& response) {
        if (!std::exchange(*isAnswered, true))
            send(response);
    };
    // Clients put the version of the interface in front.
    static const QRegularExpression version(QStringLiteral("^(/api)?/v[0-9.]+(?=/)"));
    // Turns /api/v2/users/me into /users/me. It has to happen before the path is logged, matched
    // against rules or routed.
    request.path.remove(version);
    Account* account = accounts.FindByToken(QString::fromLatin1(request.headers.Get("authorization")));
    const QString what = QString::fromLatin1(request.method) + u' ' + request.path;
    const QString playerId = account ? account->id : QString();
    // Everything is captured by value, as this may run after Handle has returned. The account is
    // looked up again by its id instead of keeping a pointer. The request has taken full effect
    // before its answer passes through trouble, so trouble with the answer undoes nothing.
    const auto answer = [this, request, playerId, reply, what] {
        const HttpResponse response = Respond(request, accounts.Find(playerId));
        Base::Log::Debug(what + u' ' + QString::number(response.status));
        trouble.Pass(answerPrefix + what, playerId, [reply, response] { reply(response); });
    };
    if (request.path.startsWith(u"/standin/"))
        answer();  // the way out of trouble stays open
    else
        trouble.Pass(what, playerId, answer,
                     [&reply](const TroubleRule& rule) { reply(ErrorAnswer(rule.code, rule.status)); });
}

// A refusal keeps its own code and status, and malformed JSON becomes a 400. Other standard
// exceptions become a 500 without a code, with the details only in the log.
HttpResponse Backend::Respond(const HttpRequest& request, Account* account) const
{
    try {
        return routes.Answer(request, account);
    } catch (const Refusal& refusal) {
        return ErrorAnswer(refusal.code, refusal.status);
    } catch (const Base::JsonException& error) {
        Base::Log::Warning(error.Message());
        return ErrorAnswer(QStringLiteral("ValidationError"), 400);
    } catch (const std::exception& error) {
        Base::Log::Exception(error);
        return ErrorAnswer({}, 500);
    }
}

}  // namespace Norvane::Standin
