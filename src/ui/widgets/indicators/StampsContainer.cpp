#include "ui/widgets/indicators/StampsContainer.h"

#include "base/injection/Scope.h"

#include <algorithm>

namespace Norvane::UI::Widgets {

namespace {
constexpr double sequenceDelay = 0.5;
constexpr double betweenStamps = 0.07;
}  // namespace

void StampsContainer::Construct(Base::Scope& scope)
{
    scope_ = &scope;
    host_ = scope.Resolve<QmlHost>();
    tweens_ = scope.Resolve<Base::Tweens>();
}

int StampsContainer::RowsCount() const
{
    const int perRow = std::max(1, stampsPerRow());
    return (static_cast<int>(stamps_.size()) + perRow - 1) / perRow;
}

void StampsContainer::Init(int stampsToCollect, int collectedStamps)
{
    lightingUp_.Kill();  // the next card may come before all of them shine
    for (StampCoin* stamp : stamps_)
        stamp->Retire();
    stamps_.clear();
    collectedStamps_ = std::clamp(collectedStamps, 0, std::max(0, stampsToCollect));
    for (int i = 0; i < stampsToCollect; ++i) {
        stamps_.push_back(host_->Create<StampCoin>(QStringLiteral("Stamp"), *scope_, this));
        if (i < collectedStamps_)
            stamps_.back()->Show(true);
        if (collectedStamps_ == stampsToCollect)
            stamps_.back()->ShowCollectAnimation(true);
    }
    PlaceStamps();
}

void StampsContainer::PlaceStamps()
{
    const int count = static_cast<int>(stamps_.size());
    const int perRow = std::max(1, stampsPerRow());
    const double slot = width() / perRow;
    setImplicitHeight(RowsCount() * slot);
    for (int i = 0; i < count; ++i) {
        const int inRow = std::min(perRow, count - i / perRow * perRow);  // the last row may be short
        StampCoin* stamp = stamps_[static_cast<std::size_t>(i)];
        stamp->setSize({slot * 0.9, slot * 0.9});
        stamp->setPosition({(width() - inRow * slot) / 2 + (i % perRow + 0.05) * slot, (i / perRow + 0.05) * slot});
    }
}

void StampsContainer::CollectStamp()
{
    const int count = static_cast<int>(stamps_.size());
    if (collectedStamps_ >= count)
        return;
    stamps_[static_cast<std::size_t>(collectedStamps_++)]->Show(false);
    if (collectedStamps_ < count)
        return;
    lightingUp_ = tweens_->NewSequence();
    double at = sequenceDelay;
    for (StampCoin* stamp : stamps_) {
        lightingUp_.InsertCallback(at, [stamp] { stamp->ShowCollectAnimation(false); });
        at += betweenStamps;
    }
    lightingUp_.BindTo(*this);
}

void StampsContainer::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry)
{
    Widget::geometryChange(newGeometry, oldGeometry);
    if (newGeometry.width() != oldGeometry.width())
        PlaceStamps();
}

}  // namespace Norvane::UI::Widgets

#include "moc_StampsContainer.cpp"
