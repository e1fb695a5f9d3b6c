/*
 * Brings an invited player into a duel in a fixed order: bet, seat, leaving the present screen,
 * joining, navigation. A step that fails throws, so those after it do not run. The seat is checked
 * over a room connection made just for that, apart from the games client that does the joining.
 * IsStillOn and LeaveScreen share a flag, so that a seat lost while the player is leaving is
 * reported as a lost duel and not as his refusal.
 */
#include "screens/notifications/DuelAcceptance.h"

#include "base/log/Log.h"
#include "base/time/Clock.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"
#include "domain/gamesetup/room/GameRoomSdk.h"
#include "domain/gamesetup/room/PlayRoomUtils.h"
#include "domain/gamesetup/room/RoomExceptions.h"
#include "domain/generic/GenericExceptions.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/persistentdata/DuelPersistentRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "ui/navigation/NavigationService.h"

#include <algorithm>

namespace Norvane::UI::Notifications {

namespace PlayRoomUtils = Domain::GameSetup::Room::Utils::PlayRoomUtils;
using Domain::GameSetup::Room::GameRoomSdk;
using Domain::GameSetup::Room::RoomConnectionRejectedException;
using Domain::GameSetup::Room::RoomModel;

namespace {

/// There the player has nothing to come back to after the duel.
const QStringList matchScreens = {QStringLiteral("Game"),
                                  QStringLiteral("Matchmaking"),
                                  QStringLiteral("Domino"),
                                  QStringLiteral("TournamentDomino"),
                                  QStringLiteral("SinglePlayerDomino"),
                                  QStringLiteral("MatchSummary"),
                                  QStringLiteral("DuelMatchmaking"),
                                  QStringLiteral("TutorialMatchSummary"),
                                  QStringLiteral("TournamentSummary")};

}  // namespace

DuelAcceptance::DuelAcceptance(std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                               std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> games,
                               std::shared_ptr<Domain::Main::IMetagameNavigator> navigator,
                               std::shared_ptr<Domain::PersistentData::DuelPersistentRepository> store,
                               std::shared_ptr<Domain::SocketService::ISocketService> sockets,
                               std::shared_ptr<Navigation::NavigationService> navigation,
                               std::shared_ptr<Base::Clock> clock)
    : user_(std::move(user)),
      games_(std::move(games)),
      navigator_(std::move(navigator)),
      store_(std::move(store)),
      sockets_(std::move(sockets)),
      navigation_(std::move(navigation)),
      clock_(std::move(clock))
{
}

// Without a current screen the name is empty and equals none of the names it is compared with.
QString DuelAcceptance::Screen() const
{
    const auto screen = navigation_->CurrentViewController();
    return screen ? screen->ControllerName() : QString();
}

void DuelAcceptance::ForgetInvitation()
{
    store_->Data().Args = Base::JsonValue();
    store_->Data().Timestamp = QDateTime();
}

void DuelAcceptance::ValidateBet(const Invitation& invitation) const
{
    const auto wallet = user_->Wallet().Latest();
    // An unknown wallet counts as no chips, so any bet above 0 is refused then. With 320 chips and
    // a bet of 500 the exception carries the missing 180.
    const int chips = wallet ? wallet->chips : 0;
    if (chips < invitation.bet)
        throw Domain::Generic::NotEnoughCoinsException(invitation.bet - chips);
}

Base::Task<> DuelAcceptance::CheckSeat(Invitation invitation)
{
    const auto sdk = std::make_shared<GameRoomSdk>(sockets_, clock_, invitation.roomId);
    // Runs however the check ends, by return or by exception. The connection may have failed
    // before there was a namespace, and then there is nothing to unsubscribe from.
    const Base::Finally end(*this, [sdk] {
        if (sdk->GetNamespace())
            sdk->UnsubscribeAll();
    });
    const RoomModel room = co_await sdk->ConnectToGameRoom();
    const auto isHeld = [me = user_->UserId()](const Domain::GameSetup::Player::Seat& seat) {
        return seat.reserved && seat.reserved->id == me;
    };
    // Only the room's last table counts. A room without tables, or a table without a seat reserved
    // for this player, is treated like a rejected connection.
    if (room.tables.empty() || std::none_of(room.tables.back().seats.begin(), room.tables.back().seats.end(), isHeld))
        throw RoomConnectionRejectedException();
}

Base::Task<bool> DuelAcceptance::IsStillOn(Invitation invitation)
{
    try {
        co_await CheckSeat(invitation);
        co_return true;
    } catch (const Base::Exception& error) {
        Base::Log::Info(QStringLiteral("the duel is gone: ") + error.Message());
    }
    // Reached on any of the application's exceptions, a failed connection included. LeaveScreen
    // reads the flag if it is waiting for the player at that time.
    isSeatGone_ = true;
    co_return false;
}

Base::Task<> DuelAcceptance::LeaveScreen()
{
    using Domain::Generic::ConfirmationDeclinedException;
    const auto screen = navigation_->CurrentViewController();
    // The player's own waiting duel is given up first. If that fails, the invitation counts as
    // declined, so he is not joined to a second duel while his own goes on. The screen itself
    // stays open, which AcceptInvite has to deal with if joining fails.
    if (Screen() == u"DuelMatchmaking") {
        try {
            co_await games_->LeaveRoom({});
        } catch (const Base::Exception& error) {
            Base::Log::Warning(QStringLiteral("the player's own duel goes on: ") + error.Message());
            throw ConfirmationDeclinedException();
        }
        co_return;
    }
    // Only a screen with an interceptor may object to being left; without one there is nothing to
    // wait for, and the later navigation leads away from it.
    if (!screen || Screen() == u"Home" || !screen->Interceptor())
        co_return;
    const QString left = Screen();
    // Reset before the wait, so that only a loss found during this attempt to leave counts.
    isSeatGone_ = false;
    navigation_->CloseAllModals();  // "back" would only close them, and the screen's own question would be skipped
    co_await navigation_->GoBack();
    // Another screen name after going back means that he has left. The same name means that he
    // stayed, and the flag then decides which exception tells why.
    if (Screen() != left)
        co_return;
    if (isSeatGone_)
        throw RoomConnectionRejectedException();
    throw ConfirmationDeclinedException();
}

Base::Task<> DuelAcceptance::AcceptInvite(Invitation invitation)
{
    // The bet needs no connection and is checked first. The seat comes before leaving, so that a
    // dead invitation does not cost the player his present screen. The stored invitation is
    // forgotten only once he has left, so a refusal keeps it, while a failed join does not bring
    // it back.
    ValidateBet(invitation);
    co_await CheckSeat(invitation);
    co_await LeaveScreen();
    ForgetInvitation();
    // The exception is carried out of the handler because C++ does not allow co_await inside a
    // catch block, and the way home has to be awaited before it is thrown on.
    std::exception_ptr failure;
    try {
        co_await Join(invitation);
    } catch (const std::exception&) {
        failure = std::current_exception();
    }
    if (failure) {
        if (Screen() == u"DuelMatchmaking")  // whose own duel he has left: nobody will come any more
            co_await navigator_->GoToHome();
        std::rethrow_exception(failure);
    }

    // Saved before the modals close and the duel opens, so that it records where the player came
    // from; a match screen is not worth returning to.
    if (!matchScreens.contains(Screen()))
        navigation_->SaveNavigationState();
    navigation_->CloseAllModals();
    Domain::GameSetup::Duel::DuelMatchmakingPayload duel;
    duel.playerData.name = invitation.profile.username;
    duel.playerData.id = invitation.profile.id;
    duel.playerData.avatar = invitation.profile.avatar;
    duel.playerData.level = invitation.profile.level;
    duel.playerData.isVip = invitation.profile.isVip;
    duel.gameMode = invitation.gameMode;
    duel.betAmount = invitation.bet;
    co_await navigator_->GoToDuelMatchmakingGame(duel);
}

Base::Task<> DuelAcceptance::Join(Invitation invitation)
{
    Domain::GameSetup::GamesPlayClient::PlayClientActionRoomModel room;
    room.id = invitation.roomId;
    room.type = invitation.roomType;
    room.game = invitation.gameName;
    Domain::GameSetup::ActiveRoomProtocol::JoinRoomArgs seat;
    seat.tableId = invitation.tableId;
    seat.seatId = invitation.seatId;
    seat.roomCode = invitation.invitationCode;
    co_await games_->AcceptInvite(room, seat, {});
}

bool DuelAcceptance::IsInDuelWith(const QString& playerId) const
{
    // No client, no room or a room that is not custom all give false. The other player has to be
    // found at one of the current room's tables.
    const auto client = games_->CurrentPlayClient();
    const auto room = client ? client->CurrentRoom() : nullptr;
    return room && room->Type() == Domain::GameSetup::Room::RoomType::Custom &&
           PlayRoomUtils::FindPlayerActiveTable(playerId, room->GetModel().tables);
}

// Not a coroutine itself: the stored invitation is cleared as soon as this is called, even if the
// request to decline fails afterwards.
Base::Task<> DuelAcceptance::DeclineInvite(Invitation invitation)
{
    ForgetInvitation();
    return games_->DeclineInvite(invitation.roomId);
}

}  // namespace Norvane::UI::Notifications
