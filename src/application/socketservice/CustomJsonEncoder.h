#pragma once

#include "base/socketio/JsonEncoder.h"

namespace Norvane::Application::SocketService {

/// The prefix of the socket's log lines.
inline constexpr QLatin1StringView Tag("<color=#ff00ffff>SocketService:</color>");

/// Logs every payload, without its credentials.
class CustomJsonEncoder : public Base::SocketIo::JsonEncoder {
public:
    QByteArray Encode(const Base::SocketIo::Arguments& list) const override;
    Base::SocketIo::Arguments Decode(const QByteArray& text) const override;
};

}  // namespace Norvane::Application::SocketService
