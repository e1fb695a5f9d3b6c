#pragma once

#include "base/reactive/Observable.h"

namespace Norvane::Domain::PerformanceAnalyzer {

/// Whatever brings the game to the screen.
class IRenderer {
public:
    virtual ~IRenderer() = default;
    /// How long each picture has taken, in seconds. While anybody listens it draws without a pause.
    virtual Base::Observable<double> OnFrame() = 0;
};

}  // namespace Norvane::Domain::PerformanceAnalyzer
