#pragma once

#include "base/reactive/ReactiveCollection.h"
#include "base/tween/Tweens.h"
#include "domain/services/notification/PopupKinds.h"
#include "screens/gallery/GalleryPlaces.h"
#include "ui/navigation/View.h"
#include "ui/widgets/list/ListModel.h"

namespace Norvane::Domain::Gallery {
class IGalleryRepository;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::UI::Audio {
class AudioService;
}

namespace Norvane::UI::Gallery {

/// A player's photos, one at a time, with all of them in a row below. `Gallery` draws it.
class GalleryView : public Navigation::View {
    Q_OBJECT
    Q_PROPERTY(QAbstractItemModel* images READ Images CONSTANT)
    /// Where the gallery stands; between two photos while it turns.
    NORVANE_VALUE(double, position, SetPosition)
    /// The photo nearest to that, to which the buttons belong.
    NORVANE_VALUE(int, current, SetCurrent)
    NORVANE_VALUE(int, count, SetCount)
    NORVANE_VALUE(bool, isMyGallery, SetIsMyGallery)
    NORVANE_VALUE(QString, likes, SetLikes)
    NORVANE_VALUE(bool, isLiked, SetIsLiked)
    NORVANE_VALUE(bool, canLike, SetCanLike)
    NORVANE_VALUE(bool, isAvatar, SetIsAvatar)

public:
    explicit GalleryView(QQuickItem* parent = nullptr);
    ~GalleryView() override;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;

    // A finger holds, turns or lets go the photos. The large ones go on one by one, the row as far as it is swung.
    Q_INVOKABLE void Hold();
    Q_INVOKABLE void Turn(double distance);
    Q_INVOKABLE void LetGoPhotos(double velocity);
    Q_INVOKABLE void LetGoRow(double velocity);
    Q_INVOKABLE void GoToIndex(int index);

    Q_INVOKABLE void LikeImage() { Like().Forget(); }
    Q_INVOKABLE void ReportImage();
    Q_INVOKABLE void DeleteImage();
    Q_INVOKABLE void SetImageAsAvatar();

private:
    struct Entry {
        QString id;
        QString url;
        QString thumb;
        bool operator==(const Entry&) const = default;
        NORVANE_RECORD(Entry, id, url, thumb)
    };
    using ConfirmationType = Domain::Services::NotificationService::ConfirmationType;
    using ToastType = Domain::Services::NotificationService::ToastType;
    using ToastClass = Domain::Services::NotificationService::ToastClass;

    QAbstractItemModel* Images() { return &model_; }
    int Nearest() const;
    Domain::Gallery::GalleryImagePtr CurrentImage() const;
    void WatchVip(Base::Scope& scope);
    void ShowCurrent();
    void SnapTo(int index, bool isFling);
    void Swing(double seconds);

    void Ask(ConfirmationType question, Base::Task<> (GalleryView::*answer)(QString imageId));
    void Toast(ToastType type, ToastClass toastClass) const;
    Base::Task<> Like();
    Base::Task<> Report(QString imageId);
    Base::Task<> Delete(QString imageId);
    Base::Task<> MakeAvatar(QString imageId);

    std::shared_ptr<Domain::Gallery::IGalleryRepository> gallery_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Audio::AudioService> audio_;
    std::shared_ptr<Base::Tweens> tweens_;
    GalleryViewPayload payload_;
    Base::ReactiveCollection<Entry> entries_;
    Widgets::ListModel<Entry> model_{entries_};
    QStringList liked_;  ///< in this visit
    int heldAt_ = 0;     ///< the nearest photo when the finger came down
    double velocity_ = 0;
    Base::Tween snapping_;
    Base::Disposable swinging_;
    Base::Disposable vip_;
};

}  // namespace Norvane::UI::Gallery
