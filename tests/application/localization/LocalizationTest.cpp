/*
 * Checks the localization service against a repository whose texts, delays and failures the test
 * controls. The repository writes the requested language into the store title, so reading that
 * title tells whose texts are in use. Switching is tested first, with repeated, failed and
 * overlapping requests, then the writing of numbers, durations and placeholders. Tasks are read
 * with Result(), which also rethrows what a switch has thrown.
 */
#include "application/localization/LocalizationService.h"
#include "base/exceptions/ConnectionExceptions.h"
#include "base/json/Json.h"
#include "base/text/CompositeFormat.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/localization/LocalizationSchema.h"

#include <gtest/gtest.h>

namespace Norvane::Application::Localization {
namespace {

using Domain::Localization::ILocalizationRepository;

/// Answers when told to. Knows every language but "de".
struct Texts : ILocalizationRepository {
    // Counts the request before it waits at the gate. `fails` is looked at after the gate, so a
    // test can still decide the outcome while a request is held.
    Base::Task<LocalizationsResponse> GetLocalizations(LocalizationRequest request) override
    {
        ++requests;
        co_await gate;
        if (fails)
            throw Base::ConnectionException();
        if (request.lang == u"de")
            throw Domain::Communication::Exceptions::NotFoundException();
        // DONATIONS, DOOR and ROWS are a null, a group and a list, so that the tests have keys
        // that exist but lead to no text.
        const QByteArray texts = R"({"STORE": {"TITLE": ")" + request.lang.toUtf8() + R"(", "DONATIONS": null},
            "TIMERS": {"DAY": "day", "DAYS": "days", "HOURS": "hours", "MINUTE": "minute"},
            "SHELF": {"DOOR": {"OPEN": "{0} of {1}"}, "ROWS": [1, 2]}})";
        const LocalizationsResponse response{Base::ParseJson(texts)};
        co_return response;
    }
    // Finished from the start, so requests run straight through unless a test puts in an open
    // gate.
    Base::Task<> gate = Base::CompletedTask();
    bool fails = false;
    int requests = 0;
};

struct LocalizationTest : testing::Test {
    std::shared_ptr<Texts> texts = std::make_shared<Texts>();
    // Declared before the service, whose callback writes into it.
    QString remembered;
    LocalizationService service{texts, [this](const QString& language) { remembered = language; }};
    QString Title() const { return service.GetLocalizedTextByKey(service.Keys().STORE.TITLE, {}); }
};

TEST_F(LocalizationTest, KeysAreTheirOwnPaths)
{
    const auto& keys = service.Keys();
    EXPECT_EQ(keys.DOMINO.MATCH_END.WIN, u"DOMINO/MATCH_END/WIN");
    EXPECT_EQ(keys.BEGINNERS, u"BEGINNERS");
    // The lower-case l belongs to the key. The path repeats the member's spelling letter by
    // letter, as the lookup in the texts depends on it.
    EXPECT_EQ(keys.DElETE_IMAGE_CONFIRMATION.ARE_YOU_SURE, u"DElETE_IMAGE_CONFIRMATION/ARE_YOU_SURE");
    EXPECT_EQ(keys.PUSH_NOTIFICATIONS.INACTIVITY_BODY, u"PUSH_NOTIFICATIONS/INACTIVITY_BODY");
    // This member gets no path and stays null, unlike its upper-case neighbours.
    EXPECT_TRUE(keys.PUSH_NOTIFICATIONS.TOURNAMENT_START.title.isNull());
}

TEST_F(LocalizationTest, SwitchesOnceAndRemembers)
{
    service.SetLanguage({}).Result();  // the server's own choice is missing
    EXPECT_EQ(Title(), u"en");
    service.SetLanguage(QStringLiteral("fr")).Result();
    service.SetLanguage(QStringLiteral("es")).Result();
    service.SetLanguage(QStringLiteral("fr")).Result();
    EXPECT_EQ(Title(), u"fr");
    // Four switches but three requests: the second "fr" uses texts that were already fetched.
    EXPECT_EQ(texts->requests, 3);
    EXPECT_EQ(remembered, u"fr");
    service.SetLanguage(QStringLiteral("de")).Result();  // not offered: the device's language steps in
    EXPECT_EQ(Title(), u"en");
    // Just the texts are replaced. The locale stays the one that was asked for.
    EXPECT_EQ(service.CurrentLocale().LanguageIso2Letter, u"de");
}

