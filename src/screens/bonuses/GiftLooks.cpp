#include "screens/bonuses/GiftLooks.h"

#include "domain/localization/ILocalizationService.h"
#include "ui/widgets/rewards/BoosterPicture.h"

#include <algorithm>

namespace Norvane::UI::Bonuses {

using Domain::Generic::Reward::ItemType;

namespace {

/// The more there is, the higher the pile.
QString Pile(const char* name, qint64 amount, const std::array<qint64, 5>& steps)
{
    const auto step = std::lower_bound(steps.begin(), steps.end(), amount);
    return QStringLiteral("bonuses/%1-%2").arg(QLatin1String(name)).arg(step - steps.begin() + 1);
}

QVariantMap Looks(const char* kind, const QString& picture, const QString& text)
{
    return {{QStringLiteral("kind"), QString::fromLatin1(kind)},
            {QStringLiteral("picture"), picture},
            {QStringLiteral("text"), text}};
}

}  // namespace

QVariantMap LooksOf(const Gift& gift, const Domain::Localization::ILocalizationService& texts)
{
    const qint64 amount = gift.amount.value_or(0);
    switch (gift.type) {
    case ItemType::ChipPack:
        return Looks("chips", Pile("chips", amount, {100, 500, 1000, 2000, 5000}), texts.GetLocalizedAmount(amount));
    case ItemType::SkippiesPack:
        return Looks("skippies", Pile("skippies", amount, {1, 10, 20, 50, 100}), texts.GetLocalizedAmount(amount));
    case ItemType::Booster:
        return Looks("booster", Widgets::BoosterPicture(gift.preview), texts.GetLocalizedLifetime(amount).trimmed());
    case ItemType::Vip: return Looks("vip", {}, texts.GetLocalizedLifetime(amount).trimmed());
    default: return {};
    }
}

}  // namespace Norvane::UI::Bonuses
