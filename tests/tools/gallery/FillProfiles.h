#pragma once

#include "domain/services/image/ImageEffects.h"
#include "support/ScreenServices.h"
#include "ui/core/RawImage.h"
#include "ui/widgets/avatar/Avatar.h"

/// Tells the avatars on a page whom to show; their names say it.
inline void FillProfiles(const QQuickItem& page, Norvane::Base::Scope& scope)
{
    using namespace Norvane;
    const auto picture = [](const char* name) {
        return QImage(QStringLiteral(":/assets/pictures/%1.svg").arg(QLatin1String(name)));
    };
    auto& pictures = scope.Resolve<UI::PictureShelf>()->pictures;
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
    const qint64 tomorrow = scope.Resolve<Domain::Utils::TimeService>()->GetServerTimeS() + 86400;
    for (const auto& [row, name, level, avatar, isVip, isOnline, room] :
         std::vector<Player>{{"plain", "Marisol", 12, "drawn", false, true, ""},
                             {"vip", "Captain Flint", 104, "photo", true, true, ""},
                             {"unknown", "Guest", 1, "nowhere", false, false, ""},
                             {"long", "Bartholomew of the Seven Seas", 7, "drawn", false, false, ""},
                             {"arabic", "القبطان سندباد", 33, "drawn", true, false, ""},
                             {"playing", "Ann", 9, "drawn", false, false, "room"}}) {
        for (auto* shown : page.findChildren<UI::Widgets::Avatar*>(QString::fromLatin1(row))) {
            UI::Widgets::Avatar::SimpleProfile profile{QString::fromLatin1(row),
                                                       {QString::fromUtf8(name), {}},
                                                       {QString::fromLatin1(row), isVip ? tomorrow : 0},
                                                       level,
                                                       QString::fromLatin1(avatar),
                                                       isOnline,
                                                       {}};
            profile.playState.emplace().currentRoomId = QString::fromLatin1(room);
            shown->SetData(profile, true);
        }
    }

    const QImage photo = picture("scenes/duel").scaledToWidth(400, Qt::SmoothTransformation).copy(0, 200, 400, 400);
    for (auto* image : page.findChildren<UI::RawImage*>(QStringLiteral("blurred")))
        image->SetTexture(Domain::Services::Image::BlurImageEffect().Apply(photo));
    for (auto* image : page.findChildren<UI::RawImage*>(QStringLiteral("rounded")))
        image->SetTexture(Domain::Services::Image::RoundedCornersImageEffect().Apply(photo));
}
