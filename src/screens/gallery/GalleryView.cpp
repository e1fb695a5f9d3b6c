/*
 * Runs a gallery whose state hangs on one number, the position: whole numbers are photos,
 * fractions lie between two. A change of position updates the current photo, and that refreshes
 * the likes and buttons. Dragging, swinging and snapping all work by setting the position, and a
 * new snap stops whatever motion was running. The payload's images and the model's entries share
 * their indices, so both lists must change together. Actions on a photo wait for the repository
 * and change the local state according to its answer.
 */
#include "screens/gallery/GalleryView.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/gallery/IGalleryRepository.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/services/notification/GoesWith.h"
#include "domain/utils/VipUtil.h"
#include "ui/audio/AudioService.h"
#include "ui/widgets/scroll/Swipe.h"

#include <algorithm>
#include <cmath>

namespace Norvane::UI::Gallery {

using namespace Domain::Services::NotificationService;
using Domain::Gallery::GalleryImagePtr;

namespace {

constexpr double snapDuration = 0.5;
// In photos: 0.3 lets the edge photo move by almost a third of its step.
constexpr double beyondEnds = 0.3;      ///< how far the first and the last photo can be dragged away
constexpr double swipeVelocity = 0.35;  ///< photos per second
constexpr double slowest = 1.2;         ///< then the row settles

}  // namespace

GalleryView::GalleryView(QQuickItem* parent) : View(parent)
{
    // Nearest clamps, so current stays a valid index even while the position is beyond an end.
    connect(this, &GalleryView::positionChanged, this, [this] { SetCurrent(Nearest()); });
    connect(this, &GalleryView::currentChanged, this, &GalleryView::ShowCurrent);
}

GalleryView::~GalleryView() = default;

void GalleryView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    gallery_ = scope.Resolve<Domain::Gallery::IGalleryRepository>();
    notifications_ = scope.Resolve<INotificationService>();
    audio_ = scope.Resolve<Audio::AudioService>();
    tweens_ = scope.Resolve<Base::Tweens>();
    WatchVip(scope);
}

/// Only VIP players see the photos of others.
void GalleryView::WatchVip(Base::Scope& scope)
{
    const auto vipUtil = scope.Resolve<Domain::Utils::VipUtil>();
    const auto isVip = scope.Resolve<Domain::Membership::IMembershipRepository>()->GetMembership().SelectSwitch(
        [vipUtil](const Domain::Membership::Membership& membership) { return vipUtil->IsVipObservable(membership); });
    // Pairs each value with the one before, so only a change from VIP to not VIP closes the view.
    // Somebody who was not VIP at the start causes nothing here. isMyGallery is read when the
    // change comes, by which time the payload can have set it.
    vip_ = isVip.Pairwise().SafeSubscribe([this](const Base::Pair<bool>& change) {
        if (isMyGallery() || !change.previous || change.current)
            return;
        Exit();
        Toast(ToastType::VipExpired, ToastClass::Warning);
    });
}

void GalleryView::OnPayload(const std::any& payload)
{
    // Throws std::bad_any_cast when the payload is of another type.
    payload_ = std::any_cast<GalleryViewPayload>(payload);
    entries_.Clear();
    for (const GalleryImagePtr& image : payload_.images)
        entries_.Add({image->id, image->url, image->thumb});
    SetIsMyGallery(payload_.isMyGallery);
    // Has to precede SetPosition, because Nearest clamps against the count.
    SetCount(entries_.Count());
    if (count() == 0) {
        Exit();
        return;
    }
    // With 5 photos an index of 7 becomes 4, and -1 becomes 0.
    SetPosition(std::clamp(payload_.selectedImageIndex, 0, count() - 1));
    // Called directly because current may already have this index, and then no change signal
    // refreshes the buttons.
    ShowCurrent();
}

int GalleryView::Nearest() const
{
    // 1.6 gives 2, and -0.3 gives 0. Halves go to the even neighbour in the default rounding mode,
    // so 2.5 gives 2. An empty gallery gives 0.
    return std::clamp(static_cast<int>(std::nearbyint(position())), 0, std::max(0, count() - 1));
}

