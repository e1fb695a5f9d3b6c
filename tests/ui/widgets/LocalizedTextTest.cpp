/*
 * A localized label is given keys, names, prices, plain text and numbers, and its text, direction
 * and font are read back at once. The last content set is the one that counts: it replaces earlier
 * subscriptions and animations. Switching the language rewrites a text that was set by key.
 */
#include "base/reactive/Subject.h"
#include "domain/localization/ILocalizationService.h"
#include "ui/core/Theme.h"
#include "ui/widgets/Stage.h"
#include "ui/widgets/text/LocalizedTMP.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Widgets {
namespace {

struct LocalizedTextTest : testing::Test {
    LocalizedTextTest() { text.Construct(stage.scope); }
    void Speak(const char* language)
    {
        stage.scope.Resolve<Domain::Localization::ILocalizationService>()->SetLanguage(Q(language)).Forget();
    }
    // The literals hold Arabic letters and a euro sign, so they have to be read as UTF-8.
    static QString Q(const char* words) { return QString::fromUtf8(words); }

    Stage stage;
    LocalizedTMP text;
};

}  // namespace

TEST_F(LocalizedTextTest, FollowsItsValuesAndTheLanguage)
{
    const Base::Subject<QVariant> left;
    text.SetKeyReactiveArguments(Q("TOURNAMENTS/ENDS_IN_V2"), {left});
    // The subject has no value yet, so the text stays empty instead of showing a bare placeholder.
    EXPECT_EQ(text.text(), QString());
    left.OnNext(12345);
    EXPECT_EQ(text.text(), u"Ends in 12,345");
    Speak("ar");
    EXPECT_TRUE(text.text().startsWith(Q("تنتهي خلال")));
    EXPECT_TRUE(text.isRightToLeft());

    text.SetKey(Q("BUTTON/PLAY"), {});
    // The key set above has dropped the old arguments. If the subscription were still alive, this
    // value would bring the tournament text back.
    left.OnNext(5);
    EXPECT_EQ(text.text(), Q("العب"));
    text.SetKey(Q("NO/SUCH_TEXT"));
    EXPECT_EQ(text.text(), u"MISSING KEY");
    Speak("en");
    text.SetKey(Q("TOURNAMENTS/ENDS_IN_V2"), {});
    // Too few arguments leave the placeholder in place and add a mark to the text; an unknown key
    // gives a fixed text instead.
    EXPECT_EQ(text.text(), u"Ends in {0}_NOT_ENOUGH_ARGS");
}

TEST_F(LocalizedTextTest, NamesKeepTheirOwnDirection)
{
    for (const char* language : {"en", "ar"}) {
        Speak(language);
        text.SetUsername(Q("القبطان"));
        // A name takes its direction from its own letters, in either language. A price runs from
        // the left even when the language is Arabic.
        EXPECT_TRUE(text.isRightToLeft());
        text.SetUsername(Q("Anna"));
        EXPECT_FALSE(text.isRightToLeft());
        text.SetPrice(Q("€ 4.99"));
        EXPECT_FALSE(text.isRightToLeft());
    }
}

TEST_F(LocalizedTextTest, ArabicRunsFromTheRightAfterAForeignWord)
{
    Speak("ar");
    for (const auto& [words, runsFromTheRight] :
         {std::pair{"VIP للجميع", true}, {"العب", true}, {"Domino!", false}, {"12:30", false}}) {
        text.SetPlainText(Q(words));
        // The label may put something in front of the words, so the end is compared.
        // `QString::isRightToLeft` goes by the first character with a strong direction: for "VIP
        // للجميع" that would be the V, so the expected result needs a direction mark before it.
        // "12:30" has no such letter and stays left to right.
        EXPECT_TRUE(text.text().endsWith(Q(words)));
        EXPECT_EQ(text.text().isRightToLeft(), runsFromTheRight) << words;
    }
}

TEST_F(LocalizedTextTest, EnglishWordsKeepTheirFaceBesideAnArabicName)
{
    QQuickItem* words =
        stage.host->Create(QStringLiteral("PlainText"), stage.scope, stage.host->Root().LayerItem(Layer::Screens));
    const auto faceOf = [words](const char* line) {
        words->setProperty("text", Q(line));
        return words->property("font").value<QFont>().family();
    };
    // One Latin word is enough to choose the text font; a line with Arabic letters alone gets the
    // Arabic one.
    EXPECT_EQ(faceOf("نور الهدى likes you!"), Theme::textFont());
    EXPECT_EQ(faceOf("نور الهدى"), Theme::arabicFont());

    // Marks are no words.
    words->setProperty("textFormat", 4);  // Text.StyledText
    // The Latin letters inside the tag must not count, or this line would be treated like the
    // mixed one above.
    EXPECT_EQ(faceOf("اربح <img src='coin'> 500"), Theme::arabicFont());
}

TEST_F(LocalizedTextTest, TheNewestTextStays)
{
    text.Animate(0, 1000, 1, Q("+"));
    stage.Pass(500);
    EXPECT_TRUE(text.text().startsWith(u'+'));
    // Set halfway through a one-second count to 1000. The animation has to stop here, or its next
    // step would write over the 77.
    text.SetNumber(77);
    stage.Pass(1000);
    EXPECT_EQ(text.text(), u"77");
    text.Animate(0, 1000, 1, Q("+"));
    stage.Pass(1100);
    EXPECT_EQ(text.text(), u"+1,000");
}

}  // namespace Norvane::UI::Widgets
