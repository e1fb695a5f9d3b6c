#pragma once

#include "ui/core/Widget.h"

namespace Norvane::UI::Audio {
class AudioService;
}

namespace Norvane::UI::Widgets {

/// The button that every screen uses: it clicks audibly, sinks while it is held, and can be switched off with its look.
/// A press that slides off and lets go elsewhere is no click. `WoodButton` and `IconButton` draw it.
class ButtonExt : public Widget {
    Q_OBJECT
    NORVANE_VALUE(bool, isPressed, SetIsPressed)
    /// Switched on, and catching clicks.
    NORVANE_SETTING(bool, isOn, SetEnable)
    /// The sound of a click; "none" for a silent one.
    NORVANE_SETTING(QString, audioClip, SetAudioClip)

public:
    explicit ButtonExt(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    Q_SIGNAL void clicked();
    Q_SIGNAL void pressedDown();
    Q_SIGNAL void released();

    /// As if a finger had tapped it.
    Q_INVOKABLE virtual void Click();

protected:
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseUngrabEvent() override;

private:
    std::shared_ptr<Audio::AudioService> audio_;
    bool isHeld_ = false;
};

}  // namespace Norvane::UI::Widgets
