#pragma once

#include "base/reactive/ReactiveCollection.h"
#include "ui/core/Widget.h"
#include "ui/widgets/list/ListModel.h"

#include <QAbstractItemModel>

namespace Norvane::UI::Bonuses {

/// A level and what it brings; texts of what it does not bring are empty.
struct LevelReward {
    int level = 0;
    int tier = 1;  ///< of its badge, from 1 to 6
    QString chips;
    QString skippies;
    QString booster;
    NORVANE_RECORD(LevelReward, level, tier, chips, skippies, booster)
};

/// All levels with their rewards, the highest on top. `LevelUpList` draws it.
class LevelUpMapView : public Widget {
    Q_OBJECT
    Q_PROPERTY(QAbstractItemModel* levels READ Levels CONSTANT)
    NORVANE_VALUE(int, level, SetLevel)
    /// How far the player is on his way to the next level, from 0 to 1.
    NORVANE_VALUE(double, progress, SetProgress)
    /// The row of the highest level that he has reached; the last one when he has reached none.
    NORVANE_VALUE(int, currentRow, SetCurrentRow)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

private:
    QAbstractItemModel* Levels() { return &model_; }

    Base::ReactiveCollection<LevelReward> levels_;
    Widgets::ListModel<LevelReward> model_{levels_};
};

}  // namespace Norvane::UI::Bonuses
