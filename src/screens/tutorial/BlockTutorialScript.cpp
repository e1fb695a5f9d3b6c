/*
 * Sets out the Block lesson, whose course depends on the player. The constructor leads up to the
 * choice between the 65 and the 53; from there OnTilePlaced adds the next stretch after each
 * deciding tile, either 65 then 62, or 53, 62 and 65. A stretch has to be added before
 * TutorialGameplay takes its next step, because its loop ends when the script has none left.
 */
#include "screens/tutorial/BlockTutorialScript.h"

namespace Norvane::UI::Tutorial {

using enum Direction;

BlockTutorialScript::BlockTutorialScript(const QString& myId) : TutorialScript(myId, QStringLiteral("block"), 7, 10)
{
    Open({"11", "33", "53", "54", "62", "65", "66"});
    AskForLead(0);
    Play(eastBot, "63", {"66", East});
    Play(northBot, "43", {"63", East});
    Play(westBot, "60", {"66", West});
    Ask({{"54", {{"43", East}}}});
    Play(eastBot, "55", {"54", East});
    Block(northBot);
    Play(westBot, "50", {"60", West});
    // Both ends show a 5, so either tile fits at either end. Nothing follows until OnTilePlaced
    // knows the choice.
    Ask({{"65", {{"50", West}, {"55", East}}}, {"53", {{"50", West}, {"55", East}}}});
}

// Tiles that decide nothing, such as the 54 or the 33, fall through, and their next steps are
// already there. So does the 53 once the 65 came first.
void BlockTutorialScript::OnTilePlaced(const Domain::Domino::TilePlayData& data)
{
    // Counted from this play, not from the first choice. A 53 at East makes same East and other
    // West, where the 52 then joins the 50.
    const Ends ends(data.move.direction);
    const bool began65 = firstChosenBranchTile_ == u"65";
    const bool began53 = firstChosenBranchTile_ == u"53";
    if (data.tileId == u"65") {
        if (began53)
            return GoOnAfter53And65(ends);
        firstChosenBranchTile_ = data.tileId;
        GoOnAfter65(ends);
    } else if (data.tileId == u"62") {
        began65 ? GoOnAfter65And62(ends) : GoOnAfter53And62(ends);
    } else if (data.tileId == u"53" && !began65) {
        firstChosenBranchTile_ = data.tileId;
        GoOnAfter53(ends);
    }
}

// The 21 and the 52 leave a 2 at both ends, so the 62 may go to either.
void BlockTutorialScript::GoOnAfter65(Ends ends)
{
    Play(eastBot, "61", {"65", ends.same});
    Play(northBot, "21", {"61", ends.same});
    Play(westBot, "52", {"50", ends.other});
    Ask({{"62", {{"21", ends.same}, {"52", ends.other}}}});
}

void BlockTutorialScript::GoOnAfter65And62(Ends ends)
{
    Block(eastBot);
    Play(northBot, "64", {"62", ends.same});
    Play(westBot, "41", {"64", ends.same});
    Ask({{"11", {{"41", ends.same}}}});
    Play(eastBot, "51", {"11", ends.same});
    Play(northBot, "20", {"52", ends.other});
    Play(westBot, "10", {"20", ends.other});
    Ask({{"53", {{"51", ends.same}}}});
    Play(eastBot, "31", {"10", ends.other});
    Block(northBot);
    Play(westBot, "32", {"20", ends.other});
    Ask({{"33", {{"53", ends.same}}}});
    // East holds 12 pips and west 4, which makes 16; north's 9 are left out.
    EndRound({{eastBot, {"44", "40"}}, {northBot, {"00", "30", "42"}}, {westBot, {"22"}}}, 16, 16);
    EndMatch();
}

void BlockTutorialScript::GoOnAfter53(Ends ends)
{
    Play(eastBot, "52", {"50", ends.other});
    Play(northBot, "32", {"53", ends.same});
    Play(westBot, "22", {"32", ends.same});
    Ask({{"62", {{"22", ends.same}, {"52", ends.other}}}});
}

// Both ends come to show a 6, at the 62 and at the 64, so the 65 again has two places.
void BlockTutorialScript::GoOnAfter53And62(Ends ends)
{
    Play(eastBot, "42", {"52", ends.other});
    Play(northBot, "64", {"62", ends.other});
    Block(westBot);
    Ask({{"65", {{"62", ends.same}, {"64", ends.other}}}});
}

void BlockTutorialScript::GoOnAfter53And65(Ends ends)
{
    Block(eastBot);
    Play(northBot, "61", {"62", ends.other});
    Play(westBot, "31", {"61", ends.other});
    Ask({{"33", {{"31", ends.other}}}});
    Block(eastBot);
    Block(northBot);
    Play(westBot, "51", {"65", ends.same});
    Ask({{"11", {{"51", ends.same}}}});
    // East's 16 and west's 7 make 23, without north's 3.
    EndRound({{eastBot, {"21", "41", "44"}}, {northBot, {"00", "20", "10"}}, {westBot, {"40", "30"}}}, 23, 23);
    EndMatch();
}

}  // namespace Norvane::UI::Tutorial
