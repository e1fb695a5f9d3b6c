/*
 * Translates a gift into the map that the layout draws. LooksOf() chooses the kind and the text by
 * the item type, while the amount, and for chips also the giver, chooses the picture.
 */
#include "screens/bonuses/GiftLooks.h"

#include "domain/localization/ILocalizationService.h"
#include "ui/widgets/rewards/BoosterPicture.h"

#include <algorithm>

namespace Norvane::UI::Bonuses {

using Domain::Generic::Reward::ItemType;

namespace {

/// The more there is, the higher the heap: each is for as much as its step.
int HeapOf(qint64 amount, std::initializer_list<qint64> steps)
{
    // Counts the steps that lie below the amount, so a step belongs to the lower heap: with steps
    // of 500 and 1000, 500 gives 0 and 501 gives 1.
    return static_cast<int>(std::lower_bound(steps.begin(), steps.end(), amount) - steps.begin());
}

QString ChipsPicture(const std::optional<qint64>& amount, Giver giver)
{
    constexpr int middle = 2;
    constexpr int beyond = 6;
    int heap = middle;
    // The house uses every other picture: up to 5000 is chips-2, up to 25000 chips-4, and more is
    // chips-6.
    if (giver == Giver::House)
        heap = 1 + 2 * HeapOf(amount.value_or(0), {5000, 25000});
    else if (amount)
        heap = HeapOf(*amount, {500, 1000, 1500, 2000, 3000, 10000});
    // Above 10000 the calendar falls back to the middle heap, chips-3, which it also shows for an
    // unknown amount.
    return QStringLiteral("bonuses/chips-%1").arg(1 + (heap == beyond ? middle : heap));
}

QString SkippiesPicture(const std::optional<qint64>& amount)
{
    constexpr int highest = 5;
    // An unknown amount gets the highest heap, skippies-6, just like one above 200.
    return QStringLiteral("bonuses/skippies-%1").arg(1 + (amount ? HeapOf(*amount, {10, 20, 50, 100, 200}) : highest));
}

QVariantMap Looks(const char* kind, const QString& picture, const QString& text)
{
    return {{QStringLiteral("kind"), QString::fromLatin1(kind)},
            {QStringLiteral("picture"), picture},
            {QStringLiteral("text"), text}};
}

}  // namespace

QVariantMap LooksOf(const Gift& gift, Giver giver, const Domain::Localization::ILocalizationService& texts)
{
    const qint64 amount = gift.amount.value_or(0);
    switch (gift.type) {
    case ItemType::ChipPack: return Looks("chips", ChipsPicture(gift.amount, giver), texts.GetLocalizedAmount(amount));
    case ItemType::SkippiesPack:
        return Looks("skippies", SkippiesPicture(gift.amount), texts.GetLocalizedAmount(amount));
    case ItemType::Booster:
        return Looks("booster", Widgets::BoosterPicture(gift.preview), texts.GetLocalizedLifetime(amount).trimmed());
    case ItemType::Vip: return Looks("vip", {}, texts.GetLocalizedLifetime(amount).trimmed());
    default: return {};
    }
}

}  // namespace Norvane::UI::Bonuses
