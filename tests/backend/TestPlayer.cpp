/*
 * Acts as a client without a network: requests go straight into the backend, and packets come back
 * through the callback of a line. Hear sorts them into answers, which Ask returns, and events,
 * which are recorded and may set off a reaction. Reactions go through Later, so they run only when
 * a test advances the clock. A search thus leads by itself from rfound to Join, then to getting
 * ready, and Follow and Play carry the match on.
 */
#include "backend/TestPlayer.h"

#include "standin/socketio/Packet.h"

namespace Norvane::Tests {

using namespace Domain::Domino;

namespace {

const auto gamesPlay = QStringLiteral("/pellworth");

}  // namespace

Standin::HttpResponse TestBackend::Ask(const QByteArray& method, const QString& path, const QString& token,
                                       const QByteArray& body)
{
    Standin::HttpRequest request;
    request.method = method;
    // A path such as "/a?b=1" is split at the question mark: "/a" becomes the path and "b=1" the
    // query.
    request.path = path.section(u'?', 0, 0);
    request.query = QUrlQuery(path.section(u'?', 1));
    request.body = body;
    if (!token.isNull())
        request.headers["authorization"] = token.toLatin1();
    Standin::HttpResponse answer;
    // Stays 0 when the backend has not answered by the time Handle returns. The callback writes
    // into this local variable, so it has to run before then.
    answer.status = 0;
    backend.Handle(request, [&answer](const Standin::HttpResponse& response) { answer = response; });
    return answer;
}

TestPlayer::TestPlayer(TestBackend& backend) : backend_(backend)
{
    Standin::Account& account = backend.backend.accounts.Create();
    // The id must be set before the first Enter, which hands it to the line.
    id = account.id;
    token = backend.backend.accounts.SignIn(account);
    Enter(QStringLiteral("/"));
    Enter(gamesPlay);
}

void TestPlayer::Enter(const QString& nsp)
{
    const auto channel = backend_.backend.FindChannel(nsp);
    const auto line = std::make_shared<Standin::Line>(
        nsp, id, [this, nsp](const QString& packet) { Hear(nsp, packet); }, backend_.backend.trouble);
    // Entering a namespace again replaces its entry, so Ask speaks on the newest line.
    lines_[nsp] = {channel, line};
    channel->OnOpened(line);
}

void TestPlayer::Disconnect()
{
    // Emptying lines_ first means that an Ask during the closing finds no line, and that a second
    // call, such as the destructor's, has nothing left to close.
    for (const auto& [nsp, open] : std::exchange(lines_, {})) {
        open.second->Fall();
        open.first->OnClosed(open.second);
    }
}

Base::JsonValue TestPlayer::Ask(const QString& nsp, const QString& event, Base::Json data)
{
    const auto line = lines_.find(nsp);
    if (line == lines_.end())
        return {};
    // One counter serves both ways of matching an answer to its question. In the player's own room
    // the number travels as "cid" inside the data, so data must be an object; elsewhere it is the
    // packet's ackId.
    const qint64 number = ++nextId_;
    Standin::Event said{line->second.second, event, {}, {}};
    if (nsp == room)
        data["cid"] = number;
    else
        said.ackId = number;
    said.arguments.emplace_back(data);
    const auto channel = line->second.first;
    channel->OnEvent(said);
    // The lookup creates a null entry when no answer has come yet. One that comes later is stored,
    // but this caller no longer sees it.
    return answers_[number];
}

void TestPlayer::Later(std::function<void()> action)
{
    constexpr Base::Milliseconds latency{10};
    // Hear can run while the channel is still handling an event from Ask, so an immediate reaction
    // would call into the channel again from within.
    actions_.Add(backend_.clock->After(latency, std::move(action)));
}

void TestPlayer::Hear(const QString& nsp, const QString& text)
{
    const auto packet = Standin::Packet::FromText(text);
    if (packet->type == Standin::Packet::Type::Ack) {
        answers_[*packet->ackId] = packet->data.Get()[0];
        return;
    }
    if (packet->type != Standin::Packet::Type::Event)
        return;
    const Base::Json& event = packet->data.Get();
    const Base::JsonValue data = event.size() > 1 ? Base::JsonValue(event[1]) : Base::JsonValue();
    const QString name = QString::fromStdString(event[0].get<std::string>());
    bool isAnswer = false;
    // An event whose name is a number answers the question with that cid: "7" belongs to question
    // 7. It is not recorded in heard.
    if (const qint64 number = name.toLongLong(&isAnswer); isAnswer) {
        answers_[number] = data;
        return;
    }
    heard.push_back({nsp, name, data});
    if (name == u"rfound")
        Later([this, data] { Join(data); });
    else if (name == u"mygupd" && data.Get()["state"] == "ready" && getsReady)
        Later([this] { Ask(room, QStringLiteral("rrdy")); });
    else if (name == u"gmsg.out")
        Follow(Base::FromJson<ServerMessage>(data));
}

void TestPlayer::Follow(const ServerMessage& message)
{
    // Number 1 begins a new stream, after a return as well as in a new match.
    if (message.msgId == 1)
        stream.clear();
    stream.push_back(message);
    if (!plays)
        return;
    const auto type = static_cast<ServerMessageType>(message.type);
    if (type == ServerMessageType::TILE_PLAY_REQUEST) {
        const auto request = Base::FromJson<TilePlayRequestData>(message.data);
        // The id is checked before playableTiles is opened, because that field can be null in a
        // request meant for another player.
        if (request.playerId == id)
            Play(request.playableTiles->front().tileId, request.playableTiles->front().moves.front());
    } else if (type == ServerMessageType::TILE_DRAW_REQUEST) {
        const auto request = Base::FromJson<TileDrawRequestData>(message.data);
        // Sends one draw for each entry of tilesToDraw. The id comes first in the condition, so
        // the list of another player is not touched.
        for (std::size_t i = 0; request.playerId == id && i < request.tilesToDraw->size(); ++i)
            Later([this] { Ask(room, QStringLiteral("gmsg.in"), {{"type", 1}, {"data", {}}}); });
    } else if (type == ServerMessageType::TILE_DRAW_NOTIFICATION) {
        const auto drawn = Base::FromJson<TileDrawNotificationData>(message.data);
        // A drawn tile that fits is played at once, without a further request.
        if (drawn.playerId == id && drawn.playableTile)
            Play(drawn.playableTile->tileId, drawn.playableTile->moves.front());
    }
}

void TestPlayer::Play(const QString& tileId, const Move& move)
{
    // Built now and captured by value: tileId and move refer to a message that is gone when the
    // delayed action runs.
    const Base::Json play{{"type", 0}, {"data", Base::WriteJson(TilePlayData{tileId, move})}};
    Later([this, play] { Ask(room, QStringLiteral("gmsg.in"), play); });
}

Base::JsonValue TestPlayer::Last(const QString& event) const
{
    // Searches from the back, so the newest entry wins.
    const auto found =
        std::find_if(heard.rbegin(), heard.rend(), [&event](const Heard& entry) { return entry.event == event; });
    return found == heard.rend() ? Base::JsonValue() : found->data;
}

int TestPlayer::Count(const QString& event) const
{
    return static_cast<int>(
        std::count_if(heard.begin(), heard.end(), [&event](const Heard& entry) { return entry.event == event; }));
}

void TestPlayer::Search(int players, const QString& mode)
{
    const Base::Json settings = Base::Json::array(
        {{{"id", "game.mode"}, {"value", mode.toStdString()}}, {{"id", "players.count"}, {"value", players}}});
    Ask(gamesPlay, QStringLiteral("rsrch"),
        {{"presetId", "domino:beginners:bo1"}, {"customPool", {{"settings", settings}}}});
}

void TestPlayer::Join(const Base::JsonValue& found)
{
    // Set before rjoin is asked, so that the request carries a cid.
    room = u'/' + QString::fromStdString(found.Get()["id"].get<std::string>());
    Enter(room);
    const Base::Json table = found.Get()["tables"].back();
    for (const Base::Json& seat : table["seats"]) {
        // A seat that is not reserved has null here, which must be ruled out before its id is
        // read.
        if (!seat["reserved"].is_null() && seat["reserved"]["id"] == id.toStdString())
            Ask(room, QStringLiteral("rjoin"), {{"tableId", table["id"]}, {"seatId", seat["id"]}});
    }
}

}  // namespace Norvane::Tests
