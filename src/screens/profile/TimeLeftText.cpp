#include "screens/profile/TimeLeftText.h"

#include "domain/localization/ILocalizationService.h"

#include <array>

namespace Norvane::UI::Profile {

QString TimeLeftText(const Domain::Utils::VipTimeSpanDeconstruct& span,
                     const Domain::Localization::ILocalizationService& localization)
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
    const auto say = [&text](const Unit& unit) {
        const QString name = QLatin1String(unit.name) + (unit.count > 1 ? QStringLiteral("S") : QString());
        return QStringLiteral("%1 %2").arg(unit.count).arg(text(name));
    };
    for (std::size_t i = 0; i < units.size(); ++i) {
        if (units[i].count == 0)
            continue;
        const bool hasNext = i + 1 < units.size() && units[i + 1].count != 0;
        return hasNext ? QStringLiteral("%1 %2 %3").arg(say(units[i]), text(QStringLiteral("AND")), say(units[i + 1]))
                       : say(units[i]);
    }
    return say({1, "HOUR"});
}

}  // namespace Norvane::UI::Profile
