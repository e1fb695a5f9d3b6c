/*
 * Collects the game's texts for one language from the localization files in the program's
 * resources, keeping the nesting of their groups.
 */
#include "standin/Texts.h"

#include "base/json/Serialization.h"
#include "standin/Configuration.h"

#include <QDir>

namespace Norvane::Standin {

namespace {

/// A text is an object of its languages; all around it are groups.
Base::Json InLanguage(const Base::Json& texts, const std::string& language)
{
    Base::Json chosen = Base::Json::object();
    for (const auto& [name, entry] : texts.items()) {
        if (!entry.is_object())
            throw Base::JsonException(QString::fromStdString(name) + QStringLiteral(" does not say in which language"));
        // An entry with the language among its keys is a text and gives that value; any other is
        // searched as a group. Groups that yield nothing are left out.
        if (const auto text = entry.find(language); text != entry.end())
            chosen[name] = *text;
        else if (Base::Json group = InLanguage(entry, language); !group.empty())
            chosen[name] = std::move(group);
    }
    return chosen;
}

}  // namespace

Base::JsonValue TextsIn(const QString& language)
{
    Base::Json all = Base::Json::object();
    for (const QString& file : QDir(QStringLiteral(":/standin/localizations")).entryList()) {
        const Base::JsonValue texts = Base::ParseJson(ReadData(QStringLiteral("localizations/") + file));
        // Replaces whole entries at the top level, so of two files with the same top group the
        // later one wins.
        all.update(InLanguage(texts.Get(), language.toStdString()));
    }
    return all;
}

}  // namespace Norvane::Standin
