/*
 * Stands in for a match server at the tutorial table. Scripted messages go out through Send, and
 * what the player does comes in through SendMessage, which confirms a played tile to the table and
 * then tells whoever listens to OnPlayed.
 */
#include "screens/tutorial/TutorialServer.h"

#include "base/exceptions/ConnectionExceptions.h"
#include "base/json/Serialization.h"
#include "screens/tutorial/TutorialScript.h"

#include <array>

namespace Norvane::UI::Tutorial {

using namespace Domain::Domino;

TutorialServer::TutorialServer(const DominoInfo& configuration, Profile me) : me_(std::move(me))
{
    gameInfo_.configuration = configuration;
}

// Counts before sending, so the first message has id 1 and the scripted and confirming ones share
// one sequence.
void TutorialServer::Send(ServerMessageType type, const Base::JsonValue& data)
{
    onGameMessage_.OnNext({++lastMsgId_, static_cast<int>(type), data});
}

void TutorialServer::SendMessage(const ClientMessage& message)
{
    if (message.type == ClientMessageType::TILE_PLAY) {
        const auto play = Base::FromJson<TilePlayData>(message.data);
        Send(ServerMessageType::TILE_PLAY_NOTIFICATION,
             Base::ToJson(TilePlayNotificationData{me_.id, play.tileId, play.move}));
    }
    // Comes after the confirmation, so that a listener who goes on with the script cannot send its
    // next step ahead of the player's own tile. Other message types are passed on without an
    // answer.
    onPlayed_.OnNext(message);
}

void TutorialServer::SendInGameMessage(const Domain::Messages::InGameMessage&)
{
    throw Base::NotImplementedException(QStringLiteral("nobody listens at this table"));
}

TutorialServer::Profile TutorialServer::GetUserProfile(const QString& userId) const
{
    const std::array<Profile, 3> bots = {
        Profile{TutorialScript::eastBot, QStringLiteral("Ardeno"), 1, QStringLiteral("default-avatar-bot01"), false},
        Profile{TutorialScript::northBot, QStringLiteral("Tobrin"), 1, QStringLiteral("default-avatar-bot02"), false},
        Profile{TutorialScript::westBot, QStringLiteral("Velmira"), 1, QStringLiteral("default-avatar-bot03"), false}};
    for (const Profile& bot : bots) {
        if (bot.id == userId)
            return bot;
    }
    // An id that is none of the bots' is taken for the player's.
    return me_;
}

}  // namespace Norvane::UI::Tutorial
