#pragma once

#include "base/tween/Tweens.h"
#include "ui/widgets/loaders/LoaderBase.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Widgets {

/// Covers the screen while the game waits; a short wait never shows. `WaitingScreen` draws it.
class GlobalLoader : public LoaderBase {
    Q_OBJECT
    NORVANE_VALUE(double, alpha, SetAlpha)
    NORVANE_VALUE(QString, loadingText, SetLoadingText)
    /// Seconds of a fade, and before it.
    NORVANE_SETTING(double, duration, SetDuration)
    NORVANE_SETTING(double, delay, SetDelay)

public:
    explicit GlobalLoader(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    /// Also turns back one that is on its way out.
    void Show() override;
    /// Ends it, once it has faded.
    void Hide(bool instant) override;

private:
    Base::Tween Fade(double end, double wait);

    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Base::Tweens> tweens_;
    Base::Tween alphaTween_;
    bool isShown_ = false;
};

}  // namespace Norvane::UI::Widgets
