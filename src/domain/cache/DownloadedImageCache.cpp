/*
 * Holds shared pictures in the order in which they were added and keeps a running sum of their
 * sizes. An entry is added empty, users are counted on it, and each update publishes a picture and
 * corrects the sum. When the sum reaches the limit, unused entries are dropped from the front
 * until it is below again.
 */
#include "domain/cache/DownloadedImageCache.h"

#include <algorithm>

namespace Norvane::Domain::Cache {

namespace {

/// As it lies in memory when it is drawn, whatever its own format.
qint64 SizeOf(const QImage& texture) { return qint64(texture.width()) * texture.height() * 4; }

}  // namespace

bool CacheKey::operator==(const CacheKey& other) const
{
    // Unequal when just one side has an effect; after this both have one or neither has, so the
    // dereference below is never reached with null.
    if (url != other.url || !effect != !other.effect)
        return false;
    return effect == other.effect || effect->Equals(*other.effect);
}

DownloadedImageCache::EntryPtr DownloadedImageCache::GetCacheEntry(const CacheKey& key) const
{
    const auto found =
        std::find_if(cache_.begin(), cache_.end(), [&key](const EntryPtr& entry) { return entry->key == key; });
    return found == cache_.end() ? nullptr : *found;
}

DownloadedImageCache::EntryPtr DownloadedImageCache::Require(const CacheKey& key) const
{
    const EntryPtr entry = GetCacheEntry(key);
    if (!entry)
        throw Base::ArgumentException(QStringLiteral("this picture is not in the cache: ") + key.url);
    return entry;
}

DownloadedImageCache::EntryPtr DownloadedImageCache::AddCacheEntry(const CacheKey& key)
{
    if (GetCacheEntry(key))
        throw Base::ArgumentException(QStringLiteral("this picture is in the cache already: ") + key.url);
    return cache_.emplace_back(std::make_shared<CacheEntry>(key));
}

void DownloadedImageCache::IncrementReferenceCounter(const CacheKey& key) { ++Require(key)->referenceCounter; }

void DownloadedImageCache::DecrementReferenceCounter(const CacheKey& key)
{
    if (const EntryPtr entry = GetCacheEntry(key))
        --entry->referenceCounter;
}

void DownloadedImageCache::UpdateCacheEntry(const CacheKey& key, const QImage& texture)
{
    const EntryPtr entry = Require(key);
    // Only the difference is added: a 200x100 picture in place of a 100x100 one adds 80000 - 40000
    // bytes.
    cacheSize_ += SizeOf(texture) - std::exchange(entry->countedSize, SizeOf(texture));
    entry->texture.OnNext(texture);
    if (IsCacheFull())
        TryToRemoveEntries();
}

void DownloadedImageCache::RemoveCacheEntry(const CacheKey& key)
{
    // This pointer keeps the entry alive after the erase, even when the key passed in is the
    // entry's own.
    const EntryPtr entry = Require(key);
    std::erase(cache_, entry);
    cacheSize_ -= entry->countedSize;
    entry->texture.OnCompleted();
}

void DownloadedImageCache::TryToRemoveEntries()
{
    // Goes over a copy, since removing an entry changes the list itself.
    for (const EntryPtr& entry : std::vector(cache_)) {
        if (!IsCacheFull())
            return;
        // An entry without a picture counts for nothing, so dropping it would free no space.
        if (entry->referenceCounter == 0 && entry->countedSize > 0)
            RemoveCacheEntry(entry->key);
    }
}

}  // namespace Norvane::Domain::Cache
