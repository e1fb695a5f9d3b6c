#include "ui/core/Widget.h"

#include "base/log/Log.h"
#include "ui/core/QmlHost.h"

namespace Norvane::UI {

void Widget::Construct(Base::Scope&) {}

void Widget::Retire()
{
    const auto end = [](const auto& self, QQuickItem* item) -> void {
        if (auto* widget = qobject_cast<Widget*>(item))
            widget->EndLife();
        for (QQuickItem* child : item->childItems())
            self(self, child);
    };
    end(end, this);
    setVisible(false);
    setParentItem(nullptr);
    deleteLater();
}

void Widget::componentComplete()
{
    QQuickItem::componentComplete();
    if (Base::Scope* scope = QmlHost::ScopeOf(this)) {
        try {
            Construct(*scope);
        } catch (...) {
            Base::Log::Exception(std::current_exception());
        }
    }
}

}  // namespace Norvane::UI
