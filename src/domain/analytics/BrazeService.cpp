/*
 * Passes the player's actions to the engagement service and sorts the messages that come back. An
 * outgoing event first has to pass the listener's check, then a coroutine adds facts about the
 * player and logs it with the SDK. An incoming message either joins the list of store offers or is
 * put off and announced as a banner. Subscribers of the offers get a whole new list after each
 * change, and a purchase takes its offer out again.
 */
#include "domain/analytics/BrazeService.h"

#include "base/log/Log.h"
#include "domain/bonuses/IsVideoDeltaBannerReadyUseCase.h"
#include "domain/config/IConfigRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <algorithm>

namespace Norvane::Domain::Analytics {

namespace {
const QString tag = QStringLiteral("<color=green>[BrazeService]</color> ");
}

BrazeService::BrazeService(std::shared_ptr<IBrazeSdk> sdk, std::shared_ptr<Users::ICurrentUserDataRepository> user,
                           std::shared_ptr<Config::IConfigRepository> config,
                           std::shared_ptr<Bonuses::IsVideoDeltaBannerReadyUseCase> isVideoReady)
    : sdk_(std::move(sdk)), user_(std::move(user)), config_(std::move(config)), isVideoReady_(std::move(isVideoReady))
{
    // The handler captures this, so the subscription is handed to Own to be kept with the object.
    Own(sdk_->OnMessageReceived().SafeSubscribe([this](const InAppMessage& message) { Receive(message); }));
}

Base::Task<> BrazeService::SetUserId(QString analyticsId)
{
    sdk_->ChangeUser(analyticsId);
    return Base::CompletedTask();
}

// ---- what the player does

Base::Task<> BrazeService::SendEvent(QString eventName, QVariantMap parameters)
{
    // An event that comes at the wrong moment is dropped, not queued. The check is made only here
    // and is not repeated after the wait in Send.
    if (isPlayerFree_ && isPlayerFree_())
        Send(eventName, parameters).Forget();
    else
        Base::Log::Info(tag + QStringLiteral("Skipped event: ") + eventName);
    return Base::CompletedTask();
}

// Takes its arguments by value because the coroutine may be suspended after the caller has gone
// on. Without a profile it ends and sends nothing.
Base::Task<> BrazeService::Send(QString eventName, QVariantMap parameters)
{
    const auto profile = user_->Profile().Latest();
    if (!profile)
        co_return;
    const auto readiness = isVideoReady_->Execute();
    const bool isVideoReady = co_await readiness.AsTask();
    const Config::CdnConfig& cdn = config_->Core().cdn;
    const QString avatar = cdn.url + cdn.path.avatars + profile->avatar;
    // A picture such as default-avatar-3.png is left out of the event, since its address contains
    // the word.
    if (!avatar.contains(u"default"))
        parameters.insert(QStringLiteral("avatar"), avatar);
    // insert replaces, so these values win over any that the caller has given under the same
    // names. The profile is the one read before the wait.
    parameters.insert(QStringLiteral("username"), profile->username.currentUsername);
    parameters.insert(QStringLiteral("level"), profile->level);
    parameters.insert(QStringLiteral("rewardedVideoReady"), isVideoReady);
    Base::Log::Info(tag + QStringLiteral("Sending event: ") + eventName);
    sdk_->LogCustomEvent(eventName, parameters);
}

// ---- what the service sends

void BrazeService::Receive(const InAppMessage& message)
{
    // Case does not matter, so "True" counts as well. A missing extra comes back null, which
    // differs from "true", and the message becomes a banner.
    if (message.Extra(QStringLiteral("showInStore")).compare(u"true", Qt::CaseInsensitive) == 0)
        AddToPromoOfferList(message);
    else
        KeepForLater(message);
}

/// The service holds it until somebody asks for the next one.
void BrazeService::KeepForLater(const InAppMessage& message)
{
    // The action applies to the message being told of, so it is set before the subscribers hear of
    // the banner.
    sdk_->SetDisplayAction(IBrazeSdk::DisplayAction::DisplayLater);
    banners_.OnNext(message);
}

void BrazeService::AddToPromoOfferList(const InAppMessage& message)
{
    // Set before the checks below, so that the SDK is told to discard a rejected or repeated offer
    // too.
    sdk_->SetDisplayAction(IBrazeSdk::DisplayAction::Discard);
    const QString productId = message.Extra(QStringLiteral("productID"));
    std::vector<PromoOffer> offers = offers_.Value();
    const bool isKnown = std::any_of(offers.begin(), offers.end(),
                                     [&productId](const PromoOffer& offer) { return offer.productId == productId; });
    if (productId.isEmpty()) {
        Base::Log::Error(tag + QStringLiteral("an offer names no product"));
        return;
    }
    // The first offer for a product stays; a later campaign for the same product changes nothing.
    if (isKnown)
        return;
    const QString image = message.Extra(QStringLiteral("image"));
    // A missing extra is null and gives way to the message's own picture; one that is present is
    // taken as it is.
    offers.push_back({message.Extra(QStringLiteral("campaignName")), productId,
                      image.isNull() ? message.imageUrl : image, std::nullopt});
    offers_.OnNext(std::move(offers));
    Base::Log::Info(tag + QStringLiteral("Adding new promo offer with id: ") + productId);
}

void BrazeService::OnConversion(const QString& itemId)
{
    std::vector<PromoOffer> offers = offers_.Value();
    // Nothing erased means no new list: with offers for A and B, buying A publishes B alone, and
    // buying C publishes nothing.
    if (std::erase_if(offers, [&itemId](const PromoOffer& offer) { return offer.productId == itemId; }) == 0)
        return;
    offers_.OnNext(std::move(offers));
    Base::Log::Info(tag + QStringLiteral("Removed from promo offers id: ") + itemId);
}

}  // namespace Norvane::Domain::Analytics
