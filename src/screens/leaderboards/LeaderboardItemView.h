#pragma once

#include "ui/widgets/avatar/Avatar.h"

#include <QVariant>

namespace Norvane::Domain::Localization {
class ILocalizationService;
}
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
    NORVANE_SETTING(int, rank, SetRank)
    /// With the separators of the language: most players stand far below the first hundred.
    NORVANE_VALUE(QString, writtenRank, SetWrittenRank)
    NORVANE_SETTING(Norvane::UI::Widgets::Avatar*, avatar, SetAvatar)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void Open();

private:
    void ShowPlayer();
    void ShowRank();

    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
};

}  // namespace Norvane::UI::Leaderboards
