/*
 * Works out from the config whether a duel can be offered, for which bets, and who lacks the level
 * for it, then hands the chosen bet to the subscribers of OnBetChosen(). ShowDuel() has to come
 * first, because it fills `amounts_` and the flag that Begin() checks. Begin() then leads to
 * ChooseBet(), directly or by way of the bet picker.
 */
#include "screens/profile/ProfileDuel.h"

#include "base/injection/Scope.h"
#include "base/json/Serialization.h"
#include "domain/config/IConfigRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <algorithm>

namespace Norvane::UI::Profile {

using Domain::GameSettings::GameModeEnum;

namespace {

template <class List, class IsWanted>
auto* Find(List& list, IsWanted isWanted)
{
    // The result points into the list itself, so it holds only as long as the list is unchanged;
    // null means that nothing matched.
    const auto found = std::find_if(list.begin(), list.end(), isWanted);
    return found == list.end() ? nullptr : &*found;
}

}  // namespace

void ProfileDuel::Construct(Base::Scope& scope)
{
    config_ = scope.Resolve<Domain::Config::IConfigRepository>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
}

void ProfileDuel::ShowDuel(int opponentLevel, bool isInGame)
{
    const auto& games = config_->Content().matchmaking.pellworth;
    const auto* preset = Find(games.presets, [](const auto& room) { return room.presetId == u"default"; });
    const auto* choices = Find(games.customGames.customSettings,
                               [](const auto& field) { return field.id == u"requirements.requiresVip"; });
    // `amounts_` and `bets` are filled in step, so that the index of a drawn bet finds its plain
    // number in ChooseBet().
    amounts_.clear();
    QVariantList bets;
    if (preset && choices) {
        for (const auto& option : choices->options) {
            const Base::Json& bet = option.linkedTo.value.Get();
            // Skipped for both lists, which keeps their indexes equal.
            if (!bet.is_number_integer())
                continue;
            amounts_.push_back(bet.get<int>());
            bets.append(QVariantMap{{QStringLiteral("amount"), localization_->GetLocalizedAmount(amounts_.back())},
                                    {QStringLiteral("isVipRequired"), option.value.Get() == Base::Json(true)}});
        }
    }
    SetBets(bets);
    SetIsOffered(!bets.isEmpty());
    if (!isOffered())
        return;
    const int minLevel = preset->requirements.minLevel;
    const auto profile = user_->Profile().Latest();
    // A profile that has not arrived yet counts as too low a level. The own level is judged first:
    // with a minimum of 5, levels 3 and 4 name the signed-in player's requirement, while 7 and 4
    // name the opponent's.
    const bool amIReady = profile && profile->level >= minLevel;
    const auto text = [this, minLevel](const char* key) {
        return localization_->GetLocalizedTextByKey(QStringLiteral("PROFILE/") + QLatin1String(key), {minLevel});
    };
    if (!amIReady)
        SetRequirement(text("DUEL_LEVEL_REQUIREMENT"));
    else if (opponentLevel < minLevel)
        SetRequirement(text("OPPONENT_DUEL_LEVEL_REQUIREMENT"));
    else
        SetRequirement({});
    SetIsAllowed(requirement().isEmpty() && !isInGame);
}

void ProfileDuel::ChangeGameMode(GameModeEnum gameMode)
{
    // Takes the place of the subscription for the former mode, so a later change of language
    // translates the current one.
    naming_ = localization_->OnLanguageChanged().SafeSubscribe([this, gameMode] {
        const char* key = gameMode == GameModeEnum::Block  ? "BLOCK"
                          : gameMode == GameModeEnum::Draw ? "DRAW"
                                                           : "ALL_FIVES";
        SetModeName(localization_->GetLocalizedTextByKey(QString::fromLatin1(key)));
    });
}

void ProfileDuel::Begin()
{
    if (!isAllowed())
        return;
    if (amounts_.size() == 1)
        ChooseBet(0);
    else
        SetIsBetPickerOpen(true);
}

void ProfileDuel::ChooseBet(int index)
{
    HideDuelEntry();  // what opens next must not lie under it
    // at() throws on an index outside the list; a negative one turns into a huge number by the
    // cast and throws as well.
    onBetChosen_.OnNext(amounts_.at(static_cast<std::size_t>(index)));
}

}  // namespace Norvane::UI::Profile

#include "moc_ProfileDuel.cpp"
