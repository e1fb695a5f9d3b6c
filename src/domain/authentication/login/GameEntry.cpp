/*
 * Turns a token into a running game, and gathers what a registration sends and reports. Enter
 * starts the session, fetches the user's data and then goes to the main screen, in that order.
 * ReportRegistration reads the user id from the user repository, so it belongs after a successful
 * Enter.
 */
#include "domain/authentication/login/GameEntry.h"

#include "domain/analytics/IAttributionService.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/authentication/IAuthenticationNavigator.h"
#include "domain/authentication/exceptions/SessionRefusal.h"
#include "domain/authentication/sessions/ISessionService.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Authentication::Login {

GameEntry::GameEntry(std::shared_ptr<Sessions::ISessionService> session,
                     std::shared_ptr<Users::ICurrentUserDataRepository> user,
                     std::shared_ptr<IAuthenticationNavigator> navigator,
                     std::shared_ptr<Localization::ILocalizationService> localization,
                     std::shared_ptr<Analytics::IAttributionService> attribution,
                     std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> analytics)
    : session_(std::move(session)),
      user_(std::move(user)),
      navigator_(std::move(navigator)),
      localization_(std::move(localization)),
      attribution_(std::move(attribution)),
      analytics_(std::move(analytics))
{
}

Base::Task<> GameEntry::Enter(QString token)
{
    // Only the token is filled in; the session's user id stays null.
    session_->StartSession({{token}, {}});
    try {
        co_await user_->FetchAllUserData();
        co_await navigator_->GoToMain();
    } catch (const Core::Exceptions::DomainException& refusal) {
        // Any other failure leaves the session started. The caller gets the error in both cases.
        if (Exceptions::IsSessionRefused(refusal))
            session_->EndSession();
        throw;
    }
}

GameEntry::Origin GameEntry::OriginOfPlayer() const
{
    return {localization_->CurrentLocale().LanguageIso2Letter, attribution_->AffiliateId(), attribution_->ReferralId()};
}

void GameEntry::ReportRegistration()
{
    // When there is no latest value, a default model stands in, and its userId is what both
    // services get.
    const QString userId = user_->Analytics().Latest().value_or(Analytics::AnalyticsModel()).userId;
    // Each service is given the user id before its event is sent, so keep this order.
    attribution_->SetUserId(userId);
    attribution_->SendEvent(QStringLiteral("af_complete_registration"));
    analytics_->SetUserId(userId);
    analytics_->SendEvent(QStringLiteral("register"));
}

}  // namespace Norvane::Domain::Authentication::Login
