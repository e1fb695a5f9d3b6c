#pragma once

#include <algorithm>
#include <vector>

namespace Norvane::Domain::Chat {

/// One page of a long list.
template <class T>
struct Page {
    std::vector<T> entries;
    int received = 0;  ///< how many the server has sent, those that cannot be read among them

    /// It is not full. An empty one is the last even where the server does not say how many entries a full one has.
    bool IsLast(int entriesPerPage) const { return received < std::max(1, entriesPerPage); }
};

}  // namespace Norvane::Domain::Chat
