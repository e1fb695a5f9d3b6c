/*
 * A record of two bounds, both zero until they are filled.
 */
#pragma once

#include "base/json/Record.h"

namespace Norvane::Domain::Utils {

struct Range {
    int min = 0;
    int max = 0;
    NORVANE_RECORD(Range, min, max)
};

}  // namespace Norvane::Domain::Utils
