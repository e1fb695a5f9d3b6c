/*
 * Declares the Draw lesson, which runs one fixed course to its end.
 */
#pragma once

#include "screens/tutorial/TutorialScript.h"

namespace Norvane::UI::Tutorial {

class DrawTutorialScript : public TutorialScript {
public:
    explicit DrawTutorialScript(const QString& myId);
};

}  // namespace Norvane::UI::Tutorial
