#pragma once

#include "base/time/Clock.h"
#include "ui/core/Widget.h"

#include <QPointer>

namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::UI::Audio {
class AudioService;
}
namespace Norvane::UI::Vibration {
class VibrationService;
}

namespace Norvane::UI::Widgets {

class RewardAnimationService;

/// Three chests, one of which the player opens: his prize is in whichever he takes, and the others show what else there
/// was. Then the prize flies to his balance, and the chests are gone. `ChestReveal` draws them.
class MiniGameView : public Widget {
    Q_OBJECT
    /// The make of the chests, from 0 on.
    NORVANE_VALUE(int, style, SetStyle)
    NORVANE_VALUE(bool, isShown, SetIsShown)
    /// The chests wait for a tap.
    NORVANE_VALUE(bool, areChestsOn, SetAreChestsOn)
    /// The one that shakes while the player hesitates; -1 for none.
    NORVANE_VALUE(int, shaking, SetShaking)
    /// The one that was taken; -1 before.
    NORVANE_VALUE(int, chosen, SetChosen)
    /// What the others held, by chest; empty where nothing is told.
    NORVANE_VALUE(QStringList, amounts, SetAmounts)
    NORVANE_VALUE(bool, isOpened, SetIsOpened)
    NORVANE_VALUE(QString, rewardText, SetRewardText)
    NORVANE_VALUE(bool, isClosing, SetIsClosing)
    /// Where the prize flies from.
    NORVANE_SETTING(QQuickItem*, animationCentre, SetAnimationCentre)

public:
    static constexpr int chestCount = 3;

    explicit MiniGameView(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    /// `allRewards` are all the amounts that the chests can show, the prize among them.
    void Show(int style, int reward, const std::vector<int>& allRewards, QQuickItem* coinTarget);
    Q_INVOKABLE void Choose(int chest);

    /// Once, when the prize has landed, or with the chests when its flight was cut short.
    Base::Observable<Base::Unit> OnCollect() const { return onCollect_; }

protected:
    void OnSwitchedOff() override { StopPulse(0); }

private:
    Base::Task<> Appear();
    Base::Task<> Shake();
    Base::Task<> Open();
    Base::Task<> Collect();
    void Land();
    void StopPulse(double fadeSeconds);

    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Audio::AudioService> audio_;
    std::shared_ptr<Vibration::VibrationService> vibration_;
    std::shared_ptr<RewardAnimationService> rewards_;
    int reward_ = 0;
    std::vector<int> otherRewards_;
    QPointer<QQuickItem> coinTarget_;
    bool isPulsing_ = false;
    bool hasLanded_ = false;
    Base::Subject<> onCollect_;
};

}  // namespace Norvane::UI::Widgets
