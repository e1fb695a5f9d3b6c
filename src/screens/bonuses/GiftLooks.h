#pragma once

#include "domain/generic/reward/Reward.h"

#include <QVariantMap>

#include <optional>

namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Bonuses {

/// A thing that the house gives.
struct Gift {
    Domain::Generic::Reward::ItemType type = Domain::Generic::Reward::ItemType::ChipPack;
    std::optional<qint64> amount;  ///< or seconds, for what runs out
    QString preview;               ///< the path of its picture in the store; boosters only
};

/// What a heap of chips looks like depends on how much its giver is used to giving.
enum class Giver { Calendar, House };

/// {kind, picture, text} of chips, skippies, boosters and VIP days for the layout; empty for anything else.
QVariantMap LooksOf(const Gift& gift, Giver giver, const Domain::Localization::ILocalizationService& texts);

}  // namespace Norvane::UI::Bonuses
