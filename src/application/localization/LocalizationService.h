/*
 * Declares the service that holds the current language: its locale, its texts and the stream that
 * tells of a switch. After construction SetLanguage is the one method that changes this state; the
 * const methods read whatever it set last.
 */
#pragma once

#include "domain/localization/ILocalizationRepository.h"
#include "domain/localization/ILocalizationService.h"

#include <map>

namespace Norvane::Application::Localization {

class LocalizationService : public Domain::Localization::ILocalizationService, public Base::Owner {
public:
    /// `rememberLanguage` keeps the player's choice for the next start.
    LocalizationService(std::shared_ptr<Domain::Localization::ILocalizationRepository> repository,
                        std::function<void(const QString&)> rememberLanguage);
    // Called in the destructor's body, while the members still exist.
    ~LocalizationService() override { EndLife(); }

    Domain::Localization::Locale CurrentLocale() const override { return currentLocale_; }
    const Domain::Localization::LocalizationSchema& Localizations() const override;
    const Domain::Localization::LocalizationSchema& Keys() const override;
    // The coroutine needs its own copy of the language, which it still uses after a download has
    // suspended it.
    Base::Task<> SetLanguage(QString language) override;
    QString GetLocalizedLanguageName(const QString& iso2) const override;
    QString GetLocalizedTextByKey(const QString& key, const QVariantList& args) const override;
    QString GetLocalizedText(const QString& value, const QVariantList& args) const override;
    QString GetLocalizedCurrency(double amount) const override;
    QString GetLocalizedAmount(qint64 amount) const override;
    QString GetDecimalSeparator() const override;
    QString GetLocalizedDate(const QDateTime& date) const override;
    QString GetLocalizedLifetime(qint64 seconds) const override;
    QString GetCurrentLanguageIso2() const override;
    bool IsArabicLocale() const override { return currentLocale_.LanguageIso2Letter == u"ar"; }
    Base::Observable<QString> OnLanguageChanged() const override { return onLanguageChanged_; }

private:
    struct Texts;

    Base::Task<std::shared_ptr<const Texts>> Download(QString language);

    std::shared_ptr<Domain::Localization::ILocalizationRepository> repository_;
    std::function<void(const QString&)> rememberLanguage_;
    Domain::Localization::Locale currentLocale_;
    // Replaced as a whole and never null, so a reader finds one complete set of texts and needs no
    // check.
    std::shared_ptr<const Texts> texts_;
    // Entries are not removed, so a tree that Localizations() gave out by reference from one of
    // them stays valid after a later switch.
    std::map<QString, std::shared_ptr<const Texts>> cache_;
    Base::ReactiveProperty<QString> onLanguageChanged_{QStringLiteral("")};
};

}  // namespace Norvane::Application::Localization
