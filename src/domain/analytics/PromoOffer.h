#pragma once

#include <QString>

#include <optional>

namespace Norvane::Domain::Analytics {

/// A product that the engagement service puts before the player, with a picture.
struct PromoOffer {
    QString campaignName;
    QString productId;  ///< the store's item
    QString imageUrl;
    std::optional<qint64> expiresAt;  ///< Unix milliseconds

    friend bool operator==(const PromoOffer&, const PromoOffer&) = default;
};

}  // namespace Norvane::Domain::Analytics
