/*
 * Stands between the gift view and the services: it keeps the catalogue, reports the chips, buys
 * gifts and shows toasts. InitGiftsData has to finish before Products() holds anything. A purchase
 * goes to the repository first and is then announced to the room as an in-game message. Errors are
 * not caught here but reach the awaiting caller, which chooses the toast.
 */
#include "game/social/GiftsViewModel.h"

#include "base/json/Serialization.h"
#include "domain/gifts/GiftData.h"

namespace Norvane::Games::Tessellar {

using namespace Domain::Services::NotificationService;
using Domain::Messages::EInGameMessage;

namespace {

constexpr double giftTimeout = 60000;

}  // namespace

GiftsViewModel::GiftsViewModel(std::shared_ptr<Domain::Gifts::GiftsUseCase> gifts,
                               std::shared_ptr<Domain::Gifts::IGiftsRepository> repository,
                               std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                               std::shared_ptr<Domain::GameSetup::Client::IClientGameService> gameService,
                               std::shared_ptr<INotificationService> notifications)
    : gifts_(std::move(gifts)),
      repository_(std::move(repository)),
      user_(std::move(user)),
      gameService_(std::move(gameService)),
      notifications_(std::move(notifications))
{
}

Base::Observable<int> GiftsViewModel::Balance() const
{
    return user_->Wallet().Select([](const Domain::Profile::Wallet& wallet) { return wallet.chips; });
}

// products_ is assigned only once the use case has delivered, so a failed load leaves the former
// list in place. A successful one invalidates pointers into it.
Base::Task<> GiftsViewModel::InitGiftsData() { products_ = co_await gifts_->Execute(); }

Base::Task<> GiftsViewModel::SendGiftToPlayer(QString itemId, QString playerId)
{
    // The room is read before the wait, so the request names the room in which the player tapped.
    // The receivers are a list, here with a single entry.
    const Domain::Gifts::GiftsRequest request{itemId, {playerId}, gameService_->GetRoomId()};
    co_await repository_->SendGiftToPlayer(request);
    const QString me = user_->UserId();
    const Domain::Gifts::GiftData gift{itemId, QStringLiteral(""), QStringLiteral(""), playerId, me, giftTimeout};
    // Reached only if the await above returned normally; an exception from it skips the
    // announcement.
    gameService_->SendInGameMessage({me, itemId, EInGameMessage::GiftSent, Base::ToJson(gift)});
}

void GiftsViewModel::ShowNotEnoughCoinsToast() const
{
    notifications_->ShowToast(ToastType::NotEnoughCoins, ToastClass::Warning);
}

void GiftsViewModel::ShowErrorToast() const { notifications_->ShowToast(ToastType::Error, ToastClass::Error); }

}  // namespace Norvane::Games::Tessellar
