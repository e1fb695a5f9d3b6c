#pragma once

#include "ui/widgets/switches/BasicSwitch.h"

namespace Norvane::Domain::PersistentData {
class HomePersistentRepository;
}
namespace Norvane::UI::Audio {
class AudioService;
}

namespace Norvane::UI::Home {

/// With a partner (left) or alone (right); the same on all boards. `PlayersSwitch` draws it.
class PlayerCountSwitch : public Widgets::BasicSwitch {
    Q_OBJECT

public:
    using BasicSwitch::BasicSwitch;

    void Construct(Base::Scope& scope) override;

protected:
    void AfterStateChage() override;
    void PlaySwitchSound() override;

private:
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home_;
    std::shared_ptr<Audio::AudioService> audio_;
};

}  // namespace Norvane::UI::Home
