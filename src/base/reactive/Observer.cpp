/*
 * Logs the error of a sink without an error handler, so Observer.h needs no log header.
 */
#include "base/reactive/Observer.h"

#include "base/log/Log.h"

namespace Norvane::Base {

void LogUnhandledStreamError(const std::exception_ptr& error) { Log::Exception(error); }

}  // namespace Norvane::Base
