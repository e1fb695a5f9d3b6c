#include "ui/widgets/lifted/Lifted.h"

#include "base/injection/Scope.h"
#include "ui/core/QmlHost.h"

namespace Norvane::UI::Widgets {

Lifted::Lifted(QQuickItem* parent) : Widget(parent)
{
    setVisible(false);
    connect(this, &Lifted::isLiftedChanged, this, &Lifted::Place);
}

void Lifted::Construct(Base::Scope& scope)
{
    host_ = scope.Resolve<QmlHost>();
    Place();
}

void Lifted::Place()
{
    if (!host_)
        return;
    if (isLifted()) {
        QQuickItem* layer = host_->Root().LayerItem(Layer::HigherModals);
        home_ = parentItem();
        setPosition(home_ ? layer->mapFromItem(home_, {}) : QPointF());
        setParentItem(layer);
    } else if (home_) {
        setParentItem(home_);
        setPosition({});
    }
    setVisible(isLifted());
}

}  // namespace Norvane::UI::Widgets

#include "moc_Lifted.cpp"
