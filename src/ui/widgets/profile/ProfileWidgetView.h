#pragma once

#include "base/reactive/Subject.h"
#include "base/tween/Tweens.h"
#include "ui/core/Widget.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::UI::Widgets {

class Avatar;

/// The signed-in player's own card after a match: picture, level, experience and chips. Its owner says what it shows,
/// and lets the numbers grow. `ProfileWidget` draws it.
class ProfileWidgetView : public Widget {
    Q_OBJECT
    /// How full the experience bar is, from 0 to 1.
    NORVANE_VALUE(double, xpFill, SetXpFill)
    NORVANE_VALUE(bool, isBoosted, SetIsBoosted)
    NORVANE_VALUE(bool, hasParticles, ToggleExperienceParticles)
    NORVANE_VALUE(int, currentLevel, ShowLevel)
    NORVANE_VALUE(QString, balance, ShowBalance)
    NORVANE_VALUE(double, balanceScale, SetBalanceScale)
    NORVANE_VALUE(bool, acceptsRematch, SetAcceptsRematch)

public:
    explicit ProfileWidgetView(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    /// The player as he is now.
    void Initialize();
    void SetLevel(int level);
    void SetBalance(int newBalance, bool instant);
    /// The experience within the level, of what the level takes. With levels gained the bar fills that often first.
    void SetExperience(double exp, double totalExp, int deltaLevel, bool instant,
                       std::function<void()> onComplete = {});

    Base::Observable<Base::Unit> OnLevelUp() const { return onLevelUp_; }

private:
    Base::Tween FillTo(double end);

    std::shared_ptr<Base::Tweens> tweens_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    Avatar* avatar_ = nullptr;
    Base::Tween filling_;
    Base::Tween pulse_;
    Base::Subject<> onLevelUp_;
};

}  // namespace Norvane::UI::Widgets
