#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "base/task/Task.h"

#include <QDateTime>
#include <QVariant>

namespace Norvane::Domain::Localization {

struct LocalizationSchema;

/// A language with its region: two-letter codes.
struct Locale {
    QString LanguageIso2Letter;
    QString RegionIso2Letter;
};

/// The texts of the current language, and everything that is written its way.
class ILocalizationService {
public:
    virtual ~ILocalizationService() = default;

    virtual Locale CurrentLocale() const = 0;
    virtual const LocalizationSchema& Localizations() const = 0;
    /// The same tree with the texts' own key paths for leaves.
    virtual const LocalizationSchema& Keys() const = 0;

    virtual Base::Task<> SetLanguage(QString language) = 0;
    virtual QString GetLocalizedLanguageName(const QString& iso2) const = 0;

    /// "MISSING KEY" when there is no such text.
    virtual QString GetLocalizedTextByKey(const QString& key, const QVariantList& args = {}) const = 0;
    /// Fills "{0}", "{1:N0}" and the like; a text that wants more arguments gets "_NOT_ENOUGH_ARGS" at its end.
    virtual QString GetLocalizedText(const QString& value, const QVariantList& args = {}) const = 0;

    virtual QString GetLocalizedCurrency(double amount) const = 0;
    virtual QString GetLocalizedAmount(qint64 amount) const = 0;
    virtual QString GetDecimalSeparator() const = 0;
    virtual QString GetLocalizedDate(const QDateTime& date) const = 0;
    virtual QString GetLocalizedLifetime(qint64 seconds) const = 0;
    /// Which of a unit's two words follows the number. In Arabic the one for many belongs to 3 to 10 alone.
    QString WordAfter(qint64 count, const QString& one, const QString& many) const
    {
        const qint64 rest = count % 100;
        const bool isMany = IsArabicLocale() ? rest >= 3 && rest <= 10 : count > 1;
        return isMany ? many : one;
    }

    /// The device's language, or "en".
    virtual QString GetCurrentLanguageIso2() const = 0;
    virtual bool IsArabicLocale() const = 0;

    /// The current language code at once, then every new one; empty until the first is set.
    virtual Base::Observable<QString> OnLanguageChanged() const = 0;
};

}  // namespace Norvane::Domain::Localization
