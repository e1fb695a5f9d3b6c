#pragma once

#include <functional>
#include <utility>
#include <vector>

namespace Norvane::Base {

/// Something that lasts until it is disposed: a subscription, a timer, a registration. Ends with its handle.
class [[nodiscard]] Disposable {
public:
    Disposable() = default;
    explicit Disposable(std::function<void()> dispose) : dispose_(std::move(dispose)) {}
    Disposable(Disposable&& other) noexcept : dispose_(std::exchange(other.dispose_, nullptr)) {}
    Disposable& operator=(Disposable&& other) noexcept;
    ~Disposable() { Dispose(); }

    void Dispose();
    explicit operator bool() const { return static_cast<bool>(dispose_); }

private:
    std::function<void()> dispose_;
};

/// A bag of handles. `Clear` ends them and takes new ones; after `Dispose` whatever is added ends at once.
class CompositeDisposable {
public:
    CompositeDisposable() = default;
    CompositeDisposable(const CompositeDisposable&) = delete;
    CompositeDisposable& operator=(const CompositeDisposable&) = delete;
    ~CompositeDisposable() { Dispose(); }

    void Add(Disposable handle);
    void Clear();
    void Dispose();

private:
    std::vector<Disposable> handles_;
    bool disposed_ = false;
};

}  // namespace Norvane::Base
