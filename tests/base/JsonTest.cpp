/*
 * Exercises reading and writing records as JSON through one record, Box, whose fields cover plain
 * values, enums, nested records, lists and maps. Text goes through FromJsonText into a Box and
 * back through ToJsonText. Most tests feed in deliberately odd text and check the resulting
 * fields, the exceptions thrown and the warnings that LogCapture counted.
 */
#include "base/json/Serialization.h"

#include <gtest/gtest.h>

namespace Norvane::Base {
namespace {

enum class Kind { Plain, Gem, Unnamed };
// Gem is read from either of its names but written as "gemsPack". Unnamed has a single name and is
// written as its number, 2.
NORVANE_ENUM(Kind, {Kind::Plain, "Plain", "plain"}, {Kind::Gem, "Gem", "gemsPack"}, {Kind::Unnamed, "Unnamed"})

struct Item {
    int amount = 1;
    Kind kind = Kind::Plain;
    NORVANE_RECORD(Item, amount, kind)
};

struct Base0 {
    QString id;
    NORVANE_RECORD(Base0, id)
};

struct Box : Base0 {
    qint64 until = 0;
    double weight = 0;
    std::optional<bool> open;
    Item first;
    std::vector<Item> items;
    std::vector<Kind> kinds;
    std::map<Kind, int> stock;
    std::map<QString, int> scores;
    OrderedMap<QString, int> prices;
    JsonValue custom;
    NORVANE_RECORD_OF(Base0, Box, until, weight, open, first, items, kinds, stock, scores, prices, custom)
};

TEST(JsonTest, WhatIsWrittenReadsTheSame)
{
    // The comparison is byte for byte, so order matters: the base's id comes first, and prices and
    // custom keep "z" before "a" and "b" before "a".
    const QByteArray text =
        R"({"id":"a","until":5000000000,"weight":1.5,"open":null,"first":{"amount":2,"kind":"gemsPack"},)"
        R"("items":[{"amount":3,"kind":2}],"kinds":["plain"],"stock":{"gemsPack":4},"scores":{"t1":1},"prices":{"z":1,"a":2},"custom":{"b":[1,null],"a":0}})";
    EXPECT_EQ(ToJsonText(FromJsonText<Box>(text)), text);
    EXPECT_EQ(ToJsonText(CloneJson(FromJsonText<Box>(text))), text);
}

TEST(JsonTest, ReadingIsLenient)
{
    const LogCapture log;
    const Box box = FromJsonText<Box>(
        R"({"ID":7,"other":1,"until":"12","weight":null,"items":[{"kind":"Gem"},{"amount":"x"},{"kind":1}]})");
    EXPECT_EQ(box.id, u"7");
    EXPECT_EQ(box.until, 12);
    ASSERT_EQ(box.items.size(), 2u);  // the unreadable one is logged and left out
    EXPECT_EQ(box.items[0].kind, Kind::Gem);
    EXPECT_EQ(box.items[1].amount, 1);
    EXPECT_EQ(log.Count(LogLevel::Warning), 1);
    // A bad element of a list costs only that element, but a bad single member, such as
    // first.kind, fails the whole document.
    for (const char* bad : {"{", "[]", R"({"until":1e300})", R"({"first":{"kind":"what"}})", R"({"scores":3})"})
        EXPECT_THROW(FromJsonText<Box>(bad), JsonException) << bad;
}

TEST(JsonTest, WordsOfALaterVersionAreLeftOut)
{
    const LogCapture log;
    const Box box = FromJsonText<Box>(R"({"kinds":["gemsPack","later",57,"plain"],"stock":{"later":1,"plain":2}})");
    EXPECT_EQ(box.kinds, (std::vector{Kind::Gem, Kind::Plain}));
    EXPECT_EQ(box.stock, (std::map<Kind, int>{{Kind::Plain, 2}}));
    // Two warnings come from kinds ("later" and 57) and one from the key in stock.
    EXPECT_EQ(log.Count(LogLevel::Warning), 3);
}

TEST(JsonTest, OfSeveralMembersWithOneNameTheLastCounts)
{
    // The value is the last one, but the place is that of the first: b stays in front with 6.
    EXPECT_EQ(JsonText(ParseJson(R"({"b":1,"a":[{"c":2}],"b":3,"a":4,"c":5,"b":6})")), R"({"b":6,"a":4,"c":5})");
}

TEST(JsonTest, AnUpdateReplacesWholeMembersThatItCarries)
{
    const Box full = FromJsonText<Box>(R"({"id":"a","until":1,"first":{"amount":2,"kind":"gemsPack"}})");
    const Box merged = UpdateModel(full, ParseJson(R"({"first":{"amount":9},"until":null})"));
    EXPECT_EQ(merged.id, u"a");
    EXPECT_EQ(merged.until, 1);
    EXPECT_EQ(merged.first.amount, 9);
    // The update's first has no kind, so it falls back to the default and not to the Gem held by
    // full.
    EXPECT_EQ(merged.first.kind, Kind::Plain);
    EXPECT_THROW(UpdateModel(full, JsonValue()), JsonException);
}

}  // namespace
}  // namespace Norvane::Base
