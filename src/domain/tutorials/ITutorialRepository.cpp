/*
 * Looks for the wire name of FIRST_TRAINING in the latest list of completed tutorials.
 */
#include "domain/tutorials/ITutorialRepository.h"

#include "base/json/EnumUtils.h"
#include "domain/tutorials/CompleteTutorialCommand.h"

#include <algorithm>

namespace Norvane::Domain::Tutorials {

bool ITutorialRepository::HasLearntToPlay() const
{
    // Until a list is known, an empty one takes its place, and the answer is no.
    const auto completed = GetCompletedTutorials().Latest().value_or(std::vector<QString>());
    const QString first = Base::EnumUtils::EnumToString(TutorialType::FIRST_TRAINING);
    return std::find(completed.begin(), completed.end(), first) != completed.end();
}

}  // namespace Norvane::Domain::Tutorials
