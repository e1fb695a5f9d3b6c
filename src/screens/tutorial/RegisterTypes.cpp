/*
 * Registers the tutorial's items and views for QML, which has to happen before any QML that uses
 * them is loaded.
 */
#include "screens/tutorial/RegisterTypes.h"

#include "screens/tutorial/ArrowWithTail.h"
#include "screens/tutorial/GuideView.h"
#include "screens/tutorial/TutorialMatchSummaryView.h"
#include "screens/tutorial/TutorialPickerView.h"
#include "screens/tutorial/TutorialView.h"
#include "ui/core/RegisterType.h"

namespace Norvane::UI::Tutorial {

void RegisterTypes()
{
    // The string is the name QML knows the type by, so both must change together.
    RegisterType<ArrowWithTail>("ArrowWithTail");
    RegisterType<GuideView>("GuideView");
    RegisterType<TutorialMatchSummaryView>("TutorialMatchSummaryView");
    RegisterType<TutorialPickerView>("TutorialPickerView");
    RegisterType<TutorialView>("TutorialView");
}

}  // namespace Norvane::UI::Tutorial
