/*
 * Gives popups and gated buttons their surroundings and lets a test read what they tried to do.
 * Links, support issues and visits to the store or VIP popup end up, in order, as strings in one
 * list; configuration, stamp card and membership flow the other way, from public fields to the
 * code under test. BindPopupServices binds neither a clock nor a QmlHost, though its navigation
 * factory resolves both, so they have to be bound elsewhere, as BindScreenServices does.
 */
#pragma once

#include "application/TestSession.h"
#include "base/reactive/BehaviorSubject.h"
#include "domain/bonuses/IStampCardRepository.h"
#include "domain/config/IConfigRepository.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/persistentdata/LanguagePersistentRepository.h"
#include "domain/persistentdata/RateUsPersistentRepository.h"
#include "domain/services/IUrlService.h"
#include "domain/support/SendFeedbackUseCase.h"
#include "domain/users/FakeCurrentUserDataRepository.h"
#include "domain/utils/VipUtil.h"
#include "support/ScreenServices.h"
#include "ui/navigation/NavigationService.h"
#include "ui/navigation/SequenceQueue.h"
#include "ui/popups/NotificationService.h"
#include "ui/popups/OverlayManagerService.h"

namespace Norvane::UI {

/// What lies outside the screen: it remembers what it was asked for.
struct Outside : Domain::Services::IUrlService,
                 Domain::Support::IHelpshiftRepository,
                 StandingNavigator,
                 Domain::Config::IConfigRepository,
                 Domain::Bonuses::IStampCardRepository,
                 Domain::Membership::IMembershipRepository {
    void OpenUrl(const QString& url) override { asked << url; }
    Base::Task<> CreateIssue(QString content) override
    {
        // Noted whatever the answer will be, so the text is in the list even if deskAnswer is a
        // failed task.
        asked << content;
        return deskAnswer;
    }
    Base::Task<> GoToStore(Domain::Store::StoreTabs, std::optional<Domain::Store::EStoreCategory>) override
    {
        // Tab and category are dropped: each way into the store leaves the same word.
        asked << QStringLiteral("store");
        return Base::CompletedTask();
    }
    Base::Task<> GoToVipPopup(bool) override
    {
        asked << QStringLiteral("vip");
        return Base::CompletedTask();
    }
    // This getter and the four after it hand out references into config, so a change that a test
    // makes there is seen at the next read, with no event to announce it.
    const Domain::Config::Content& Content() const override { return config.content; }
    const Domain::Config::Core& Core() const override { return config.core; }
    const Domain::Config::Social& Social() const override { return config.social; }
    const Domain::Config::Platform& Platform() const override { return config.platform; }
    const Domain::Config::Transactions& Transactions() const override { return config.transactions; }
    Base::Task<ConfigResponse> GetConfig(ConfigRequest) override { return Base::CompletedTask(config); }
    void SetDynamicPools(std::vector<Domain::Config::DynamicPoolSettingsConfig> pools) override
    {
        // Written into the same config that Content and GetConfig read, so later callers of either
        // see the new pools.
        config.content.matchmaking.pellworth.dynamicPools = std::move(pools);
    }
    Base::Task<> SubscribeForSocketEvents() override { return Base::CompletedTask(); }
    Base::Observable<Domain::Bonuses::StampCard> GetStampCard() override { return stampCard; }
    Base::Observable<Base::Unit> OnStampCardUpdated() const override { return {}; }
    Base::Task<> ClaimStampCard() override { return Base::CompletedTask(); }
    Base::Observable<Domain::Membership::Membership> GetMembership() const override { return membership; }
    Base::Task<Domain::Membership::Membership> RequestMembership() override { return membership.AsObservable().AsTask(); }

    void SetStamps(int collected, int toCollect)
    {
        // A fresh card each time: fields other than the three set below go back to their defaults
        // instead of carrying over from the last push.
        Domain::Bonuses::StampCard card;
        card.isActive = true;
        // The model has to exist before its counts can be written.
        card.stampCardModel.emplace();
        card.stampCardModel->collectedStamps = collected;
        card.stampCardModel->stampsToCollect = toCollect;
        // SetStamps(3, 10) pushes an active card with 3 stamps of 10. Neither number is checked,
        // and the card goes out through GetStampCard alone, not OnStampCardUpdated.
        stampCard.OnNext(card);
    }

    QStringList asked;
    // Completed by default. Put a pending or failed task here before CreateIssue is called to see
    // how the caller bears it.
    Base::Task<> deskAnswer = Base::CompletedTask();
    ConfigResponse config;
    Base::BehaviorSubject<Domain::Bonuses::StampCard> stampCard;
    Base::BehaviorSubject<Domain::Membership::Membership> membership;
};

/// What popups and gated buttons ask for beside the services of every widget.
inline void BindPopupServices(Base::Scope& scope, Navigation::RouteTable routes = {})
{
    // The navigator has to be Outside for store and VIP visits to be noted; BindScreenServices
    // binds that interface to a plain StandingNavigator.
    scope.Bind<Outside>()
        .As<Domain::Services::IUrlService, Domain::Support::IHelpshiftRepository, Domain::Main::IMetagameNavigator,
            Domain::Config::IConfigRepository, Domain::Bonuses::IStampCardRepository,
            Domain::Membership::IMembershipRepository>();
    scope.Bind<Domain::Users::FakeCurrentUserDataRepository>().As<Domain::Users::ICurrentUserDataRepository>();
    scope.BindTo<Domain::PersistentData::ISaveSystem, Tests::NoFiles>();
    scope.Bind<Domain::PersistentData::LanguagePersistentRepository>();
    scope.Bind<Domain::PersistentData::RateUsPersistentRepository>();
    scope.Bind<Domain::Support::SendFeedbackUseCase>();
    scope.Bind<Domain::Utils::TimeService>();
    scope.Bind<Domain::Utils::VipUtil>();
    scope.Bind<Navigation::ViewQueues>();
    // The factory owns its routes, since it may run after this function and its parameter are
    // gone.
    scope.Bind<Navigation::NavigationService>([routes = std::move(routes)](Base::Scope& application) {
        return std::make_shared<Navigation::NavigationService>(std::make_shared<Navigation::SceneLoader>(
            routes, application, application.Resolve<Base::Clock>(), application.Resolve<QmlHost>()));
    });
    scope.BindInstance(std::make_shared<Popups::WaysOut>());
    scope.Bind<Popups::NotificationService>().As<Domain::Services::NotificationService::INotificationService>();
    scope.Bind<Popups::OverlayManagerService>().As<Domain::Services::Overlay::IOverlayManagerService>();
}

}  // namespace Norvane::UI
