/*
 * Turns a tournament into the values a screen displays: texts, colour, picture and prize.
 * SetTournament keeps a copy, sets the colour and the picture, then calls Write for what depends
 * on words. A change of language runs Write alone, so the picture stays as it is. Construct has to
 * come first, since both paths use the services it resolves.
 */
#include "screens/tournaments/TournamentLooks.h"

#include "base/injection/Scope.h"
#include "base/json/EnumUtils.h"
#include "domain/gamesettings/GameModeEnum.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
#include "ui/core/Theme.h"

namespace Norvane::UI::Tournaments {

using Domain::GameSettings::GameModeEnum;
using Domain::Tournaments::TextIn;

namespace {

/// "#rrggbb", "#rrggbbaa" or a name. Qt reads the alpha first.
QColor ColorOf(const QString& text)
{
    // "#11223380" becomes "#80112233": the last two digits move to the front and the six colour
    // digits follow.
    const bool hasAlpha = text.size() == 9 && text.startsWith(QLatin1Char('#'));
    return hasAlpha ? QColor(QLatin1Char('#') + text.right(2) + text.mid(1, 6)) : QColor(text);
}

}  // namespace

void TournamentLooks::Construct(Base::Scope& scope)
{
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    images_ = scope.Resolve<Domain::Services::Image::IImageService>();
    Own(localization_->OnLanguageChanged().Skip(1).SafeSubscribe([this] { Write(); }));
}

void TournamentLooks::SetTournament(const Tournament& tournament)
{
    tournament_ = tournament;
    const QColor color = ColorOf(tournament.backgroundColor);
    // An empty or unreadable colour text gives an invalid QColor, and the theme's wood stands in.
    SetColor(color.isValid() ? color : Theme::wood());
    LoadImage(isSponsored() ? tournament.info.tileData.sponsorLogo : tournament.backgroundImage);
    Write();
}

void TournamentLooks::Write()
{
    if (!tournament_)
        return;
    const auto& keys = localization_->Keys();
    const auto& content = tournament_->info.tileData;
    const auto& game = tournament_->Room().game;
    const QString language = localization_->CurrentLocale().LanguageIso2Letter;
    SetTitle(TextIn(content.tournamentTitle, language, missingText()));
    SetRules(TextIn(content.description, language, missingText()));
    // A mode that doesn't parse is shown as Draw.
    switch (Base::EnumUtils::TryStringToEnum<GameModeEnum>(game.mode).value_or(GameModeEnum::Draw)) {
    case GameModeEnum::AllFives: SetGameMode(keys.ALL_FIVES); break;
    case GameModeEnum::Block: SetGameMode(keys.BLOCK); break;
    case GameModeEnum::Draw: SetGameMode(keys.DRAW); break;
    }
    constexpr int partners = 4;
    SetPlayerCount(game.players.count == partners ? keys.GAME_BOARD.PARTNERS : keys.GAME_BOARD.SOLO);
    const QString words =
        content.rewards.empty() ? QString() : TextIn(content.rewards.front().value, language, missingText());
    SetIsPrizeMoney(!content.placementRewards.empty());
    // isPrizeMoney is read back here, so it has to be set first. With placement rewards the coins
    // are the prize and the words move to extraPrize; without them the words are the prize.
    SetPrize(isPrizeMoney() ? localization_->GetLocalizedAmount(tournament_->PrizeMoney()) : words);
    SetExtraPrize(isPrizeMoney() ? words : QString());
}

void TournamentLooks::LoadImage(const QString& url)
{
    // The new address is stored and the old one compared in one step; the same address leaves
    // picture and loading untouched.
    if (std::exchange(imageUrl_, url) == url)
        return;
    // The old subscription ends before the image is cleared, so a late picture from the former
    // address can't replace the new one.
    loading_.Dispose();
    texture_.reset();
    SetImage({});
    if (url.isEmpty())
        return;
    texture_ = images_->GetImage(Domain::Services::Image::ImageCategory::Tournament, url);
    loading_ = texture_->Texture().SafeSubscribe([this](const QImage& image) { SetImage(image); });
}

}  // namespace Norvane::UI::Tournaments

#include "moc_TournamentLooks.cpp"
