/*
 * Puts a player's profile on display and keeps its picture loading, retrying and cross-fading with
 * a default one. Both SetData overloads end in Show, which hands the picture's path on to Load.
 * What the image service delivers drives Fade, and a failure also goes to TryAgain, which may lead
 * back to Load. Construct must run before the first SetData, as it supplies the services these
 * steps use.
 */
#include "ui/widgets/avatar/Avatar.h"

#include "base/injection/Scope.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/services/image/ImageEffects.h"
#include "domain/utils/VipUtil.h"

namespace Norvane::UI::Widgets {

using namespace Domain::Services::Image;

namespace {

constexpr Base::Milliseconds untilNextTry{10000};
constexpr int mostFurtherTries = 2;

QImage RoundStandIn()
{
    // Cut round once, on first use, and then shared by the avatars that have no default picture of
    // their own.
    static const QImage picture =
        CircularImageEffect().Apply(QImage(QStringLiteral(":/assets/pictures/avatars/default-avatar.svg")));
    return picture;
}

}  // namespace

Avatar::Avatar(QQuickItem* parent) : Widget(parent)
{
    SetDefaultAvatarImageAlpha(1);
    SetStatusDot(QStringLiteral("offline"));
    SetAvatarFadeDuration(120);
    connect(this, &Avatar::defaultAvatarImageAlphaChanged, this, &Avatar::polish);
    // The alpha was set before the connection was made, so the first polish has to be asked for
    // here.
    polish();
}

void Avatar::Construct(Base::Scope& scope)
{
    imageService_ = scope.Resolve<IImageService>();
    vipUtil_ = scope.Resolve<Domain::Utils::VipUtil>();
    tweens_ = scope.Resolve<Base::Tweens>();
}

/// Mostly his own picture is there by now, and nobody sees the one that stands in for it.
void Avatar::updatePolish()
{
    if (defaultAvatarImageAlpha() > 0 && defaultAvatarTexture().isNull())
        SetDefaultAvatarTexture(RoundStandIn());
}

void Avatar::SetData(const SimpleProfile& profile, bool shouldReset)
{
    // A followed player is let go first, or his next value would replace this profile.
    following_.Dispose();
    Show(profile, shouldReset);
}

void Avatar::SetData(const Base::Observable<SimpleProfile>& profiles)
{
    using namespace Domain::Authentication::Exceptions;
    following_.Dispose();
    following_ = profiles.CatchIgnore<MyProfileBlockedException, TargetProfileBlockedException>().SafeSubscribe(
        [this](const SimpleProfile& profile) { Show(profile, false); });
}

void Avatar::Show(const SimpleProfile& profile, bool shouldReset)
{
    // SetUsername and SetVip skip empty data, so without this a new player could keep the name and
    // frame of the one before.
    if (profile.id != profile_.id) {
        SetUsernameText({});
        SetIsVip(false);
    }
    // Stored before the setters run, because OthersProfileAvatar::SetOnlineStatus reads Profile().
    profile_ = profile;
    SetAvatarImage(profile.avatar, shouldReset);
    SetUsername(profile.username.currentUsername);
    SetOnlineStatus(profile.online);
    SetLevel(profile.level);
    SetVip(profile.vip);
}

void Avatar::SetAvatarImage(const QString& path, bool shouldReset)
{
    // Without a reset the old picture stays up until the new one has come or failed.
    if (shouldReset) {
        Fade(false, true);
        if (imageLoader())
            imageLoader()->Show();
    }
    Load(path, 0);
}

void Avatar::Load(const QString& path, int tries)
{
    // The waiting retry and the old subscription go first, so that neither brings back an earlier
    // path.
    nextTry_.Dispose();
    picture_.Dispose();
    texture_.reset();
    texture_ = imageService_->GetImage(ImageCategory::Avatar, std::make_shared<CircularImageEffect>(), path);
    // True only while SafeSubscribe runs: a picture that comes within that call appears without a
    // fade, a later one fades in. It is shared because the callback outlives this method.
    const auto isAtOnce = std::make_shared<bool>(true);
    const auto show = [this, isAtOnce](const QImage& image) {
        if (imageLoader())
            imageLoader()->Hide(false);
        if (!image.isNull())
            SetAvatarTexture(image);
        Fade(!image.isNull(), *isAtOnce);
    };
    picture_ = texture_->Texture().SafeSubscribe(show, [this, show, path, tries](const std::exception_ptr& failure) {
        // An empty image hides the loader and fades to the default picture, also while another try
        // is pending.
        show({});
        TryAgain(failure, path, tries);
    });
    *isAtOnce = false;
}

/// A picture that is missing or broken stays so.
void Avatar::TryAgain(const std::exception_ptr& failure, const QString& path, int tries)
{
    // Counting starts at 0, so tries 0 and 1 each plan another one ten seconds later and 2 gives
    // up: three loads at most.
    if (tries == mostFurtherTries)
        return;
    try {
        std::rethrow_exception(failure);
    } catch (const Base::ApplicationException&) {
        nextTry_ = tweens_->GetClock()->After(untilNextTry, [this, path, tries] { Load(path, tries + 1); });
    } catch (const std::exception&) {
    }
}

void Avatar::Fade(bool toLoaded, bool instant)
{
    fading_.Kill();
    const double loaded = toLoaded ? 1 : 0;
    if (instant || avatarFadeDuration() <= 0) {
        SetAvatarImageAlpha(loaded);
        SetDefaultAvatarImageAlpha(1 - loaded);
        return;
    }
    // One tween moves both alphas from where they stand, so a fade cut short goes on without a
    // jump: from 0.4 towards 1, half the way gives 0.4 + 0.6 * 0.5 = 0.7.
    fading_ = tweens_
                  ->FromTo(
                      [this, loaded, image = avatarImageAlpha(), standIn = defaultAvatarImageAlpha()](double share) {
                          SetAvatarImageAlpha(image + (loaded - image) * share);
                          SetDefaultAvatarImageAlpha(standIn + (1 - loaded - standIn) * share);
                      },
                      0.0, 1.0, avatarFadeDuration() / 1000.0)
                  .BindTo(*this);
}

void Avatar::SetUsername(const QString& name)
{
    if (!name.isEmpty())
        SetUsernameText(name);
}

void Avatar::SetLevel(int number)
{
    if (levelLoader())
        levelLoader()->Hide(false);
    SetLevelText(QString::number(number));
}

void Avatar::SetVip(const Domain::Membership::Membership& membership)
{
    if (!membership.id.isEmpty() || !membership.tiers.empty())
        SetIsVip(vipUtil_->IsVip(membership));
}

void Avatar::SetOnlineStatus(bool online)
{
    SetStatusDot(online ? QStringLiteral("online") : QStringLiteral("offline"));
}

void OthersProfileAvatar::SetOnlineStatus(bool online)
{
    // A room outranks the flag: a player with a room id shows "inGame" even when `online` is
    // false.
    if (Profile().playState && !Profile().playState->currentRoomId.isEmpty())
        SetStatusDot(QStringLiteral("inGame"));
    else
        Avatar::SetOnlineStatus(online);
}

}  // namespace Norvane::UI::Widgets

#include "moc_Avatar.cpp"