// at() throws on an empty list, so callers check the count first.
GalleryImagePtr GalleryView::CurrentImage() const { return payload_.images.at(static_cast<std::size_t>(current())); }

void GalleryView::ShowCurrent()
{
    if (count() == 0)
        return;
    const GalleryImagePtr image = CurrentImage();
    SetLikes(QString::number(image->likes));
    SetIsAvatar(image->isAvatar);
    // The player's own photos count as liked, which also switches their like button off. For
    // others only likes from this visit are known; an earlier one comes to light when the
    // repository refuses.
    SetIsLiked(isMyGallery() || liked_.contains(image->id));
    SetCanLike(!isLiked());
}

// ---- turning

void GalleryView::Hold()
{
    // Both motions must stop, or they would go on moving the position against the finger.
    snapping_.Kill();
    swinging_.Dispose();
    heldAt_ = Nearest();
}

void GalleryView::Turn(double distance)
{
    // With 5 photos the position stays between -0.3 and 4.3.
    SetPosition(std::clamp(position() + distance, -beyondEnds, count() - 1 + beyondEnds));
}

void GalleryView::LetGoPhotos(double velocity)
{
    // Held at 2 and let go slowly at 2.6, it goes to 3. Held at 2 and swiped forward to 4.2 at a
    // speed of 0.5, it also goes to 3, as heldAt_ counts and not the position.
    int next = Nearest();
    if (std::abs(velocity) >= swipeVelocity)  // a swipe turns by one, however far it went
        next = heldAt_ + (velocity > 0 ? 1 : -1);
    SnapTo(next, false);
}

void GalleryView::LetGoRow(double velocity)
{
    velocity_ = velocity;
    swinging_ = tweens_->GetClock()->EachFrame([this](double seconds) { Swing(seconds); });
}

void GalleryView::Swing(double seconds)
{
    // The power makes the slowing independent of the frame rate: two frames of 0.01 s slow it as
    // much as one of 0.02 s.
    velocity_ *= std::pow(Widgets::Swipe::speedKeptPerSecond, seconds);
    Turn(velocity_ * seconds);
    // The speed only shrinks towards zero without a natural end, so a limit stops it. Past either
    // end the row stops at once and is drawn back to the edge photo.
    if (std::abs(velocity_) < slowest || position() < 0 || position() > count() - 1)
        SnapTo(Nearest(), true);
}

void GalleryView::GoToIndex(int index) { SnapTo(index, true); }

void GalleryView::SnapTo(int index, bool isFling)
{
    swinging_.Dispose();
    snapping_.Kill();
    // Callers may pass an index outside the range: a swipe beyond the last of 5 photos asks for 5
    // and gets 4.
    const double end = std::clamp(index, 0, std::max(0, count() - 1));
    snapping_ = tweens_->FromTo([this](double value) { SetPosition(value); }, position(), end, snapDuration);
    snapping_.SetEase(isFling ? QEasingCurve::OutCubic : QEasingCurve::OutQuad);
    snapping_.BindTo(*this);
}

// ---- what can be done with a photo

void GalleryView::Toast(ToastType type, ToastClass toastClass) const { notifications_->ShowToast(type, toastClass); }

void GalleryView::Ask(ConfirmationType question, Base::Task<> (GalleryView::*answer)(QString))
{
    if (count() == 0)
        return;
    // The id is taken when the question is asked, so the answer concerns that photo even if the
    // gallery has turned since. The life check comes first, because the answer may arrive after
    // the view is gone.
    const auto accept = [this, life = GetLife(), answer, id = CurrentImage()->id] {
        return life.expired() ? Base::CompletedTask() : (this->*answer)(id);
    };
    GoesWith(*this,
             notifications_->ShowConfirmation({question, accept, {}, PopupButtonTypes::Red, PopupButtonTypes::Green}));
}

