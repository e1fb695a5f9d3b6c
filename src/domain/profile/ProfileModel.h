/*
 * Holds a player's full profile as it is exchanged in JSON, inventory included, and can cut it
 * down to the short card used elsewhere. The card is always made with false for online, as the
 * profile does not carry that state.
 */
#pragma once

#include "domain/gamesetup/player/SimpleProfile.h"
#include "domain/store/Item.h"

namespace Norvane::Domain::Profile {

struct InventoryItem {
    Store::Item item;
    NORVANE_RECORD(InventoryItem, item)
};

struct Inventory {
    std::vector<InventoryItem> items;
    bool dirty = false;
    NORVANE_RECORD(Inventory, items, dirty)
};

/// A player's full profile.
struct ProfileModel {
    Username username;
    int level = 0;
    QString id;
    QString avatar;  ///< the picture's name on the content server
    QString status;
    // No value means that the age is not given; do not read it as 0.
    std::optional<int> age;
    std::optional<qint64> phone;
    QString sex;
    Membership::Membership vip;
    std::optional<bool> isIdentityVerified;
    Inventory inventory;
    NORVANE_RECORD(ProfileModel, username, level, id, avatar, status, age, phone, sex, vip, isIdentityVerified,
                   inventory)

    GameSetup::Player::SimpleProfile ToSimpleProfile() const { return {id, username, vip, level, avatar, false, {}}; }
};

}  // namespace Norvane::Domain::Profile
