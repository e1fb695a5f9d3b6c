/*
 * Declares the All Fives lesson, whose whole course is laid down at construction.
 */
#pragma once

#include "screens/tutorial/TutorialScript.h"

namespace Norvane::UI::Tutorial {

class AllFivesTutorialScript : public TutorialScript {
public:
    explicit AllFivesTutorialScript(const QString& myId);
};

}  // namespace Norvane::UI::Tutorial
