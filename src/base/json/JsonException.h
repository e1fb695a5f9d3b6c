#pragma once

#include "base/exceptions/Exception.h"

namespace Norvane::Base {

/// A text that is no JSON, or a value that does not fit the member it is meant for.
class JsonException : public Exception {
public:
    using Exception::Exception;
};

}  // namespace Norvane::Base
