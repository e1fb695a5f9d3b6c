#pragma once

#include <vector>

namespace Norvane::Domain::Chat {

/// One page of a long list. A page that is not full is the last one.
template <class T>
struct Page {
    std::vector<T> entries;
    int received = 0;  ///< how many the server has sent, those that cannot be read among them
};

}  // namespace Norvane::Domain::Chat
