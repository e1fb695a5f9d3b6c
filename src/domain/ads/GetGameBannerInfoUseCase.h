/*
 * Declares the use case that answers whether a table has a banner, with one public question and
 * the private checks that it combines. The services are only forward-declared, which shared_ptr
 * members allow, so a user of this header does not pull in theirs.
 */
#pragma once

#include "domain/ads/BannerAdInfo.h"

#include <memory>

namespace Norvane::Domain::Analytics {
class ICrashReports;
}
namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::GameSetup::GamesPlayClient {
class IGamesPlayClientService;
}
namespace Norvane::Domain::Membership {
class IMembershipRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::Domain::Utils {
class VipUtil;
}

namespace Norvane::Domain::Ads {

class IAdsClient;
class IAdsService;

/// Decides for the table that the player sits at: beginners, VIP players and some kinds of room have no advertisement.
class GetGameBannerInfoUseCase {
public:
    GetGameBannerInfoUseCase(std::shared_ptr<IAdsService> ads, std::shared_ptr<IAdsClient> client,
                             std::shared_ptr<Config::IConfigRepository> config,
                             std::shared_ptr<Users::ICurrentUserDataRepository> user,
                             std::shared_ptr<Membership::IMembershipRepository> membership,
                             std::shared_ptr<Utils::VipUtil> vipUtil,
                             std::shared_ptr<GameSetup::GamesPlayClient::IGamesPlayClientService> play,
                             std::shared_ptr<Analytics::ICrashReports> crashReports);

    // Keeps no result between calls: a new level, membership or room shows in the next answer.
    // Though const, it writes the decision to the crash reports and the log.
    BannerAdInfo Execute() const;

private:
    bool IsExperienced() const;
    bool IsVip() const;
    // True also while there is no room, so it does not prove that the player sits at a table.
    bool IsRoomWithBanner() const;

    // Gives only the height; whether banners are enabled at all comes from client_.
    std::shared_ptr<IAdsService> ads_;
    std::shared_ptr<IAdsClient> client_;
    std::shared_ptr<Config::IConfigRepository> config_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Membership::IMembershipRepository> membership_;
    std::shared_ptr<Utils::VipUtil> vipUtil_;
    std::shared_ptr<GameSetup::GamesPlayClient::IGamesPlayClientService> play_;
    std::shared_ptr<Analytics::ICrashReports> crashReports_;
};

}  // namespace Norvane::Domain::Ads
