#pragma once

#include "screens/leaderboards/LeaderboardItemData.h"
#include "ui/core/Widget.h"
#include "ui/widgets/list/ListModel.h"
#include "ui/widgets/loaders/LoaderBase.h"

namespace Norvane::UI::Audio {
class AudioService;
}

namespace Norvane::UI::Leaderboards {

/// A ranking of any length. New rows come up one after the other; the player's own stays in sight at the list's edge.
/// `LeaderboardList` draws it.
class LeaderboardView : public Widget {
    Q_OBJECT
    Q_PROPERTY(QAbstractItemModel* rows READ Rows CONSTANT)
    /// The player's own row, as the model would give it; empty when he is not ranked.
    NORVANE_VALUE(QVariantMap, me, SetMe)
    /// What the scores count, by its wire name.
    NORVANE_VALUE(QString, tab, SetTab)
    NORVANE_VALUE(bool, isEmpty, SetIsEmpty)
    /// Seconds since the rows began to come up, and how high the last ones still stand.
    NORVANE_VALUE(double, course, SetCourse)
    NORVANE_VALUE(double, rowScale, SetRowScale)

public:
    explicit LeaderboardView(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    /// Before another ranking comes.
    void Clear();
    void SetLeaderboardData(const Domain::Leaderboards::LeaderboardResponse& response);

    /// The list starts at its top again.
    Q_SIGNAL void replaced();
    /// Another row has come into sight.
    Q_INVOKABLE void OnRowPassed();

private:
    void Replace(const Domain::Leaderboards::LeaderboardResponse& response);
    /// The rows as they are written in the language of the moment.
    void WriteRows();
    QAbstractItemModel* Rows() { return &model_; }

    Base::Scope* scope_ = nullptr;
    Domain::Leaderboards::LeaderboardResponse shown_;
    std::shared_ptr<Audio::AudioService> audio_;
    std::shared_ptr<Base::Tweens> tweens_;
    Base::ReactiveCollection<LeaderboardItemData> items_;
    Widgets::ListModel<LeaderboardItemData> model_{items_};
    Base::Tween change_;
    Base::Milliseconds lastSound_{0};
};

}  // namespace Norvane::UI::Leaderboards
