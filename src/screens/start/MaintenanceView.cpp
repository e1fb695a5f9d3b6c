/*
 * Fills the texts of the maintenance screen once, in the player's language, and then asks in a
 * loop whether the servers are back. Construct must come before Start, since the loop uses the
 * clock, the random source, the repository and the navigation that are resolved there. Each round
 * waits a random time, then HasEnded turns the repository's answer, or its failure, into yes or
 * no. The first yes ends the loop and leads back to the start of the app.
 */
#include "screens/start/MaintenanceView.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "base/random/Random.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/maintenance/IMaintenanceRepository.h"
#include "domain/persistentdata/LanguagePersistentRepository.h"
#include "screens/start/StartPlaces.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Start {

namespace {

// All clients ask at different times.
constexpr int soonest = 40;
// Both bounds are in seconds, and every wait is drawn anew between them, so clients that once
// asked together drift apart again.
constexpr int latest = 120;

}  // namespace

void MaintenanceView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    maintenance_ = scope.Resolve<Domain::Maintenance::IMaintenanceRepository>();
    time_ = scope.Resolve<Domain::Utils::TimeService>();
    random_ = scope.Resolve<Base::Random>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    const QString chosen =
        scope.Resolve<Domain::PersistentData::LanguagePersistentRepository>()->Data().Language.Value();
    // The player's own choice goes first. The service's current language steps in only while
    // nothing has been chosen, which shows as an empty string.
    SetTexts(chosen.isEmpty() ? scope.Resolve<Domain::Localization::ILocalizationService>()->GetCurrentLanguageIso2()
                              : chosen);
}

void MaintenanceView::SetTexts(const QString& language)
{
    // Codes are compared exactly: "fr" gets French, while "fr-CA", "FR" or an unknown language
    // ends in the English branch.
    if (language == u"es") {
        SetTitleText(QStringLiteral("MANTENIMIENTO DEL SERVICIO"));
        SetMessageText(
            QStringLiteral("¡Agárrate, pirata! Nuestros servidores se están actualizando con nuevos elementos, ¡solo "
                           "para ti! Vuelve verlo pronto."));
    } else if (language == u"fr") {
        SetTitleText(QStringLiteral("MAINTENANCE DU SERVEUR"));
        SetMessageText(
            QStringLiteral("Accrochez-vous, Pirate. Nos serveurs sont mis à jour avec des trucs tout neufs, juste pour "
                           "vous!  Veuillez revenir bientôt."));
    } else if (language == u"pt") {
        SetTitleText(QStringLiteral("MANUTENÇÃO DO SERVIDOR"));
        SetMessageText(
            QStringLiteral("Aguente firme, pirata! Os nossos servidores estão sendo atualizados com coisas novinhas só "
                           "para você! Retorne em breve."));
    } else if (language == u"ar") {
        SetTitleText(QStringLiteral("صيانة النظام"));
        SetMessageText(QStringLiteral("انتظر قليلاً أيها القرصان, يتم تحديث خوادمنا بأشياء جديدة تماماً! تأكد بعد قليل"));
    } else {
        SetTitleText(QStringLiteral("SERVER MAINTENANCE"));
        SetMessageText(
            QStringLiteral("Hang tight, Pirate. Our servers are updating with brand new stuff, just for you! Check "
                           "back soon."));
    }
}

Base::Task<> MaintenanceView::WaitForTheEnd()
{
    for (bool hasEnded = false; !hasEnded;) {
        // The wait comes before the question, so even the first one is asked only after a delay.
        co_await time_->GetClock()->Delay(std::chrono::seconds(random_->Next(soonest, latest)));
        hasEnded = co_await HasEnded();
    }
    co_await navigation_->BeginAnewAt(Places::appStart);
}

Base::Task<bool> MaintenanceView::HasEnded()
{
    // A failed request counts as "not yet": the exception stops here, because if it left HasEnded
    // it would end the loop and the player would stay on this screen.
    try {
        const auto answer = co_await maintenance_->GetMaintenance();
        co_return answer.timestamp == -1;  // a later time is the next one: this one has not ended
    } catch (const Base::Exception& error) {
        Base::Log::Info(QStringLiteral("still no answer: ") + error.Message());
    }
    co_return false;
}

}  // namespace Norvane::UI::Start

#include "moc_MaintenanceView.cpp"
