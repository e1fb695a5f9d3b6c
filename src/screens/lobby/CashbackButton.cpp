/*
 * Plays the fill animation every 15 seconds and on each notice of the language. SetData just
 * stores the progress for the next PlayAnimation, while readiness changes at once.
 */
#include "screens/lobby/CashbackButton.h"

#include "base/injection/Scope.h"
#include "base/time/Clock.h"
#include "domain/localization/ILocalizationService.h"
#include "screens/lobby/TopBarViewModel.h"

namespace Norvane::UI::Lobby {

namespace {
constexpr std::chrono::seconds repeatRate(15);
}

void CashbackButton::Construct(Base::Scope& scope)
{
    // The base class sets itself up before the timer and subscription are added.
    ButtonExt::Construct(scope);
    Own(scope.Resolve<Base::Clock>()->Every(repeatRate, [this] { PlayAnimation(); }));
    const auto localization = scope.Resolve<Domain::Localization::ILocalizationService>();
    Own(localization->OnLanguageChanged().SafeSubscribe([this, localization] {
        SetIsArabic(localization->IsArabicLocale());
        PlayAnimation();
    }));
}

void CashbackButton::SetData(const CashbackProgress& cashback)
{
    progress_ = cashback.progress;
    // Ready needs both a full progress and the badge; 1 without the badge still plays state 3 but
    // is not ready.
    SetIsReady(cashback.progress >= 1 && cashback.badge);
}

void CashbackButton::PlayAnimation()
{
    // Without a maximum the progress is no number, and such a one counts as full.
    Q_EMIT played(progress_ <= 0.5 ? 1 : progress_ < 1 ? 2 : 3);
}

}  // namespace Norvane::UI::Lobby

#include "moc_CashbackButton.cpp"
