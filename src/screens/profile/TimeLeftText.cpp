/*
 * Searches the units from years down to hours for the first that is not zero, then for one to go
 * with it, and takes the words from the localization service.
 */
#include "screens/profile/TimeLeftText.h"

#include "domain/localization/ILocalizationService.h"

#include <algorithm>
#include <array>

namespace Norvane::UI::Profile {

QString TimeLeftText(const Domain::Utils::VipTimeSpanDeconstruct& span,
                     const Domain::Localization::ILocalizationService& localization, SecondUnit second)
{
    struct Unit {
        int count;
        const char* name;
    };
    const std::array<Unit, 4> units{
        {{span.years, "YEAR"}, {span.months, "MONTH"}, {span.days, "DAY"}, {span.hours, "HOUR"}}};
    const auto text = [&localization](const QString& name) {
        return localization.GetLocalizedTextByKey(QStringLiteral("TIMERS/") + name);
    };
    const auto say = [&](const Unit& unit) {
        const QString one = QLatin1String(unit.name);
        // The plural's key is the singular with an S, as in TIMERS/DAYS.
        const QString name = localization.WordAfter(unit.count, one, one + u'S');
        return QStringLiteral("%1 %2").arg(unit.count).arg(text(name));
    };
    const auto isThere = [](const Unit& unit) { return unit.count != 0; };
    const auto first = std::find_if(units.begin(), units.end(), isThere);
    // With all counts at zero there is nothing to dereference, so one hour is said.
    if (first == units.end())
        return say({1, "HOUR"});
    const auto next = std::find_if(first + 1, units.end(), isThere);
    // For 1 year, 0 months and 5 days, next is the days, not first + 1: NextOnly says the year
    // alone, NextThatIsThere both.
    if (next == units.end() || (second == SecondUnit::NextOnly && next != first + 1))
        return say(*first);
    return QStringLiteral("%1 %2 %3").arg(say(*first), text(QStringLiteral("AND")), say(*next));
}

}  // namespace Norvane::UI::Profile
