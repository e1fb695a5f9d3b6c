/*
 * Finds, makes and ends the objects of a scope. Find looks for the type from this scope outwards,
 * and Give returns the instance at hand or creates one, which may lead back into Find for its
 * collaborators. An instance is listed only after its creation, so the collaborators it was built
 * with stand before it, and the destructor goes backwards.
 */
#include "base/injection/Scope.h"

#include "base/log/Log.h"

#include <algorithm>
#include <set>

namespace Norvane::Base {

Scope::~Scope()
{
    // Handed out objects end before the shared instances they may use. Those already gone are
    // skipped.
    while (!handed_.empty()) {
        const Handed last = std::move(handed_.back());
        handed_.pop_back();
        if (const auto object = last.object.lock())
            last.endLife(object.get());
    }
    // The youngest first: it may still use the older ones.
    while (!instances_.empty()) {
        const Instance last = std::move(instances_.back());
        instances_.pop_back();
        if (last.binding->dispose) {
            // An exception must not leave the destructor, nor keep the older instances from being
            // ended.
            try {
                last.binding->dispose(last.object);
            } catch (...) {
                Log::Exception(std::current_exception());
            }
        }
        if (last.binding->endLife)
            last.binding->endLife(last.object.get());
    }
}

void Scope::Start()
{
    std::vector<std::shared_ptr<Detail::Binding>> first;
    std::copy_if(order_.begin(), order_.end(), std::back_inserter(first),
                 [](const auto& binding) { return binding->startOrder.has_value(); });
    std::stable_sort(first.begin(), first.end(),
                     [](const auto& one, const auto& other) { return *one->startOrder < *other->startOrder; });
    // One that was already made as a collaborator of an earlier one is found, not made again.
    for (const auto& binding : first)
        Give(binding, *this);
}

void Scope::RequireSingleAnswers() const
{
    std::set<Detail::TypeKey> answered;
    // Looks at this scope only; a nested scope may answer what its parent answers too.
    for (const Entry& entry : entries_) {
        if (!answered.insert(entry.key).second)
            throw DoubleBindingException(QStringLiteral("two bindings answer ") + QString::fromUtf8(entry.request));
    }
}

std::shared_ptr<void> Scope::Find(Detail::TypeKey key)
{
    for (Scope* scope = this; scope; scope = scope->parent_) {
        // Backwards, so the latest binding in a scope wins.
        for (auto entry = scope->entries_.rbegin(); entry != scope->entries_.rend(); ++entry) {
            if (entry->key != key)
                continue;
            const Cast cast = entry->cast;
            // A shared instance lives where it is bound and gets its collaborators from there. A
            // transient or copied one is made from the bindings of the scope that was asked.
            Scope& home = entry->binding->copiedIntoNested || entry->binding->transient ? *this : *scope;
            return cast(home.Give(entry->binding, home));
        }
    }
    return nullptr;
}

std::shared_ptr<void> Scope::Give(const std::shared_ptr<Detail::Binding>& binding, Scope& asked)
{
    if (binding->transient) {
        std::shared_ptr<void> object = binding->create(asked);
        Remember(object, binding->endLife);
        return object;
    }
    for (const Instance& instance : instances_) {
        if (instance.binding == binding)
            return instance.object;
    }
    std::shared_ptr<void> object = binding->create(asked);
    instances_.push_back({binding, object});
    return object;
}

void Scope::Remember(const std::shared_ptr<void>& object, Detail::EndLife endLife)
{
    if (!endLife)
        return;
    // Expired entries are cleared only when the vector would have to grow, not on every call.
    if (handed_.size() == handed_.capacity())
        std::erase_if(handed_, [](const Handed& handed) { return handed.object.expired(); });
    handed_.push_back({object, endLife});
}

void Scope::FailMissing(const char* request)
{
    throw MissingBindingException(QStringLiteral("nothing is bound for ") + QString::fromUtf8(request));
}

}  // namespace Norvane::Base
