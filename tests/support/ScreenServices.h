#pragma once

#include "application/localization/LocalizationService.h"
#include "base/injection/Scope.h"
#include "base/tween/Tweens.h"
#include "domain/users/FakeCurrentUserDataRepository.h"
#include "domain/utils/VipUtil.h"
#include "support/PictureShelf.h"
#include "support/SilentDevice.h"
#include "support/StandingNavigator.h"
#include "ui/audio/AudioService.h"
#include "ui/core/QmlHost.h"
#include "ui/navigation/NavigationService.h"
#include "ui/navigation/SequenceQueue.h"
#include "ui/vibration/VibrationService.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

namespace Norvane::UI {

/// The few texts that widgets bring along, in English and Arabic.
struct WidgetTexts : Domain::Localization::ILocalizationRepository {
    Base::Task<LocalizationsResponse> GetLocalizations(LocalizationRequest request) override
    {
        const auto in = [isArabic = request.lang == u"ar"](const char* english, const char* arabic) {
            return QString::fromUtf8(isArabic ? arabic : english);
        };
        LocalizationsResponse response;
        Domain::Localization::LocalizationSchema& texts = response.value;
        texts.PROFILE.TOTAL_GIFTS_SENT = in("gifts", "هدايا");
        texts.TOAST.ACHIEVEMENT_MILESTONE = in("Reached: {0}", "بلغت: {0}");
        texts.LABEL.BUG_REPORT = in("Report", "إبلاغ");
        texts.PROFILE.REPORT_PROFILE = in("Do you want to report this player?", "هل تريد الإبلاغ عن هذا اللاعب؟");
        texts.PROFILE.REPORT_REASON = in("Tell us why", "أخبرنا بالسبب");
        texts.BUTTON.REPORT = in("Report", "إبلاغ");
        texts.BUTTON.PLAY = in("Play", "العب");
        texts.BUTTON.NO = in("No", "لا");
        texts.TIMERS.DAY = in("day", "يوم");
        texts.TIMERS.DAYS = in("days", "أيام");
        texts.GLOBAL_LOADER.LOADING = in("Loading", "جارٍ التحميل");
        texts.TOURNAMENTS.ENDS_IN_V2 = in("Ends in {0}", "تنتهي خلال {0}");
        texts.BEGINNERS = in("Beginners", "مبتدئون");
        texts.ROOKIES = in("Rookies", "هواة");
        texts.ADVANCED = in("Advanced", "محترفون");
        return Base::CompletedTask(std::move(response));
    }
};

struct StillDevice : Domain::Haptics::IHapticsPlayer {
    void Play(Domain::Haptics::HapticPreset) override {}
    void SetEnabled(bool) override {}
};

/// What every widget may ask for.
inline void BindScreenServices(Base::Scope& scope, const std::shared_ptr<Base::Clock>& clock,
                               const std::shared_ptr<SilentDevice>& device, const QString& language,
                               const Navigation::RouteTable& routes = {})
{
    const auto tweens = std::make_shared<Base::Tweens>(clock);
    const auto texts = std::make_shared<Application::Localization::LocalizationService>(std::make_shared<WidgetTexts>(),
                                                                                        [](const QString&) {});
    texts->SetLanguage(language).Forget();
    scope.BindInstance(clock);
    scope.BindInstance(tweens);
    scope.BindInstance(std::make_shared<QmlHost>());
    scope.BindInstance(std::make_shared<Audio::AudioService>(device, tweens));
    scope.BindInstance<Domain::Localization::ILocalizationService>(texts);
    scope.BindTo<Domain::Haptics::IHapticsPlayer, StillDevice>();
    scope.Bind<Vibration::VibrationService>();
    scope.Bind<Domain::Utils::TimeService>();
    scope.Bind<Domain::Utils::VipUtil>();
    scope.Bind<Domain::Users::FakeCurrentUserDataRepository>().As<Domain::Users::ICurrentUserDataRepository>();
    scope.Bind<StandingNavigator>().As<Domain::Main::IMetagameNavigator>();
    scope.Bind<Navigation::NavigationService>([routes](Base::Scope& app) {
        return std::make_shared<Navigation::NavigationService>(
            std::make_shared<Navigation::SceneLoader>(routes, app, app.Resolve<Base::Clock>(), app.Resolve<QmlHost>()));
    });
    scope.Bind<Navigation::ViewQueues>();
    scope.Bind<Base::Random>([](Base::Scope&) { return std::make_shared<Base::Random>(7); });
    scope.Bind<Widgets::RewardAnimationService>();
    scope.Bind<PictureShelf>().As<Domain::Services::Image::IImageService>();
}

}  // namespace Norvane::UI
