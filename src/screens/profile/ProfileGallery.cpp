/*
 * Fills the strip of photos and decides where a tap on it leads. Init keeps the whole images for
 * the gallery and gives slots_, which the list model reads, just their ids and thumbs. Open later
 * passes the kept images on with the tapped index. Construct has to run before Open, since it
 * resolves the services used there.
 */
#include "screens/profile/ProfileGallery.h"

#include "base/injection/Scope.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/services/notification/INotificationService.h"
#include "screens/profile/ProfileNavigator.h"
#include "ui/widgets/list/Assign.h"

namespace Norvane::UI::Profile {

using namespace Domain::Services::NotificationService;

void ProfileGallery::Construct(Base::Scope& scope)
{
    navigator_ = scope.Resolve<ProfileNavigator>();
    metagameNavigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    notifications_ = scope.Resolve<INotificationService>();
}

void ProfileGallery::Init(const Domain::Gallery::GalleryImages& images, const QString& userId, bool isMyGallery,
                          bool isIngame)
{
    images_ = images;
    userId_ = userId;
    isIngame_ = isIngame;
    SetIsMyGallery(isMyGallery);
    std::vector<Slot> wanted;
    for (const auto& image : images)
        wanted.push_back({image->id, image->thumb});
    // Slots are matched by id alone, so one whose thumb has changed still counts as the same
    // photo.
    Widgets::Assign(slots_, wanted, [](const Slot& one, const Slot& other) { return one.id == other.id; });
    SetCount(slots_.Count());
}

void ProfileGallery::Open(int index)
{
    // The player's own gallery opens even while isLocked is set.
    if (!isMyGallery() && isLocked())
        NavigateToVipPopup();
    else
        navigator_->GoToGallery({images_, userId_, isMyGallery(), index}).Forget();
}

void ProfileGallery::NavigateToVipPopup()
{
    if (isIngame_)
        notifications_->ShowToast(ToastType::VipRequired, ToastClass::Warning);
    else
        metagameNavigator_->GoToVipPopup(false).Forget();
}

}  // namespace Norvane::UI::Profile

#include "moc_ProfileGallery.cpp"
