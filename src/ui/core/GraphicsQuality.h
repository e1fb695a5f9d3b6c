#pragma once

#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "ui/core/QmlHost.h"

namespace Norvane::UI {

/// Draws the game at the level that is stored for this device, as soon as it is.
class GraphicsQuality : public Base::Owner {
public:
    GraphicsQuality(const std::shared_ptr<QmlHost>& host,
                    const std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository>& settings)
    {
        Own(settings->Data().QualityLevel.SafeSubscribe([host](int level) { host->Root().SetQualityLevel(level); }));
    }
    ~GraphicsQuality() { EndLife(); }
};

}  // namespace Norvane::UI
