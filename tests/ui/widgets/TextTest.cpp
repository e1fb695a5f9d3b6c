/*
 * Checks how amounts are shortened for display and how text is turned into a bent or skewed
 * outline. The number tests compare exact strings, while the shape tests compare bounding boxes
 * with some tolerance, because glyph sizes depend on the font at hand.
 */
#include "ui/widgets/text/AbbreviateNumber.h"
#include "ui/widgets/text/TmpUtils.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Widgets {
namespace {

TEST(AbbreviateNumberTest, ShortensLargeAmounts)
{
    // Amounts from 100000 up to a million lose their thousands, and ties go to the even digit:
    // 100.5 gives 100K and 101.5 gives 102K. Rounding does not move on to the next unit, hence
    // 1000K. Millions and billions keep up to two decimals without trailing zeros. Negative
    // amounts and those from a million million stay as they are.
    for (const auto& [number, text] : std::vector<std::pair<qint64, const char*>>{{99999, "99999"},
                                                                                  {100000, "100K"},
                                                                                  {100500, "100K"},
                                                                                  {101500, "102K"},
                                                                                  {123456, "123K"},
                                                                                  {999999, "1000K"},
                                                                                  {1000000, "1M"},
                                                                                  {1234567, "1.23M"},
                                                                                  {1045000, "1.04M"},
                                                                                  {1500000, "1.5M"},
                                                                                  {1500000000, "1.5B"},
                                                                                  {12346000000, "12.35B"},
                                                                                  {1000000000000, "1000000000000"},
                                                                                  {-250000, "-250000"}})
        EXPECT_EQ(AbbreviateNumber(number, QStringLiteral(".")), QString::fromLatin1(text));
    EXPECT_EQ(AbbreviateNumber(1500000, QStringLiteral(",")), u"1,5M");
}

struct ShapedTextTest : testing::Test {
    ShapedTextTest()
    {
        QFont font;
        font.setPixelSize(50);
        text.SetFont(font);
    }
    QRectF Box(const char* words)
    {
        text.UpdateText(QString::fromUtf8(words));
        return text.Shape().boundingRect();
    }
    TmpUtils text;
};

TEST_F(ShapedTextTest, AnArcBendsDownTowardsItsEnds)
{
    // On a circle this large the word sinks by far less than a pixel, so it serves as the straight
    // text to compare with.
    text.SetRadius(1e9);
    const QRectF flat = Box("HHHHHHHHH");
    text.SetRadius(300);
    const QRectF bent = Box("HHHHHHHHH");
    // The middle of the arc stays at the height of straight text and the ends hang below it, so
    // the box grows downwards only.
    EXPECT_NEAR(bent.top(), flat.top(), 0.5);
    EXPECT_GT(bent.height(), 1.5 * flat.height());
    EXPECT_NEAR(bent.center().x(), 0, 1);
    EXPECT_NEAR(Box("H").center().x(), 0, 1);
    text.SetSpacing(0.3);
    EXPECT_GT(Box("HHHHHHHHH").width(), bent.width());
    EXPECT_GT(Box("HH\nHH").height(), 2 * flat.height());
    EXPECT_TRUE(Box("").isNull());
}

TEST_F(ShapedTextTest, ASkewNarrowsToOneSide)
{
    text.SetEffectType(TmpUtils::Skew);
    const QRectF whole = Box("HHHHHHHHH.");
    text.SetSkewRightAmount(1);
    const QRectF skewed = Box("HHHHHHHHH.");
    EXPECT_NEAR(skewed.width(), whole.width(), 0.5);
    EXPECT_LT(skewed.height(), whole.height());
    const auto heightAt = [this](double x) {
        // Cuts out a strip 30 wide and far taller than the text, and measures what is left of the
        // outline. The right strip starts 60 before the end, to meet letters and not the small
        // full stop.
        QPainterPath slice;
        slice.addRect(x, -1000, 30, 2000);
        return text.Shape().intersected(slice).boundingRect().height();
    };
    EXPECT_GT(heightAt(skewed.left()), 3 * heightAt(skewed.right() - 60));
}

}  // namespace
}  // namespace Norvane::UI::Widgets
