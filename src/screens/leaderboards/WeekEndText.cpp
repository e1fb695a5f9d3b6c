/*
 * Picks one of two texts by the time left and fills in a clock or a number of days.
 */
#include "screens/leaderboards/WeekEndText.h"

#include "domain/localization/LocalizationSchema.h"

#include <QTime>

namespace Norvane::UI::Leaderboards {

void ShowWeekEnd(Widgets::LocalizedTMP& text, std::chrono::seconds left,
                 const Domain::Localization::ILocalizationService& localization)
{
    constexpr std::chrono::seconds day = std::chrono::days(1);
    const auto& keys = localization.Keys().LEADERBOARDS;
    // Below a day the seconds are added to midnight: 3725 gives 01:02:05.
    if (left < day)
        text.SetKey(keys.DESCRIPTION_EARNED_CHIPS_TIME_LEFT_HOURS,
                    {QTime(0, 0).addSecs(static_cast<int>(left.count())).toString(QStringLiteral("hh:mm:ss"))});
    else
        text.SetKey(keys.DESCRIPTION_EARNED_CHIPS_TIME_LEFT_DAYS,
                    {static_cast<int>((left + day - std::chrono::seconds(1)) / day)});
}

}  // namespace Norvane::UI::Leaderboards
