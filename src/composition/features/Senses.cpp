// What is heard and felt, as loud as the player has left it from the first sound on.

#include "composition/Feature.h"
#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "domain/services/AppLifecycleService.h"
#include "infrastructure/device/HapticsPlayer.h"
#include "ui/audio/AudioService.h"
#include "ui/vibration/VibrationService.h"

namespace Norvane::Composition {

namespace {

using Domain::PersistentData::MainSettingsPersistentRepository;
using UI::Audio::AudioService;
using UI::Vibration::VibrationService;

// Applies the player's saved choices before the service is handed to anyone, so that no effect or
// ambient sound slips out first. Each is muted just when its setting is off; a new service is
// otherwise left as it is.
std::shared_ptr<AudioService> MakeAudio(Base::Scope& services)
{
    const auto audio = std::make_shared<AudioService>(services.Resolve<Domain::Audio::ISoundDevice>(),
                                                      services.Resolve<Base::Tweens>());
    const auto& chosen = services.Resolve<MainSettingsPersistentRepository>()->Data();
    if (!chosen.EffectsSound.Value())
        audio->MuteEffects(true);
    if (!chosen.AmbientSound.Value())
        audio->MuteAmbient(true);
    // The service owns the subscription to its own pause callback. The lambda therefore takes a
    // raw pointer: a shared one would make the service hold itself alive in a circle.
    audio->Own(services.Resolve<Domain::Services::AppLifecycleService>()->OnPause().SafeSubscribe(
        [sound = audio.get()](bool isPaused) { sound->SetPaused(isPaused); }));
    return audio;
}

std::shared_ptr<VibrationService> MakeVibration(Base::Scope& services)
{
    const auto vibration = std::make_shared<VibrationService>(services.Resolve<Domain::Haptics::IHapticsPlayer>());
    // Read once, while the service is made. A later change of the setting does not come through
    // here and must reach the service another way.
    if (!services.Resolve<MainSettingsPersistentRepository>()->Data().Vibrations.Value())
        vibration->MuteHaptics();
    return vibration;
}

}  // namespace

const RegisteredFeature senses({
    .application =
        [](Base::Scope& scope) {
            // Bound at the application stage because the two factories below read it there, before
            // a player is needed.
            scope.Bind<MainSettingsPersistentRepository>();
            scope.BindTo<Domain::Haptics::IHapticsPlayer, Infrastructure::Device::HapticsPlayer>();
            scope.Bind<AudioService>(MakeAudio);
            scope.Bind<VibrationService>(MakeVibration);
        },
});

}  // namespace Norvane::Composition
