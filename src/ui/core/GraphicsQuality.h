#pragma once

#include "base/time/Clock.h"
#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "ui/core/Graphics.h"
#include "ui/core/QmlHost.h"

namespace Norvane::UI {

/// Draws the game at the level that is stored for this device, as soon as it is. While nobody touches the game, its
/// ornaments rest.
class GraphicsQuality : public QObject, public Base::Owner {
    Q_OBJECT

public:
    static constexpr Base::Milliseconds timeToRest{20000};

    GraphicsQuality(const std::shared_ptr<QmlHost>& host,
                    const std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository>& settings,
                    std::shared_ptr<Base::Clock> clock);

protected:
    bool eventFilter(QObject* watched, QEvent* event) override;

private:
    void Wake();
    void RestIfUntouched();

    std::shared_ptr<Base::Clock> clock_;
    Graphics* graphics_;
    Base::Milliseconds lastTouch_;
    Base::Disposable resting_;
};

}  // namespace Norvane::UI
