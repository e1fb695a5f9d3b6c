#pragma once

#include "base/tween/Tweens.h"
#include "ui/widgets/scroll/DragArea.h"
#include "ui/widgets/scroll/Swipe.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::PersistentData {
class HomePersistentRepository;
}
namespace Norvane::UI::Audio {
class AudioService;
}
namespace Norvane::UI::Vibration {
class VibrationService;
}
namespace Norvane::UI::Widgets {
class TooltipService;
}

namespace Norvane::UI::Home {

/// The wheel of game modes. It has no end: after the last mode comes the first. The mode that it turns to is chosen as
/// soon as the finger lets go, for all boards. `GameModePicker` draws it.
class GameModePickerView : public Widgets::DragArea {
    Q_OBJECT
    /// From one mode to the next.
    NORVANE_SETTING(double, cellWidth, SetCellWidth)
    /// Which mode stands in the middle: the first is 0, and 0.5 is half the way to the next.
    NORVANE_VALUE(double, wheelPosition, SetWheelPosition)
    /// The key paths of the modes' names.
    NORVANE_VALUE(QStringList, names, SetNames)
    NORVANE_VALUE(bool, isHeld, SetIsHeld)

public:
    explicit GameModePickerView(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    /// Turns to the mode, the short way round.
    Q_INVOKABLE void SelectCell(int index);
    /// Tells the rules of the chosen mode at a point of the canvas.
    Q_INVOKABLE void ShowTooltip(const QPointF& position);
    /// Ends every movement at once: what stands in the middle is what is chosen.
    void Settle();

protected:
    bool OnPress(const QPointF& position) override;
    void OnBeginDrag(const QPointF& position) override;
    void OnDrag(const QPointF& position) override;
    void OnEndDrag(const QPointF& position) override;

private:
    int Count() const { return static_cast<int>(names().size()); }
    int IndexAt(double position) const;
    void OnModeChanged(const QString& mode);
    void TurnTo(double position, bool isInstant);
    void Choose(double position);
    void MoveTo(double position);
    bool IsVisible() const;

    std::shared_ptr<Base::Tweens> tweens_;
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Vibration::VibrationService> vibration_;
    std::shared_ptr<Audio::AudioService> audio_;
    std::shared_ptr<Widgets::TooltipService> tooltips_;
    Base::Tween turning_;
    Widgets::Swipe swipe_;
    double heading_ = 0;  ///< where it turns to
    double dragOrigin_ = 0;
    double positionAtDrag_ = 0;
    bool isDragged_ = false;
    bool isCentred_ = true;  ///< a mode stands in the middle
};

}  // namespace Norvane::UI::Home
