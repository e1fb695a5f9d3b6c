#pragma once

#include "base/exceptions/Exception.h"
#include "base/task/Owner.h"

#include <functional>
#include <memory>
#include <optional>
#include <type_traits>
#include <utility>
#include <vector>

namespace Norvane::Base {

class Scope;

class MissingBindingException : public Exception {
public:
    using Exception::Exception;
};

class DoubleBindingException : public Exception {
public:
    using Exception::Exception;
};

/// Something its scope closes when the scope ends.
class IDisposable {
public:
    virtual ~IDisposable() = default;
    virtual void Dispose() = 0;
};

namespace Detail {

using TypeKey = const void*;

template <class T>
inline constexpr char typeTag = 0;

/// Names a type that may be incomplete.
template <class T>
constexpr TypeKey KeyOf()
{
    return &typeTag<std::remove_cv_t<T>>;
}

using EndLife = void (*)(void* object);

struct Binding {
    std::function<std::shared_ptr<void>(Scope&)> create;
    std::function<void(const std::shared_ptr<void>&)> dispose;
    EndLife endLife = nullptr;  ///< for owners that the scope makes
    bool transient = false;
    bool copiedIntoNested = false;
    std::optional<int> startOrder;
};

/// Stands for any constructor argument and becomes what the scope gives for its type.
struct Dependency {
    Scope& scope;
    operator Scope&() const { return scope; }
    template <class T>
    operator std::shared_ptr<T>() const;
};

template <class T, std::size_t... I>
constexpr bool CanConstruct(std::index_sequence<I...>)
{
    return std::is_constructible_v<T, decltype((static_cast<void>(I), std::declval<Dependency>()))...>;
}

template <class T, std::size_t Count = 0>
std::shared_ptr<T> Construct(Scope& scope)
{
    static_assert(Count <= 40, "the constructor takes something else than shared pointers");
    if constexpr (CanConstruct<T>(std::make_index_sequence<Count>())) {
        return [&scope]<std::size_t... I>(std::index_sequence<I...>)
        {
            return std::make_shared<Made<T>>((static_cast<void>(I), Dependency{scope})...);
        }
        (std::make_index_sequence<Count>());
    } else {
        return Construct<T, Count + 1>(scope);
    }
}

}  // namespace Detail

/// Goes on saying what a binding is; see Scope.
template <class T>
class Binder {
public:
    Binder(Scope& scope, std::shared_ptr<Detail::Binding> binding) : scope_(scope), binding_(std::move(binding)) {}

    /// Requests for these types are answered too.
    template <class... Interfaces>
    Binder& As();

    /// A new instance for every request instead of one for the scope.
    Binder& Transient()
    {
        binding_->transient = true;
        return *this;
    }
    /// Every nested scope has its own instance, made from that scope's bindings.
    Binder& CopiedIntoNested()
    {
        binding_->copiedIntoNested = true;
        return *this;
    }
    /// Made when the scope starts instead of on the first request: the lowest order first, then as bound.
    Binder& AtStart(int order = 0)
    {
        binding_->startOrder = order;
        return *this;
    }

private:
    Scope& scope_;
    std::shared_ptr<Detail::Binding> binding_;
};

/// Answers "who does this?". A request goes to the innermost scope that has a binding, then outwards.
///
///     scope.Bind<TimeService>();                                  // one instance, asked for by its own type
///     scope.BindTo<IConfigRepository, HttpConfigRepository>();    // asked for by the interface only
///     scope.Bind<StampCardRepository>().As<IStampCardRepository>();
///     scope.Bind<Clock>([](Scope&) { return std::make_shared<EventLoopClock>(); });
///
/// Classes take their collaborators as `std::shared_ptr` in their one constructor, and get them without further words.
/// One that makes others by itself takes the `Scope&`.
///
/// When a scope ends, the life of each owner it has made ends too, whoever still holds it.
class Scope {
public:
    explicit Scope(Scope* parent = nullptr) : parent_(parent) {}
    Scope(const Scope&) = delete;
    Scope& operator=(const Scope&) = delete;
    ~Scope();

    template <class T>
    Binder<T> Bind()
    {
        return Bind<T>([](Scope& scope) { return Detail::Construct<T>(scope); });
    }

