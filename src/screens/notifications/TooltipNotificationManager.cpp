/*
 * Keeps at most one current bubble on the lobby's buttons, as the tooltip service asks. A new type
 * goes through Show, which lets the old bubble fade, finds the button and the destination with
 * TargetOf, and creates the next one. The position is worked out separately at the end of the
 * frame, and again when the root's height changes.
 */
#include "screens/notifications/TooltipNotificationManager.h"

#include "base/injection/Scope.h"
#include "base/time/Clock.h"
#include "domain/main/IMetagameNavigator.h"
#include "screens/notifications/TooltipNotification.h"
#include "ui/core/QmlHost.h"

namespace Norvane::UI::Notifications {

TooltipNotificationManager::~TooltipNotificationManager()
{
    EndLife();
    // The bubble hangs in a layer of the host and not under this item, so it has to be retired by
    // hand.
    if (bubble_)
        bubble_->Retire();
}

void TooltipNotificationManager::Construct(Base::Scope& scope)
{
    scope_ = &scope;
    host_ = scope.Resolve<QmlHost>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    clock_ = scope.Resolve<Base::Clock>();
    connect(&host_->Root(), &QQuickItem::heightChanged, this, &TooltipNotificationManager::PlaceSoon);
    Own(scope.Resolve<Domain::Notifications::ITooltipNotificationService>()->GetNotificationObservable().SafeSubscribe(
        [this](const std::optional<Type>& type) { Show(type); }));
}

void TooltipNotificationManager::itemChange(ItemChange change, const ItemChangeData& data)
{
    Widget::itemChange(change, data);
    if (change == ItemVisibleHasChanged && bubble_)
        bubble_->setVisible(data.boolValue);
}

TooltipNotificationManager::Target TooltipNotificationManager::TargetOf(const QString& kind) const
{
    if (kind == u"newNotification")
        return {inbox(), true, [this] { return navigator_->GoToInbox(); }};
    if (kind == u"cashback")
        return {cashback(), true, [this] { return navigator_->GoToCashback(); }};
    if (kind == u"newMessage")
        return {chats(), true, [this] { return navigator_->GoToChats(); }};
    if (kind == u"missionReward" || kind == u"newMission")
        return {missions(), false, [this] { return navigator_->GoToChallenges(); }};
    // Tournament kinds and kinds not named above share the events button.
    return {events(), false, [this] { return navigator_->GoToEvents({}); }};
}

void TooltipNotificationManager::Show(const std::optional<Type>& type)
{
    if (bubble_)
        bubble_->Hide();
    // The old bubble retires itself after its fade. Letting go of it here keeps Place and
    // itemChange from touching it meanwhile.
    bubble_ = nullptr;
    if (!type)
        return;
    target_ = TargetOf(type->id.section(QLatin1Char('-'), 0, 0));
    // Above the tabs, below all that opens over them.
    bubble_ =
        host_->Create<TooltipNotification>(QStringLiteral("NewsBubble"), *scope_, host_->Root().LayerItem(Layer::VFX));
    // The lambda holds its own copy of the destination, since target_ is overwritten by the next
    // type while this bubble may still be there.
    connect(
        bubble_, &TooltipNotification::tapped, this, [go = target_.go] { go().Forget(); }, Qt::SingleShotConnection);
    // Set before Show, which plays its sound only if the bubble is visible.
    bubble_->setVisible(isVisible());
    bubble_->Show(target_.isAtHead, *type);
    PlaceSoon();
}

void TooltipNotificationManager::PlaceSoon()
{
    placing_ = clock_->AtEndOfFrame([this] { Place(); });
}

void TooltipNotificationManager::Place()
{
    if (!bubble_)
        return;
    // The middle of the button's lower edge for a button at the head, else of its upper edge. For
    // a button of 80 by 40 that is (40, 40) or (40, 0), then mapped into the bubble's layer.
    const QPointF edge(target_.button->width() / 2, target_.isAtHead ? target_.button->height() : 0);
    bubble_->SetPosition(bubble_->parentItem()->mapFromItem(target_.button, edge));
}

}  // namespace Norvane::UI::Notifications

#include "moc_TooltipNotificationManager.cpp"
