#pragma once

#include <QString>

#include <cstdint>
#include <vector>

namespace Norvane::UI::DevTools {

/// Who has called whom. It is taken quickly, from any thread; the functions' names are looked up for its readers only.
class StackTrace {
public:
    /// Of whoever writes to the log right now.
    static StackTrace OfWriter();

    /// A line for each function, the writer first.
    QString Text() const;

private:
    std::vector<std::uintptr_t> calls_;
};

}  // namespace Norvane::UI::DevTools
