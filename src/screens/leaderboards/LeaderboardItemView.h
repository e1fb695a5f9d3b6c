#pragma once

#include "ui/widgets/avatar/Avatar.h"

#include <QVariant>

namespace Norvane::Domain::Main {
class IMetagameNavigator;
}

namespace Norvane::UI::Leaderboards {

/// A player in a leaderboard; a tap leads to his profile. `LeaderboardRow` draws it.
class LeaderboardItemView : public Widget {
    Q_OBJECT
    /// As the list's model gives him.
    NORVANE_SETTING(QVariantMap, player, SetPlayer)
    NORVANE_SETTING(bool, isMe, SetIsMe)
    NORVANE_SETTING(Norvane::UI::Widgets::Avatar*, avatar, SetAvatar)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void Open();

private:
    void ShowPlayer();

    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
};

}  // namespace Norvane::UI::Leaderboards
