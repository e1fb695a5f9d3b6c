/*
 * Turns news from the inbox into messages for the device a player has registered. The register
 * route keeps one token for an account, and Tell, called for each piece of news, looks up that
 * token and the words for the type, asks IsWanted and hands a finished message to Ring. Ring sends
 * it through a local socket that cleans up after itself, so nobody waits for the result.
 */
#include "standin/Backend.h"
#include "standin/players/Kept.h"

#include <QLocalSocket>
#include <QRegularExpression>

namespace Norvane::Standin {

namespace {

using Texts = Base::OrderedMap<QString, Base::OrderedMap<QString, QString>>;  ///< by type, then by language

/// Rings players' devices. A token is the name of a door there, on this machine; devices that are being looked at keep
/// quiet by themselves.
class Pushes : public Feature {
public:
    explicit Pushes(Backend& backend)
        : devices_(backend.accounts, QStringLiteral("devices")),
          news_(backend.inbox.told.SafeSubscribe([this](const News& news) { Tell(news); }))
    {
        backend.routes.Signed("POST", QStringLiteral("/users/device/register"), [this](const Call& call) {
            Register(*call.account, call.request.Form().Get(QStringLiteral("pushToken")));
            return HttpResponse();
        });
    }

private:
    void Register(Account& account, const QString& token) const
    {
        // A token is later used as the name of a local socket, so one that does not have this form
        // is refused before it is kept.
        static const QRegularExpression door(QStringLiteral("^dominoes-push-[0-9a-f]{32}$"));
        if (!door.match(token).hasMatch())
            throw Refusal(QStringLiteral("notValid"));
        // One device at a time: who plays on another one is called there.
        devices_.Keep(account, token);
    }

    static bool IsWanted(const Account& account, const QString& type)
    {
        // Pushes are on unless switched off: without settings, or without a switch for this type,
        // the answer is yes.
        if (!account.settings.pushNotificationsSettings)
            return true;
        const Base::Json switches = Base::WriteJson(*account.settings.pushNotificationsSettings);
        return switches.value(type.toStdString(), true);
    }

    void Tell(const News& news) const
    {
        const QString door = devices_.Of(news.receiver);
        const auto* words = texts_.Find(news.type);
        // Silent when no device is registered, when the type has no text or when the player has
        // switched it off.
        if (door.isEmpty() || !words || !IsWanted(news.receiver, news.type))
            return;
        const QString& language = news.receiver.settings.lang;
        // A language without a text falls back to English.
        QString text = words->Get(language, words->Get(QStringLiteral("en")));
        if (news.sender)
            text.replace(QStringLiteral("{0}"), news.sender->profile.username.currentUsername);
        Base::Json data{{"type", news.type.toStdString()}};
        // An invitation carries its data as JSON text inside the message; other types name the
        // place to open instead.
        if (news.type == u"GameInviteSent")
            data["data"] = Base::JsonText(news.data).toStdString();
        else
            data["path"] = news.type == u"PrivateChatMessage" ? "*#Chats" : "*#Inbox";
        Ring(door, {{"title", "Dominoes"},
                    {"body", text.toStdString()},
                    {"channel", news.type.toStdString()},
                    {"data", data}});
    }

    // Returns at once. The socket has no parent and deletes itself when it is disconnected or
    // fails, for instance because nobody listens at the door. The message is turned into text
    // beforehand, as the reference may be gone when the connection stands.
    static void Ring(const QString& door, const Base::Json& message)
    {
        auto* device = new QLocalSocket;
        QObject::connect(device, &QLocalSocket::disconnected, device, &QObject::deleteLater);
        QObject::connect(device, &QLocalSocket::errorOccurred, device, &QObject::deleteLater);
        QObject::connect(device, &QLocalSocket::connected, device, [device, text = Base::JsonText(message)] {
            device->write(text);
            // Pending bytes are still written before the socket closes.
            device->disconnectFromServer();
        });
        // Comes after the signals are connected, because a local connection can succeed or fail
        // within this call.
        device->connectToServer(door);
    }

    const Texts texts_ = Base::FromJsonText<Texts>(ReadData(QStringLiteral("pushes.json")));
    const Kept<QString> devices_;
    // Declared after texts_ and devices_, which Tell reads as soon as news comes in.
    const Base::Disposable news_;
};

const RegisteredFeature<Pushes> registered;

}  // namespace

}  // namespace Norvane::Standin
