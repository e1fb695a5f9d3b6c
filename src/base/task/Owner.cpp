#include "base/task/Owner.h"

namespace Norvane::Base {

Owner::Owner() : life_(std::make_shared<char>()) {}

Owner::~Owner() { EndLife(); }

void Owner::EndLife()
{
    life_.reset();
    handles_.Dispose();
}

}  // namespace Norvane::Base