TEST_F(LocalizationTest, AFailedSwitchChangesNothing)
{
    service.SetLanguage(QStringLiteral("en")).Result();
    // Set after "en" has loaded, so that the next request is the one that fails. The locale must
    // not change before the texts are there, or Arabic rules would apply to English texts.
    texts->fails = true;
    EXPECT_THROW(service.SetLanguage(QStringLiteral("ar")).Result(), Base::ConnectionException);
    EXPECT_FALSE(service.IsArabicLocale());
    EXPECT_EQ(Title(), u"en");
}

TEST_F(LocalizationTest, TwoSwitchesToOneLanguageBothEndWell)
{
    // Holds the first request open, so that the second switch begins while the first is still
    // under way. Opening the gate lets both finish.
    const Base::TaskCompletionSource<> gate;
    texts->gate = gate.GetTask();
    const Base::Task<> first = service.SetLanguage(QStringLiteral("pt"));
    const Base::Task<> second = service.SetLanguage(QStringLiteral("pt"));
    gate.TrySetResult();
    EXPECT_NO_THROW(first.Result());
    EXPECT_NO_THROW(second.Result());
}

TEST_F(LocalizationTest, WritesNumbersTheLanguagesWay)
{
    // French separates thousands with a narrow no-break space, and Arabic uses Latin digits with
    // commas here. Arabic has to stay last, because the durations below rely on it being the
    // current language.
    for (const auto& [language, amount, lost] :
         std::vector<std::array<QStringView, 3>>{{u"en", u"1,234,567", u"-1,234"},
                                                 {u"es", u"1.234.567", u"-1.234"},
                                                 {u"fr", u"1\u202f234\u202f567", u"-1\u202f234"},
                                                 {u"pt", u"1.234.567", u"-1.234"},
                                                 {u"ar", u"1,234,567", u"-1,234"}}) {
        service.SetLanguage(language.toString()).Result();
        EXPECT_EQ(service.GetLocalizedAmount(1234567), amount);
        EXPECT_EQ(service.GetLocalizedAmount(-1234), lost);
    }
    constexpr int day = 86400;
    // The plural form is used when the last two digits are 3 to 10: 103 leaves 3 and gives "days",
    // while 2 and 30 give "day".
    for (const auto& [count, text] : {std::pair(2, u"2 day"), std::pair(3, u"3 days"), std::pair(10, u"10 days"),
                                      std::pair(30, u"30 day"), std::pair(103, u"103 days")})
        EXPECT_EQ(service.GetLocalizedLifetime(count * day), text) << "Arabic has its own rule";
    service.SetLanguage(QStringLiteral("en")).Result();
    // 90061 seconds are a day, an hour, a minute and a second, but just the largest unit is
    // written. Parts are cut off, not rounded, so 59 seconds are 0 minutes.
    EXPECT_EQ(service.GetLocalizedLifetime(90061), u"1 day");
    EXPECT_EQ(service.GetLocalizedLifetime(172800), u"2 days");
    EXPECT_EQ(service.GetLocalizedLifetime(7200), u"2 hours ");
    EXPECT_EQ(service.GetLocalizedLifetime(59), u"0 minute");
}

TEST_F(LocalizationTest, FillsTextsOrSaysWhatIsMissing)
{
    const auto say = [this](const char* text, const QVariantList& args) {
        return service.GetLocalizedText(QString::fromUtf8(text), args);
    };
    EXPECT_EQ(say("{0} of {1}", {1, 2}), u"1 of 2");
    // With too few arguments nothing is filled in, not even {0}; the text comes back whole with a
    // suffix that names the trouble.
    EXPECT_EQ(say("{0} of {1}", {1}), u"{0} of {1}_NOT_ENOUGH_ARGS");
    // Doubled braces stand for one brace, 00 pads 7 to 07, and N0 groups 12345. A width of 4
    // aligns right and -3 aligns left.
    EXPECT_EQ(say("{{{0:00}}} {1:N0}|{0,4}|{0,-3}|", {7, 12345}), u"{07} 12,345|   7|7  |");
    EXPECT_EQ(say("100%s %n", {}), u"100%s %n");
    EXPECT_EQ(service.GetLocalizedText({}, {}), u"MISSING KEY");
    service.SetLanguage(QStringLiteral("en")).Result();
    EXPECT_EQ(service.GetLocalizedTextByKey(QStringLiteral("SHELF/DOOR/OPEN"), {1, 2}), u"1 of 2");
    // In turn: no such key, a null, a group and a list. None of them is a text, so all give the
    // same answer.
    for (const char* key : {"NO/KEY", "STORE/DONATIONS", "SHELF/DOOR", "SHELF/ROWS"})
        EXPECT_EQ(service.GetLocalizedTextByKey(QLatin1String(key), {}), u"MISSING KEY");
}

}  // namespace
}  // namespace Norvane::Application::Localization
