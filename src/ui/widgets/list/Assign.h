#pragma once

#include "base/reactive/ReactiveCollection.h"

namespace Norvane::UI::Widgets {

/// Makes the collection what the list says, by as few changes as show it: entries that `isSame` takes for one another
/// stay on the screen, with their new contents.
template <class T, class IsSame>
void Assign(Base::ReactiveCollection<T>& collection, const std::vector<T>& wanted, IsSame isSame)
{
    for (int index = 0; index < static_cast<int>(wanted.size()); ++index) {
        const T& next = wanted[static_cast<std::size_t>(index)];
        const auto found = std::find_if(collection.begin() + index, collection.end(),
                                        [&](const T& entry) { return isSame(entry, next); });
        const int old = static_cast<int>(found - collection.begin());
        if (found == collection.end())
            collection.Insert(index, next);
        else if (old != index)
            collection.Move(old, index);
        if (!(collection[index] == next))
            collection.Replace(index, next);
    }
    while (collection.Count() > static_cast<int>(wanted.size()))
        collection.RemoveAt(collection.Count() - 1);
}

}  // namespace Norvane::UI::Widgets
