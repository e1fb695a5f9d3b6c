/*
 * Fills a scope with what widgets need to run in a test, without sound, vibration or server. The
 * caller brings the clock, the silent device, the language and the routes; one clock drives both
 * the tweens and the scenes, so a test that controls it controls both. Texts come from two small
 * tables in the code.
 */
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
    // A key added here needs its twin in the Arabic table, with the same {0} marks, or the text is
    // lacking in one language.
    static constexpr const char* english = R"({
        "PROFILE": {"TOTAL_GIFTS_SENT": "gifts", "REPORT_REASON": "Tell us why",
                    "REPORT_PROFILE": "Do you want to report this player?"},
        "TOAST": {"ACHIEVEMENT_MILESTONE": "Reached: {0}"},
        "LABEL": {"BUG_REPORT": "Report"},
        "BUTTON": {"REPORT": "Report", "PLAY": "Play", "NO": "No"},
        "TIMERS": {"DAY": "day", "DAYS": "days"},
        "GLOBAL_LOADER": {"LOADING": "Loading"},
        "TOURNAMENTS": {"ENDS_IN_V2": "Ends in {0}"},
        "BEGINNERS": "Beginners", "ROOKIES": "Rookies", "ADVANCED": "Advanced"})";
    static constexpr const char* arabic = R"({
        "PROFILE": {"TOTAL_GIFTS_SENT": "هدايا", "REPORT_REASON": "أخبرنا بالسبب",
                    "REPORT_PROFILE": "هل تريد الإبلاغ عن هذا اللاعب؟"},
        "TOAST": {"ACHIEVEMENT_MILESTONE": "بلغت: {0}"},
        "LABEL": {"BUG_REPORT": "إبلاغ"},
        "BUTTON": {"REPORT": "إبلاغ", "PLAY": "العب", "NO": "لا"},
        "TIMERS": {"DAY": "يوم", "DAYS": "أيام"},
        "GLOBAL_LOADER": {"LOADING": "جارٍ التحميل"},
        "TOURNAMENTS": {"ENDS_IN_V2": "تنتهي خلال {0}"},
        "BEGINNERS": "مبتدئون", "ROOKIES": "هواة", "ADVANCED": "محترفون"})";

    Base::Task<LocalizationsResponse> GetLocalizations(LocalizationRequest request) override
    {
        // Only the exact code "ar" gets Arabic; any other, such as "fr" or "AR", gets English and
        // no error.
        return Base::CompletedTask(LocalizationsResponse{Base::ParseJson(request.lang == u"ar" ? arabic : english)});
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
    // Shared by the scope and the audio service, so sound and widgets run on the same tweens.
    const auto tweens = std::make_shared<Base::Tweens>(clock);
    const auto texts = std::make_shared<Application::Localization::LocalizationService>(std::make_shared<WidgetTexts>(),
                                                                                        [](const QString&) {});
    // Chosen before the service is bound, so whoever resolves it finds the language already asked
    // for. The task is let go; WidgetTexts itself answers with a completed one.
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
    // Captured by copy: the factory may run after the caller's table, here only a reference, is
    // gone.
    scope.Bind<Navigation::NavigationService>([routes](Base::Scope& app) {
        return std::make_shared<Navigation::NavigationService>(
            std::make_shared<Navigation::SceneLoader>(routes, app, app.Resolve<Base::Clock>(), app.Resolve<QmlHost>()));
    });
    scope.Bind<Navigation::ViewQueues>();
    // The fixed seed gives the same sequence in each run, so tests that depend on chance can be
    // repeated.
    scope.Bind<Base::Random>([](Base::Scope&) { return std::make_shared<Base::Random>(7); });
    scope.Bind<Widgets::RewardAnimationService>();
    scope.Bind<PictureShelf>().As<Domain::Services::Image::IImageService>();
}

}  // namespace Norvane::UI
