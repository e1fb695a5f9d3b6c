/*
 * Gives out the current table, and throws when none was set or it has been destroyed.
 */
#include "screens/match/TableStage.h"

#include "base/exceptions/Exception.h"

namespace Norvane::Games::Match {

Tessellar::TableView& TableStage::View() const
{
    if (!table_)
        throw Base::Exception(QStringLiteral("there is no table to play on"));
    return *table_;
}

}  // namespace Norvane::Games::Match
