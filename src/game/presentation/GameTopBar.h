#pragma once

#include "domain/domino/DominoInfo.h"
#include "domain/localization/ILocalizationService.h"
#include "ui/core/Value.h"

#include <QVariantList>

namespace Norvane::Games::Tessellar {

/// The strip over the table: what is played, both teams' scores, and the games that each has won.
class GameTopBar : public QObject {
    Q_OBJECT
    NORVANE_VALUE(QString, mode, SetMode)
    NORVANE_VALUE(QString, kind, SetKind)
    NORVANE_VALUE(int, maxScore, SetMaxScore)
    NORVANE_VALUE(QString, usLabel, SetUsLabel)
    NORVANE_VALUE(QString, themLabel, SetThemLabel)
    NORVANE_VALUE(int, usScore, SetUsScore)
    NORVANE_VALUE(int, themScore, SetThemScore)
    /// One for each game of the match: "us", "them" or "". None for a single game.
    NORVANE_VALUE(QVariantList, matchPoints, SetMatchPoints)

public:
    explicit GameTopBar(std::shared_ptr<Domain::Localization::ILocalizationService> localization)
        : localization_(std::move(localization))
    {
    }

    /// `kind` is a key path: training, duel, quick game ...
    void OnInit(const Domain::Domino::DominoInfo& configuration, const QString& kind);
    /// My team's games fill the places from the left, the others' from the right.
    void SetMatchScore(int us, int them);

private:
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
};

}  // namespace Norvane::Games::Tessellar
