/*
 * Searches a room's tables for the player's seats and for free ones. The pointers returned lead
 * into the caller's own list, so they hold only while that list is neither changed nor destroyed.
 * First and last mean the position in the list, an order that FindPlayerTablesById keeps for the
 * two searches built on it.
 */
#include "domain/gamesetup/room/PlayRoomUtils.h"

#include <algorithm>

namespace Norvane::Domain::GameSetup::Room::Utils::PlayRoomUtils {

namespace {

bool Is(const std::optional<Player::PlayerModel>& player, const QString& playerId)
{
    return player && player->id == playerId;
}

bool IsActive(const std::optional<Player::PlayerModel>& player, const QString& playerId)
{
    return Is(player, playerId) && player->state != Player::EPlayerState::Inactive;
}

template <class Condition>
bool AnySeat(const Table::TableModel& table, Condition condition)
{
    return std::any_of(table.seats.begin(), table.seats.end(), condition);
}

// Taking the address of the dereferenced iterator gives the list's own element for forward and
// reverse searches alike.
template <class Iterator>
const Table::TableModel* Found(Iterator found, Iterator end)
{
    return found == end ? nullptr : &*found;
}

}  // namespace

const Table::TableModel* FindPlayerActiveTable(const QString& playerId, const Tables& tables)
{
    return Found(std::find_if(tables.begin(), tables.end(),
                              [&](const Table::TableModel& table) {
                                  return table.state != Table::ETableState::Ended &&
                                         AnySeat(table, [&](const Player::Seat& seat) {
                                             // The reservation counts only while nobody sits
                                             // there: once another player has the seat, it no
                                             // longer makes this table the player's.
                                             return IsActive(seat.player ? seat.player : seat.reserved, playerId);
                                         });
                              }),
                 tables.end());
}

const Table::TableModel* FindLastPlayerTable(const QString& playerId, const Tables& tables)
{
    // Searching from the back makes the first hit the last table. Ended tables count here, unlike
    // in FindPlayerActiveTable.
    return Found(std::find_if(tables.rbegin(), tables.rend(),
                              [&](const Table::TableModel& table) {
                                  return AnySeat(
                                      table, [&](const Player::Seat& seat) { return IsActive(seat.player, playerId); });
                              }),
                 tables.rend());
}

std::vector<const Table::TableModel*> FindPlayerTablesById(const QString& playerId, const Tables& tables)
{
    std::vector<const Table::TableModel*> found;
    for (const Table::TableModel& table : tables) {
        // Inactive players count too, and so does a reservation in a seat that somebody else has
        // taken. A table is added once, however many of its seats match.
        if (AnySeat(table,
                    [&](const Player::Seat& seat) { return Is(seat.reserved, playerId) || Is(seat.player, playerId); }))
            found.push_back(&table);
    }
    return found;
}

const Table::TableModel* FindLastTableByState(const QString& playerId, const Tables& tables, Table::ETableState state)
{
    const Table::TableModel* last = nullptr;
    for (const Table::TableModel* table : FindPlayerTablesById(playerId, tables)) {
        // There is no early exit, so a later match replaces an earlier one: with states Waiting,
        // Ended, Waiting, a search for Waiting gives the third table.
        if (table->state == state)
            last = table;
    }
    return last;
}

const Table::TableModel* GetRematchTable(const QString& playerId, const Tables& tables)
{
    const auto mine = FindPlayerTablesById(playerId, tables);
    // A single waiting table is the player's first match and gives null. With an ended table
    // followed by a waiting one, the second is returned; once that one leaves Waiting, the result
    // is null again.
    return mine.size() > 1 && mine.back()->state == Table::ETableState::Waiting ? mine.back() : nullptr;
}

const Player::Seat* GetFirstFreeSeat(const Table::TableModel& table)
{
    const auto seat = std::find_if(table.seats.begin(), table.seats.end(), [](const Player::Seat& candidate) {
        return !candidate.player && !candidate.reserved;
    });
    return seat == table.seats.end() ? nullptr : &*seat;
}

}  // namespace Norvane::Domain::GameSetup::Room::Utils::PlayRoomUtils
