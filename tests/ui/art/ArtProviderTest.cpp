#include "ui/art/ArtProvider.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Art {

TEST(ArtProvider, PaintsInThePixelsOfTheScreen)
{
    ArtProvider provider(std::make_shared<KeptPictures>());
    const QSize pixels(317, 91);
    for (const double ratio : {1.0, 1.5, 2.75, 3.5}) {
        provider.SetPixelRatio(ratio);
        // As Qt asks for what a layout wants in so many pixels.
        const QImage image = provider.requestImage(QStringLiteral("1/plate"), nullptr, pixels * ratio);
        EXPECT_EQ(image.size(), pixels) << ratio;
    }
}

}  // namespace Norvane::UI::Art
