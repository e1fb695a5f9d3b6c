/*
 * Wraps a vector and publishes each change after making it, through one subject for each kind of
 * change. Changes that can alter the size publish the count last. Handlers run inside the changing
 * call and already see the new list, so applying the events in order keeps a copy in step. Indices
 * are not checked: they have to be valid.
 */
#pragma once

#include "base/reactive/BehaviorSubject.h"

#include <algorithm>

namespace Norvane::Base {

template <class T>
struct CollectionAddEvent {
    int index;
    T value;
};

template <class T>
struct CollectionRemoveEvent {
    int index;
    T value;
};

template <class T>
struct CollectionMoveEvent {
    int oldIndex;
    int newIndex;
    T value;
};

template <class T>
struct CollectionReplaceEvent {
    int index;
    T oldValue;
    T newValue;
};

/// A list that tells what happens to it, change by change.
template <class T>
class ReactiveCollection {
public:
    int Count() const { return static_cast<int>(items_.size()); }
    const T& operator[](int index) const { return items_[static_cast<std::size_t>(index)]; }
    const std::vector<T>& Items() const { return items_; }
    auto begin() const { return items_.begin(); }
    auto end() const { return items_.end(); }

    int IndexOf(const T& value) const
    {
        const auto found = std::find(items_.begin(), items_.end(), value);
        return found == items_.end() ? -1 : static_cast<int>(found - items_.begin());
    }

    void Add(T value) { Insert(Count(), std::move(value)); }

    void Insert(int index, T value)
    {
        // Inserts a copy, since the event needs the value too. An index equal to Count() appends.
        items_.insert(items_.begin() + index, value);
        added_.OnNext({index, std::move(value)});
        count_.OnNext(Count());
    }

    void RemoveAt(int index)
    {
        // Copied first, because the event carries the value after it has left the list.
        const T value = items_[static_cast<std::size_t>(index)];
        items_.erase(items_.begin() + index);
        removed_.OnNext({index, value});
        count_.OnNext(Count());
    }

    bool Remove(const T& value)
    {
        const int index = IndexOf(value);
        if (index >= 0)
            RemoveAt(index);
        return index >= 0;
    }

    void Replace(int index, T value)
    {
        const T old = std::exchange(items_[static_cast<std::size_t>(index)], value);
        replaced_.OnNext({index, old, std::move(value)});
    }

    void Move(int oldIndex, int newIndex)
    {
        const T value = items_[static_cast<std::size_t>(oldIndex)];
        items_.erase(items_.begin() + oldIndex);
        // The new index counts in the list without the item: Move(0, 2) turns a, b, c into b, c,
        // a.
        items_.insert(items_.begin() + newIndex, value);
        moved_.OnNext({oldIndex, newIndex, value});
    }

    void Clear()
    {
        items_.clear();
        // Observers get this one event and no removal for each item, even when the list was empty
        // already.
        reset_.OnNext();
        count_.OnNext(0);
    }

    /// Reorders by moves only, at most one for each item; equal items keep their order.
    template <class Less>
    void Sort(Less less)
    {
        std::vector<T> sorted = items_;
        std::stable_sort(sorted.begin(), sorted.end(), less);
        for (int target = 0; target < Count(); ++target) {
            // Places before target are final, so the search starts there. For c, a, b the moves
            // are 1 to 0, giving a, c, b, and 2 to 1, giving a, b, c. Items are found again by ==,
            // and handlers of a move must not change the list, as sorted was copied beforehand.
            const auto from =
                std::find(items_.begin() + target, items_.end(), sorted[static_cast<std::size_t>(target)]);
            if (const int index = static_cast<int>(from - items_.begin()); index != target)
                Move(index, target);
        }
    }

    Observable<CollectionAddEvent<T>> ObserveAdd() const { return added_; }
    Observable<CollectionRemoveEvent<T>> ObserveRemove() const { return removed_; }
    Observable<CollectionMoveEvent<T>> ObserveMove() const { return moved_; }
    Observable<CollectionReplaceEvent<T>> ObserveReplace() const { return replaced_; }
    Observable<Unit> ObserveReset() const { return reset_; }

    /// The current count at once, then every new one.
    Observable<int> ObserveCountChanged() const { return count_; }

private:
    std::vector<T> items_;
    Subject<CollectionAddEvent<T>> added_;
    Subject<CollectionRemoveEvent<T>> removed_;
    Subject<CollectionMoveEvent<T>> moved_;
    Subject<CollectionReplaceEvent<T>> replaced_;
    Subject<Unit> reset_;
    // Starts at 0, which matches the empty list.
    BehaviorSubject<int> count_;
};

}  // namespace Norvane::Base
