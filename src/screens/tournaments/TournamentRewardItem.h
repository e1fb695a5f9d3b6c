/*
 * Declares the widget for one prize: the stored reward, the values drawn from it and the claim.
 * The texts and numbers are derived from the reward, whereas coins is supplied from outside and
 * handed to the coin animation.
 */
#pragma once

#include "domain/tournaments/Tournament.h"
#include "ui/core/Widget.h"

namespace Norvane::Domain::Core {
class UseCaseRunner;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Tournaments {
class ClaimTournamentRewardUseCase;
}
namespace Norvane::UI::Widgets {
class GlobalLoaderService;
}

namespace Norvane::UI::Tournaments {

/// A prize that waits for the player. `TournamentPrize` draws it.
class TournamentRewardItem : public Widget {
    Q_OBJECT
    NORVANE_VALUE(QString, title, SetTitle)
    NORVANE_VALUE(QString, date, SetDate)
    NORVANE_VALUE(int, place, SetPlace)
    NORVANE_VALUE(QString, amount, SetAmount)
    NORVANE_VALUE(bool, canCollect, SetCanCollect)
    /// It has been collected, here or elsewhere.
    NORVANE_VALUE(bool, isLeaving, SetIsLeaving)
    NORVANE_SETTING(QQuickItem*, coins, SetCoins)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    void SetReward(const Domain::Tournaments::PromoTournamentReward& reward);
    // Refers into reward_, so the next SetReward changes what a caller still holds by reference.
    const QString& Id() const { return reward_.id; }

    // Does nothing while a claim is running or after it has succeeded.
    Q_INVOKABLE void CollectReward();

private:
    void Write();
    Base::Task<> Collect();

    // Not owned. It has to outlive this item, because Collect resolves further services from it
    // long after Construct.
    Base::Scope* scope_ = nullptr;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Core::UseCaseRunner> runner_;
    std::shared_ptr<Domain::Tournaments::ClaimTournamentRewardUseCase> claim_;
    std::shared_ptr<Widgets::GlobalLoaderService> loader_;
    Domain::Tournaments::PromoTournamentReward reward_;
};

}  // namespace Norvane::UI::Tournaments
