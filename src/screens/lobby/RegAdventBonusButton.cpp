/*
 * Shows the button while the bonus is open, and keeps the number of days and the word after it in
 * step. Construct has to run before SetData, which needs the clock and the localization.
 */
#include "screens/lobby/RegAdventBonusButton.h"

#include "base/injection/Scope.h"
#include "domain/bonuses/RegAdventBonus.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/utils/TimeService.h"

namespace Norvane::UI::Lobby {

void RegAdventBonusButton::Construct(Base::Scope& scope)
{
    ButtonExt::Construct(scope);
    time_ = scope.Resolve<Domain::Utils::TimeService>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    Own(localization_->OnLanguageChanged().SafeSubscribe([this] { ChooseWords(); }));
}

void RegAdventBonusButton::ChooseWords()
{
    SetDaysLeftKey(localization_->WordAfter(daysLeft(), QStringLiteral("DAY_LEFT"), QStringLiteral("DAYS_LEFT")));
}

void RegAdventBonusButton::SetData(const Domain::Bonuses::RegAdventBonus& bonus)
{
    constexpr qint64 day = 24 * 60 * 60;
    // Without a model this is 0, so isOpen is false before the model is read again.
    const qint64 left = bonus.model ? bonus.model->expiresAt - time_->GetServerTimeS() : 0;
    const bool isOpen = bonus.isActive && left > 0 && bonus.model->daysCollected < bonus.model->totalDays;
    setVisible(isOpen);
    if (!isOpen)
        return;
    SetIsReady(bonus.model->isReady);
    // Rounds up: 1 second and 86400 seconds both give 1 day, 86401 give 2.
    SetDaysLeft(static_cast<int>((left + day - 1) / day));
    // Follows SetDaysLeft because it chooses the word by that number.
    ChooseWords();
}

}  // namespace Norvane::UI::Lobby

#include "moc_RegAdventBonusButton.cpp"
