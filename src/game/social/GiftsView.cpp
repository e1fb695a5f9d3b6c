/*
 * Takes a gift from the choice to the landing. ChooseProduct keeps the picked id and swaps the
 * select section for the send section; SendTo then launches the flight and the purchase together,
 * and Buy takes the picture back if the purchase throws. Gifts from others arrive through the
 * hud's giftReceived signal and join at SendGiftAnimation. chips_ and the model's products decide
 * what can be bought, while flights() holds what is in the air, so that Buy can tell a flying gift
 * from a landed one.
 */
#include "game/social/GiftsView.h"

#include "base/exceptions/ConnectionExceptions.h"
#include "base/injection/Scope.h"
#include "domain/localization/LocalizationSchema.h"
#include "game/social/SocialPictures.h"
#include "game/social/TableAvatars.h"

#include <QPainterPath>

namespace Norvane::Games::Tessellar {

namespace {

constexpr double flightSeconds = 1.15;
constexpr double initialGiftScale = 1.2;
const QString waitingToChoose = QStringLiteral("gift_waitingToChoose");

/// From player to player in a bow over the table's middle.
QPainterPath GetPath(const QPointF& from, const QPointF& to, const QPointF& middle)
{
    // The control point lies 55% of the way from the players' midpoint to the middle. From (0,0)
    // to (200,0) with the middle at (100,200) it is (100,110), and the curve itself passes through
    // (100,55) at half time.
    QPainterPath path(from);
    path.quadTo((from + to) / 2 * 0.45 + middle * 0.55, to);
    return path;
}

}  // namespace

GiftsView::~GiftsView()
{
    EndLife();
    // Guards against a null audio_, because a view can be destroyed without ever having been
    // constructed through a scope.
    EndWaitingSound();
}

// The hud must be set beforehand, since its signals are connected here. The services are resolved
// before the balance is subscribed to, because that handler uses localization_ and model_.
void GiftsView::Construct(Base::Scope& scope)
{
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    audio_ = scope.Resolve<UI::Audio::AudioService>();
    tweens_ = scope.Resolve<Base::Tweens>();
    model_ = scope.Instantiate<GiftsViewModel>();
    Own(model_->Balance().SafeSubscribe([this](int chips) {
        chips_ = chips;
        SetBalance(localization_->GetLocalizedAmount(chips));
        // A new balance changes which gifts are affordable, so the whole list is built again.
        // Before the catalogue has arrived this just gives an empty list.
        UpdateGifts();
    }));
    connect(hud(), &GameUI::giftReceived, this, &GiftsView::SendGift);
    connect(hud(), &GameUI::giftsViewHidden, this, [this] {
        CloseSelectGiftSection();
        CloseSendGiftSection();
    });
    LoadGifts().Forget();
}

Base::Task<> GiftsView::LoadGifts()
{
    try {
        co_await model_->InitGiftsData();
        // Reached only when the await did not throw. After a lost connection the flag stays false,
        // and Show tries the load again.
        giftsLoaded_ = true;
        UpdateGifts();
    } catch (const Base::ConnectionException&) {
        model_->ShowErrorToast();
    }
}

// ---- choosing

QString GiftsView::LabelOf(const QString& giftId) const
{
    using Labels = decltype(Domain::Localization::LocalizationSchema::GIFTS);
    // Stays null when no schema member matches or when the matching text is null; both end in the
    // missingKey label. The id "rose" is looked up as ROSE.
    QString label;
    Labels::VisitMembers([&](const char* name, auto member) {
        if (giftId.toUpper() == QLatin1String(name))
            label = localization_->Localizations().GIFTS.*member;
    });
    return label.isNull() ? QStringLiteral("missingKey-") + giftId : label;
}

// Affordable means price <= chips_, the exact counterpart of the refusal in ChooseProduct; change
// both together.
void GiftsView::UpdateGifts()
{
    QVariantList products;
    for (const auto& [id, price] : model_->Products())
        products.append(QVariantMap{{QStringLiteral("id"), id},
                                    {QStringLiteral("label"), LabelOf(id)},
                                    {QStringLiteral("price"), localization_->GetLocalizedAmount(price)},
                                    {QStringLiteral("isAffordable"), price <= chips_}});
    SetProducts(products);
}

// Points into the model's own vector, so the result must not be kept across a reload of the
// catalogue. Null for an unknown id, which includes a selection that was never made.
const Domain::Gifts::GiftProductDTO* GiftsView::ProductOf(const QString& giftId) const
{
    const auto& all = model_->Products();
    const auto product = std::find_if(all.begin(), all.end(), [&](const auto& gift) { return gift.itemId == giftId; });
    return product == all.end() ? nullptr : &*product;
}

void GiftsView::Show()
{
    if (!giftsLoaded_) {
        model_->ShowErrorToast();
        LoadGifts().Forget();  // for the next tap
        return;
    }
    SetIsSelectGiftSectionOpened(true);
    SetIsSendGiftSectionOpened(false);
    UpdateGifts();
    scroll()->Show();
}

void GiftsView::ChooseProduct(const QString& giftId)
{
    const Domain::Gifts::GiftProductDTO* product = ProductOf(giftId);
    if (!product || !isSelectGiftSectionOpened())
        return;
    // A price equal to the balance passes: with 500 chips a gift for 500 can be chosen, one for
    // 501 only shakes the balance.
    if (product->price > chips_) {
        Q_EMIT balanceShaken();
        return;
    }
    SetSelectedGiftProductId(giftId);
    SetIsSelectGiftSectionOpened(false);
    SetIsSendGiftSectionOpened(true);
    scroll()->Fold(true);
    // Sounds until EndWaitingSound, so each way out of the send section has to call that.
    audio_->PlayCachedEffect(waitingToChoose, true);
}

void GiftsView::ChangeToSelectGiftSection()
{
    EndWaitingSound();
    Show();
}

void GiftsView::CloseSelectGiftSection()
{
    // The hud's giftsViewHidden calls both closing methods, whichever section is open; without
    // this check the scroll would be folded a second time.
    if (!isSelectGiftSectionOpened())
        return;
    SetIsSelectGiftSectionOpened(false);
    scroll()->Fold(true);
}

void GiftsView::CloseSendGiftSection()
{
    SetIsSendGiftSectionOpened(false);
    EndWaitingSound();
}

void GiftsView::EndWaitingSound()
{
    if (audio_)
        audio_->StopCachedEffect(waitingToChoose, 0.2);
}

// ---- sending

void GiftsView::SendTo(const QString& playerId)
{
    const TableAvatars table(avatars());
    InGameAvatar* receiver = table.Of(playerId);
    const InGameAvatar* me = table.Mine();
    const Domain::Gifts::GiftProductDTO* product = ProductOf(selectedGiftProductId());
    // Silent refusals: a closed section, a player who is not seated, the player himself, a product
    // that is gone or a receiver who is not ready.
    if (!isSendGiftSectionOpened() || !receiver || !me || receiver == me || !product || !receiver->isReadyForGift())
        return;
    // Checked again because the balance may have fallen since the gift was chosen. After a
    // successful tap, by contrast, the section stays open, so the same gift can go to another
    // player too.
    if (product->price > chips_) {
        CloseSendGiftSection();
        model_->ShowNotEnoughCoinsToast();
        return;
    }
    // From the tap on: a second one must not buy a second gift.
    receiver->SetIsReadyForGift(false);
    // The flight is an argument, so it exists before Buy starts and can be taken down by it.
    Buy(product->itemId, playerId, SendGiftAnimation(*me, *receiver, product->itemId)).Forget();
}

// The ids are taken by value because the coroutine outlives the caller's references. The QPointer
// turns null once the flight has been deleted.
Base::Task<> GiftsView::Buy(QString giftId, QString receiverId, QPointer<FlyingGift> flight)
{
    bool isSold = false;
    try {
        co_await model_->SendGiftToPlayer(giftId, receiverId);
        isSold = true;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("the gift was not sold: ") + error.Message());
        model_->ShowErrorToast();
    }
    // Looked up again after the wait: the receiver may have left the table in the meantime, and
    // then this is null.
    InGameAvatar* receiver = TableAvatars(avatars()).Of(receiverId);
    if (isSold) {
        if (receiver)
            receiver->SetTimerForSendingGift();
        co_return;
    }
    // The purchase failed. A gift still in the air is removed; one that has already landed is
    // taken from the receiver, but only if he still shows this same gift and not a later one.
    if (flights().contains(QVariant::fromValue<QObject*>(flight)))
        Land(flight);
    else if (receiver && receiver->currentGift() == giftId)
        receiver->DestroyOldGift();
    if (receiver)
        receiver->ReEnableGifts();
}

