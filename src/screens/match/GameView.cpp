/*
 * Keeps the table's room in step with the match being searched for or played. OnPayload stores
 * either search arguments or a duel payload, and HandlePayload, run by Start or by a later
 * OnPayload, picks the room and sends the player on to the matching search screen. When there is
 * no search to begin, the look comes from the room the play client is in.
 */
#include "screens/match/GameView.h"

#include "base/injection/Scope.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/match/MatchPlaces.h"
#include "screens/match/TableStage.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::Games::Match {

using Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs;
using Domain::GameSetup::Room::ERoomState;
using Domain::GameSetup::Room::RoomType;

void GameView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    navigation_ = scope.Resolve<UI::Navigation::NavigationService>();
    gamesPlayClientService_ = scope.Resolve<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService>();
    match_ = scope.Resolve<Domain::GameSettings::CurrentMatch>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    scope.Resolve<TableStage>()->SetTable(findChild<Tessellar::TableView*>());
    SetRoom(QStringLiteral("beginners"));
}

void GameView::OnPayload(const std::any& payload)
{
    // Both are cleared first, so that at most one is set and an earlier payload cannot win in
    // HandlePayload.
    matchmakingArgs_.reset();
    duelPayload_.reset();
    // The pointer form gives null for another type; the value form below throws std::bad_any_cast
    // if it is not a duel payload either.
    if (const auto* args = std::any_cast<RoomSearchArgs>(&payload))
        matchmakingArgs_ = *args;
    else
        duelPayload_ = std::any_cast<Domain::GameSetup::Duel::DuelMatchmakingPayload>(payload);
    // Before Start the payload is only stored, and Start handles it.
    if (alreadyStarted_)
        HandlePayload();
}

void GameView::Start()
{
    alreadyStarted_ = true;
    HandlePayload();
}

void GameView::HandlePayload()
{
    const auto client = gamesPlayClientService_->CurrentPlayClient();
    const auto room = client ? client->CurrentRoom() : nullptr;
    if (matchmakingArgs_ && !matchmakingArgs_->presetId.isEmpty()) {
        if (match_->IsTournament())
            SetRoom(QStringLiteral("tournament"));
        else
            ChangeTableMaterial(matchmakingArgs_->presetId);
        navigation_->GoTo(Places::matchmaking, *matchmakingArgs_).Forget();
    } else if (duelPayload_ && !(room && room->CurrentState() == ERoomState::Rematch)) {
        // A duel whose room is in the Rematch state skips this search and takes its look from that
        // room below.
        SetRoom(QStringLiteral("duel"));
        navigation_->GoTo(Places::duelMatchmaking, *duelPayload_).Forget();
    } else if (room) {
        DressForCurrentRoom();
    }
}

void GameView::DressForCurrentRoom()
{
    // Needs a client with a current room; HandlePayload has checked both.
    const auto model = gamesPlayClientService_->CurrentPlayClient()->CurrentRoom()->GetModel();
    if (model.settings.type == RoomType::PromoTournament) {
        SetRoom(QStringLiteral("tournament"));
        return;
    }
    // The room's preset holds unless this player's seat at the first table has one of its own.
    QString presetId = model.settings.presetId;
    if (!model.tables.empty()) {
        for (const auto& seat : model.tables.front().seats) {
            if (seat.player && seat.player->id == user_->UserId() && !seat.player->customSettings.presetId.isEmpty())
                presetId = seat.player->customSettings.presetId;
        }
    }
    ChangeTableMaterial(presetId);
}

void GameView::ChangeTableMaterial(const QString& presetId)
{
    // The tier is the text before the first colon, so "rookies:2" gives "rookies". An unknown tier
    // leaves the room unchanged.
    const QString tier = presetId.section(QLatin1Char(':'), 0, 0);
    if (tier == u"beginners" || tier == u"rookies" || tier == u"advanced")
        SetRoom(tier);
    else if (tier == u"default")
        SetRoom(QStringLiteral("duel"));
}

}  // namespace Norvane::Games::Match

#include "moc_GameView.cpp"
