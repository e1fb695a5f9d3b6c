/*
 * Passes the player's choice on to GameStarter, which Construct must have resolved before, and
 * doesn't wait for the tasks.
 */
#include "screens/doorstep/DoorstepView.h"

#include "screens/doorstep/GameStarter.h"
#include "base/injection/Scope.h"

namespace Norvane::App {

void DoorstepView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    starter_ = scope.Resolve<GameStarter>();
}

void DoorstepView::StartTraining() { starter_->StartTraining().Forget(); }
void DoorstepView::StartOnline() { starter_->StartOnline().Forget(); }

}  // namespace Norvane::App
