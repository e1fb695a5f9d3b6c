/*
 * Lets the player choose a picture through the desktop portal's file window. Pick subscribes to
 * the answer's path, sends the request and returns a task at once. The answer comes later as a
 * D-Bus signal to OnResponse, which completes the task kept in chosen_. The call's own reply
 * matters only when it is an error, as its success says nothing yet about a file.
 */
#include "infrastructure/device/PhotoPicker.h"

#include <QDBusArgument>
#include <QDBusMessage>
#include <QDBusMetaType>
#include <QDBusPendingCall>
#include <QDBusPendingCallWatcher>
#include <QUrl>
#include <QUuid>

namespace Norvane::Infrastructure::Device {

namespace {

const QString service = QStringLiteral("org.freedesktop.portal.Desktop");

/// What the desktop calls the answer to a request that has this token.
QString AnswerPath(const QDBusConnection& bus, const QString& token)
{
    // The portal builds the path from the caller's bus name without the colon and with underscores
    // for dots: ":1.42" becomes "1_42".
    const QString sender = bus.baseService().mid(1).replace(QLatin1Char('.'), QLatin1Char('_'));
    return QStringLiteral("/org/freedesktop/portal/desktop/request/%1/%2").arg(sender, token);
}

/// What the desktop's window lists.
QVariant OnlyPictures()
{
    using Pattern = std::pair<uint, QString>;
    using Filter = std::pair<QString, QList<Pattern>>;
    // Qt can send these nested types over D-Bus only once they are registered, so this comes
    // before the value is built.
    qDBusRegisterMetaType<Pattern>();
    qDBusRegisterMetaType<Filter>();
    qDBusRegisterMetaType<QList<Filter>>();
    constexpr uint mimeType = 1;
    const QString pictures = QStringLiteral("image/*");
    return QVariant::fromValue(QList<Filter>{{pictures, {{mimeType, pictures}}}});
}

}  // namespace

Base::Task<QString> PhotoPicker::Pick(PhotoSource)
{
    const Base::TaskCompletionSource<QString> chosen;
    // Kept for OnResponse, which runs after this method has returned.
    chosen_ = chosen;
    if (!bus_.isConnected()) {  // then nobody would ever answer
        chosen.TrySetException(Base::ApplicationException(QStringLiteral("no file can be chosen without a desktop")));
        return chosen.GetTask();
    }
    // Id128 gives plain hex digits without braces or hyphens, which an object path would not
    // allow.
    const QString token = QStringLiteral("dominoes") + QUuid::createUuid().toString(QUuid::Id128);
    // Subscribed before the request goes out, so that a quick answer cannot be missed.
    bus_.connect(service, AnswerPath(bus_, token), QStringLiteral("org.freedesktop.portal.Request"),
                 QStringLiteral("Response"), this, SLOT(OnResponse(uint, QVariantMap)));
    QDBusMessage request = QDBusMessage::createMethodCall(service, QStringLiteral("/org/freedesktop/portal/desktop"),
                                                          QStringLiteral("org.freedesktop.portal.FileChooser"),
                                                          QStringLiteral("OpenFile"));
    request << QString() << QString()
            << QVariantMap{{QStringLiteral("handle_token"), token}, {QStringLiteral("filters"), OnlyPictures()}};
    auto* call = new QDBusPendingCallWatcher(bus_.asyncCall(request), this);
    // Captures its own copy of the source, so an error reaches the task of this very call.
    connect(call, &QDBusPendingCallWatcher::finished, this, [call, chosen] {
        if (call->isError())
            chosen.TrySetException(
                Base::ApplicationException(QStringLiteral("no file can be chosen here: ") + call->error().message()));
        call->deleteLater();
    });
    return chosen.GetTask();
}

void PhotoPicker::OnResponse(uint response, const QVariantMap& results)
{
    const QStringList files = results.value(QStringLiteral("uris")).toStringList();
    if (chosen_)
        chosen_->TrySetResult(response == 0 && !files.isEmpty() ? QUrl(files.front()).toLocalFile() : QString());
}

}  // namespace Norvane::Infrastructure::Device

#include "moc_PhotoPicker.cpp"
