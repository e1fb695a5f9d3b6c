/*
 * Lets the consent platform put its question once per player, in a language it knows. StartCMP
 * remembers whom it asked last, and ClearLocalData forgets that together with the platform's own
 * data, so the same player can be asked again.
 */
#include "infrastructure/analytics/ConsentManagerService.h"

#include "base/log/Log.h"
#include "infrastructure/analytics/IConsentPlatform.h"

namespace Norvane::Infrastructure::Analytics {

void ConsentManagerService::StartCMP(const QString& userId, const QString& language)
{
    if (!platform_->IsThere()) {
        Base::Log::Info(QStringLiteral("[CMP] Failed to create instance."));
        return;
    }
    // Stores the new player and compares with the former one in a single step. A second call with
    // the same id therefore loads nothing.
    if (userId != std::exchange(asked_, userId))
        platform_->LoadMessage(userId, GetMessageLanguage(language));
}

void ConsentManagerService::ClearLocalData()
{
    if (asked_.isNull())
        Base::Log::Info(QStringLiteral("[CMP] ClearLocalData called before initialization."));
    if (platform_->IsThere())  // it may remember a player of an earlier run
        platform_->ClearAllData();
    asked_ = QString();
}

QString ConsentManagerService::GetMessageLanguage(const QString& isoCode)
{
    static const QStringList known{QStringLiteral("en"), QStringLiteral("fr"), QStringLiteral("es"),
                                   QStringLiteral("pt")};
    const QString code = isoCode.toLower();
    return known.contains(code) ? code : known.front();
}

}  // namespace Norvane::Infrastructure::Analytics
