#pragma once

#include "base/exceptions/Exception.h"

namespace Norvane::Games::Tessellar::Vantrel {

class DrawingFromEmptySetError : public Base::Exception {
public:
    using Exception::Exception;
};

class MissingOrInvalidDirectionException : public Base::Exception {
public:
    using Exception::Exception;
};

/// The rules were asked for something that cannot be: an unknown player, a tile that is not in the hand.
class RulesException : public Base::Exception {
public:
    using Exception::Exception;
};

}  // namespace Norvane::Games::Tessellar::Vantrel
