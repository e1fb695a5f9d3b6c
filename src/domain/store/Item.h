#pragma once

#include "base/json/Json.h"
#include "base/json/Record.h"

#include <vector>

namespace Norvane::Domain::Store {

/// An item of the store, of a gift or of a level's rewards, as the server sends it.
struct Item {
    QString id;
    QString type;
    QString durability;
    Base::JsonValue data;
    int amount = 0;
    qint64 lifeTime = 0;
    std::vector<Item> items;
    QString targetGame;
    bool giftOnly = false;
    NORVANE_RECORD(Item, id, type, durability, data, amount, lifeTime, items, targetGame, giftOnly)
};

}  // namespace Norvane::Domain::Store
