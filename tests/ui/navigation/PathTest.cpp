/*
 * Feeds a table of path strings to Path and checks the scene, the segments and the modal that come
 * out. The same object is then sliced until no segment is left, so the reads of its full content
 * must come first. A null string and one with only a modal must throw on construction.
 */
#include "ui/navigation/Path.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Navigation {
namespace {

TEST(PathTest, ReadsScenesControllersAndModals)
{
    struct Case {
        const char* text;
        const char* scene;
        const char* segments;
        const char* modal;
    };
    // Doubled and trailing slashes give no empty segments: "Main//Game/" yields Main and Game.
    // With two "#" signs there is no modal at all, and "C:D" as a segment keeps only C.
    for (const Case& each : {Case{"MainScene:Main//Game/", "MainScene", "Main Game", ""},
                             {"Main/Game", "", "Main Game", ""},
                             {"*#MyProfile", "", "*", "MyProfile"},
                             {"*whatever#MyProfile", "", "*", "MyProfile"},
                             {"MainScene:Main/Home#Store", "MainScene", "Main Home", "Store"},
                             {"A:B#C#D", "A", "B", ""},
                             {"A:B/C:D", "A", "B C", ""},
                             {"MainScene:", "MainScene", "", ""}}) {
        Path path(QString::fromUtf8(each.text));
        EXPECT_EQ(path.SceneName(), QString::fromUtf8(each.scene)) << each.text;
        EXPECT_EQ(path.Segments().join(u' '), QString::fromUtf8(each.segments)) << each.text;
        EXPECT_EQ(path.SecondaryPath() ? path.SecondaryPath()->LastSegment() : QString(),
                  QString::fromUtf8(each.modal));
        while (path.HasNextSegment())
            path.SliceNextSegment();
        EXPECT_EQ(path.NextSegment(), QStringLiteral(""));
        EXPECT_THROW(path.LastSegment(), Base::ArgumentException);
    }
    EXPECT_THROW(Path{QString()}, Base::ArgumentException);
    EXPECT_THROW(Path{QStringLiteral("#Store")}, Base::ArgumentException);
}

}  // namespace
}  // namespace Norvane::UI::Navigation
