/*
 * Plays the show after a purchase: the product appears, its amount counts down while pieces fly
 * off, and all fades. Both forms of Play set who receives it and then call PlayFor, which plans
 * the whole show as one sequence. Hide ends it, whether the sequence has run out or it is cut
 * short, and then announces the end and retires the widget. Construct must have run before Play.
 */
#include "screens/store/PurchaseAnimation.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "screens/store/ProductLooks.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

namespace Norvane::UI::Store {

using Domain::Items::ItemType;
using Domain::Store::StoreProduct;

namespace {

constexpr int mostFlying = 20;
constexpr double untilFlight = 1;  // seconds, all of them
constexpr double countDown = 2.5;
constexpr double holdForMe = 1.5;
constexpr double holdForOthers = 2.5;
constexpr double fade = 0.4;

}  // namespace

PurchaseAnimation::PurchaseAnimation(QQuickItem* parent) : Widget(parent)
{
    // Pieces are numbered from 0, so -1 means that none has set off.
    SetFlying(-1);
    SetAlpha(1);
}

void PurchaseAnimation::Construct(Base::Scope& scope)
{
    tweens_ = scope.Resolve<Base::Tweens>();
    texts_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    rewards_ = scope.Resolve<Widgets::RewardAnimationService>();
}

void PurchaseAnimation::Play(const StoreProduct& product, QQuickItem* chipsBalance)
{
    chipsBalance_ = chipsBalance;
    PlayFor(product, holdForMe);
}

void PurchaseAnimation::Play(const StoreProduct& product, const Domain::GameSetup::Player::SimpleProfile& donatee)
{
    // Set before PlayFor, because a receiver's name is what keeps the gain from being shown on the
    // player's own balance.
    SetReceiver(donatee.username.currentUsername);
    avatar()->SetData(donatee);
    PlayFor(product, holdForOthers);
}

void PurchaseAnimation::PlayFor(const StoreProduct& product, double hold)
{
    SetProduct(LooksOf(product, *texts_));
    SetAmount(this->product().value(QStringLiteral("amount")).toString());
    const ItemType type = product.item.type;
    const bool isCurrency = type == ItemType::ChipPack || type == ItemType::SkippiesPack;
    const int amount = isCurrency ? product.item.amount.value_or(0) : 0;
    // Five skippies give five pieces 0.2 s apart, and fifty are held at 20. Chips fly as 20 pieces
    // whatever the amount, and products that are not currency send none.
    const int count = type == ItemType::SkippiesPack ? std::min(amount, mostFlying) : amount > 0 ? mostFlying : 0;
    const double pause = count < mostFlying ? 0.2 : 0.1;

    show_ = tweens_->NewSequence();
    show_.AppendInterval(untilFlight).AppendCallback([this, type, amount] {
        SetCanSkip(true);
        if (amount > 0 && receiver().isEmpty())
            ShowGain(type, amount);
    });
    // The countdown lies beside the flights in the sequence, not after them, and runs from the
    // full amount to 0.
    if (amount > 0)
        show_.Insert(untilFlight,
                     tweens_->FromTo([this](int left) { SetAmount(QString::number(left)); }, amount, 0, countDown));
    for (int i = 0; i < count; ++i)
        show_.InsertCallback(untilFlight + pause * (i + 1), [this, i] { SetFlying(i); });
    // With 20 pieces 0.1 s apart the last leaves at 3 s, so the fade starts at 4.5 s for the
    // player himself and at 5.5 s for a gift.
    show_.Insert(untilFlight + pause * count + hold, Fade());
    show_.BindTo(*this).OnComplete([this] { Hide(); });
}

void PurchaseAnimation::ShowGain(ItemType type, int amount)
{
    if (type == ItemType::ChipPack)
        rewards_->ShowWithoutAnimation(amount, Widgets::ParticlesType::Coin, chipsBalance_, false);
    else
        rewards_->ShowWithoutAnimation(amount, Widgets::ParticlesType::Skippies, nullptr, false);
}

Base::Tween PurchaseAnimation::Fade()
{
    return tweens_->To([this] { return alpha(); }, [this](double value) { SetAlpha(value); }, 0, fade);
}

void PurchaseAnimation::Hide()
{
    // The flag lets only the first call through, so the end is announced once.
    if (std::exchange(isHiding_, true))
        return;
    SetCanSkip(false);
    // Stopped first, so that no more pieces set off and its own fade does not run against the one
    // below, which starts from the present alpha.
    show_.Kill();
    Fade().BindTo(*this).OnComplete([this] {
        onDestroy_.OnNext();
        Retire();
    });
}

}  // namespace Norvane::UI::Store

#include "moc_PurchaseAnimation.cpp"
