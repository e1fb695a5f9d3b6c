#include "screens/advertisements/HouseFilmView.h"

#include "base/injection/Scope.h"

namespace Norvane::UI::Advertisements {

void HouseFilmView::Construct(Base::Scope& scope)
{
    ticks_ = scope.Resolve<Base::Clock>()->Every(Base::Milliseconds(1000), [this] {
        SetSecondsLeft(secondsLeft() - 1);
        if (secondsLeft() <= 0)
            Close();
    });
}

void HouseFilmView::Close()
{
    ticks_.Dispose();
    onEnd_.OnNext(secondsLeft() <= 0);
    Retire();
}

}  // namespace Norvane::UI::Advertisements
