#pragma once

#include "base/time/Clock.h"
#include "ui/widgets/scroll/DragArea.h"
#include "ui/widgets/scroll/Swipe.h"

namespace Norvane::UI::Gallery {

/// A row of photos under a finger. It counts in photos, not in units: the large ones and the small ones below turn the
/// same gallery.
class GalleryDragArea : public Widgets::DragArea {
    Q_OBJECT
    /// From one photo to the next, in canvas units.
    NORVANE_SETTING(double, step, SetStep)
    /// The gallery stands between two photos.
    NORVANE_SETTING(bool, isTurning, SetIsTurning)

public:
    explicit GalleryDragArea(QQuickItem* parent = nullptr) : DragArea(parent)
    {
        SetHorizontal(true);
        SetStep(1);
    }

    void Construct(Base::Scope& scope) override;

    Q_SIGNAL void held();
    /// By that many photos.
    Q_SIGNAL void turned(double distance);
    /// With that speed, in photos per second.
    Q_SIGNAL void letGo(double velocity);

protected:
    bool OnPress(const QPointF&) override;
    void OnBeginDrag(const QPointF& position) override;
    void OnDrag(const QPointF& position) override;
    void OnEndDrag(const QPointF& position) override;

private:
    std::shared_ptr<Base::Clock> clock_;
    Widgets::Swipe swipe_;
    double lastX_ = 0;
};

}  // namespace Norvane::UI::Gallery
