/*
 * Makes the challenge widgets known to QML under their class names; it has to run before QML that
 * uses them is loaded.
 */
#include "screens/challenges/RegisterTypes.h"

#include "screens/challenges/ChallengeBox.h"
#include "screens/challenges/ChallengesTabView.h"
#include "screens/challenges/ChallengesView.h"
#include "screens/challenges/InGameChallengeBoard.h"
#include "ui/core/RegisterType.h"

#include <QQmlEngine>

namespace Norvane::UI::Challenges {

void RegisterTypes()
{
    // OnDisplayed is pure virtual, so QML may name this type but not create it.
    qmlRegisterUncreatableType<ChallengeDisplay>("Norvane", 1, 0, "ChallengeDisplay", QString());
    RegisterType<ChallengeBox>("ChallengeBox");
    RegisterType<ChallengesTabView>("ChallengesTabView");
    RegisterType<ChallengesView>("ChallengesView");
    RegisterType<InGameChallengeBoard>("InGameChallengeBoard");
}

}  // namespace Norvane::UI::Challenges
