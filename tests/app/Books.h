#pragma once

#include "app/LobbyEvening.h"

namespace Norvane::App {

/// Loads every list that the player can open: what is not loaded cannot be wrong.
void OpenEverything(LobbyEvening& evening);

/// Compares all that the game holds of the player (wallet, level, picture, bonuses, missions, inbox, friends, photos,
/// topics and private chats) with what the server says when it is asked anew. Gives each line that stands only in the
/// game's books ("game: ...") or only in the server's ("server: ...").
QStringList DifferencesFromServer(LobbyEvening& evening);

}  // namespace Norvane::App
