/*
 * Fills gallery pages with players, money, timers and flying rewards. SignIn belongs before the
 * pages are created, while the other functions take a finished page and look for its items by type
 * and object name. The names work as instructions: they say which player an avatar shows, how many
 * seconds a timer has left, or where a reward starts and ends. A page without such items is simply
 * left as it is.
 */
#pragma once

#include "domain/services/image/ImageEffects.h"
#include "support/ScreenServices.h"
#include "ui/core/RawImage.h"
#include "ui/widgets/avatar/Avatar.h"
#include "ui/widgets/balance/BaseBalance.h"
#include "ui/widgets/timer/FormattedCountDownTimer.h"

/// Some money, before the balances look for it.
inline void SignIn(Norvane::Base::Scope& scope)
{
    const auto player = scope.Resolve<Norvane::Domain::Users::FakeCurrentUserDataRepository>();
    player->skippiesEnabled = true;
    player->SignIn(player->UserId(), 12);
    player->wallet.OnNext({1254300, 48});
}

/// The timers' names say how many seconds are left.
inline void StartTimers(const QQuickItem& page, Norvane::Base::Scope& scope)
{
    const qint64 now = scope.Resolve<Norvane::Domain::Utils::TimeService>()->GetServerTimeS();
    // A timer named "90" ends 90 seconds after the server's present time. A name that is no number
    // counts as 0, so its end is now.
    for (auto* timer : page.findChildren<Norvane::UI::Widgets::FormattedCountDownTimer*>())
        timer->StartTimerFromLong(now + timer->objectName().toInt());
}

/// Rewards on their way from the items named "from ..." to those named "to ...".
inline void SendRewards(const QQuickItem& page, Norvane::Base::Scope& scope)
{
    using namespace Norvane::UI::Widgets;
    const auto rewards = scope.Resolve<RewardAnimationService>();
    for (const auto& [name, type] : {std::pair{"coins", ParticlesType::Coin},
                                     {"skippies", ParticlesType::Skippies},
                                     {"stars", ParticlesType::XP},
                                     {"cups", ParticlesType::Cup}}) {
        RewardAnimationSettings settings;
        settings.type = type;
        // The names are put together from the kind: coins fly from the item "from coins" to the
        // item "to coins". A kind without a starting item on this page is skipped.
        settings.startTransform = page.findChild<QQuickItem*>(QStringLiteral("from ") + QLatin1String(name));
        settings.endTransform = page.findChild<QQuickItem*>(QStringLiteral("to ") + QLatin1String(name));
        settings.hasPad = true;
        settings.rewardAmount = 1250;
        if (settings.startTransform)
            rewards->ShowWithAnimation(settings);
    }
    // An item named "spent" shows the other way, 500 coins without a flight, at the place of its
    // balance's text.
    if (auto* spent = page.findChild<BaseBalance*>(QStringLiteral("spent")))
        rewards->ShowWithoutAnimation(500, ParticlesType::Coin, spent->GetBalanceAmountTextPos(), true);
}

/// Tells the avatars on a page whom to show; their names say it.
inline void FillProfiles(const QQuickItem& page, Norvane::Base::Scope& scope)
{
    using namespace Norvane;
    const auto picture = [](const char* name) {
        return QImage(QStringLiteral(":/assets/pictures/%1.svg").arg(QLatin1String(name)));
    };
    auto& pictures = scope.Resolve<UI::PictureShelf>()->pictures;
    // The shelf gets two pictures, under the names that the players below use. "nowhere" is left
    // out on purpose, so the guest's avatar has a name for which no picture was put there.
    pictures[QStringLiteral("photo")].OnNext(picture("scenes/lobby"));
    pictures[QStringLiteral("drawn")].OnNext(picture("avatars/default-avatar-03"));

    struct Player {
        const char* row;
        const char* name;
        int level;
        const char* picture;
        bool isVip;
        bool isOnline;
        const char* room;
    };
    // One day ahead, 86400 seconds. VIP players get this as the end of their VIP time and the
    // others get 0.
    const qint64 tomorrow = scope.Resolve<Domain::Utils::TimeService>()->GetServerTimeS() + 86400;
    for (const auto& [row, name, level, avatar, isVip, isOnline, room] :
         std::vector<Player>{{"plain", "Marisol", 12, "drawn", false, true, ""},
                             {"vip", "Captain Flint", 104, "photo", true, true, ""},
                             {"unknown", "Guest", 1, "nowhere", false, false, ""},
                             {"long", "Bartholomew of the Seven Seas", 7, "drawn", false, false, ""},
                             {"arabic", "القبطان سندباد", 33, "drawn", true, false, ""},
                             {"playing", "Ann", 9, "drawn", false, false, "room"}}) {
        // The row is the avatar's object name and also serves as the player's id. Several avatars
        // may share a name, and all of them then show the same player.
        for (auto* shown : page.findChildren<UI::Widgets::Avatar*>(QString::fromLatin1(row))) {
            UI::Widgets::Avatar::SimpleProfile profile{QString::fromLatin1(row),
                                                       {QString::fromUtf8(name), {}},
                                                       {QString::fromLatin1(row), isVip ? tomorrow : 0},
                                                       level,
                                                       QString::fromLatin1(avatar),
                                                       isOnline,
                                                       {}};
            // Everyone gets a play state, but the room's id in it is empty for all except the row
            // "playing".
            profile.playState.emplace().currentRoomId = QString::fromLatin1(room);
            shown->SetData(profile, true);
        }
    }

    // Scaled to a width of 400 with its proportions kept, then cut to a square of 400 by 400 that
    // starts 200 pixels from the top. Both effects below work on this same square.
    const QImage photo = picture("scenes/sign-in").scaledToWidth(400, Qt::SmoothTransformation).copy(0, 200, 400, 400);
    for (auto* image : page.findChildren<UI::RawImage*>(QStringLiteral("blurred")))
        image->SetTexture(Domain::Services::Image::BlurImageEffect().Apply(photo));
    for (auto* image : page.findChildren<UI::RawImage*>(QStringLiteral("rounded")))
        image->SetTexture(Domain::Services::Image::RoundedCornersImageEffect().Apply(photo));
}
