/*
 * Switches the game between languages and puts texts, numbers, dates and durations into the form
 * of the current one. SetLanguage takes a language's texts from the cache or downloads them, then
 * replaces texts_ and currentLocale_, which the formatting methods read. A download is kept in two
 * shapes: a typed tree for code that knows the field, and a flat table for lookups by key path.
 * Separators and date forms follow currentLocale_, not the texts in use.
 */
#include "application/localization/LocalizationService.h"

#include "application/localization/Cultures.h"
#include "base/json/Serialization.h"
#include "base/text/CompositeFormat.h"
#include "domain/core/exceptions/DomainException.h"
#include "domain/localization/LocalizationSchema.h"

#include <QHash>
#include <QLocale>

namespace Norvane::Application::Localization {

using Domain::Localization::Locale;
using Domain::Localization::LocalizationSchema;

namespace {

const QString missingKey = QStringLiteral("MISSING KEY");

template <class T>
constexpr bool isMap = requires(T map)
{
    map.Find(QString());
};

// An empty group stands for the root and adds no leading slash: DAY in TIMERS gives TIMERS/DAY,
// while a name at the root stays as it is.
QString PathOf(const QString& group, const char* name)
{
    return group.isEmpty() ? QString::fromUtf8(name) : group + QLatin1Char('/') + QString::fromUtf8(name);
}

/// Gives every text its own key path. The walk through a group ends at its first map.
template <class Group>
void CreateKeys(Group& group, const QString& path)
{
    // Each call has its own flag, so a map inside a subgroup ends the walk of that subgroup alone,
    // and the enclosing group goes on.
    bool isOver = false;
    Group::VisitMembers([&]<class Owner, class T>(const char* name, T Owner::*member) {
        isOver = isOver || isMap<T>;
        if (isOver)
            return;
        if constexpr (std::is_same_v<T, QString>)
            group.*member = PathOf(path, name);
        else if constexpr (!isMap<T>)
            CreateKeys(group.*member, PathOf(path, name));
    });
}

// Builds paths by the same rule as CreateKeys, so a path from Keys() finds its text when the JSON
// names match the field names. Nulls and arrays are left out and later count as missing keys.
void CollectTexts(const Base::Json& group, const QString& path, QHash<QString, QString>& texts)
{
    for (const auto& [name, entry] : group.items()) {
        if (entry.is_object())
            CollectTexts(entry, PathOf(path, name.c_str()), texts);
        else if (entry.is_primitive() && !entry.is_null())
            texts.insert(PathOf(path, name.c_str()), Base::FromJson<QString>(entry));
    }
}

// Throws ArgumentException for what is not a known two-letter code. The region is the device's,
// not the language's: es on a device set to en_GB gives es with GB. US is used where the system
// names no two-letter region.
Locale LocaleOf(const QString& language)
{
    if (language.size() != 2)
        throw Base::ArgumentException(QStringLiteral("Language must be a 2-letter ISO language code"));
    const QLocale known(language);
    // Qt falls back to another locale for a code it does not know, so the name it settled on must
    // begin with the code that was asked for.
    if (known.language() == QLocale::C || known.name().section(QLatin1Char('_'), 0, 0) != language.toLower())
        throw Base::ArgumentException(QStringLiteral("the language is not known: ") + language);
    const QString region = QLocale::system().name().section(QLatin1Char('_'), 1, 1);
    return {language.toLower(), region.size() == 2 ? region : QStringLiteral("US")};
}

}  // namespace

/// One language's texts.
struct LocalizationService::Texts {
    LocalizationSchema tree;
    QHash<QString, QString> byKey;
};

// texts_ starts as an empty set rather than null, so texts can be asked for before the first
// SetLanguage. GetCurrentLanguageIso2 reads no member, so it may run while the members are still
// being set up.
LocalizationService::LocalizationService(std::shared_ptr<Domain::Localization::ILocalizationRepository> repository,
                                         std::function<void(const QString&)> rememberLanguage)
    : repository_(std::move(repository)),
      rememberLanguage_(std::move(rememberLanguage)),
      currentLocale_(LocaleOf(LocalizationService::GetCurrentLanguageIso2())),
      texts_(std::make_shared<const Texts>())
{
}

const LocalizationSchema& LocalizationService::Localizations() const { return texts_->tree; }

// Has the shape of Localizations(), but the text fields that CreateKeys reaches hold their own key
// paths. Built on the first call and shared by all instances, as it depends on no language.
const LocalizationSchema& LocalizationService::Keys() const
{
    static const LocalizationSchema keys = [] {
        LocalizationSchema tree;
        CreateKeys(tree, {});
        return tree;
    }();
    return keys;
}

Base::Task<std::shared_ptr<const LocalizationService::Texts>> LocalizationService::Download(QString language)
{
    const Domain::Localization::ILocalizationRepository::LocalizationRequest request{
        LocaleOf(language).LanguageIso2Letter, {}};
    const auto response = co_await repository_->GetLocalizations(request);
    const auto texts = std::make_shared<Texts>();
    texts->tree = Base::FromJson<LocalizationSchema>(response.value);
    CollectTexts(response.value.Get(), {}, texts->byKey);
    co_return texts;
}

Base::Task<> LocalizationService::SetLanguage(QString language)
{
    Base::Log::Info(QStringLiteral("Changing language to ") + language);
    std::shared_ptr<const Texts> texts;
    // The cache goes by the language as requested, even when the texts under it are those of the
    // device language, so a refused language is not asked for again.
    if (const auto cached = cache_.find(language); cached != cache_.end()) {
        texts = cached->second;
    } else {
        // co_await is not allowed inside a catch block, so the handlers only note the refusal and
        // the second download follows them. Other exceptions reach the caller with the current
        // texts and language unchanged.
        bool isRefused = false;
        try {
            texts = co_await Download(language);
        } catch (const Base::ArgumentException&) {
            isRefused = true;
        } catch (const Domain::Core::Exceptions::DomainException&) {
            isRefused = true;
        }
        if (isRefused)
            texts = co_await Download(GetCurrentLanguageIso2());
        texts = cache_.emplace(language, texts).first->second;  // another switch may have brought it meanwhile
    }
    // Texts and locale are replaced before onLanguageChanged_ is set, so its subscribers already
    // read the new ones. If LocaleOf throws, the old locale stays, and neither the subscribers nor
    // rememberLanguage_ hear of the language.
    try {
        texts_ = texts;
        currentLocale_ = LocaleOf(language);  // fails for what is no language; the texts are there all the same
        onLanguageChanged_ = language;
        rememberLanguage_(language);
    } catch (...) {
        Base::Log::Exception(std::current_exception());
    }
}

QString LocalizationService::GetLocalizedLanguageName(const QString& iso2) const
{
    if (iso2 == u"es")
        return QStringLiteral("Español");
    if (iso2 == u"en")
        return QStringLiteral("English");
    if (iso2 == u"fr")
        return QStringLiteral("Français");
    if (iso2 == u"pt")
        return QStringLiteral("Português");
    if (iso2 == u"ar")
        return QStringLiteral("العربية");
    return QStringLiteral("not implemented");
}

QString LocalizationService::GetLocalizedTextByKey(const QString& key, const QVariantList& args) const
{
    const auto text = texts_->byKey.constFind(key);
    return text == texts_->byKey.constEnd() ? missingKey : GetLocalizedText(*text, args);
}

QString LocalizationService::GetLocalizedText(const QString& value, const QVariantList& args) const
{
    if (value.isNull())
        return missingKey;
    try {
        return Base::Format(value, args);
    } catch (const Base::FormatException&) {
        return value + QStringLiteral("_NOT_ENOUGH_ARGS");
    }
}

QString LocalizationService::GetLocalizedCurrency(double amount) const
{
    const Culture& culture = CultureOf(currentLocale_.LanguageIso2Letter);
    // Whole cents let the rounding carry: 1.999 becomes 200 cents, so 2 and 00, while 0.05 becomes
    // 5 cents, padded to 05. The sign is dropped here and put before the whole currency form at
    // the end.
    const qint64 cents = qRound64(std::abs(amount) * 100);
    const QString number = Base::Grouped(cents / 100, culture.groupSeparator) + culture.decimalSeparator +
                           QStringLiteral("%1").arg(cents % 100, 2, 10, QLatin1Char('0'));
    return (amount < 0 ? QStringLiteral("-") : QString()) + culture.currencyForm.arg(number);
}

QString LocalizationService::GetLocalizedAmount(qint64 amount) const
{
    return Base::Grouped(amount, CultureOf(currentLocale_.LanguageIso2Letter).groupSeparator);
}

QString LocalizationService::GetDecimalSeparator() const
{
    return CultureOf(currentLocale_.LanguageIso2Letter).decimalSeparator;
}

QString LocalizationService::GetLocalizedDate(const QDateTime& date) const
{
    return QLocale::c().toString(date, CultureOf(currentLocale_.LanguageIso2Letter).dateForm);
}

QString LocalizationService::GetLocalizedLifetime(qint64 seconds) const
{
    const Domain::Localization::Timers& words = texts_->tree.TIMERS;
    // Only the largest unit that is not zero is said: 93784 s is 1 day, 2 hours, 3 minutes and 4
    // s, and gives the day alone. Less than a minute gives 0 minutes.
    const qint64 days = seconds / 86400;
    const qint64 hours = seconds / 3600 % 24;
    const qint64 minutes = seconds / 60 % 60;
    const auto say = [this](qint64 count, const QString& one, const QString& many) {
        return QStringLiteral("%1 %2").arg(count).arg(WordAfter(count, one, many));
    };
    if (days != 0)
        return say(days, words.DAY, words.DAYS);
    if (hours != 0)
        return say(hours, words.HOUR, words.HOURS) + QLatin1Char(' ');
    return say(minutes, words.MINUTE, words.MINUTES);
}

QString LocalizationService::GetCurrentLanguageIso2() const
{
    switch (QLocale::system().language()) {
    case QLocale::Arabic: return QStringLiteral("ar");
    case QLocale::French: return QStringLiteral("fr");
    case QLocale::Portuguese: return QStringLiteral("pt");
    case QLocale::Spanish: return QStringLiteral("es");
    default: return QStringLiteral("en");
    }
}

}  // namespace Norvane::Application::Localization
