#pragma once

#include "base/task/Task.h"

namespace Norvane::Domain::Core {

/// Something that the player or the game does, with all that follows from it.
template <class Command, class Result = void>
class IUseCase {
public:
    virtual ~IUseCase() = default;
    virtual Base::Task<Result> Execute(Command command) = 0;
};

}  // namespace Norvane::Domain::Core
