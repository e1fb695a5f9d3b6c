/*
 * Follows the root namespace of the socket and turns its events into one popup, a few analytics
 * events and, where needed, a new connection. Tries are counted until the server knows the player
 * again; failures and a handshake that takes too long end in the same place, OnReconnectFailed.
 * The count, the failure flag and the reconnected signal are shared with the popup, which follows
 * them while it is open. A player put out by another device is not brought back.
 */
#include "screens/main/ConnectionWatch.h"

#include "base/time/Clock.h"
#include "domain/analytics/IAnalyticsService.h"
#include "domain/generic/ForceDisconnect.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/socketservice/SocketRecords.h"
#include "ui/popups/NotificationService.h"

namespace Norvane::UI::Main {

using Domain::Services::NotificationService::INotificationService;
using Domain::SocketService::ISocketService;

namespace {

/// From the second try on the player sees that something is wrong.
constexpr int attemptsUnseen = 2;
// Runs from the moment the transport is back, or from the server's closing of the line.
constexpr Base::Milliseconds longestHandshake{10000};
// Part of the handshake's time when the server has closed the line: of 10000 ms, 8000 are left
// once the new connection begins.
constexpr Base::Milliseconds beforeReturn{2000};

}  // namespace

ConnectionWatch::ConnectionWatch(std::shared_ptr<ISocketService> socket,
                                 std::shared_ptr<Domain::Analytics::IAnalyticsService> analytics,
                                 std::shared_ptr<INotificationService> notifications,
                                 std::shared_ptr<Popups::WaysOut> waysOut, std::shared_ptr<Base::Clock> clock)
    : analytics_(std::move(analytics)),
      notifications_(std::move(notifications)),
      waysOut_(std::move(waysOut)),
      clock_(std::move(clock)),
      root_(socket->CreateNamespace(QStringLiteral("/"), 30000, true))
{
    Own(root_->OnReconnectAttempt().SafeSubscribe([this] { OnReconnectAttempt(); }));
    Own(root_->OnReconnectFailed().SafeSubscribe([this] { OnReconnectFailed(); }));
    Own(root_->OnReconnect().SafeSubscribe([this] { OnReconnect(); }));
    Own(root_->OnConnectionLost().SafeSubscribe([this] { Report("disconnected"); }));
    Own(root_->On(QStringLiteral("reconnect"), [this](const auto&) { OnTransportBack(); }));
    // An error before the first retry is left alone; from then on it counts as a failure.
    Own(root_->On(QStringLiteral("connect_error"), [this](const auto&) {
        if (attempts_.Value() > 0)
            OnReconnectFailed();
    }));
    Own(Domain::SocketService::On<QString>(*root_, QStringLiteral("disconnect"),
                                           [this](const QString& reason) { OnClosed(reason); }));
    Own(Domain::SocketService::On<Domain::Generic::ForceDisconnect>(
        *root_, QStringLiteral("force_dc"),
        [this](const Domain::Generic::ForceDisconnect& force) { OnForceDisconnect(force.reason); }));
}

void ConnectionWatch::BeSilent()
{
    // Set before the popup is hidden and never taken back, so later tries cannot open another.
    // Reports and reconnecting go on as before.
    isSilent_ = true;
    Dispose();
}

void ConnectionWatch::Dispose()
{
    if (popup_)
        popup_->Hide();
    popup_ = nullptr;
}

void ConnectionWatch::Report(const char* state) const
{
    const QVariantMap parameters{{QStringLiteral("socketState"), QString::fromLatin1(state)}};
    analytics_->SendEvent(QStringLiteral("socket"), parameters).Forget();
}

void ConnectionWatch::OnReconnectAttempt()
{
    // A new try makes the old wait for the handshake pointless; left running, it would report a
    // failure in the middle of this try.
    patience_.Dispose();
    attempts_.OnNext(attempts_.Value() + 1);
    if (attempts_.Value() >= attemptsUnseen)
        ShowPopup();
}

void ConnectionWatch::ShowPopup()
{
    // Tries and failures both come here, so a popup that is already open is kept, and follows the
    // subjects it was given.
    if (popup_ || isSilent_)
        return;
    // Only the turn to true is passed on; the reset to false after a reconnect is no news for the
    // popup.
    const auto failed = hasFailed_.AsObservable().Where([](bool hasFailed) { return hasFailed; }).AsUnit();
    // The popup's maximum is smaller by the tries that the player did not see.
    popup_ = notifications_->ShowReconnecting(attempts_, ISocketService::ReconnectAttemptsMax - attemptsUnseen, failed,
                                              reconnected_, [this] { waysOut_->RestartScene(); });
}

void ConnectionWatch::OnReconnectFailed()
{
    patience_.Dispose();
    hasFailed_.OnNext(true);
    ShowPopup();
}

/// The line is there, but the server has yet to say that it knows the player.
void ConnectionWatch::OnTransportBack()
{
    // A wait that already runs is not started anew, so repeated events cannot put off the failure.
    if (!patience_)
        patience_ = clock_->After(longestHandshake, [this] { OnReconnectFailed(); });
}

void ConnectionWatch::OnReconnect()
{
    patience_.Dispose();
    Report("reconnected");
    // Count and flag are cleared before the signal goes out, so whoever hears it finds a fresh
    // state, and the next loss starts from 0.
    attempts_.OnNext(0);
    hasFailed_.OnNext(false);
    popup_ = nullptr;  // it says so, and leaves by itself
    reconnected_.OnNext();
}

void ConnectionWatch::OnClosed(const QString& reason)
{
    // A Socket.IO client does not reconnect by itself when the server has closed the line, so only
    // this reason is handled here.
    if (reason != u"io server disconnect" || isForcedOut_)
        return;
    Report("disconnected");
    OnTransportBack();
    return_ = clock_->After(beforeReturn, [this] { root_->Connect(); });
}

void ConnectionWatch::OnForceDisconnect(const QString& reason)
{
    if (reason != u"MultipleConnections")
        return;
    // Must be set before the line closes: otherwise OnClosed would connect again, and the two
    // devices could go on putting each other out.
    isForcedOut_ = true;
    notifications_->ShowMultipleConnections();
}

}  // namespace Norvane::UI::Main
