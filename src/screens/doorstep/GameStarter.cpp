/*
 * Turns the shared errand into a navigation: home, a training match or an online one. Only the
 * online way takes several steps, from the player's level through the stored choice to the search
 * arguments.
 */
#include "screens/doorstep/GameStarter.h"

#include "domain/persistentdata/HomePersistentRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/match/MatchPlaces.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::App {

using Domain::PersistentData::GameTileType;

Base::Task<> GameStarter::StartErrand()
{
    // Only this method sends an empty mode home; the other two take the mode as it is.
    if (errand_->mode.isEmpty())
        return navigation_->GoTo(UI::Lobby::Places::home);
    return errand_->isOnline ? StartOnline() : StartTraining();
}

Base::Task<> GameStarter::StartTraining()
{
    Games::Match::SinglePlayerDominoViewPayload payload{errand_->players, errand_->mode, errand_->points};
    return navigation_->GoTo(Games::Match::Places::singlePlayerDomino, payload);
}

Base::Task<> GameStarter::StartOnline()
{
    // The errand is read after this wait, so a change made to it meanwhile still counts.
    const Domain::Profile::XP xp = co_await user_->Xp().AsTask();
    auto& choice = home_->Data();
    choice.GameMode = errand_->mode;
    choice.PlayerCount = errand_->players;
    choice.UserLevel = xp.level;
    choice.SelectedGameTileInBoards = std::map<QString, GameTileType>{
        {QStringLiteral("beginners"), GameTileType::RIGHT},
        {QStringLiteral("rookies"), GameTileType::RIGHT},
        {QStringLiteral("advanced"), GameTileType::RIGHT},
    };
    home_->PoolId.clear();
    const auto args = settings_->GenerateRoomSearchArgs({});
    // Without arguments no screen is opened and the task ends with the exception, but the choice
    // written above stays.
    if (!args)
        throw Base::ApplicationException(QStringLiteral("the server has no match of this kind"));
    co_await navigation_->GoTo(Games::Match::Places::game, *args);
}

}  // namespace Norvane::App
