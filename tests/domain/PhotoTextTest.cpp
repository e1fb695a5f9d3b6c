/*
 * Checks the conversion of a picture file into a JPEG data text. Pictures of several shapes are
 * written to a temporary folder, converted, decoded again and measured. Files that hold no picture
 * must give an empty text.
 */
#include "domain/gallery/PhotoText.h"

#include "support/Await.h"

#include <gtest/gtest.h>

#include <QFile>
#include <QImage>
#include <QTemporaryDir>

namespace Norvane::Domain::Gallery {

TEST(PhotoText, TakesAnyPictureAndNothingElse)
{
    struct Case {
        QSize size;
        QSize sent;
    };
    const QTemporaryDir folder;
    const QString file = folder.filePath(QStringLiteral("photo.png"));
    // The longer side is limited to 1024 and the other follows: 3001 * 1024 / 4000 gives 768. For
    // 10000x4 the height would be 0.4, so it is held at 1. Smaller pictures are not enlarged.
    for (const auto& [size, sent] : {Case{{4000, 3001}, {1024, 768}}, Case{{3000, 4000}, {768, 1024}},
                                     Case{{800, 600}, {800, 600}}, Case{{10000, 4}, {1024, 1}}, Case{{8, 9}, {8, 9}}}) {
        SCOPED_TRACE(size.width());
        QImage image(size, QImage::Format_RGB32);
        image.fill(Qt::blue);
        ASSERT_TRUE(image.save(file));
        const QString text = Tests::Await(ToPhotoText(file, 1024, 85)).text;
        const QString start = QStringLiteral("data:image/jpeg;base64,");
        ASSERT_TRUE(text.startsWith(start));
        const QByteArray jpeg = QByteArray::fromBase64(text.sliced(start.size()).toLatin1());
        EXPECT_EQ(QImage::fromData(jpeg, "JPEG").size(), sent);
    }
    // The name promises a JPEG but the content is plain text, so the content has to decide.
    QFile letter(folder.filePath(QStringLiteral("letter.jpg")));
    ASSERT_TRUE(letter.open(QIODevice::WriteOnly) && letter.write("Dear captain") > 0);
    letter.close();
    EXPECT_TRUE(Tests::Await(ToPhotoText(letter.fileName(), 1024, 85)).text.isEmpty());
    EXPECT_TRUE(Tests::Await(ToPhotoText(folder.filePath(QStringLiteral("nowhere.jpg")), 1024, 85)).text.isEmpty());
}

}  // namespace Norvane::Domain::Gallery
