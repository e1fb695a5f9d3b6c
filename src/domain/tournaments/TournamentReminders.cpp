/*
 * Turns a tournament's active hours into numbered reminders for the push service. CanSet, AreSet
 * and Set each build the list anew through RemindersOf, from the server's time and the
 * tournament's id, and nothing is kept here between calls. A number depends on the id and the
 * period's place in the list, which is how AreSet finds again what Set has scheduled.
 */
#include "domain/tournaments/TournamentReminders.h"

#include "base/json/Serialization.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/tournaments/TournamentViewPayload.h"
#include "domain/utils/TimeService.h"

#include <algorithm>
#include <limits>

namespace Norvane::Domain::Tournaments {

namespace {

constexpr int before = 5 * 60;

/// The tournament's number, from the digits before its id's first hyphen.
int NumberOf(const QString& tournamentId)
{
    QString digits;
    // "12-ab" gives 12 and "a7b-x" gives 7. Without a hyphen, with no digit before it, or with
    // more than an int can hold, the number is 1.
    if (const qsizetype hyphen = tournamentId.indexOf(QLatin1Char('-')); hyphen > 0) {
        for (const QChar c : tournamentId.left(hyphen)) {
            if (c >= u'0' && c <= u'9')
                digits += c;
        }
    }
    bool isNumber = false;
    const int number = digits.toInt(&isNumber);
    return isNumber ? number : 1;
}

/// The game's other reminders keep theirs.
int FreeId(qint64 id)
{
    using namespace Notifications::PushNotificationId;
    constexpr int away = 100'000;
    // An id within either range moves up by 100,000; the second range begins just after inactivity
    // itself.
    const bool isTaken = (id >= socialBonus && id <= stampCard) || (id > inactivity && id <= inactivity + 366);
    return static_cast<int>(isTaken ? id + away : id);
}

}  // namespace

TournamentReminders::TournamentReminders(std::shared_ptr<Notifications::IPushNotificationService> push,
                                         std::shared_ptr<Localization::ILocalizationService> localization,
                                         std::shared_ptr<Utils::TimeService> time)
    : push_(std::move(push)), localization_(std::move(localization)), time_(std::move(time))
{
}

std::vector<TournamentReminders::Reminder> TournamentReminders::RemindersOf(const TournamentResponse& tournament) const
{
    std::vector<Reminder> reminders;
    qint64 id = NumberOf(tournament.id);
    for (const auto& period : tournament.info.tileData.poolSettings.activeHours) {
        // For a period from 1000 and a server time of 400, this is 1000 - 400 - 300 = 300 seconds.
        // From 700 on nothing is left to wait for, and the period gets no reminder.
        const qint64 seconds = period.from - time_->GetServerTimeS() - before;
        // The upper bound keeps the cast to int from changing the value.
        if (seconds > 0 && seconds <= std::numeric_limits<int>::max())
            reminders.push_back({FreeId(id), static_cast<int>(seconds)});
        // Counts skipped periods too, so that a later period keeps its number once the earlier
        // ones have passed.
        ++id;
    }
    return reminders;
}

bool TournamentReminders::CanSet(const TournamentResponse& tournament) const
{
    const auto& periods = tournament.info.tileData.poolSettings.activeHours;
    // One skipped period makes the sizes differ, so each start must lie more than five minutes
    // ahead. Without the check for empty, no periods at all would pass as 0 == 0.
    return !periods.empty() && RemindersOf(tournament).size() == periods.size();
}

bool TournamentReminders::AreSet(const TournamentResponse& tournament) const
{
    const auto reminders = RemindersOf(tournament);
    // An empty list gives true; CanSet is false in that case.
    return std::all_of(reminders.begin(), reminders.end(),
                       [this](const Reminder& reminder) { return push_->IsNotificationScheduled(reminder.id); });
}

void TournamentReminders::Set(const TournamentResponse& tournament) const
{
    // previousNavigation stays TOURNAMENTS, so HandleTournamentPayloadUseCase neither reports a
    // match nor shows an advertisement for a payload that came from a reminder.
    TournamentViewPayload payload;
    payload.tournamentId = tournament.id;
    payload.forceUpdateData = true;
    const QString title =
        TextIn(tournament.info.tileData.tournamentTitle, localization_->CurrentLocale().LanguageIso2Letter,
               QStringLiteral("MISSING LOCALIZATION"));
    for (const Reminder& reminder : RemindersOf(tournament)) {
        push_->ScheduleNotification({.type = Notifications::PushNotificationType::Tournament,
                                     .seconds = reminder.seconds,
                                     .id = reminder.id,
                                     .payload = QString::fromUtf8(Base::ToJsonText(payload)),
                                     .argument = title});
    }
}

}  // namespace Norvane::Domain::Tournaments
