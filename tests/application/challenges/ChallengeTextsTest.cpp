/*
 * Turns challenges into the sentences a player reads and compares them with a handful of known
 * texts. The texts come from a stub repository by way of the real LocalizationService, whose
 * language is set before the first description is asked for.
 */
#include "application/localization/LocalizationService.h"
#include "domain/challenges/ChallengeTexts.h"

#include <gtest/gtest.h>

namespace Norvane::Domain::Challenges {

TEST(ChallengeTexts, TellWhatThereIsToDo)
{
    struct Texts : Localization::ILocalizationRepository {
        Base::Task<LocalizationsResponse> GetLocalizations(LocalizationRequest) override
        {
            return Base::CompletedTask(LocalizationsResponse{Base::ParseJson(R"({"ALL_FIVES": "All Fives",
                "CHALLENGES": {"DAILY_WIN_ANY_GAME": "win {0}", "DAILY_WIN_ANY_GAMES": "wins {0}",
                               "DAILY_WIN_GAMES": "wins {0} {1}", "DAILY_WIN_ANY_CHIPS": "chips {0}"}})")});
        }
    };
    Application::Localization::LocalizationService localization(std::make_shared<Texts>(), [](const QString&) {});
    localization.SetLanguage(QStringLiteral("en")).Forget();
    const auto text = [&localization](const char* id, int target, const char* mode) {
        Challenge challenge;
        challenge.id = QString::fromLatin1(id);
        challenge.breakpoints = {target};
        // Without a mode the games stay unset, which leads to the ANY texts.
        if (mode)
            challenge.games = std::vector<ChallengeGames>{{{}, QString::fromLatin1(mode)}};
        return ChallengeTexts::GetChallengeDescription(challenge, localization);
    };
    // The target picks the number: 1 takes DAILY_WIN_ANY_GAME, "win {0}", and 5 takes the plural
    // entry, "wins {0}".
    EXPECT_EQ(text("dailyWinGame_7", 1, nullptr), u"win 1");
    EXPECT_EQ(text("weeklyWinGame_7", 5, nullptr), u"wins 5");
    // The mode is looked up as ALL_FIVES, and its text "All Fives" fills {1} in capitals and bold.
    EXPECT_EQ(text("dailyWinGame", 5, "all_fives"), u"wins 5 <b>ALL FIVES</b>");
    // Weekly ids share the DAILY_ texts.
    EXPECT_EQ(text("weeklyWinChips_1", 10000, nullptr), u"chips <sprite=3>10,000");
    // A kind with no text gives an empty description, not an error.
    EXPECT_EQ(text("dailyClimbMast_1", 3, nullptr), u"");
}

}  // namespace Norvane::Domain::Challenges
