#pragma once

#include "base/time/Clock.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Widgets {

/// Lies around what is open and keeps taps from what lies behind. A tap on it usually closes that; one that comes right
/// after it has appeared is the second of a quick pair, and does nothing.
class TapGround : public Widget {
    Q_OBJECT

public:
    explicit TapGround(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    Q_SIGNAL void tapped();

protected:
    void mousePressEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void itemChange(ItemChange change, const ItemChangeData& data) override;

private:
    void Appear();

    std::shared_ptr<Base::Clock> clock_;
    Base::Milliseconds appearedAt_{};
    bool isMeant_ = false;
};

}  // namespace Norvane::UI::Widgets
