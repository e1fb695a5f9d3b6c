#pragma once

#include <QtGlobal>

#include <random>
#include <utility>
#include <vector>

namespace Norvane::Base {

/// The one source of chance. A seed fixes everything that follows from it, on every machine.
class Random {
public:
    Random();  ///< a different course each time
    explicit Random(quint32 seed) : generator_(seed) {}

    /// A whole number from `from` up to, but without, `to`.
    int Next(int from, int to);
    int Next(int to) { return Next(0, to); }
    /// From 0 up to, but without, 1.
    double NextDouble();

    template <class T>
    void Shuffle(std::vector<T>& items)
    {
        for (std::size_t i = items.size(); i > 1; --i)
            std::swap(items[i - 1], items[static_cast<std::size_t>(Next(static_cast<int>(i)))]);
    }

private:
    std::mt19937 generator_;
};

}  // namespace Norvane::Base
