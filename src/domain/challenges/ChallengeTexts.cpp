/*
 * Chooses the localized sentence for a challenge and fills in its numbers. The part of the id
 * before the first underscore decides the kind, with weekly kinds mapped to daily ones, and the
 * target and the game mode decide between the variants of a sentence. Ids or modes that cannot be
 * read lead to empty text instead of an error.
 */
#include "domain/challenges/ChallengeTexts.h"

#include "base/json/EnumUtils.h"
#include "domain/gamesettings/GameModeEnum.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"

namespace Norvane::Domain::Challenges::ChallengeTexts {

using GameSettings::GameModeEnum;

namespace {

// The mode's name in bold capitals, or an empty string when the challenge names no mode or one
// that the enum does not know. Callers use the empty string to choose the wording for any game.
QString ModeWord(const Challenge& challenge, const Localization::ILocalizationService& localization)
{
    // IsModeRelated also makes sure that there is a first game to read the mode from.
    const auto mode = challenge.IsModeRelated()
                          ? Base::EnumUtils::TryStringToEnum<GameModeEnum>(challenge.games->front().mode)
                          : std::nullopt;
    if (!mode)
        return {};
    const auto& texts = localization.Localizations();
    const QString& name = *mode == GameModeEnum::Block  ? texts.BLOCK
                          : *mode == GameModeEnum::Draw ? texts.DRAW
                                                        : texts.ALL_FIVES;
    return QStringLiteral("<b>%1</b>").arg(name.toUpper());
}

}  // namespace

std::optional<ChallengeId> KindOf(const QString& id)
{
    // An id like "abc_12" is looked up as "abc"; one without an underscore is looked up whole.
    return Base::EnumUtils::TryStringToEnum<ChallengeId>(id.section(QLatin1Char('_'), 0, 0));
}

std::optional<ChallengeId> DailyKindOf(const QString& id)
{
    // The cut comes before the replacement, so only the kind is rewritten and never what follows
    // the underscore.
    return KindOf(id.section(QLatin1Char('_'), 0, 0).replace(QStringLiteral("weekly"), QStringLiteral("daily")));
}

QString GetChallengeDescription(const Challenge& challenge, const Localization::ILocalizationService& localization)
{
    const auto& texts = localization.Localizations().CHALLENGES;
    // A target of 0, from a challenge without breakpoints, takes the singular text like 1 does.
    const bool isSeveral = challenge.Target() >= 2;
    const QString amount = localization.GetLocalizedAmount(challenge.Target());
    const QString mode = ModeWord(challenge, localization);
    const auto write = [&localization](const QString& text, const QVariantList& args) {
        return localization.GetLocalizedText(text, args);
    };
    // The fallback kind has no case of its own below, so an unknown id ends in the default and
    // gives an empty text. A case added for it would also catch every unknown id.
    switch (DailyKindOf(challenge.id).value_or(ChallengeId::GeneralSendGifts)) {
    case ChallengeId::DailyPlayAnyGame:
        return write(isSeveral ? texts.DAILY_PLAY_ANY_GAMES : texts.DAILY_PLAY_ANY_GAME, {amount});
    case ChallengeId::DailyPlayGame:
        return write(isSeveral ? texts.DAILY_PLAY_GAMES : texts.DAILY_PLAY_GAME, {amount, mode});
    case ChallengeId::DailyWinGame:
        // Without a mode the text for any game is used, and the second argument is empty.
        if (mode.isEmpty())
            return write(isSeveral ? texts.DAILY_WIN_ANY_GAMES : texts.DAILY_WIN_ANY_GAME, {amount, mode});
        return write(isSeveral ? texts.DAILY_WIN_GAMES : texts.DAILY_WIN_GAME, {amount, mode});
    case ChallengeId::DailyWinChips:
        return write(mode.isEmpty() ? texts.DAILY_WIN_ANY_CHIPS : texts.DAILY_WIN_CHIPS,
                     {QStringLiteral("<sprite=3>") + amount, mode});
    case ChallengeId::DailyGiftSent: return write(texts.DAILY_GIFT_SENT, {amount});
    case ChallengeId::DailyLikeSent: return write(texts.DAILY_LIKE_SENT, {amount});
    case ChallengeId::DominoPlayerBlock: return write(texts.DAILY_BLOCK, {amount});
    case ChallengeId::DominoDoubleTilePlayed: return write(texts.DAILY_PLAY_DOUBLES, {amount});
    case ChallengeId::DominoLastTilePlayed: return write(texts.DAILY_LAST_TILE, {amount});
    case ChallengeId::DominoGameWinAllBlocked: return write(texts.DAILY_WIN_BLOCK, {amount});
    case ChallengeId::DominoPipSum: return write(texts.DAILY_PIP_COUNT, {amount});
    case ChallengeId::DominoWinGame20PointsDifference: return write(texts.DAILY_TILE_SUM, {amount});
    case ChallengeId::DominoSamePipsLayout: return write(texts.DAILY_PIP_END_MATCH, {amount});
    default: return {};
    }
}

}  // namespace Norvane::Domain::Challenges::ChallengeTexts
