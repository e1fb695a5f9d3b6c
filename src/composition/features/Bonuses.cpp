// What the house gives: free coins, the piggy bank, presents, stamps and the rewards of levels.

#include "application/bonuses/AdminBonusRepository.h"
#include "application/bonuses/CashbackRepository.h"
#include "application/bonuses/LevelUpBonusRepository.h"
#include "application/bonuses/RegAdventBonusRepository.h"
#include "application/bonuses/SocialProgressiveBonusRepository.h"
#include "application/bonuses/StampCardRepository.h"
#include "application/bonuses/VideoBonusRepository.h"
#include "application/bonuses/VideoDeltaBannerRepository.h"
#include "composition/Feature.h"
#include "domain/bonuses/ClaimAdminBonusUseCase.h"
#include "domain/bonuses/ClaimCashbackUseCase.h"
#include "domain/bonuses/ClaimLevelUpBonusUseCase.h"
#include "domain/bonuses/ClaimRegAdventBonusUseCase.h"
#include "domain/bonuses/ClaimRewardedVideoUseCase.h"
#include "domain/bonuses/ClaimSocialProgressiveBonusUseCase.h"
#include "domain/bonuses/ClaimStampCardRewardUseCase.h"
#include "domain/bonuses/ClaimVideoBonusUseCase.h"
#include "domain/bonuses/ClaimVideoDeltaBannerUseCase.h"
#include "domain/bonuses/FreeCoinsReminders.h"
#include "domain/bonuses/IsVideoDeltaBannerReadyUseCase.h"
#include "domain/bonuses/StampCardPrize.h"
#include "domain/bonuses/VideoBonusPrize.h"
#include "domain/persistentdata/WatchedFilmsPersistentRepository.h"
#include "screens/bonuses/RegisterTypes.h"
#include "screens/bonuses/RemindersOffer.h"
#include "screens/interceptors/BonusInterceptors.h"
#include "screens/lobby/LobbyPlaces.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::Composition {

namespace {

using namespace Application::Bonuses;
using namespace Domain::Bonuses;
namespace Places = UI::Lobby::Places;

// Lets bonus code ask whether the store is open without knowing the navigation. The door holds
// only a weak pointer, so it doesn't prolong the life of the NavigationService.
std::shared_ptr<StoreDoor> MakeStoreDoor(Base::Scope& services)
{
    return std::make_shared<StoreDoor>(
        StoreDoor{[navigation = std::weak_ptr(services.Resolve<UI::Navigation::NavigationService>())] {
            // The lock is taken anew at each question, and the service stays alive until the
            // answer is given. Once the service is gone the answer is false, the same as for a
            // closed store.
            const auto alive = navigation.lock();
            return alive && alive->IsModalActive(QStringLiteral("Store"));
        }});
}

/// Reminders lead there, and "back" leads home.
UI::Navigation::Route Reachable(const QString& path, const char* view)
{
    // The view arrives as a const char*, so QStringLiteral, which needs a literal, can't be used
    // and the text is converted at run time. It is read as Latin-1, so keep view names to plain
    // ASCII.
    return {.path = path,
            .view = QString::fromLatin1(view),
            .openFromOutside = true,
            .interceptor = UI::Navigation::Back<UI::Navigation::CashbackInterceptor>};
}

}  // namespace

// Three paths, cashback, defaultCashback and arabicCashback, show the same "Cashback" view; they
// differ in path alone. The six routes made by Reachable open from outside. The last two are
// written out because they don't: adminBonus has an interceptor of its own, and regAdventBonus
// sets no way back.
const RegisteredFeature bonuses({
    .types = UI::Bonuses::RegisterTypes,
    .player =
        [](Base::Scope& scope) {
            // Bound under the class as well as the interface, unlike the repositories below, which
            // are bound by interface. The short names work here although the using-directives
            // stand in the unnamed namespace, since its names and directives are visible in the
            // namespace around it.
            scope.Bind<BonusesRepository>().As<IBonusesRepository>();
            scope.BindTo<IAdminBonusRepository, AdminBonusRepository>();
            scope.BindTo<ICashbackRepository, CashbackRepository>();
            scope.BindTo<ILevelUpBonusRepository, LevelUpBonusRepository>();
            scope.BindTo<IRegAdventBonusRepository, RegAdventBonusRepository>();
            scope.BindTo<ISocialProgressiveBonusRepository, SocialProgressiveBonusRepository>();
            // The door needs its factory because its question has to be tied to the
            // NavigationService when it is made. That service must be resolvable from this scope.
            scope.Bind<StoreDoor>(MakeStoreDoor);
            scope.BindTo<IStampCardRepository, StampCardRepository>();
            scope.BindTo<IVideoBonusRepository, VideoBonusRepository>();
            scope.BindTo<IVideoDeltaBannerRepository, VideoDeltaBannerRepository>();

            // The use cases are bound by class. WatchVideoBonusUseCase has no include of its own
            // above and comes in through another header.
            scope.Bind<ClaimAdminBonusUseCase>();
            scope.Bind<ClaimCashbackUseCase>();
            scope.Bind<ClaimLevelUpBonusUseCase>();
            scope.Bind<ClaimRegAdventBonusUseCase>();
            scope.Bind<ClaimRewardedVideoUseCase>();
            scope.Bind<ClaimSocialProgressiveBonusUseCase>();
            scope.Bind<ClaimStampCardRewardUseCase>();
            scope.Bind<ClaimVideoBonusUseCase>();
            scope.Bind<ClaimVideoDeltaBannerUseCase>();
            scope.Bind<IsVideoDeltaBannerReadyUseCase>();
            scope.Bind<WatchVideoBonusUseCase>();

            scope.Bind<StampCardPrize>();
            scope.Bind<VideoBonusPrize>();
            // This use case belongs to the notifications domain, not to the bonuses. Look for its
            // binding here before adding a second one elsewhere.
            scope.Bind<Domain::Notifications::EnablePushNotificationsUseCase>();
            scope.Bind<Domain::PersistentData::BonusesPermissionPopUpPersistentRepository>();
            scope.Bind<Domain::PersistentData::WatchedFilmsPersistentRepository>();
            // Though it is a class of the screens, it is bound for the player. FreeCoinsReminders,
            // a domain class, is bound for the scene instead and marked AtStart.
            scope.Bind<UI::Bonuses::RemindersOffer>();
        },
    .scene = [](Base::Scope& scope) { scope.Bind<FreeCoinsReminders>().AtStart(); },
    .routes = {Reachable(Places::bonuses.Path(), "Bonuses"),
               Reachable(Places::freeCoins.Path(), "FreeCoins"),
               Reachable(Places::levelUpMap.Path(), "LevelUpMap"),
               Reachable(Places::cashback.Path(), "Cashback"),
               Reachable(Places::defaultCashback.Path(), "Cashback"),
               Reachable(Places::arabicCashback.Path(), "Cashback"),
               {.path = Places::adminBonus.Path(),
                .view = QStringLiteral("AdminBonus"),
                .interceptor = UI::Navigation::Back<UI::Navigation::AdminBonusInterceptor>},
               {.path = Places::regAdventBonus.Path(), .view = QStringLiteral("RegAdventBonus")}},
});

}  // namespace Norvane::Composition
