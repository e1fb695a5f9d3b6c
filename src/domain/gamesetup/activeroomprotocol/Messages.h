#pragma once

#include <QLatin1StringView>

/// The events of a room's namespace.
namespace Norvane::Domain::GameSetup::ActiveRoomProtocol::Messages {

// Commands, answered by an event that is named by the command's id.
inline constexpr QLatin1StringView JoinRoom("rjoin");
inline constexpr QLatin1StringView LeaveRoom("rleav");
inline constexpr QLatin1StringView PlayerReady("rrdy");
inline constexpr QLatin1StringView InvitePlayer("rinv");
inline constexpr QLatin1StringView InviteCancel("rcinv");
inline constexpr QLatin1StringView Rematch("rematch");

// Sent without an answer.
inline constexpr QLatin1StringView GameMessageIn("gmsg.in");
inline constexpr QLatin1StringView ClientMessageIn("clmsg.in");

// Received.
inline constexpr QLatin1StringView ConnectOk("rconn.ok");
inline constexpr QLatin1StringView ConnectRejected("rconn.rej");
inline constexpr QLatin1StringView GameMessageOut("gmsg.out");
inline constexpr QLatin1StringView ClientMessageOut("clmsg.out");
inline constexpr QLatin1StringView RoomUpdate("rupd");
inline constexpr QLatin1StringView MyGameUpdate("mygupd");
inline constexpr QLatin1StringView RoomDestroyed("rdst");
inline constexpr QLatin1StringView ForceDisconnect("force_dc");
inline constexpr QLatin1StringView Disconnect("disconnect");  ///< the socket's own

/// The reason of a "disconnect" by which the server closes one namespace; the connection itself is sound.
inline constexpr QLatin1StringView ServerDisconnect("io server disconnect");

}  // namespace Norvane::Domain::GameSetup::ActiveRoomProtocol::Messages
