#include "base/injection/Scope.h"

#include "base/log/Log.h"

namespace Norvane::Base {

Scope::~Scope()
{
    // The youngest first: it may still use the older ones.
    while (!instances_.empty()) {
        const Instance last = std::move(instances_.back());
        instances_.pop_back();
        if (last.binding->dispose) {
            try {
                last.binding->dispose(last.object);
            } catch (...) {
                Log::Exception(std::current_exception());
            }
        }
    }
}

void Scope::Start()
{
    const auto order = order_;
    for (const auto& binding : order) {
        if (binding->atStart)
            Give(binding, *this);
    }
}

std::shared_ptr<void> Scope::Find(Detail::TypeKey key)
{
    for (Scope* scope = this; scope; scope = scope->parent_) {
        for (auto entry = scope->entries_.rbegin(); entry != scope->entries_.rend(); ++entry) {
            if (entry->key != key)
                continue;
            const Cast cast = entry->cast;
            Scope& home = entry->binding->copiedIntoNested || entry->binding->transient ? *this : *scope;
            return cast(home.Give(entry->binding, home));
        }
    }
    return nullptr;
}

std::shared_ptr<void> Scope::Give(const std::shared_ptr<Detail::Binding>& binding, Scope& asked)
{
    if (binding->transient)
        return binding->create(asked);
    for (const Instance& instance : instances_) {
        if (instance.binding == binding)
            return instance.object;
    }
    std::shared_ptr<void> object = binding->create(asked);
    instances_.push_back({binding, object});
    return object;
}

void Scope::FailMissing(const char* request)
{
    throw MissingBindingException(QStringLiteral("nothing is bound for ") + QString::fromUtf8(request));
}

}  // namespace Norvane::Base
