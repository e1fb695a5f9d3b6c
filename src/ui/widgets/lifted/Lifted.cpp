#include "ui/widgets/lifted/Lifted.h"

#include "base/injection/Scope.h"
#include "ui/core/QmlHost.h"
#include "ui/navigation/BackCatcher.h"
#include "ui/navigation/Front.h"

namespace Norvane::UI::Widgets {

Lifted::Lifted(QQuickItem* parent) : Widget(parent)
{
    setVisible(false);
    connect(this, &Lifted::isLiftedChanged, this, &Lifted::Place);
}

void Lifted::Construct(Base::Scope& scope)
{
    host_ = scope.Resolve<QmlHost>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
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
        front_ = Navigation::OnFrontChanged(*navigation_).SafeSubscribe([this] { GoBack(); });
    } else if (home_) {
        front_.Dispose();
        setParentItem(home_);
        setPosition({});
    }
    setVisible(isLifted());
}

void Lifted::GoBack()
{
    for (QQuickItem* child : childItems()) {
        if (auto* catcher = qobject_cast<Navigation::BackCatcher*>(child))
            Q_EMIT catcher->back();
    }
}

}  // namespace Norvane::UI::Widgets

#include "moc_Lifted.cpp"
