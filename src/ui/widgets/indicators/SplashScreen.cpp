/*
 * Fills in the version and the locale flag once at the start, and later fades the picture out
 * before retiring it.
 */
#include "ui/widgets/indicators/SplashScreen.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"

#include <QCoreApplication>

namespace Norvane::UI::Widgets {

void SplashScreen::Construct(Base::Scope& scope)
{
    tweens_ = scope.Resolve<Base::Tweens>();
    SetVersionText(QLatin1Char('v') + QCoreApplication::applicationVersion());
    SetIsArabic(scope.Resolve<Domain::Localization::ILocalizationService>()->IsArabicLocale());
}

void SplashScreen::Hide()
{
    // The fade starts from the present opacity and takes 0.2 seconds; retiring waits for its end.
    tweens_->To([this] { return opacity(); }, [this](double value) { setOpacity(value); }, 0, 0.2)
        .BindTo(*this)
        .OnComplete([this] { Retire(); });
}

}  // namespace Norvane::UI::Widgets

#include "moc_SplashScreen.cpp"
