/*
 * Derives the known ids from the names of the picture files in the application's resources, so a
 * new picture with a fitting name needs no code.
 */
#include "game/social/SocialPictures.h"

#include <QDir>

namespace Norvane::Games::Tessellar::SocialPictures {

namespace {

QStringList NamesOf(const QString& folder, const QString& pattern, qsizetype endingLength)
{
    QStringList names = QDir(QStringLiteral(":/assets/pictures/") + folder).entryList({pattern});
    // The length must match the pattern's ending: 9 for "_icon.svg" turns "rose_icon.svg" into
    // "rose".
    for (QString& name : names)
        name.chop(endingLength);
    return names;
}

}  // namespace

QStringList Emojis() { return NamesOf(QStringLiteral("emojis"), QStringLiteral("emoji_*.svg"), 4); }
QStringList VipEmojis() { return NamesOf(QStringLiteral("emojis"), QStringLiteral("vip_*.svg"), 4); }

bool HasGift(const QString& giftId)
{
    // Read once, at the first call, and then reused.
    static const QStringList gifts = NamesOf(QStringLiteral("gifts"), QStringLiteral("*_icon.svg"), 9);
    return gifts.contains(giftId);
}

}  // namespace Norvane::Games::Tessellar::SocialPictures
