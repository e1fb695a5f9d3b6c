/*
 * Sets out the Draw lesson as one fixed course, in which bots and player also take tiles from the
 * stock. At each Ask the player has one tile and one place.
 */
#include "screens/tutorial/DrawTutorialScript.h"

namespace Norvane::UI::Tutorial {

using enum Direction;

DrawTutorialScript::DrawTutorialScript(const QString& myId) : TutorialScript(myId, QStringLiteral("draw"), 5, 10)
{
    Open({"66", "65", "62", "54", "33"});
    AskForLead(0);
    Play(eastBot, "63", {"66", East});
    Play(northBot, "43", {"63", East});
    Play(westBot, "60", {"43", West});
    Ask({{"54", {{"43", East}}}});
    Play(eastBot, "55", {"54", East});
    Play(northBot, "00", {"54", West});
    Play(westBot, "50", {"00", West});
    Ask({{"65", {{"55", East}}}});
    Play(eastBot, "61", {"65", East});
    Play(northBot, "21", {"61", East});
    Play(westBot, "52", {"55", West});
    Ask({{"62", {{"21", East}}}});
    Draw(eastBot, "42");
    Draw(eastBot, "40");
    Draw(eastBot, "30");
    // This draw names the place where its tile goes, and the Play below puts it there.
    Draw(eastBot, "22", Place{"62", West});
    Play(eastBot, "22", {"62", West});
    Play(northBot, "64", {"62", East});
    Draw(westBot, "32");
    Draw(westBot, "44", Place{"64", East});
    Play(westBot, "44", {"64", East});
    AskToDraw("41");
    // No Play follows for the player: TutorialGameplay answers his own draw by letting him play
    // that tile.
    Draw(me, "41", Place{"44", East});
    Play(eastBot, "51", {"41", East});
    Draw(northBot, "53");
    Play(northBot, "53", {"51", East});
    Play(westBot, "20", {"22", West});
    Ask({{"33", {{"53", East}}}});
    // East's 17 pips and west's 6 make 23; north's 2 are left out.
    EndRound({{eastBot, {"31", "42", "40", "30"}}, {northBot, {"11"}}, {westBot, {"10", "32"}}}, 10, 23);
    EndMatch();
}

}  // namespace Norvane::UI::Tutorial
