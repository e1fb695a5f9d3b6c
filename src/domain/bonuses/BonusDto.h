/*
 * Carries the bonus sections as raw JSON values, so this record needs no knowledge of what is in
 * them. VisitMembers pairs each key with a pointer to its member for the visitor to use. A new
 * section needs both a field and a line there.
 */
#pragma once

#include "base/json/Json.h"
#include "base/json/Record.h"

namespace Norvane::Domain::Bonuses {

/// The states of all bonuses. Each section is its own feature's record.
struct BonusDto {
    Base::JsonValue adminBonus;
    Base::JsonValue socialProgressiveBonus;
    Base::JsonValue videoBonus;
    Base::JsonValue cashback;
    Base::JsonValue videoShopChips;
    Base::JsonValue videoDeltaBanner;
    Base::JsonValue stampCard;
    Base::JsonValue registrationAdventBonus;
    Base::JsonValue levelUpReward;

    template <class Visitor>
    static void VisitMembers(Visitor&& visit)
    {
        visit("adminBonus", &BonusDto::adminBonus);
        visit("socialProgressive", &BonusDto::socialProgressiveBonus);
        // Key and member have different names here, as in the line above, so neither can be
        // derived from the other.
        visit("progressiveRewardedVideos", &BonusDto::videoBonus);
        visit("cashback", &BonusDto::cashback);
        visit("videoShopChips", &BonusDto::videoShopChips);
        visit("videoDeltaBanner", &BonusDto::videoDeltaBanner);
        visit("stampCard", &BonusDto::stampCard);
        visit("registrationAdventBonus", &BonusDto::registrationAdventBonus);
        visit("levelUpReward", &BonusDto::levelUpReward);
    }
};

}  // namespace Norvane::Domain::Bonuses
