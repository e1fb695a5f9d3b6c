/*
 * Works out whether the player's table has an advertisement at its foot, and how high it is.
 * Execute combines the client's setting with checks of level, membership and room, and all of them
 * must agree. They read the latest values without waiting, so the answer holds for the moment of
 * the call and has to be asked for again after a change.
 */
#include "domain/ads/GetGameBannerInfoUseCase.h"

#include "base/log/Log.h"
#include "domain/ads/IAdsClient.h"
#include "domain/ads/IAdsService.h"
#include "domain/analytics/ICrashReports.h"
#include "domain/config/IConfigRepository.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/VipUtil.h"

#include <algorithm>

namespace Norvane::Domain::Ads {

GetGameBannerInfoUseCase::GetGameBannerInfoUseCase(
    std::shared_ptr<IAdsService> ads, std::shared_ptr<IAdsClient> client,
    std::shared_ptr<Config::IConfigRepository> config, std::shared_ptr<Users::ICurrentUserDataRepository> user,
    std::shared_ptr<Membership::IMembershipRepository> membership, std::shared_ptr<Utils::VipUtil> vipUtil,
    std::shared_ptr<GameSetup::GamesPlayClient::IGamesPlayClientService> play,
    std::shared_ptr<Analytics::ICrashReports> crashReports)
    : ads_(std::move(ads)),
      client_(std::move(client)),
      config_(std::move(config)),
      user_(std::move(user)),
      membership_(std::move(membership)),
      vipUtil_(std::move(vipUtil)),
      play_(std::move(play)),
      crashReports_(std::move(crashReports))
{
}

bool GetGameBannerInfoUseCase::IsExperienced() const
{
    const auto profile = user_->Profile().Latest();
    // Without a profile the player counts as a beginner. The limit itself is enough: if 5 is
    // configured, level 5 passes and level 4 does not.
    return profile && profile->level >= config_->Content().ads.banners.requirements.level;
}

bool GetGameBannerInfoUseCase::IsVip() const
{
    const auto membership = membership_->GetMembership().Latest();
    // A membership that is not known yet counts as no VIP, so it does not hold the banner back.
    return membership && vipUtil_->IsVip(*membership);
}

bool GetGameBannerInfoUseCase::IsRoomWithBanner() const
{
    const auto client = play_->CurrentPlayClient();
    const auto room = client ? client->CurrentRoom() : nullptr;
    const auto& types = config_->Content().ads.banners.requirements.roomTypes;
    // Without a client or a room the banner may come. Only a known room whose type is not listed
    // forbids it, so an empty list rules out every known room.
    return !room || std::find(types.begin(), types.end(), room->Type()) != types.end();
}

BannerAdInfo GetGameBannerInfoUseCase::Execute() const
{
    const bool shouldShow = client_->IsBannerEnabledFromConfig() && IsExperienced() && !IsVip() && IsRoomWithBanner();
    crashReports_->SetCustomKey(QStringLiteral("shouldShowAdBanner"),
                                shouldShow ? QStringLiteral("True") : QStringLiteral("False"));
    Base::Log::Info(QStringLiteral("[BANNER]: should show: %1").arg(shouldShow));
    // The height is filled in even when nothing is to be shown, so callers must look at shouldShow
    // first.
    return {shouldShow, ads_->GetBannerHeight()};
}

}  // namespace Norvane::Domain::Ads
