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
constexpr int firstId = 100'000;  ///< the other reminders have small ones

/// A number of its own for each tournament, from the digits before its id's first hyphen.
int FirstIdOf(const QString& tournamentId)
{
    QString digits;
    if (const qsizetype hyphen = tournamentId.indexOf(QLatin1Char('-')); hyphen > 0) {
        for (const QChar c : tournamentId.left(hyphen)) {
            if (c >= u'0' && c <= u'9')
                digits += c;
        }
    }
    bool isNumber = false;
    const int id = digits.toInt(&isNumber);
    const bool leavesRoom = id < std::numeric_limits<int>::max() - 2 * firstId;
    return firstId + (isNumber && leavesRoom ? id : 1);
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
    int id = FirstIdOf(tournament.id);
    for (const auto& period : tournament.info.tileData.poolSettings.activeHours) {
        const qint64 seconds = period.from - time_->GetServerTimeS() - before;
        if (seconds > 0 && seconds <= std::numeric_limits<int>::max())
            reminders.push_back({id, static_cast<int>(seconds)});
        ++id;
    }
    return reminders;
}

bool TournamentReminders::CanSet(const TournamentResponse& tournament) const
{
    const auto& periods = tournament.info.tileData.poolSettings.activeHours;
    return !periods.empty() && RemindersOf(tournament).size() == periods.size();
}

bool TournamentReminders::AreSet(const TournamentResponse& tournament) const
{
    const auto reminders = RemindersOf(tournament);
    return std::all_of(reminders.begin(), reminders.end(),
                       [this](const Reminder& reminder) { return push_->IsNotificationScheduled(reminder.id); });
}

void TournamentReminders::Set(const TournamentResponse& tournament) const
{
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
