#pragma once

#include "base/json/Serialization.h"
#include "base/time/ManualClock.h"
#include "standin/Backend.h"

namespace Norvane::Tests {

/// A backend on a clock of its own, with no network around it.
struct TestBackend {
    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    Standin::Backend backend;

    explicit TestBackend(quint32 seed = 1, const QString& folder = {}, bool isLively = false)
        : backend({.folder = folder, .isLively = isLively}, clock, std::make_shared<Base::Random>(seed))
    {
    }

    Standin::HttpResponse Ask(const QByteArray& method, const QString& path, const QString& token = {},
                              const QByteArray& body = {});
};

/// Somebody who is signed in and speaks to the backend's namespaces.
class TestPlayer {
public:
    struct Heard {
        QString nsp;
        QString event;
        Base::JsonValue data;
    };

    explicit TestPlayer(TestBackend& backend);
    ~TestPlayer() { Disconnect(); }

    void Enter(const QString& nsp);
    void Disconnect();
    /// Says it and gives the answer; null when there is none yet.
    Base::JsonValue Ask(const QString& nsp, const QString& event, Base::Json data = Base::Json::object());

    /// The last of its kind; null when there was none.
    Base::JsonValue Last(const QString& event) const;
    int Count(const QString& event) const;

    /// Searches a room and takes the seat there.
    void Search(int players, const QString& mode = QStringLiteral("draw"));
    void Join(const Base::JsonValue& room);

    QString id;
    QString token;
    QString room;  ///< the namespace
    std::vector<Heard> heard;
    std::vector<Domain::Domino::ServerMessage> stream;  ///< since it last began
    bool plays = true;                                  ///< answers requests of the match with the first legal move
    bool getsReady = true;

private:
    /// Whatever a client does about a message, it does a little later.
    void Later(std::function<void()> action);
    void Hear(const QString& nsp, const QString& packet);
    void Follow(const Domain::Domino::ServerMessage& message);
    void Play(const QString& tileId, const Domain::Domino::Move& move);

    TestBackend& backend_;
    std::map<QString, std::pair<std::shared_ptr<Standin::IChannel>, std::shared_ptr<Standin::Line>>> lines_;
    std::map<qint64, Base::JsonValue> answers_;
    qint64 nextId_ = 0;
    Base::CompositeDisposable actions_;
};

}  // namespace Norvane::Tests
