#pragma once

#include "base/reactive/BehaviorSubject.h"

#include <QImage>

#include <vector>

namespace Norvane::Domain::Cache {

/// Something done to a picture before it is shown. Two that do the same are equal.
class IImageEffect {
public:
    virtual ~IImageEffect() = default;
    virtual bool Equals(const IImageEffect& other) const = 0;
    virtual QImage Apply(const QImage& image) const = 0;
};

struct CacheKey {
    std::shared_ptr<const IImageEffect> effect;  ///< or none
    QString url;

    bool operator==(const CacheKey& other) const;
};

/// A picture with its users. Its image is null until it has arrived; each later one is published too.
struct CacheEntry {
    explicit CacheEntry(CacheKey cacheKey) : key(std::move(cacheKey)) {}

    const CacheKey key;
    Base::BehaviorSubject<QImage> texture;
    int referenceCounter = 0;
    int loads = 0;           ///< only the last one started counts
    qint64 countedSize = 0;  ///< in the cache's sum
};

/// The downloaded pictures, shared by all who show the same one with the same effect. Once they fill 32 MiB, the oldest
/// that nobody uses go.
class DownloadedImageCache {
public:
    static constexpr qint64 cacheSizeLimit = 32 * 1024 * 1024;
    using EntryPtr = std::shared_ptr<CacheEntry>;

    /// Null when there is none.
    EntryPtr GetCacheEntry(const CacheKey& key) const;
    /// An empty entry; fails when there is one already.
    EntryPtr AddCacheEntry(const CacheKey& key);

    void IncrementReferenceCounter(const CacheKey& key);
    /// Does nothing when there is no such entry.
    void DecrementReferenceCounter(const CacheKey& key);

    /// Publishes the picture to all users of the entry.
    void UpdateCacheEntry(const CacheKey& key, const QImage& texture);
    /// Its users receive nothing more.
    void RemoveCacheEntry(const CacheKey& key);

    bool IsCacheFull() const { return cacheSize_ >= cacheSizeLimit; }

private:
    EntryPtr Require(const CacheKey& key) const;
    void TryToRemoveEntries();

    std::vector<EntryPtr> cache_;  ///< the oldest first
    qint64 cacheSize_ = 0;
};

}  // namespace Norvane::Domain::Cache
