#pragma once

#include <functional>

namespace Norvane::Base::MainThread {

/// Runs the work on the main thread, after the current call stack has ended. Any thread may post.
void Post(std::function<void()> work);

/// Runs what has been posted so far. The event loop and the manual clock call it.
void RunPosted();

}  // namespace Norvane::Base::MainThread
