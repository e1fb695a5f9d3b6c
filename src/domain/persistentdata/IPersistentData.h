#pragma once

#include "base/json/Record.h"
#include "base/reactive/ReactiveProperty.h"

#include <functional>
#include <string_view>

namespace Norvane::Domain::PersistentData {

/// What every record of a local store shares. A record holds its values in reactive properties and names its file:
///
///     struct LanguagePersistentData : IPersistentData<LanguagePersistentData> {
///         static constexpr auto FileName = "LanguageData.json";
///         Base::ReactiveProperty<QString> Language;
///         NORVANE_RECORD_OF(IPersistentData, LanguagePersistentData, Language)
///     };
template <class Record>
struct IPersistentData {
    int Version = 1;
    NORVANE_RECORD(IPersistentData, Version)

    /// Carries over what can be kept from a file of another version: nothing, unless the record has its own.
    void Migrate(const Record&) {}

    /// Whether a change of that value saves the store by itself. A record with exceptions has its own.
    static constexpr bool IsAutoSaved(std::string_view) { return true; }

    void SetAutoSave(const std::function<void()>& saveAction)
    {
        ForEachValue([this, &saveAction](std::string_view name, const auto& value) {
            if (Record::IsAutoSaved(name))
                autoSave_.Add(value.SkipLatestValueOnSubscribe().SafeSubscribe(saveAction));
        });
    }

    /// Ends every subscription to the record's values.
    void Clear()
    {
        ForEachValue([](std::string_view, auto& value) { value.Dispose(); });
    }

private:
    template <class Visit>
    void ForEachValue(Visit visit)
    {
        Record::VisitMembers([this, &visit](const char* name, auto member) {
            auto& value = static_cast<Record*>(this)->*member;
            if constexpr (requires { value.SkipLatestValueOnSubscribe(); })
                visit(name, value);
        });
    }

    Base::CompositeDisposable autoSave_;
};

}  // namespace Norvane::Domain::PersistentData
