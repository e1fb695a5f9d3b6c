/*
 * Raises a strip with the latest stamp card, adds the newest stamp once it is up, and lowers it
 * after a stay. Show leads to ShowStamp, which starts the timer that calls Hide; a missing card
 * goes straight to Hide, so observers of onDestroyed_ still hear of the end. Construct has to come
 * before Show.
 */
#include "ui/popups/StampCardPopup.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/bonuses/IStampCardRepository.h"
#include "domain/main/IMetagameNavigator.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Popups {

namespace {
constexpr double dimmed = 0.25;
constexpr Base::Milliseconds lifeSpanReady{3500};
constexpr Base::Milliseconds lifeSpanNotReady{2500};
}  // namespace

StampCardPopup::StampCardPopup(QQuickItem* parent) : Widget(parent) { SetClaimOpacity(dimmed); }

void StampCardPopup::Construct(Base::Scope& scope)
{
    tweens_ = scope.Resolve<Base::Tweens>();
    stampCardRepository_ = scope.Resolve<Domain::Bonuses::IStampCardRepository>();
    metagameNavigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
}

Base::Tween StampCardPopup::Move(double end, double seconds)
{
    return tweens_->To([this] { return rise(); }, [this](double value) { SetRise(value); }, end, seconds).BindTo(*this);
}

void StampCardPopup::Show()
{
    const auto current = stampCardRepository_->GetStampCard().Latest();
    const auto card = current ? current->stampCardModel : std::nullopt;
    if (!card) {
        Base::Log::Warning(QStringLiteral("there is no stamp card to show"));
        Hide();
        return;
    }
    SetIsStampCardReady(card->collectedStamps == card->stampsToCollect);
    // Starts one stamp short so that ShowStamp can add the last: with 3 of 5 collected, Init gets
    // 5 and 2.
    stampsContainer()->Init(card->stampsToCollect, card->collectedStamps - 1);
    Move(1, 0.25).OnComplete([this] { ShowStamp(); });
}

void StampCardPopup::ShowStamp()
{
    stampsContainer()->CollectStamp();
    if (isStampCardReady()) {
        // Claiming opens only after the fade, and not if Hide has begun meanwhile.
        tweens_->FromTo([this](double value) { SetClaimOpacity(value); }, dimmed, 1.0, 0.5)
            .BindTo(*this)
            .OnComplete([this] { SetCanClaim(!isHiding_); });
    }
    stay_ = tweens_->GetClock()->After(isStampCardReady() ? lifeSpanReady : lifeSpanNotReady, [this] { Hide(); });
}

void StampCardPopup::ClaimInStore()
{
    if (!canClaim())
        return;
    // Hide clears canClaim at once, so a second tap does not open the store again.
    Hide();
    navigation_->CloseAllModals();
    metagameNavigator_->GoToStore(Domain::Store::StoreTabs::Store, {}).Forget();
}

void StampCardPopup::Hide()
{
    // The timer, a tap and ClaimInStore can all end here; only the first call gets through, so
    // onDestroyed_ fires once.
    if (std::exchange(isHiding_, true))
        return;
    stay_.Dispose();
    SetCanClaim(false);
    SetIsStampCardReady(false);
    Move(0, 0.15).OnComplete([this] {
        onDestroyed_.OnNext();
        Retire();
    });
}

}  // namespace Norvane::UI::Popups

#include "moc_StampCardPopup.cpp"
