#pragma once

namespace Norvane::Base {

/// An enumeration's value that goes back in the word in which it came: some servers write a value's wire text, others
/// its member's name.
template <class Enum>
struct AsRead {
    AsRead(Enum is = Enum()) : value(is) {}
    operator Enum() const { return value; }

    Enum value;
    const char* memberName = nullptr;  ///< when it came as that
};

}  // namespace Norvane::Base
