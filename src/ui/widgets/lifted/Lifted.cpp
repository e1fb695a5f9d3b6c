#include "ui/widgets/lifted/Lifted.h"

#include "base/injection/Scope.h"
#include "ui/core/QmlHost.h"

#include <QMetaMethod>

#include <algorithm>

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

bool Lifted::GoBack(QmlHost& host)
{
    static const QMetaMethod listened = QMetaMethod::fromSignal(&Lifted::goneBack);
    const QList<QQuickItem*> all = host.Root().LayerItem(Layer::HigherModals)->childItems();
    const auto last = std::find_if(all.rbegin(), all.rend(), [](QQuickItem* item) {
        const auto* lifted = qobject_cast<Lifted*>(item);
        return lifted && lifted->isLifted() && lifted->isSignalConnected(listened);
    });
    if (last == all.rend())
        return false;
    Q_EMIT static_cast<Lifted*>(*last)->goneBack();
    return true;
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
