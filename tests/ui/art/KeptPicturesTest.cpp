/*
 * Checks that pictures added in one run are found in the next through a file on disk, and that a
 * shortened or altered file is survived. Both tests let PlayOneStart write the file and then open
 * it with a new KeptPictures. What they find must therefore have come from the disk.
 */
#include "ui/art/KeptPictures.h"

#include <gtest/gtest.h>

#include <QTemporaryDir>
#include <QThreadPool>

namespace Norvane::UI::Art {
namespace {

QImage Painted(const QColor& color)
{
    QImage image(6, 4, QImage::Format_ARGB32_Premultiplied);
    image.fill(color);
    return image;
}

struct KeptPicturesTest : testing::Test {
    void PlayOneStart()
    {
        KeptPictures pictures;
        pictures.Open(file);
        pictures.Add(QStringLiteral("wall"), Painted(Qt::darkGreen));
        pictures.Add(QStringLiteral("glass"), Painted(QColor(255, 0, 0, 100)));
        pictures.Save();
        pictures.Add(QStringLiteral("late"), Painted(Qt::blue));
        // The next reader opens the file by its path, so work on the global thread pool has to end
        // first.
        QThreadPool::globalInstance()->waitForDone();
    }
    bool IsThere(const char* name)
    {
        KeptPictures pictures;
        pictures.Open(file);
        return !pictures.Find(QString::fromLatin1(name)).isNull();
    }

    QTemporaryDir folder;
    QString file = folder.filePath(QStringLiteral("new/pictures"));
};

}  // namespace

TEST_F(KeptPicturesTest, TheNextStartFindsWhatThisOneHasPainted)
{
    PlayOneStart();
    QImage wall, glass;
    {
        KeptPictures pictures;
        pictures.Open(file);
        wall = pictures.Find(QStringLiteral("wall"));
        glass = pictures.Find(QStringLiteral("glass"));
    }
    ASSERT_EQ(wall.size(), QSize(6, 4));  // also when who has kept them is gone
    EXPECT_EQ(wall.pixelColor(5, 3), QColor(Qt::darkGreen));
    EXPECT_EQ(glass.pixel(0, 0), Painted(QColor(255, 0, 0, 100)).pixel(0, 0));
    EXPECT_FALSE(IsThere("late"));
}

TEST_F(KeptPicturesTest, ADamagedFileIsNoFile)
{
    PlayOneStart();
    QFile damaged(file);
    ASSERT_TRUE(damaged.open(QIODevice::ReadWrite));
    const QByteArray whole = damaged.readAll();
    for (int length = 0; length < whole.size(); length += 7) {
        ASSERT_TRUE(damaged.resize(length));
        EXPECT_FALSE(IsThere("wall")) << length;
    }
    // Two pictures of 6 by 4 pixels at 4 bytes each take 192 bytes, so flipping starts behind the
    // pixels.
    for (qsizetype at = 6 * 4 * 4 * 2; at < whole.size(); ++at) {  // the list of the pictures
        QByteArray wrong = whole;
        wrong[at] = static_cast<char>(~wrong[at]);
        // The position still stands where the last write ended, so seek back; flush, as Open reads
        // the file by its path.
        ASSERT_TRUE(damaged.resize(0) && damaged.seek(0) && damaged.write(wrong) == wrong.size() && damaged.flush());
        KeptPictures pictures;
        pictures.Open(file);
        const QImage wall = pictures.Find(QStringLiteral("wall"));
        // A flipped byte need not concern the wall, so finding it is allowed; copy then reads its
        // pixels, which must not claim more than the file holds.
        EXPECT_TRUE(wall.isNull() || wall.copy().sizeInBytes() <= whole.size());
    }
}

}  // namespace Norvane::UI::Art
