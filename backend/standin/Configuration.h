#pragma once

#include "domain/config/Config.h"

namespace Norvane::Standin {

/// The game as it is set up: what GET /config tells, and the rooms that follow from it.
class Configuration {
public:
    Configuration();

    /// The whole answer; pictures come from that address.
    Base::JsonValue ForClients(const QString& address) const;

    const QString& GameId() const { return gameId_; }
    /// Null when there is none, or it is closed.
    const Domain::Config::DynamicPoolSettingsConfig* FindPool(const QString& id) const;
    const Domain::GameSetup::Room::RoomSettings& Duel() const { return games_.presets.front(); }
    const Domain::Config::GameConfig& Games() const { return games_; }

private:
    Base::JsonValue rest_;
    QString gameId_;
    Domain::Config::GameConfig games_;
};

/// A file of the program's own data.
QByteArray ReadData(const QString& name);

}  // namespace Norvane::Standin
