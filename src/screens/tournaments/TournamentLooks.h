#pragma once

#include "domain/services/image/IImageService.h"
#include "domain/tournaments/Tournament.h"
#include "ui/core/Widget.h"

#include <QColor>

namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Tournaments {

/// What every screen shows of a tournament: its name, its game, its prize and its picture. It follows the language.
class TournamentLooks : public Widget {
    Q_OBJECT
    NORVANE_VALUE(QString, title, SetTitle)
    // Key paths.
    NORVANE_VALUE(QString, gameMode, SetGameMode)
    NORVANE_VALUE(QString, playerCount, SetPlayerCount)
    NORVANE_VALUE(QString, prize, SetPrize)
    /// The prize is a sum of coins, else something in words.
    NORVANE_VALUE(bool, isPrizeMoney, SetIsPrizeMoney)
    /// What comes with the coins.
    NORVANE_VALUE(QString, extraPrize, SetExtraPrize)
    NORVANE_VALUE(QString, rules, SetRules)
    /// The picture lies on the colour, as soon as it has come.
    NORVANE_VALUE(QColor, color, SetColor)
    NORVANE_VALUE(QImage, image, SetImage)
    /// The picture is the sponsor's, not the tournament's own.
    NORVANE_SETTING(bool, isSponsored, SetIsSponsored)
    /// Stands for what the server does not say in the player's language.
    NORVANE_SETTING(QString, missingText, SetMissingText)

public:
    using Tournament = Domain::Tournaments::TournamentResponse;

    explicit TournamentLooks(QQuickItem* parent = nullptr) : Widget(parent)
    {
        SetMissingText(QStringLiteral("MISSING LOCALIZATION"));
    }

    void Construct(Base::Scope& scope) override;

    void SetTournament(const Tournament& tournament);

private:
    void Write();
    void LoadImage(const QString& url);

    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Services::Image::IImageService> images_;
    std::optional<Tournament> tournament_;
    QString imageUrl_;
    Domain::Services::Image::TexturePtr texture_;
    Base::Disposable loading_;
};

}  // namespace Norvane::UI::Tournaments
