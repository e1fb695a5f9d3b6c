/*
 * Combines two bonuses into one answer: ready, or the time left until the nearest moment when
 * something changes. News of either bonus and a tick each second lead to Update(), which works
 * everything out afresh from the stored values.
 */
#include "screens/bonuses/FreeCoinsTileView.h"

#include "base/injection/Scope.h"
#include "screens/bonuses/Claims.h"

namespace Norvane::UI::Bonuses {

void FreeCoinsTileView::Construct(Base::Scope& scope)
{
    time_ = scope.Resolve<Domain::Utils::TimeService>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    const auto films = scope.Resolve<Domain::Bonuses::IVideoBonusRepository>()->GetVideoBonus();
    const auto coins = scope.Resolve<Domain::Bonuses::ISocialProgressiveBonusRepository>()->GetSocialProgressiveBonus();
    // Where the server has only one of them, that one counts.
    Own(films.SafeSubscribe([this](const Domain::Bonuses::VideoBonus& now) {
        videoBonus_ = now;
        Update();
    }));
    Own(coins.SafeSubscribe([this](const Domain::Bonuses::SocialProgressiveBonus& now) {
        socialBonus_ = now;
        Update();
    }));
}

void FreeCoinsTileView::Update()
{
    const qint64 now = time_->GetServerTimeS();
    qint64 next = 0;
    for (const qint64 when : {videoBonus_.resetAt, socialBonus_.resetAt, socialBonus_.NextCoinAt()}) {
        // Takes the earliest moment still ahead; 0 stands for none. At 1000, with moments 900,
        // 4600 and 2800, next is 2800 and the text "00:30:00".
        if (when > now && (next == 0 || when < next))
            next = when;
    }
    // With no moment ahead there is nothing to count down to, so the tile counts as ready.
    SetIsReady(videoBonus_.HasOpenStep() || socialBonus_.IsClaimable(now) || next == 0);
    SetTimeLeft(isReady() ? QString() : ClockText(next - now));
    if (next == 0)
        ticks_.Dispose();
    else if (!ticks_)
        ticks_ = time_->GetClock()->Every(Base::Milliseconds(1000), [this] { Update(); });
}

}  // namespace Norvane::UI::Bonuses

#include "moc_FreeCoinsTileView.cpp"
