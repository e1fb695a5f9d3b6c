#pragma once

#include "domain/cache/DownloadedImageCache.h"

#include <QPointF>

namespace Norvane::Domain::Services::Image {

/// An effect that its values describe completely.
template <class TUniforms>
class ImageEffectBase : public Cache::IImageEffect {
public:
    explicit ImageEffectBase(const TUniforms& uniforms) : uniforms_(uniforms) {}

    bool Equals(const IImageEffect& other) const final
    {
        const auto* same = dynamic_cast<const ImageEffectBase*>(&other);
        return same && same->uniforms_ == uniforms_;
    }

protected:
    const TUniforms uniforms_;
};

// Lengths are shares of the picture's shorter side.

struct BlurImageEffectUniforms {
    float blurAmount = 1.6f;  ///< hundredths of the side between two samples
    int kernelSize = 5;       ///< samples to each side
    bool operator==(const BlurImageEffectUniforms&) const = default;
};

/// Leaves no more than the colours to be guessed.
class BlurImageEffect : public ImageEffectBase<BlurImageEffectUniforms> {
public:
    explicit BlurImageEffect(const BlurImageEffectUniforms& uniforms = {}) : ImageEffectBase(uniforms) {}
    QImage Apply(const QImage& image) const override;
};

struct CircularImageEffectUniforms {
    float radius = 0.5f;
    QPointF center{0.5, 0.5};  ///< as shares of width and height
    float smoothness = 0.01f;  ///< how broad the soft rim is
    bool operator==(const CircularImageEffectUniforms&) const = default;
};

/// Cuts out a disc.
class CircularImageEffect : public ImageEffectBase<CircularImageEffectUniforms> {
public:
    explicit CircularImageEffect(const CircularImageEffectUniforms& uniforms = {}) : ImageEffectBase(uniforms) {}
    QImage Apply(const QImage& image) const override;
};

struct RoundedCornersImageEffectUniforms {
    float smoothness = 0.0035f;
    float roundness = 45;  ///< 0 leaves the corners, 100 makes the shorter sides half circles
    bool operator==(const RoundedCornersImageEffectUniforms&) const = default;
};

class RoundedCornersImageEffect : public ImageEffectBase<RoundedCornersImageEffectUniforms> {
public:
    explicit RoundedCornersImageEffect(const RoundedCornersImageEffectUniforms& uniforms = {})
        : ImageEffectBase(uniforms)
    {
    }
    QImage Apply(const QImage& image) const override;
};

}  // namespace Norvane::Domain::Services::Image
