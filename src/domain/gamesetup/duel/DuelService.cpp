/*
 * Turns a player's room search into a request for a custom room and lets the games-play client
 * make it, with a flag raised for as long as that takes.
 */
#include "domain/gamesetup/duel/DuelService.h"

namespace Norvane::Domain::GameSetup::Duel {

Base::Task<Room::RoomModel> DuelService::CreateRoom(std::shared_ptr<GamesPlayClient::GamesPlayClient> playClient,
                                                    ActiveRoomProtocol::RoomSearchArgs args)
{
    if (!args.customPool)
        throw Base::ArgumentException(QStringLiteral("A duel needs its settings"));
    ActiveRoomProtocol::CreateRoomArgs room;
    room.overrideSettings = args.customPool->settings;
    // Every other setting of the pool goes along unchanged.
    std::erase_if(room.overrideSettings,
                  [](const Config::SelectedOption& option) { return option.id == QLatin1StringView("players.count"); });
    room.roomType = Room::RoomType::Custom;
    room.poolId = args.poolId;
    room.presetId = args.presetId;

    actionInProgress_ = true;
    // Lowers the flag when CreateRoom throws, too.
    const Base::Finally finish(*this, [this] { actionInProgress_ = false; });
    co_return co_await playClient->CreateRoom(room, {});
}

}  // namespace Norvane::Domain::GameSetup::Duel
