/*
 * Fills the strip over the table from the game's configuration: limit, mode, kind, team labels and
 * one place for each game of the match.
 */
#include "game/presentation/GameTopBar.h"

#include "game/presentation/MatchPlaces.h"

namespace Norvane::Games::Tessellar {

void GameTopBar::OnInit(const Domain::Domino::DominoInfo& configuration, const QString& kind)
{
    const auto text = [this](const char* key) {
        return localization_->GetLocalizedTextByKey(QString::fromLatin1(key));
    };
    SetMaxScore(configuration.gamePoints);
    // A mode that is none of these three shows an empty label.
    SetMode(configuration.mode == u"all_fives" ? text("ALL_FIVES")
            : configuration.mode == u"draw"    ? text("DRAW")
            : configuration.mode == u"block"   ? text("BLOCK")
                                               : QString());
    SetKind(localization_->GetLocalizedTextByKey(kind));
    // More than two players means teams, so the labels change from "me" and "opponent" to "us" and
    // "them".
    const bool teams = configuration.players.count > 2;
    SetUsLabel(text(teams ? "DOMINO/US" : "DOMINO/ME"));
    SetThemLabel(text(teams ? "DOMINO/THEM" : "MATCHMAKING/OPPONENT"));
    SetMatchPoints(MatchPlaces(configuration.matchPoints, 0, 0));
}

void GameTopBar::SetMatchScore(int us, int them)
{
    // The number of places is taken from the present list, so OnInit must have set it first.
    SetMatchPoints(MatchPlaces(static_cast<int>(matchPoints().size()), us, them));
}

}  // namespace Norvane::Games::Tessellar

#include "moc_GameTopBar.cpp"
