/*
 * Counts the film down from eight, one each second, and closes it at zero or when asked to
 * earlier.
 */
#include "screens/advertisements/HouseFilmView.h"

#include "base/injection/Scope.h"
#include "base/time/Clock.h"
#include "ui/audio/AudioService.h"

namespace Norvane::UI::Advertisements {

void HouseFilmView::Construct(Base::Scope& scope)
{
    quiet_ = scope.Resolve<Audio::AudioService>()->Hush();
    ticks_ = scope.Resolve<Base::Clock>()->Every(Base::Milliseconds(1000), [this] {
        SetSecondsLeft(secondsLeft() - 1);
        if (secondsLeft() <= 0)
            Close();
    });
}

void HouseFilmView::Close()
{
    // Stopped first, so that no later tick closes it again. Closed with 3 seconds left, it reports
    // false.
    ticks_.Dispose();
    quiet_.Dispose();
    onEnd_.OnNext(secondsLeft() <= 0);
    Retire();
}

}  // namespace Norvane::UI::Advertisements

#include "moc_HouseFilmView.cpp"