void GiftsView::SendGift(const QString& giftId, const QString& receiverId, const QString& senderId)
{
    const TableAvatars table(avatars());
    InGameAvatar* receiver = table.Of(receiverId);
    const InGameAvatar* sender = table.Of(senderId);
    // The player's own gifts have flown when he sent them.
    if (receiver && sender && !sender->isMe() && SocialPictures::HasGift(giftId))
        SendGiftAnimation(*sender, *receiver, giftId);
}

FlyingGift* GiftsView::SendGiftAnimation(const InGameAvatar& sender, InGameAvatar& receiver, const QString& giftId)
{
    audio_->PlayEffect(QStringLiteral("gift_move_beginning"));
    audio_->PlayEffect(QStringLiteral("gift_move_along"));
    auto* flight = new FlyingGift;
    // The parent deletes the flight if the view goes first; otherwise Land does.
    flight->setParent(this);
    flight->SetGiftId(giftId);
    flight->SetPlace(sender.place());
    flight->SetSize(initialGiftScale);
    // Place and size are set before the flight is published, so whoever draws the list finds it at
    // the sender from the start.
    SetFlights(flights() + QVariantList{QVariant::fromValue<QObject*>(flight)});
    // The path is worked out once and kept by value, so avatars that move later do not bend it. It
    // mixes the avatars' places with this view's centre, so they must share one coordinate system.
    const auto move = [flight,
                       path = GetPath(sender.place(), receiver.place(), boundingRect().center())](double progress) {
        flight->SetPlace(path.pointAtPercent(progress));
        // Shrinks from 1.2 to 1 on the way: 1.1 at half progress.
        flight->SetSize(initialGiftScale + (1 - initialGiftScale) * progress);
    };
    tweens_->FromTo<double>(move, 0, 1, flightSeconds)
        .SetEase(QEasingCurve::OutSine)
        .SetTarget(flight)
        .BindTo(*this)
        .OnComplete([this, flight, giftId, to = QPointer(&receiver)] {
            Land(flight);
            audio_->PlayEffect(QStringLiteral("gift_arrive"));
            if (to)
                to->SetCurrentGift(giftId);
        });
    return flight;
}

// Ends a flight early or after its arrival. The tween goes first, because its callbacks hold the
// bare pointer, and the list is cleared of the flight before the object goes.
void GiftsView::Land(FlyingGift* flight)
{
    tweens_->KillByTarget(flight);
    QVariantList others = flights();
    others.removeAll(QVariant::fromValue<QObject*>(flight));
    SetFlights(others);
    // Deferred, because Land is also called from the completion callback of the flight's own
    // tween.
    flight->deleteLater();
}

}  // namespace Norvane::Games::Tessellar

#include "moc_GiftsView.cpp"
