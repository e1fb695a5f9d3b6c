#pragma once

#include "ui/core/Widget.h"

namespace Norvane::Domain::Services {
class IUrlService;
}

namespace Norvane::UI::Widgets {

/// Opens the links of one of our own texts. `LinkText` draws it.
class LinkOpener : public Widget {
    Q_OBJECT

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    /// Web pages only: a text may have come from somewhere else after all.
    Q_INVOKABLE void Open(const QString& link);

private:
    std::shared_ptr<Domain::Services::IUrlService> urls_;
};

}  // namespace Norvane::UI::Widgets
