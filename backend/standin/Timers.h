#pragma once

#include "base/json/Record.h"

namespace Norvane::Standin {

/// Every span that the backend waits, in milliseconds. They can be changed while it runs and then hold for what begins
/// later.
struct Timers {
    int pingInterval = 25000;
    int pingTimeout = 20000;

    int autofill = 4000;     ///< a search with too few players gets bots after this time
    int waiting = 20000;     ///< for the players of a found room to take their seats
    int invitation = 90000;  ///< for a duel's guest
    int start = 1200;        ///< from the last player's arrival to the table
    int loading = 45000;     ///< for the players' tables to load
    int move = 20000;
    int moveGrace = 2000;   ///< what a move may be late, for the way here
    int timeBank = 60000;   ///< how long a bot keeps an absent player's seat, over the whole match
    int absence = 3000;     ///< what an absence costs of it at least
    int gameEnd = 5000;     ///< between the games of a longer match
    int summary = 30000;    ///< in which a rematch can be agreed on
    int closing = 1500;     ///< from a room's end to its removal
    int pacePercent = 100;  ///< of the pauses inside a match

    int bonusDay = 86400000;     ///< after which the free coins begin anew
    int coinPause = 1800000;     ///< between two coins of the trail
    int piggyCycle = 259200000;  ///< for a piggy bank to fill
    int piggySleep = 14400000;   ///< after it was broken
    int calendarDay = 86400000;  ///< between two days of a new player's calendar
    int stampCard = 604800000;   ///< for a stamp card to fill
    int payment = 60000;         ///< for a pending payment to arrive

    int chatter = 50000;  ///< between two things that the town says in a channel of the global chat
    NORVANE_RECORD(Timers, pingInterval, pingTimeout, autofill, waiting, invitation, start, loading, move, moveGrace,
                   timeBank, absence, gameEnd, summary, closing, pacePercent, bonusDay, coinPause, piggyCycle,
                   piggySleep, calendarDay, stampCard, payment, chatter)
};

}  // namespace Norvane::Standin
