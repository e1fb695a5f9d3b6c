/*
 * Chooses the first screen from the errand: home when no mode is set, otherwise an online or a
 * training match. Training passes players, mode and points to its scene directly, whereas the
 * online way records the choice in the home data and then navigates with generated room search
 * arguments.
 */
#include "app/GameStarter.h"

#include "domain/persistentdata/HomePersistentRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "game/match/SinglePlayerDominoView.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::App {

using Domain::PersistentData::GameTileType;

Base::Task<> GameStarter::StartErrand()
{
    if (errand_->mode.isEmpty())
        return navigation_->NavigateTo(QStringLiteral("MainScene:Main/Metagame/Home"));
    return errand_->isOnline ? StartOnline() : StartTraining();
}

Base::Task<> GameStarter::StartTraining()
{
    Games::Match::SinglePlayerDominoViewPayload payload{errand_->players, errand_->mode, errand_->points};
    return navigation_->NavigateTo(QStringLiteral("MainScene:Main/SinglePlayerGame/SinglePlayerDomino"), payload);
}

Base::Task<> GameStarter::StartOnline()
{
    // Awaited before home_ is touched, so a failure here leaves the stored choice as it was.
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
    // Without arguments there is nothing to search with, and the exception ends the task before
    // any navigation.
    if (!args)
        throw Base::ApplicationException(QStringLiteral("the server has no match of this kind"));
    co_await navigation_->NavigateTo(QStringLiteral("MainScene:Main/Game"), *args);
}

}  // namespace Norvane::App
