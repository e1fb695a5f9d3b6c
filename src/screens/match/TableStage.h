#pragma once

#include "game/view/TableView.h"

#include <QPointer>

namespace Norvane::Games::Match {

/// The table that lies under the match screens: matchmaking, the match and its summary all play on the same one.
class TableStage {
public:
    void SetTable(Tessellar::TableView* table) { table_ = table; }
    bool HasTable() const { return !table_.isNull(); }
    /// Fails when no screen with a table is open.
    Tessellar::TableView& View() const;
    Tessellar::Gameplay& Table() const { return View().Table(); }

private:
    QPointer<Tessellar::TableView> table_;
};

}  // namespace Norvane::Games::Match
