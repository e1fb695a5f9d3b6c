#pragma once

#include "ui/core/QmlHost.h"
#include "ui/widgets/indicators/StampCoin.h"

namespace Norvane::UI::Widgets {

/// The stamps of a card, in rows that fill from the top. When the last one is in, all light up one after the other.
/// It is as high as its rows.
class StampsContainer : public Widget {
    Q_OBJECT
    NORVANE_SETTING(int, stampsPerRow, SetStampsPerRow)

public:
    explicit StampsContainer(QQuickItem* parent = nullptr) : Widget(parent) { SetStampsPerRow(5); }

    void Construct(Base::Scope& scope) override;

    void Init(int stampsToCollect, int collectedStamps);
    void CollectStamp();
    int RowsCount() const;

protected:
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    void PlaceStamps();

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<QmlHost> host_;
    std::shared_ptr<Base::Tweens> tweens_;
    std::vector<StampCoin*> stamps_;
    int collectedStamps_ = 0;
    Base::Sequence lightingUp_;  ///< of a full card
};

}  // namespace Norvane::UI::Widgets
