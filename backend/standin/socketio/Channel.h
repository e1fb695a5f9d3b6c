#pragma once

#include "base/json/Json.h"
#include "standin/Trouble.h"

#include <variant>

namespace Norvane::Standin {

/// One player's end of one namespace.
class Line : public std::enable_shared_from_this<Line> {
public:
    Line(const QString& nsp, const QString& playerId, std::function<void(const QString& packet)> write,
         Trouble& trouble)
        : nsp_(nsp), playerId_(playerId), write_(std::move(write)), trouble_(trouble)
    {
    }

    const QString& PlayerId() const { return playerId_; }
    bool IsOpen() const { return write_ != nullptr; }

    void Send(const QString& eventName);
    void Send(const QString& eventName, const Base::JsonValue& data);
    /// As the acknowledgement, or as the event that the command has named.
    void Answer(const QString& command, std::variant<qint64, QString> to, const Base::JsonValue& data);
    /// Tells the client that the server has ended this namespace.
    void Close();
    /// Nothing can be said any more.
    void Fall() { write_ = nullptr; }

private:
    void Write(const QString& what, const QString& packet);

    QString nsp_;
    QString playerId_;
    std::function<void(const QString&)> write_;
    Trouble& trouble_;
};

/// What a player has said. Commands want an answer: as the acknowledgement, or as an event named by their "cid".
struct Event {
    std::shared_ptr<Line> line;
    QString name;
    std::vector<Base::JsonValue> arguments;
    std::optional<qint64> ackId;

    /// The last argument, or null.
    Base::JsonValue Data() const { return arguments.empty() ? Base::JsonValue() : arguments.back(); }
    void Answer(const Base::JsonValue& data = {}) const { Answer(QStringLiteral("ok"), data); }
    void Refuse(const QString& status) const { Answer(status, {}); }

private:
    void Answer(const QString& status, const Base::JsonValue& data) const;
};

/// The server's side of a namespace.
class IChannel {
public:
    virtual ~IChannel() = default;
    virtual void OnOpened(const std::shared_ptr<Line>& line) = 0;
    virtual void OnClosed(const std::shared_ptr<Line>& line) = 0;
    virtual void OnEvent(const Event& event) = 0;
};

/// A namespace that is nothing but its events; it knows who is there.
class EventChannel : public IChannel {
public:
    using Handler = std::function<void(const Event& event)>;

    void On(const QString& eventName, Handler handler) { handlers_[eventName] = std::move(handler); }
    /// The player's line, or null.
    std::shared_ptr<Line> Find(const QString& playerId) const;
    /// Does nothing when the player is not connected.
    void Send(const QString& playerId, const QString& eventName, const Base::JsonValue& data) const;
    void SendToAll(const QString& eventName, const Base::JsonValue& data) const;

    /// Called when a player has come or gone.
    std::function<void(const QString& playerId, bool isHere)> PresenceChanged;

    void OnOpened(const std::shared_ptr<Line>& line) override;
    void OnClosed(const std::shared_ptr<Line>& line) override;
    void OnEvent(const Event& event) override;

private:
    std::map<QString, Handler> handlers_;
    std::map<QString, std::shared_ptr<Line>> lines_;
};

}  // namespace Norvane::Standin
