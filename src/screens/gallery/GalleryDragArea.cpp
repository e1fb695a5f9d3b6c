/*
 * Converts finger positions into distances and speeds in photos by dividing by the step, which
 * therefore must not be zero.
 */
#include "screens/gallery/GalleryDragArea.h"

#include "base/injection/Scope.h"

namespace Norvane::UI::Gallery {

void GalleryDragArea::Construct(Base::Scope& scope) { clock_ = scope.Resolve<Base::Clock>(); }

bool GalleryDragArea::OnPress(const QPointF&)
{
    // Read before held() is emitted, since a handler may stop the turning and change the answer.
    const bool wasTurning = isTurning();
    Q_EMIT held();
    return wasTurning;
}

void GalleryDragArea::OnBeginDrag(const QPointF& position)
{
    swipe_.Clear();
    lastX_ = position.x();
}

void GalleryDragArea::OnDrag(const QPointF& position)
{
    swipe_.Add(clock_->Now(), position);
    // With a step of 200, a finger going left from 300 to 200 turns by +0.5 photos.
    Q_EMIT turned((lastX_ - position.x()) / step());
    lastX_ = position.x();
}

void GalleryDragArea::OnEndDrag(const QPointF& position)
{
    Q_EMIT letGo(-swipe_.Velocity(clock_->Now(), position).x() / step());
}

}  // namespace Norvane::UI::Gallery

#include "moc_GalleryDragArea.cpp"
