#pragma once

#include "base/log/Log.h"
#include "ui/core/QmlHost.h"

#include <algorithm>
#include <vector>

namespace Norvane::UI {

/// How a pool hides what it holds.
enum class ReturnStrategy { SetActive, SetScale, SetCanvasGroupAlpha, None };

/// Rows and frames of long lists that wait for their next use instead of being made anew. The last one returned is the
/// first one given.
template <class T>
class Pool {
public:
    Pool(QString layout, std::shared_ptr<QmlHost> host, Base::Scope& scope, ReturnStrategy returnStrategy)
        : layout_(std::move(layout)), host_(std::move(host)), scope_(scope), returnStrategy_(returnStrategy)
    {
    }

    T* Get(QQuickItem* parent)
    {
        if (pool_.empty()) {
            T* item = host_->template Create<T>(layout_, scope_, parent);
            item->setObjectName(QStringLiteral("%1 %2").arg(layout_).arg(index_++));
            return item;
        }
        T* item = pool_.back();
        pool_.pop_back();
        item->setParentItem(parent);
        SetShown(*item, true);
        return item;
    }

    void Return(T* item)
    {
        SetShown(*item, false);
        if (std::find(pool_.begin(), pool_.end(), item) != pool_.end())
            Base::Log::Error(QStringLiteral("Pool already contains item"));
        else
            pool_.push_back(item);
    }

    /// Ends the idle items; those handed out stay with their users.
    void Release()
    {
        while (!pool_.empty()) {
            pool_.back()->Retire();
            pool_.pop_back();
        }
    }

private:
    void SetShown(T& item, bool isShown) const
    {
        switch (returnStrategy_) {
        case ReturnStrategy::SetActive: item.setVisible(isShown); break;
        case ReturnStrategy::SetScale: item.setScale(isShown ? 1 : 0); break;
        case ReturnStrategy::SetCanvasGroupAlpha: item.setOpacity(isShown ? 1 : 0); break;
        case ReturnStrategy::None: break;
        }
    }

    QString layout_;
    std::shared_ptr<QmlHost> host_;
    Base::Scope& scope_;
    ReturnStrategy returnStrategy_;
    std::vector<T*> pool_;
    int index_ = 0;
};

}  // namespace Norvane::UI