    template <class T, class Factory>
    Binder<T> Bind(Factory factory)
    {
        return Add<T, T>(std::move(factory));
    }

    template <class Interface, class T>
    Binder<T> BindTo()
    {
        return Add<Interface, T>([](Scope& scope) { return Detail::Construct<T>(scope); });
    }

    /// Hands out an object that exists already.
    template <class T>
    Binder<T> BindInstance(std::shared_ptr<T> instance)
    {
        Binder<T> binder = Bind<T>([instance = std::move(instance)](Scope&) { return instance; });
        order_.back()->endLife = nullptr;
        return binder;
    }

    /// Fails with a DoubleBindingException when two bindings answer the same request.
    void RequireSingleAnswers() const;

    /// Makes what is bound to exist from the start.
    void Start();

    template <class T>
    std::shared_ptr<T> Resolve()
    {
        std::shared_ptr<void> found = Find(Detail::KeyOf<T>());
        if (!found)
            FailMissing(__PRETTY_FUNCTION__);
        return std::static_pointer_cast<T>(std::move(found));
    }

    /// A new object of a class that is not bound, with its collaborators from here.
    template <class T>
    std::shared_ptr<T> Instantiate()
    {
        std::shared_ptr<T> made = Detail::Construct<T>(*this);
        Remember(made, EndLifeOf<T>());
        return made;
    }

private:
    template <class T>
    friend class Binder;

    using Cast = std::function<std::shared_ptr<void>(const std::shared_ptr<void>&)>;

    struct Entry {
        Detail::TypeKey key;
        std::shared_ptr<Detail::Binding> binding;
        Cast cast;  ///< from the object's own type to the requested one
        const char* request;
    };
    struct Instance {
        std::shared_ptr<Detail::Binding> binding;
        std::shared_ptr<void> object;
    };

    template <class Interface, class T, class Factory>
    Binder<T> Add(Factory factory)
    {
        auto binding = std::make_shared<Detail::Binding>();
        binding->endLife = EndLifeOf<T>();
        binding->create = [factory = std::move(factory)](Scope& scope) -> std::shared_ptr<void> {
            return std::shared_ptr<T>(factory(scope));
        };
        if constexpr (std::is_base_of_v<IDisposable, T>)
            binding->dispose = [](const std::shared_ptr<void>& object) {
                std::static_pointer_cast<T>(object)->Dispose();
            };
        order_.push_back(binding);
        AddKey<Interface, T>(binding);
        return Binder<T>(*this, binding);
    }

    template <class Interface, class T>
    void AddKey(const std::shared_ptr<Detail::Binding>& binding)
    {
        entries_.push_back({Detail::KeyOf<Interface>(), binding,
                            [](const std::shared_ptr<void>& object) {
                                return std::shared_ptr<void>(
                                    std::shared_ptr<Interface>(std::static_pointer_cast<T>(object)));
                            },
                            __PRETTY_FUNCTION__});
    }

    template <class T>
    static Detail::EndLife EndLifeOf()
    {
        if constexpr (std::is_convertible_v<T*, Owner*>)
            return [](void* object) { End(*static_cast<T*>(object)); };
        else
            return nullptr;
    }
    static void End(Owner& owner) { owner.EndLife(); }

    std::shared_ptr<void> Find(Detail::TypeKey key);
    std::shared_ptr<void> Give(const std::shared_ptr<Detail::Binding>& binding, Scope& asked);
    void Remember(const std::shared_ptr<void>& object, Detail::EndLife endLife);
    [[noreturn]] static void FailMissing(const char* request);

    Scope* parent_;
    std::vector<Entry> entries_;
    std::vector<std::shared_ptr<Detail::Binding>> order_;
    std::vector<Instance> instances_;

    struct Handed {
        std::weak_ptr<void> object;
        Detail::EndLife endLife;
    };
    std::vector<Handed> handed_;  ///< owners that belong to whoever has asked for them
};

template <class T>
template <class... Interfaces>
Binder<T>& Binder<T>::As()
{
    (scope_.template AddKey<Interfaces, T>(binding_), ...);
    return *this;
}

template <class T>
Detail::Dependency::operator std::shared_ptr<T>() const
{
    return scope.Resolve<T>();
}

}  // namespace Norvane::Base
