#pragma once

#include "domain/gifts/IGiftsRepository.h"

#include <memory>

namespace Norvane::Domain::Gifts {

/// A gift as the player chooses it.
struct GiftProductDTO {
    QString itemId;
    int price = 0;  ///< chips
};

/// The gifts that can be bought, in the store's order.
class GiftsUseCase : public Base::Owner {
public:
    explicit GiftsUseCase(std::shared_ptr<IGiftsRepository> repository) : repository_(std::move(repository)) {}

    Base::Task<std::vector<GiftProductDTO>> Execute();

private:
    std::shared_ptr<IGiftsRepository> repository_;
};

}  // namespace Norvane::Domain::Gifts
