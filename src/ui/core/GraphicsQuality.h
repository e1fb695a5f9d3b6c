#pragma once

#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "ui/core/Graphics.h"
#include "ui/core/QmlHost.h"

namespace Norvane::UI {

/// Draws the game at the level that is stored for this device, as soon as it is.
class GraphicsQuality : public Base::Owner {
public:
    GraphicsQuality(const std::shared_ptr<QmlHost>& host,
                    const std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository>& settings)
    {
        auto* graphics = host->Engine().singletonInstance<Graphics*>(qmlTypeId("Norvane", 1, 0, "Graphics"));
        Own(settings->Data().QualityLevel.SafeSubscribe([graphics](int level) { graphics->SetQualityLevel(level); }));
    }
    ~GraphicsQuality() { EndLife(); }
};

}  // namespace Norvane::UI
