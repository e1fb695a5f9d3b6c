#pragma once

#include "base/tween/Tweens.h"
#include "domain/challenges/Challenge.h"
#include "ui/core/Widget.h"

namespace Norvane::Domain::Challenges {
class IChallengesRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Challenges {

/// A challenge in words and numbers. Its progress is counted up from what the player has seen of it.
class ChallengeDisplay : public Widget {
    Q_OBJECT
    NORVANE_VALUE(QString, picture, SetPicture)
    NORVANE_VALUE(QString, description, SetDescription)
    NORVANE_VALUE(QString, progress, SetProgress)
    NORVANE_VALUE(QString, target, SetTarget)
    /// Of the bar, from 0 to 1; full ones are green.
    NORVANE_VALUE(double, fill, SetFill)
    NORVANE_VALUE(bool, isFull, SetIsFull)
    /// The progress is a sum of coins.
    NORVANE_VALUE(bool, countsCoins, SetCountsCoins)
    NORVANE_VALUE(QString, reward, SetReward)

public:
    using Challenge = Domain::Challenges::Challenge;

    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

protected:
    static constexpr double countingSeconds = 0.75;

    void Display(const Challenge& challenge);
    /// The bar begins to grow.
    virtual void OnProgressMoves() {}
    /// The bar stands.
    virtual void OnDisplayed() = 0;

    /// The one that is shown; nothing before the first.
    const std::optional<Challenge>& Data() const { return data_; }
    void Forget();

private:
    void Describe();

    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Challenges::IChallengesRepository> challenges_;
    std::shared_ptr<Base::Tweens> tweens_;
    std::optional<Challenge> data_;
    Base::Tween counting_;
};

}  // namespace Norvane::UI::Challenges
