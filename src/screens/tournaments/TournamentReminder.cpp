/*
 * Keeps the flags isOffered and isSet in step with the stored reminders of one tournament, and
 * sets reminders when the player asks. Look reads both flags again once a second, as well as after
 * a new tournament or a request. Enable goes through the permission first and sets the reminders
 * afterwards.
 */
#include "screens/tournaments/TournamentReminder.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "base/time/Clock.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/tournaments/TournamentReminders.h"
#include "screens/bonuses/RemindersOffer.h"

namespace Norvane::UI::Tournaments {

void TournamentReminder::Construct(Base::Scope& scope)
{
    reminders_ = scope.Resolve<Domain::Tournaments::TournamentReminders>();
    push_ = scope.Resolve<Domain::Notifications::IPushNotificationService>();
    permission_ = scope.Resolve<Bonuses::RemindersOffer>();
    Own(scope.Resolve<Domain::Localization::ILocalizationService>()->OnLanguageChanged().Skip(1).SafeSubscribe(
        [this] { SayAnew(); }));
    Own(scope.Resolve<Base::Clock>()->Every(std::chrono::seconds(1), [this] { Look(); }));
}

void TournamentReminder::SetTournament(const Domain::Tournaments::TournamentResponse& tournament)
{
    const bool isAnother = !tournament_ || tournament_->id != tournament.id;
    tournament_ = tournament;
    // Look comes before SayAnew, which relies on isSet: the flag must already belong to the new
    // tournament.
    Look();
    if (isAnother)
        SayAnew();
}

/// The reminders name the tournament in the language in which they were set.
void TournamentReminder::SayAnew()
{
    if (tournament_ && isSet())
        reminders_->Set(*tournament_);
}

void TournamentReminder::Look()
{
    if (!tournament_)
        return;
    SetIsOffered(reminders_->CanSet(*tournament_));
    SetIsSet(reminders_->AreSet(*tournament_));
}

Base::Task<> TournamentReminder::Enable()
{
    if (isAsking() || !tournament_)
        co_return;
    SetIsAsking(true);
    const Base::Finally end(*this, [this] { SetIsAsking(false); });
    // A copy, because SetTournament may replace tournament_ during the wait below; the reminders
    // belong to the tournament the player asked about.
    const auto tournament = *tournament_;
    try {
        co_await permission_->Enable();
    } catch (const Base::Exception& error) {
        Base::Log::Exception(error);
        co_return;
    }
    // The request can end without an error and still without consent, so the permission itself
    // decides.
    if (push_->IsPermissionGranted())
        reminders_->Set(tournament);
    Look();
}

}  // namespace Norvane::UI::Tournaments

#include "moc_TournamentReminder.cpp"
