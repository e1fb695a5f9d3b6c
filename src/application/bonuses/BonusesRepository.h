#pragma once

#include "domain/bonuses/IBonusesRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Application::Bonuses {

/// The states as the player's data bring them.
class BonusesRepository : public Domain::Bonuses::IBonusesRepository {
public:
    explicit BonusesRepository(std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user) : user_(std::move(user))
    {
    }

    Base::Task<> SubscribeForSocketEvents() override { return Base::CompletedTask(); }
    Base::Observable<Domain::Bonuses::BonusDto> Bonuses() const override { return user_->Bonuses(); }

private:
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
};

}  // namespace Norvane::Application::Bonuses
