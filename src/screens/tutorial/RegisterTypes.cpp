#include "screens/tutorial/RegisterTypes.h"

#include "screens/tutorial/ArrowWithTail.h"
#include "screens/tutorial/GuideView.h"
#include "screens/tutorial/TutorialMatchSummaryView.h"
#include "screens/tutorial/TutorialPickerView.h"
#include "screens/tutorial/TutorialView.h"

#include <QQmlEngine>

namespace Norvane::UI::Tutorial {

void RegisterTypes()
{
    qmlRegisterType<ArrowWithTail>("Norvane", 1, 0, "ArrowWithTail");
    qmlRegisterType<GuideView>("Norvane", 1, 0, "GuideView");
    qmlRegisterType<TutorialMatchSummaryView>("Norvane", 1, 0, "TutorialMatchSummaryView");
    qmlRegisterType<TutorialPickerView>("Norvane", 1, 0, "TutorialPickerView");
    qmlRegisterType<TutorialView>("Norvane", 1, 0, "TutorialView");
}

}  // namespace Norvane::UI::Tutorial
