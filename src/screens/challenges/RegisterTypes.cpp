#include "screens/challenges/RegisterTypes.h"

#include "screens/challenges/ChallengeBox.h"
#include "screens/challenges/ChallengesTabView.h"
#include "screens/challenges/ChallengesView.h"
#include "screens/challenges/InGameChallengeBoard.h"

#include <QQmlEngine>

namespace Norvane::UI::Challenges {

void RegisterTypes()
{
    qmlRegisterUncreatableType<ChallengeDisplay>("Norvane", 1, 0, "ChallengeDisplay", QString());
    qmlRegisterType<ChallengeBox>("Norvane", 1, 0, "ChallengeBox");
    qmlRegisterType<ChallengesTabView>("Norvane", 1, 0, "ChallengesTabView");
    qmlRegisterType<ChallengesView>("Norvane", 1, 0, "ChallengesView");
    qmlRegisterType<InGameChallengeBoard>("Norvane", 1, 0, "InGameChallengeBoard");
}

}  // namespace Norvane::UI::Challenges
