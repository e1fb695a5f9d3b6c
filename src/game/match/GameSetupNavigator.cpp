/*
 * Moves the player between home, table and match summary by building path strings for the
 * navigation service. The table's path depends on the room type, and the summary is addressed
 * beneath that same path.
 */
#include "game/match/GameSetupNavigator.h"

namespace Norvane::Games::Match {

using Domain::GameSetup::Room::RoomType;

namespace {

// Room types without a case of their own share the ordinary matchmaking table.
QString TablePath(RoomType type)
{
    switch (type) {
    case RoomType::Custom: return QStringLiteral("MainScene:Main/Game/DuelMatchmaking/Domino");
    case RoomType::PromoTournament: return QStringLiteral("MainScene:Main/Game/Matchmaking/TournamentDomino");
    default: return QStringLiteral("MainScene:Main/Game/Matchmaking/Domino");
    }
}

}  // namespace

Base::Task<> GameSetupNavigator::GoToHome()
{
    return navigation_->NavigateTo(QStringLiteral("MainScene:Main/Metagame/Home"));
}

Base::Task<> GameSetupNavigator::GoToDomino(std::shared_ptr<Domain::GameSetup::Game::IGameClient> gameClient)
{
    // The path must be read before the client is moved into the call below, which leaves this
    // pointer empty.
    const QString path = TablePath(gameClient->GameInfo().roomType);
    return navigation_->NavigateTo(path, std::move(gameClient));
}

Base::Task<> GameSetupNavigator::GoToMatchSummary(RoomType roomType,
                                                  Domain::GameSetup::Game::MatchSummaryViewPayload payload)
{
    // A custom room, for example, gives "MainScene:Main/Game/DuelMatchmaking/Domino/MatchSummary".
    return navigation_->NavigateTo(TablePath(roomType) + QStringLiteral("/MatchSummary"), std::move(payload));
}

QString GameSetupNavigator::CurrentScreen() const
{
    const auto current = navigation_->CurrentViewController();
    // Without a current controller the name is an empty string.
    return current ? current->ControllerName() : QString();
}

}  // namespace Norvane::Games::Match
