/*
 * Hands a player's achievements to the child items that bear their ids. Init picks the source: a
 * lasting subscription for the signed-in player, a single load for others. Both end in
 * ShowAchievements, and the items' claims leave through one common subject.
 */
#include "screens/profile/AchievementsView.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::UI::Profile {

void AchievementsView::Construct(Base::Scope& scope)
{
    challenges_ = scope.Resolve<Domain::Challenges::IChallengesRepository>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    // Only items that are already children at this point have their claims passed on.
    for (const AchievementItem* item : findChildren<AchievementItem*>())
        Own(item->OnClaimed().SafeSubscribe([this](const auto& claimed) { onAchievementClaimed_.OnNext(claimed); }));
}

void AchievementsView::Init(const QString& userId, bool isInGame)
{
    // A second call for the player already chosen starts no new load.
    if (!challenges_->AreAchievementsEnabled() || userId == userId_)
        return;
    userId_ = userId;
    isInGame_ = isInGame;
    SetAreMine(userId == user_->UserId());
    if (areMine())
        following_ = challenges_->GetMyAchievements(false).SafeSubscribe(
            [this](const List& achievements) { ShowAchievements(achievements); });
    else
        LoadOthers(userId).Forget();
}

Base::Task<> AchievementsView::LoadOthers(QString userId)
{
    // After a failure the items keep what they had; one not yet filled stays so.
    try {
        ShowAchievements(co_await challenges_->GetOthersAchievements(userId));
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("no achievements: ") + error.Message());
    }
}

void AchievementsView::ShowAchievements(const List& achievements)
{
    const auto items = findChildren<AchievementItem*>();
    for (const auto& achievement : achievements) {
        // An achievement without an item is passed over, and an item without an achievement is
        // left unchanged.
        for (AchievementItem* item : items) {
            if (item->challengeId() == achievement.id)
                item->UpdateData(achievement, areMine(), isInGame_);
        }
    }
}

}  // namespace Norvane::UI::Profile

#include "moc_AchievementsView.cpp"
