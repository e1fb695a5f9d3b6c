/*
 * Hands the table view found among this screen's children to the stage, where the match screens
 * look it up.
 */
#include "screens/match/SinglePlayerGameView.h"

#include "base/injection/Scope.h"
#include "screens/match/TableStage.h"

namespace Norvane::Games::Match {

void SinglePlayerGameView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    scope.Resolve<TableStage>()->SetTable(findChild<Tessellar::TableView*>());
}

}  // namespace Norvane::Games::Match

#include "moc_SinglePlayerGameView.cpp"
