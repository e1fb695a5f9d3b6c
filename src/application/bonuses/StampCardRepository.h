/*
 * Declares the stamp card's repository and the small door through which it asks whether the store
 * is open. The held card drives everything else: its changes set both alarms, update the stamp
 * count and fire updated_.
 */
#pragma once

#include "application/bonuses/KeptBonus.h"
#include "application/bonuses/Renewal.h"
#include "domain/bonuses/IStampCardRepository.h"

namespace Norvane::Application::Bonuses {

/// Whether the player is in the store, where he sees his stamp card anyway.
struct StoreDoor {
    std::function<bool()> isOpen;
};

class StampCardRepository : public Domain::Bonuses::IStampCardRepository, public Base::Owner {
public:
    StampCardRepository(std::shared_ptr<BonusesRepository> bonuses,
                        std::shared_ptr<BestHttp::BestHttpRepository> repository,
                        std::shared_ptr<Domain::Utils::TimeService> time, std::shared_ptr<StoreDoor> store);

    /// Its events are those of all bonuses.
    Base::Task<> SubscribeForSocketEvents() override { return Base::CompletedTask(); }
    Base::Observable<Domain::Bonuses::StampCard> GetStampCard() override;
    Base::Task<> ClaimStampCard() override;
    Base::Observable<Base::Unit> OnStampCardUpdated() const override { return updated_; }

private:
    Domain::Bonuses::StampCard Read(const Base::JsonValue& json) const;
    void OnChanged(const Domain::Bonuses::StampCard& card);
    void SetStatus(Domain::Bonuses::StampCardStatusType status);

    std::shared_ptr<BonusesRepository> bonuses_;
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    std::shared_ptr<StoreDoor> store_;
    // Must stay ahead of renewal_: members are built in this order, and the constructor copies the
    // time service into this one before moving it into the next.
    Domain::Utils::ServerAlarm expiry_;
    Renewal renewal_;
    Base::Subject<> updated_;
    // Empty until the first active card with a model; the count survives a spell without a card.
    std::optional<int> stamps_;
    // Built from bonuses_, which therefore has to be declared earlier.
    KeptBonus<Domain::Bonuses::StampCard> card_;
};

}  // namespace Norvane::Application::Bonuses
