#pragma once

#include "base/json/Record.h"

#include <QString>

namespace Norvane::Domain::Tutorials {

enum class TutorialType { FIRST_TRAINING };
NORVANE_ENUM(TutorialType, {TutorialType::FIRST_TRAINING, "FIRST_TRAINING", "firstTrainingTutorial"})

/// Ends a tutorial for good, whether the player went through it or not.
struct CompleteTutorialCommand {
    QString tutorial;  ///< the wire name of a TutorialType
    bool isSkipped = false;
    QString gameMode = {};  ///< null when there was none
};

}  // namespace Norvane::Domain::Tutorials
