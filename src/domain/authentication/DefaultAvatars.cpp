/*
 * Picks a picture's file name at random from the configured list or, when that is empty, from the
 * packaged pictures.
 */
#include "domain/authentication/DefaultAvatars.h"

#include "base/exceptions/Exception.h"
#include "domain/config/IConfigRepository.h"

#include <QDir>

namespace Norvane::Domain::Authentication {

QString DefaultAvatars::PickOne() const
{
    std::vector<QString> avatars = config_->Platform().defaultAvatarsList;
    if (avatars.empty()) {
        const QDir packaged(QStringLiteral(":/assets/pictures/avatars"), QStringLiteral("default-avatar-*"));
        for (const QFileInfo& file : packaged.entryInfoList()) {
            // baseName ends before the first dot, so default-avatar-3.webp is entered as
            // default-avatar-3.png.
            if (!file.baseName().contains(u"bot"))
                avatars.push_back(file.baseName() + QStringLiteral(".png"));
        }
    }
    // Stops here so that Next is not asked to choose among zero pictures.
    if (avatars.empty())
        throw Base::ApplicationException(QStringLiteral("there is no picture for a new player"));
    return avatars[static_cast<std::size_t>(random_->Next(static_cast<int>(avatars.size())))];
}

}  // namespace Norvane::Domain::Authentication
