/*
 * Keeps the avatar and the written rank in step with the row's properties, and opens the right
 * profile on a tap. Changes of player and rank, and of the language, each lead to the matching
 * Show method.
 */
#include "screens/leaderboards/LeaderboardItemView.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/main/IMetagameNavigator.h"

namespace Norvane::UI::Leaderboards {

void LeaderboardItemView::Construct(Base::Scope& scope)
{
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    connect(this, &LeaderboardItemView::playerChanged, this, &LeaderboardItemView::ShowPlayer);
    // The player may have been set before the signal was connected, so he is shown once by hand.
    ShowPlayer();
    connect(this, &LeaderboardItemView::rankChanged, this, &LeaderboardItemView::ShowRank);
    Own(localization_->OnLanguageChanged().SafeSubscribe([this] { ShowRank(); }));
}

void LeaderboardItemView::ShowRank() { SetWrittenRank(localization_->GetLocalizedAmount(rank())); }

void LeaderboardItemView::ShowPlayer()
{
    // A key missing from the map gives an empty text, 0 or false, so an empty map makes a profile
    // without an id.
    const auto text = [this](const char* member) { return player()[QString::fromLatin1(member)].toString(); };
    const Domain::GameSetup::Player::Profile profile{text("id"), text("username"),
                                                     player()[QStringLiteral("level")].toInt(), text("avatar"),
                                                     player()[QStringLiteral("isVip")].toBool()};
    // Without an id the avatar keeps what it had.
    if (!profile.id.isEmpty())
        avatar()->SetData(profile.ToSimpleProfile(), true);
}

void LeaderboardItemView::Open()
{
    // The id is read at the tap, so a row reused for another player leads to the right one.
    const QString id = player()[QStringLiteral("id")].toString();
    (isMe() ? navigator_->GoToMyProfile(id) : navigator_->GoToOthersProfile(id)).Forget();
}

}  // namespace Norvane::UI::Leaderboards

#include "moc_LeaderboardItemView.cpp"
