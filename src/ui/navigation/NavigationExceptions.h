/*
 * Gives navigation's failures one common base, so a caller can catch them together or tell an
 * unknown controller from a missing saved state.
 */
#pragma once

#include "base/exceptions/Exception.h"

namespace Norvane::UI::Navigation {

class NavigationException : public Base::Exception {
public:
    using Exception::Exception;
};

class NoControllerFoundException : public NavigationException {
public:
    using NavigationException::NavigationException;
};

class NoSavedStateFoundException : public NavigationException {
public:
    using NavigationException::NavigationException;
};

}  // namespace Norvane::UI::Navigation
