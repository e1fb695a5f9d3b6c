/*
 * Holds at most one splash in its pointer, creates it on demand and lets go of it as soon as it
 * starts to fade.
 */
#pragma once

#include "ui/core/QmlHost.h"
#include "ui/widgets/indicators/SplashScreen.h"

#include <QPointer>

namespace Norvane::UI::Widgets {

/// The picture that covers everything but popups until the player has arrived somewhere.
class SplashService {
public:
    SplashService(Base::Scope& scope, std::shared_ptr<QmlHost> host) : scope_(scope), host_(std::move(host)) {}

    void Show()
    {
        if (!splash_ || !splash_->IsAlive())
            splash_ = host_->Create<SplashScreen>(QStringLiteral("Splash"), scope_,
                                                  host_->Root().LayerItem(Layer::HigherModals));
    }
    void Hide()
    {
        if (splash_ && splash_->IsAlive()) {
            // The lambda holds the host itself, so the saving does not depend on this service
            // still being there.
            QObject::connect(splash_, &QObject::destroyed, [host = host_] { host->PicturesOfStart().Save(); });
            splash_->Hide();
        }
        // Cleared during the fade already, so a new `Show` makes a fresh splash.
        splash_ = nullptr;
    }

private:
    Base::Scope& scope_;
    std::shared_ptr<QmlHost> host_;
    QPointer<SplashScreen> splash_;
};

}  // namespace Norvane::UI::Widgets
