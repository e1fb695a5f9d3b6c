#pragma once

#include "domain/gallery/GalleryImage.h"
#include "ui/core/Widget.h"
#include "ui/widgets/list/ListModel.h"

namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}

namespace Norvane::UI::Profile {

class ProfileNavigator;

/// A strip of a player's photos, which leads to his gallery. Those of others are for VIP players. `ProfileGalleryStrip`
/// draws it.
class ProfileGallery : public Widget {
    Q_OBJECT
    Q_PROPERTY(QAbstractItemModel* images READ Images CONSTANT)
    NORVANE_VALUE(int, count, SetCount)
    NORVANE_VALUE(bool, isMyGallery, SetIsMyGallery)
    /// Others' photos are blurred, with the offer to become a VIP over them.
    NORVANE_VALUE(bool, isLocked, SetIsLocked)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    void Init(const Domain::Gallery::GalleryImages& images, const QString& userId, bool isMyGallery, bool isIngame);

    Q_INVOKABLE void Open(int index);
    Q_INVOKABLE void NavigateToVipPopup();

private:
    struct Slot {
        QString id;
        QString thumb;
        bool operator==(const Slot&) const = default;
        NORVANE_RECORD(Slot, id, thumb)
    };

    QAbstractItemModel* Images() { return &model_; }

    std::shared_ptr<ProfileNavigator> navigator_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> metagameNavigator_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    Domain::Gallery::GalleryImages images_;
    QString userId_;
    bool isIngame_ = false;
    Base::ReactiveCollection<Slot> slots_;
    Widgets::ListModel<Slot> model_{slots_};
};

}  // namespace Norvane::UI::Profile
