/*
 * Blurs a picture, or cuts it to a disc or a rounded rectangle. Both cut-outs give Mask a signed
 * distance, negative inside the shape, and Mask fades the pixels near the edge. The blur shrinks
 * the picture, runs Smear along the rows and then the columns, and scales the result back to the
 * old size.
 */
#include "domain/services/image/ImageEffects.h"

#include <algorithm>
#include <cmath>

namespace Norvane::Domain::Services::Image {

namespace {

/// Much quicker than std::hypot, which minds numbers that no picture has.
double Length(double x, double y) { return std::sqrt(x * x + y * y); }

/// Keeps what lies inside a shape. `distance` gives how far outside its edge a point is, in pixels.
template <class Distance>
QImage Mask(const QImage& image, double softRim, Distance distance)
{
    // Premultiplied colours already carry their alpha, so all four channels take the same factor
    // below.
    QImage masked = image.convertToFormat(QImage::Format_ARGB32_Premultiplied);
    // At least one pixel, which softens the edge and keeps the division below from zero.
    const double rim = std::max(1.0, softRim);
    for (int y = 0; y < masked.height(); ++y) {
        auto* line = reinterpret_cast<QRgb*>(masked.scanLine(y));
        for (int x = 0; x < masked.width(); ++x) {
            // Measured at the pixel's centre. With a rim of 2, a point 0.5 inside the edge keeps a
            // quarter, and one 2 or more inside keeps everything.
            const double share = std::clamp(-distance(x + 0.5, y + 0.5) / rim, 0.0, 1.0);
            if (share < 1) {
                const QRgb pixel = line[x];
                line[x] = qRgba(int(qRed(pixel) * share), int(qGreen(pixel) * share), int(qBlue(pixel) * share),
                                int(qAlpha(pixel) * share));
            }
        }
    }
    return masked;
}

/// One direction of the blur. `step` and `lineStep` are the distances in pixels between neighbours and between lines.
void Smear(const QRgb* from, QRgb* to, int length, int lines, int step, int lineStep, const std::vector<float>& kernel)
{
    // The kernel holds the middle weight and one side; the other side mirrors it.
    const int reach = static_cast<int>(kernel.size()) - 1;
    for (int line = 0; line < lines; ++line) {
        for (int i = 0; i < length; ++i) {
            float red = 0, green = 0, blue = 0, alpha = 0;
            for (int offset = -reach; offset <= reach; ++offset) {
                // Past either end the edge pixel is repeated, so the weights still add up to one.
                // Neighbours must be read unsmeared, so `from` and `to` have to be different
                // buffers.
                const QRgb pixel = from[line * lineStep + std::clamp(i + offset, 0, length - 1) * step];
                const float weight = kernel[static_cast<std::size_t>(std::abs(offset))];
                red += weight * static_cast<float>(qRed(pixel));
                green += weight * static_cast<float>(qGreen(pixel));
                blue += weight * static_cast<float>(qBlue(pixel));
                alpha += weight * static_cast<float>(qAlpha(pixel));
            }
            to[line * lineStep + i * step] = qRgba(int(red), int(green), int(blue), int(alpha));
        }
    }
}

}  // namespace

QImage BlurImageEffect::Apply(const QImage& image) const
{
    // With a blurAmount of 2, a picture of 800 by 400 gets a spacing of 8 and is shrunk to 100 by
    // 50.
    const double spacing = std::min(image.width(), image.height()) * uniforms_.blurAmount / 100;
    const int reach = std::clamp(uniforms_.kernelSize, 0, 50);
    // This also returns an empty picture as it is, and keeps a reach of 0 from becoming a divisor
    // below.
    if (spacing <= 0 || reach == 0)
        return image;
    // The samples are the pixels of a smaller picture.
    const QSize size = (QSizeF(image.size()) / std::max(1.0, spacing)).toSize().expandedTo({1, 1});
    QImage small = image.scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation)
                       .convertToFormat(QImage::Format_ARGB32_Premultiplied);
    std::vector<float> kernel(static_cast<std::size_t>(reach) + 1);
    float sum = 0;
    for (std::size_t i = 0; i < kernel.size(); ++i) {
        // The curve ends at two deviations whatever the reach is; with a reach of 5 the weights
        // lie 0.4 apart.
        const float deviations = 2.0f * static_cast<float>(i) / static_cast<float>(reach);
        kernel[i] = std::exp(-deviations * deviations / 2);
        sum += i == 0 ? kernel[i] : 2 * kernel[i];
    }
    for (float& weight : kernel)
        weight /= sum;
    QImage across(small.size(), small.format());
    // Counted in pixels, not bytes. `across` has the same size and format, so one pitch serves
    // both pictures.
    const int pitch = static_cast<int>(small.bytesPerLine() / 4);
    auto* pixels = reinterpret_cast<QRgb*>(small.bits());
    auto* smeared = reinterpret_cast<QRgb*>(across.bits());
    Smear(pixels, smeared, small.width(), small.height(), 1, pitch, kernel);
    // Now the columns: neighbours lie a pitch apart, and lines one pixel. The result lands back in
    // `small`.
    Smear(smeared, pixels, small.height(), small.width(), pitch, 1, kernel);
    return small.scaled(image.size(), Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
}

QImage CircularImageEffect::Apply(const QImage& image) const
{
    const double side = std::min(image.width(), image.height());
    const QPointF centre(uniforms_.center.x() * image.width(), uniforms_.center.y() * image.height());
    // With the default values, a picture of 200 by 100 keeps a disc of radius 50 around (100, 50).
    return Mask(image, uniforms_.smoothness * side,
                [&](double x, double y) { return Length(x - centre.x(), y - centre.y()) - uniforms_.radius * side; });
}

QImage RoundedCornersImageEffect::Apply(const QImage& image) const
{
    const double side = std::min(image.width(), image.height());
    // Dividing by 200 takes the percentage of half the side: on a side of 200, a roundness of 45
    // gives 45 pixels and 100 gives 100.
    const double radius = std::clamp<double>(uniforms_.roundness, 0, 100) / 200 * side;
    const QPointF half(image.width() / 2.0, image.height() / 2.0);
    return Mask(image, uniforms_.smoothness * side, [&](double x, double y) {
        // `right` and `down` tell how far the point lies beyond the inner rectangle, whose corners
        // are the centres of the arcs.
        const double right = std::abs(x - half.x()) - (half.x() - radius);
        const double down = std::abs(y - half.y()) - (half.y() - radius);
        // The first term measures from the inner rectangle, the second keeps points within it
        // negative. On 200 by 200 with a radius of 45, the outermost corner has 45 both ways, a
        // length of about 63.6, and so lies 18.6 outside.
        return Length(std::max(right, 0.0), std::max(down, 0.0)) + std::min(std::max(right, down), 0.0) - radius;
    });
}

}  // namespace Norvane::Domain::Services::Image
