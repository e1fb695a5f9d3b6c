#pragma once

#include "domain/gamesetup/client/IClientGameService.h"
#include "domain/gifts/GiftsUseCase.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Games::Tessellar {

/// The gifts that players buy for each other at the table.
class GiftsViewModel : public Base::Owner {
public:
    GiftsViewModel(std::shared_ptr<Domain::Gifts::GiftsUseCase> gifts,
                   std::shared_ptr<Domain::Gifts::IGiftsRepository> repository,
                   std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                   std::shared_ptr<Domain::GameSetup::Client::IClientGameService> gameService,
                   std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications);

    /// Loads the catalogue.
    Base::Task<> InitGiftsData();
    const std::vector<Domain::Gifts::GiftProductDTO>& Products() const { return products_; }
    /// The player's chips.
    Base::Observable<int> Balance() const;

    /// Buys the gift, then tells the table of it. When the purchase fails, nobody hears of it.
    Base::Task<> SendGiftToPlayer(QString itemId, QString playerId);

    void ShowNotEnoughCoinsToast() const;
    void ShowErrorToast() const;

private:
    std::shared_ptr<Domain::Gifts::GiftsUseCase> gifts_;
    std::shared_ptr<Domain::Gifts::IGiftsRepository> repository_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::GameSetup::Client::IClientGameService> gameService_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::vector<Domain::Gifts::GiftProductDTO> products_;
};

}  // namespace Norvane::Games::Tessellar
