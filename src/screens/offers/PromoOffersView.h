/*
 * Declares the widget that shows offers as cards and starts their purchase. The cards live in
 * cards_, and model_ presents them to QML through the offers property. Two lookups decide what may
 * become a card: products_ for what the store sells and offered_ for what is on offer now.
 */
#pragma once

#include "base/reactive/ReactiveCollection.h"
#include "base/time/Clock.h"
#include "domain/analytics/IPromoOffers.h"
#include "domain/services/image/IImageService.h"
#include "domain/store/IStoreRepository.h"
#include "ui/core/Widget.h"
#include "ui/widgets/list/ListModel.h"

#include <QAbstractItemModel>

#include <set>

namespace Norvane::UI::Store {
class Cashier;
}

namespace Norvane::UI::Offers {

// One row of the list. Its productId serves as the key by which cards are found and removed, so a
// product has one card at most.
struct PromoCardRecord {
    QString productId;
    QString imageUrl;
    double expiresAt = 0;  ///< Unix milliseconds; 0 for never
    QString campaignName;
    NORVANE_RECORD(PromoCardRecord, productId, imageUrl, expiresAt, campaignName)
};

/// The offers that the engagement service has for the player, of what the store sells. A new one comes first.
/// `PromoOffers` draws it.
class PromoOffersView : public Widget {
    Q_OBJECT
    Q_PROPERTY(QAbstractItemModel* offers READ Offers CONSTANT)
    NORVANE_VALUE(int, count, SetCount)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void Buy(const QString& productId, const QString& campaignName)
    {
        BuyProduct(productId, campaignName).Forget();
    }

private:
    using Offer = Domain::Analytics::PromoOffer;

    QAbstractItemModel* Offers() { return &model_; }
    Base::Task<> Follow();
    Base::Task<> LoadProducts();
    void ShowOffers(const std::vector<Offer>& offers);
    bool IsShown(const QString& productId) const;
    Base::Task<Domain::Services::Image::TexturePtr> LoadPicture(QString url);
    // Taken by value: the coroutine goes on after ShowOffers has returned, when a reference into
    // its list could be dangling.
    Base::Task<> ShowWithPicture(Offer offer);
    Base::Task<> BuyProduct(QString productId, QString campaignName);

    std::shared_ptr<Domain::Store::IStoreRepository> store_;
    std::shared_ptr<Store::Cashier> cashier_;
    std::shared_ptr<Domain::Services::Image::IImageService> images_;
    std::shared_ptr<Base::Clock> clock_;
    Base::Observable<std::vector<Offer>> offers_;
    Base::Disposable following_;
    // By item id, the same id that an offer carries as its productId.
    std::map<QString, Domain::Store::StoreProduct> products_;
    std::set<QString> offered_;  ///< by their products
    // Has to stand before model_, which is built from it: members are initialised in the order of
    // declaration and destroyed in reverse.
    Base::ReactiveCollection<PromoCardRecord> cards_;
    Widgets::ListModel<PromoCardRecord> model_{cards_};
};

}  // namespace Norvane::UI::Offers
