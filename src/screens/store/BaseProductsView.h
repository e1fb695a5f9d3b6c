#pragma once

#include "domain/store/GetStoreProductsUseCase.h"
#include "ui/core/Widget.h"

#include <QVariant>

namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Store {

class Cashier;

/// A tab of the store: what it offers, by category. `ProductSections` draws the cards.
class BaseProductsView : public Widget {
    Q_OBJECT
    /// {category, title, products}; see ProductLooks.h.
    NORVANE_VALUE(QVariantList, sections, SetSections)
    /// The player's stamp card lies over the tab's foot.
    NORVANE_VALUE(bool, hasStampCard, SetHasStampCard)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void Buy(const QString& itemId);
    /// One of what can be bought here.
    std::optional<Domain::Store::StoreProduct> Find(const QString& itemId) const;

protected:
    /// What there is today; again when it has changed.
    virtual void ShowStore(const Domain::Store::StoreProductsResult& store) = 0;

    void ShowSections(const std::vector<Domain::Store::StoreProduct>& products);
    Base::Task<> Sell(Domain::Store::StoreProduct product);
    /// Can be bought too, beside the sections.
    void Offer(const Domain::Store::StoreProduct& product) { products_.push_back(product); }
    const Domain::Localization::ILocalizationService& Texts() const { return *texts_; }

private:
    Base::Task<> Load();

    std::shared_ptr<Domain::Localization::ILocalizationService> texts_;
    std::shared_ptr<Domain::Store::GetStoreProductsUseCase> getProducts_;
    std::shared_ptr<Cashier> cashier_;
    std::vector<Domain::Store::StoreProduct> products_;
};

}  // namespace Norvane::UI::Store
