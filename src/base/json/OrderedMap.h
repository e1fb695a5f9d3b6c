#pragma once

#include <algorithm>
#include <utility>
#include <vector>

namespace Norvane::Base {

/// A small map that keeps the order in which its keys came, as JSON objects do here. Lookups walk the entries.
template <class Key, class T>
class OrderedMap : public std::vector<std::pair<Key, T>> {
public:
    using std::vector<std::pair<Key, T>>::vector;

    /// The value under the key, or null.
    const T* Find(const Key& key) const
    {
        const auto entry = Entry(*this, key);
        return entry == this->end() ? nullptr : &entry->second;
    }
    T* Find(const Key& key)
    {
        const auto entry = Entry(*this, key);
        return entry == this->end() ? nullptr : &entry->second;
    }
    bool Contains(const Key& key) const { return Find(key) != nullptr; }

    /// The value under the key, or a default one.
    T Get(const Key& key, T fallback = T()) const
    {
        const T* value = Find(key);
        return value ? *value : fallback;
    }

    /// The value under the key; a new one stands at the end.
    T& operator[](const Key& key)
    {
        if (T* value = Find(key))
            return *value;
        this->emplace_back(key, T());
        return this->back().second;
    }

private:
    template <class Map>
    static auto Entry(Map& map, const Key& key)
    {
        return std::find_if(map.begin(), map.end(), [&key](const auto& entry) { return entry.first == key; });
    }
};

}  // namespace Norvane::Base
