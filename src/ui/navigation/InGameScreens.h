#pragma once

#include <QStringList>

namespace Norvane::UI::Navigation {

/// Whether the player is in a match, on the way into one or just out of it, or in a tutorial, by the name of the
/// current controller. There the game does not offer him anything by itself.
inline bool IsInGame(const QString& controllerName)
{
    static const QStringList names = {QStringLiteral("Game"),
                                      QStringLiteral("Matchmaking"),
                                      QStringLiteral("DuelMatchmaking"),
                                      QStringLiteral("Domino"),
                                      QStringLiteral("TournamentDomino"),
                                      QStringLiteral("MatchSummary"),
                                      QStringLiteral("TournamentSummary"),
                                      QStringLiteral("Rematch"),
                                      QStringLiteral("SinglePlayerGame"),
                                      QStringLiteral("SinglePlayerDomino"),
                                      QStringLiteral("Tutorial"),
                                      QStringLiteral("TutorialMatchSummary"),
                                      QStringLiteral("TutorialPicker")};
    return names.contains(controllerName);
}

}  // namespace Norvane::UI::Navigation
