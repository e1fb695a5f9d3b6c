/*
 * Fades a covering loader in after a wait, and out again before it retires. Show and Hide steer
 * one shared tween, and a flag makes a second Show do nothing until Hide clears it.
 */
#include "ui/widgets/loaders/GlobalLoader.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"

namespace Norvane::UI::Widgets {

GlobalLoader::GlobalLoader(QQuickItem* parent) : LoaderBase(parent)
{
    SetDuration(0.25);
    SetDelay(0.5);
}

void GlobalLoader::Construct(Base::Scope& scope)
{
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    tweens_ = scope.Resolve<Base::Tweens>();
}

Base::Tween GlobalLoader::Fade(double end, double wait)
{
    alphaTween_.Kill();
    alphaTween_ = tweens_->To([this] { return alpha(); }, [this](double value) { SetAlpha(value); }, end, duration())
                      .SetDelay(wait)
                      .BindTo(*this);
    return alphaTween_;
}

void GlobalLoader::Show()
{
    if (std::exchange(isShown_, true))
        return;
    // It is needed before the first texts have come.
    const QString& word = localization_->Localizations().GLOBAL_LOADER.LOADING;
    SetLoadingText(word.isEmpty() ? QStringLiteral("Loading") : word);
    // If some of it can still be seen, it comes back without waiting; from alpha 0 it waits, 0.5
    // seconds by default.
    Fade(1, alpha() > 0 ? 0 : delay());
}

void GlobalLoader::Hide(bool instant)
{
    // Cleared before the fade, so that a Show during the fade out gets past its guard and replaces
    // the tween that would retire it.
    isShown_ = false;
    if (instant)
        Retire();
    else
        Fade(0, delay()).OnComplete([this] { Retire(); });
}

}  // namespace Norvane::UI::Widgets

#include "moc_GlobalLoader.cpp"