void GalleryView::ReportImage() { Ask(ConfirmationType::ReportImage, &GalleryView::Report); }
void GalleryView::DeleteImage() { Ask(ConfirmationType::DeleteImage, &GalleryView::Delete); }
void GalleryView::SetImageAsAvatar() { Ask(ConfirmationType::SetAsAvatar, &GalleryView::MakeAvatar); }

Base::Task<> GalleryView::Like()
{
    if (!canLike() || count() == 0)
        co_return;
    // Kept across the wait, so the like is counted on this photo although another may be current
    // by then.
    const GalleryImagePtr image = CurrentImage();
    // Switched off before the wait, so a second tap returns at the check above.
    SetCanLike(false);
    std::optional<ToastType> failure;
    try {
        co_await gallery_->LikeImage(payload_.userId, image->id);
        ++image->likes;
        liked_.append(image->id);
        audio_->PlayEffect(QStringLiteral("likeButton_click"));
    } catch (const Domain::Core::Exceptions::DomainException&) {
        // A refusal by the domain is taken as already liked: the photo is marked but its count
        // stays. Other errors leave it unmarked, so ShowCurrent enables the button again.
        liked_.append(image->id);
        failure = ToastType::ImageAlreadyLiked;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("the photo cannot be liked: ") + error.Message());
        failure = ToastType::Error;
    }
    ShowCurrent();
    if (failure)
        Toast(*failure, *failure == ToastType::Error ? ToastClass::Error : ToastClass::Info);
}

Base::Task<> GalleryView::Report(QString imageId)
{
    bool hasFailed = false;
    try {
        // A cooldown counts as success, and the player gets the same thanks as for a first report.
        co_await gallery_->ReportImage(payload_.userId, imageId);
    } catch (const Domain::Communication::Exceptions::CooldownException&) {
        // it has been reported before
    } catch (const Base::Exception&) {
        hasFailed = true;
    }
    if (hasFailed)
        Toast(ToastType::Error, ToastClass::Error);
    else
        Toast(ToastType::ImproveFeedback, ToastClass::Confirmation);
}

Base::Task<> GalleryView::Delete(QString imageId)
{
    bool hasFailed = false;
    try {
        co_await gallery_->DeleteImage(imageId);
    } catch (const Base::Exception&) {
        hasFailed = true;
    }
    if (hasFailed) {
        Toast(ToastType::Error, ToastClass::Info);
        co_return;
    }
    // Searched by id after the wait, since indices may have shifted meanwhile; a photo that is no
    // longer listed needs nothing more.
    const auto is = [&imageId](const auto& entry) { return entry.id == imageId; };
    const auto found = std::find_if(entries_.begin(), entries_.end(), is);
    if (found == entries_.end())
        co_return;
    const auto index = static_cast<int>(found - entries_.begin());
    payload_.images.erase(payload_.images.begin() + index);
    entries_.RemoveAt(index);
    SetCount(entries_.Count());
    if (count() == 0) {
        Exit();
        co_return;
    }
    // Removing photo 2 of 5 leaves current at 2, but another photo stands there now, so
    // ShowCurrent is called even without a change signal. Removing the last one, index 4, moves
    // current to 3.
    SetCurrent(Nearest());
    ShowCurrent();
    SnapTo(std::min(index, count() - 1), false);
}

Base::Task<> GalleryView::MakeAvatar(QString imageId)
{
    bool hasFailed = false;
    try {
        co_await gallery_->SetImageAsAvatar(imageId);
    } catch (const Base::Exception&) {
        hasFailed = true;
    }
    if (hasFailed) {
        Toast(ToastType::Error, ToastClass::Info);
        co_return;
    }
    // Also clears the mark from the former avatar, so that no photo with another id keeps it.
    for (const GalleryImagePtr& image : payload_.images)
        image->isAvatar = image->id == imageId;
    ShowCurrent();
    Toast(ToastType::AvatarUpdated, ToastClass::Confirmation);
}

}  // namespace Norvane::UI::Gallery

#include "moc_GalleryView.cpp"
