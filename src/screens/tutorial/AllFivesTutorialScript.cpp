/*
 * Sets out the All Fives lesson as one fixed course: the opening hand, the bots' plays and, at
 * each turn of the player, a single tile with a single place.
 */
#include "screens/tutorial/AllFivesTutorialScript.h"

namespace Norvane::UI::Tutorial {

using enum Direction;

AllFivesTutorialScript::AllFivesTutorialScript(const QString& myId)
    : TutorialScript(myId, QStringLiteral("all_fives"), 5, 50)
{
    Open({"66", "44", "51", "30", "55"});
    AskForLead(12);
    Play(eastBot, "65", {"66", East});
    // The 66 counts 12 and the 53 leaves a 3 open, hence 15.
    Play(northBot, "53", {"65", East, 15});
    Play(westBot, "43", {"53", East});
    Ask({{"44", {{"43", East, 20}}}});
    Play(eastBot, "62", {"66", West, 10});
    Play(northBot, "22", {"26", West});
    Play(westBot, "20", {"22", West});
    Ask({{"30", {{"20", West, 11}}}});
    Play(eastBot, "64", {"66", North, 15});
    Play(northBot, "61", {"66", South});
    Play(westBot, "11", {"61", South});
    Ask({{"51", {{"11", South, 20}}}});
    EndMatch();
}

}  // namespace Norvane::UI::Tutorial
