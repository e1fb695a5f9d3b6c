/*
 * Stands in for four bonus repositories where no bonuses are given. It asks no server: state comes
 * from subjects that nothing here publishes to, and requests are finished as soon as they are
 * made.
 */
#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/bonuses/IAdminBonusRepository.h"
#include "domain/bonuses/ICashbackRepository.h"
#include "domain/bonuses/IRegAdventBonusRepository.h"
#include "domain/bonuses/IStampCardRepository.h"

namespace Norvane::Application::Bonuses {

/// The house gives nothing away.
class NoBonuses : public Domain::Bonuses::IAdminBonusRepository,
                  public Domain::Bonuses::ICashbackRepository,
                  public Domain::Bonuses::IRegAdventBonusRepository,
                  public Domain::Bonuses::IStampCardRepository {
public:
    // A subscriber gets the default-made bonus at once, as a BehaviorSubject hands out its current
    // value, and no other follows.
    Base::Observable<Domain::Bonuses::AdminBonus> GetAdminBonus() override { return adminBonus_; }
    Base::Observable<Domain::Bonuses::Cashback> GetCashback() override { return {}; }
    // Already completed, so whoever awaits it simply goes on.
    Base::Task<> RequestCashback() override { return Base::CompletedTask(); }
    // The force flag is ignored, for there is nothing to fetch anew.
    Base::Observable<Domain::Bonuses::RegAdventBonus> GetRegAdventBonus(bool) override { return regAdventBonus_; }
    bool IsBonusClaimable() const override { return false; }
    Base::Task<> SubscribeForSocketEvents() override { return Base::CompletedTask(); }
    Base::Observable<Domain::Bonuses::StampCard> GetStampCard() const override { return stampCard_; }
    Base::Observable<Base::Unit> OnStampCardUpdated() const override { return {}; }

private:
    Base::BehaviorSubject<Domain::Bonuses::AdminBonus> adminBonus_;
    Base::BehaviorSubject<Domain::Bonuses::RegAdventBonus> regAdventBonus_;
    Base::BehaviorSubject<Domain::Bonuses::StampCard> stampCard_;
};

}  // namespace Norvane::Application::Bonuses
