/*
 * Shows one ranking at a time and animates the change to the next. SetLeaderboardData shrinks the
 * old rows and then calls Replace, which stores the response, writes the rows and starts the
 * reveal; an empty board skips the shrinking. Hiding and reveal share change_, so starting or
 * clearing one stops the other.
 */
#include "screens/leaderboards/LeaderboardView.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "ui/audio/AudioService.h"

#include <QQmlEngine>

namespace Norvane::UI::Leaderboards {

using namespace Domain::Leaderboards;

namespace {

constexpr double hideDuration = 0.2;
constexpr double revealDuration = 1.6;  ///< until the last row in sight stands
constexpr Base::Milliseconds betweenSounds{100};

}  // namespace

LeaderboardView::LeaderboardView(QQuickItem* parent) : Widget(parent)
{
    // The model is a member of this view, so the QML engine must not delete it.
    QQmlEngine::setObjectOwnership(&model_, QQmlEngine::CppOwnership);
    SetRowScale(1);
}

void LeaderboardView::Construct(Base::Scope& scope)
{
    scope_ = &scope;
    audio_ = scope.Resolve<Audio::AudioService>();
    tweens_ = scope.Resolve<Base::Tweens>();
    SetIsLoading(true);
    Own(scope.Resolve<Domain::Localization::ILocalizationService>()->OnLanguageChanged().Skip(1).SafeSubscribe([this] {
        // After Clear, shown_ still holds the old ranking; without this check a change of language
        // would bring its rows back.
        if (items_.Count() > 0)
            WriteRows();
    }));
}

void LeaderboardView::Clear()
{
    // A hide still running would otherwise end in Replace and fill the cleared board.
    change_.Kill();
    items_.Clear();
    SetMe({});
    SetIsEmpty(false);
    SetIsLoading(true);
}

void LeaderboardView::SetLeaderboardData(const LeaderboardResponse& response)
{
    SetIsLoading(false);
    change_.Kill();
    if (items_.Count() == 0) {
        Replace(response);
        return;
    }
    // Starts from the present scale, so a second change during a hide goes on from there without a
    // jump.
    change_ = tweens_->FromTo([this](double scale) { SetRowScale(scale); }, rowScale(), 0.0, hideDuration)
                  .BindTo(*this)
                  .OnComplete([this, response] { Replace(response); });
}

void LeaderboardView::Replace(const LeaderboardResponse& response)
{
    // Both go back before the new rows are written, since the hide has left the scale at 0.
    SetCourse(0);
    SetRowScale(1);
    SetTab(Base::EnumUtils::EnumToString(response.leaderboard.id));
    // WriteRows reads shown_, so it has to be stored first.
    shown_ = response;
    WriteRows();
    SetIsEmpty(items_.Count() == 0);
    Q_EMIT replaced();
    if (isEmpty())
        return;
    audio_->PlayEffect(QStringLiteral("leaderboard_rows_show"));
    // Value and duration are the same number and the easing is linear, so course runs in real
    // seconds.
    change_ = tweens_->FromTo([this](double seconds) { SetCourse(seconds); }, 0.0, revealDuration, revealDuration)
                  .SetEase(QEasingCurve::Linear)
                  .BindTo(*this);
}

void LeaderboardView::WriteRows()
{
    items_.Clear();
    for (const RankModel& rank : shown_.leaderboard.rankings)
        items_.Add(LeaderboardItemData::Of(rank, *scope_));
    const RankModel& mine = shown_.position;
    // An unranked player gets an empty map in place of a row.
    const bool isRanked = mine.position != RankModel::unranked;
    SetMe(isRanked ? Widgets::ToVariant(LeaderboardItemData::Of(mine, *scope_)).toMap() : QVariantMap());
}

void LeaderboardView::OnRowPassed()
{
    const Base::Milliseconds now = tweens_->GetClock()->Now();
    // Silent while rows hide or come up, and within 100 ms of the last sound: after one at 1000, a
    // row at 1060 is silent and one at 1100 sounds.
    if (change_.IsActive() || now - lastSound_ < betweenSounds)
        return;
    lastSound_ = now;
    audio_->PlayEffect(QStringLiteral("leaderboard_scrolling"));
}

}  // namespace Norvane::UI::Leaderboards

#include "moc_LeaderboardView.cpp"
