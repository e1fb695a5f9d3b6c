/*
 * Checks how the image cache finds, fills, evicts and removes its entries. Keys join a url with an
 * optional effect, and large pictures of known size bring the cache to its limit after a few
 * additions. The tests then look at which entries are left and whether the cache counts itself as
 * full.
 */
#include "domain/cache/DownloadedImageCache.h"

#include <gtest/gtest.h>

namespace Norvane::Domain::Cache {
namespace {

struct Blur : IImageEffect {
    explicit Blur(int strength) : amount(strength) {}
    bool Equals(const IImageEffect& other) const override
    {
        // Casting the pointer gives null for another kind of effect, which makes the two unequal
        // instead of throwing.
        const auto* blur = dynamic_cast<const Blur*>(&other);
        return blur && blur->amount == amount;
    }
    QImage Apply(const QImage& image) const override { return image; }
    int amount;
};

CacheKey Key(const char* url, int blur = 0)
{
    // Zero stands for no effect. Each call makes a new Blur, so a blurred entry is found again
    // only if keys are compared through Equals and not by pointer.
    return {blur ? std::make_shared<Blur>(blur) : nullptr, QString::fromUtf8(url)};
}

/// Eight of them fill the cache.
QImage Large() { return QImage(1024, 1024, QImage::Format_Grayscale8); }

struct ImageCacheTest : testing::Test {
    void Add(const CacheKey& key)
    {
        cache.AddCacheEntry(key);
        cache.UpdateCacheEntry(key, Large());
    }
    DownloadedImageCache cache;
};

TEST_F(ImageCacheTest, OnePictureForEachUrlAndEffect)
{
    const auto plain = cache.AddCacheEntry(Key("a"));
    const auto blurred = cache.AddCacheEntry(Key("a", 1));
    EXPECT_EQ(cache.GetCacheEntry(Key("a", 1)), blurred);
    EXPECT_FALSE(cache.GetCacheEntry(Key("a", 2)));
    EXPECT_THROW(cache.AddCacheEntry(Key("a")), Base::ArgumentException);
    EXPECT_THROW(cache.RemoveCacheEntry(Key("b")), Base::ArgumentException);
    // Unlike removal, giving back a reference to an unknown key must pass without an exception.
    cache.DecrementReferenceCounter(Key("b"));
    int seen = 0;
    const auto handle = plain->texture.SafeSubscribe([&seen](const QImage& image) { seen += image.isNull() ? 0 : 1; });
    cache.UpdateCacheEntry(Key("a"), Large());
    EXPECT_EQ(seen, 1);
}

TEST_F(ImageCacheTest, TheOldestUnusedGoWhenItIsFull)
{
    // This entry never gets a picture, so it takes no room, and it must outlive the eviction
    // although it is the oldest.
    cache.AddCacheEntry(Key("loading"));
    for (const char* url : {"1", "2", "3", "4", "5", "6", "7"})
        Add(Key(url));
    cache.IncrementReferenceCounter(Key("1"));
    cache.UpdateCacheEntry(Key("3"), Large());  // in the place of the old one
    EXPECT_FALSE(cache.IsCacheFull());
    // The eighth picture reaches the limit. "1" is in use, so "2" is the oldest that may go, and
    // one eviction is enough.
    Add(Key("8"));
    EXPECT_FALSE(cache.IsCacheFull());
    EXPECT_FALSE(cache.GetCacheEntry(Key("2")));
    for (const char* url : {"loading", "1", "3", "8"})
        EXPECT_TRUE(cache.GetCacheEntry(Key(url))) << url;
}

TEST_F(ImageCacheTest, AFailedRefreshFreesItsPicture)
{
    // Twenty rounds against room for eight: if removal after an error did not give back the
    // picture's size, the cache would count as full.
    for (int i = 0; i < 20; ++i) {
        Add(Key("a"));
        cache.GetCacheEntry(Key("a"))->texture.OnError(std::make_exception_ptr(Base::Exception()));
        cache.RemoveCacheEntry(Key("a"));
    }
    EXPECT_FALSE(cache.IsCacheFull());
}

}  // namespace
}  // namespace Norvane::Domain::Cache
