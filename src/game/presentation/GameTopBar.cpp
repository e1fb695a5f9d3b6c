#include "game/presentation/GameTopBar.h"

namespace Norvane::Games::Tessellar {

void GameTopBar::OnInit(const Domain::Domino::DominoInfo& configuration, const QString& kind)
{
    const auto text = [this](const char* key) {
        return localization_->GetLocalizedTextByKey(QString::fromLatin1(key));
    };
    SetMaxScore(configuration.gamePoints);
    SetMode(configuration.mode == u"all_fives" ? text("ALL_FIVES")
            : configuration.mode == u"draw"    ? text("DRAW")
            : configuration.mode == u"block"   ? text("BLOCK")
                                               : QString());
    SetKind(localization_->GetLocalizedTextByKey(kind));
    const bool teams = configuration.players.count > 2;
    SetUsLabel(text(teams ? "DOMINO/US" : "DOMINO/ME"));
    SetThemLabel(text(teams ? "DOMINO/THEM" : "MATCHMAKING/OPPONENT"));
    QVariantList places;
    for (int i = 0; configuration.matchPoints > 2 && i < configuration.matchPoints; ++i)
        places.append(QString());
    SetMatchPoints(places);
}

void GameTopBar::SetMatchScore(int us, int them)
{
    QVariantList places = matchPoints();
    for (qsizetype i = 0; i < places.size(); ++i)
        places[i] = i < us ? QStringLiteral("us") : i >= places.size() - them ? QStringLiteral("them") : QString();
    SetMatchPoints(places);
}

}  // namespace Norvane::Games::Tessellar

#include "moc_GameTopBar.cpp"
