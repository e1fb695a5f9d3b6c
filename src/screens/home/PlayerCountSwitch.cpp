/*
 * Ties a two-way switch to the stored player count. A changed count moves the switch, and a moved
 * switch writes the count back and saves it.
 */
#include "screens/home/PlayerCountSwitch.h"

#include "base/injection/Scope.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "ui/audio/AudioService.h"

namespace Norvane::UI::Home {

namespace {
constexpr int solo = 2;
constexpr int partners = 4;
}  // namespace

void PlayerCountSwitch::Construct(Base::Scope& scope)
{
    BasicSwitch::Construct(scope);
    home_ = scope.Resolve<Domain::PersistentData::HomePersistentRepository>();
    audio_ = scope.Resolve<Audio::AudioService>();
    // Exactly 2 shows RIGHT; 4, like any other count, shows LEFT.
    Own(home_->Data().PlayerCount.SafeSubscribe([this](int count) { SetCurrentState(count == solo ? RIGHT : LEFT); }));
}

void PlayerCountSwitch::AfterStateChage()
{
    const int count = currentState() == RIGHT ? solo : partners;
    // Stops the circle of count and switch, and ignores a change that comes before home_ is
    // resolved.
    if (!home_ || home_->Data().PlayerCount.Value() == count)
        return;
    home_->Data().PlayerCount = count;
    home_->Save();
}

void PlayerCountSwitch::PlaySwitchSound() { audio_->PlayEffect(QStringLiteral("soloPartners_toggle")); }

}  // namespace Norvane::UI::Home

#include "moc_PlayerCountSwitch.cpp"
