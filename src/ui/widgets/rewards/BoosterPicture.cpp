/*
 * Picks a booster's picture from the sorted resource names. For "gold" among gold, gold2 and
 * silver it takes gold2: after the first match, names that do not match no longer replace the
 * find.
 */
#include "ui/widgets/rewards/BoosterPicture.h"

#include <QDir>

namespace Norvane::UI::Widgets {

QString BoosterPicture(QString clientPreviewUrl)
{
    const QString name = clientPreviewUrl.remove(QStringLiteral("shop/items/"));
    QString found;
    bool fits = false;
    for (const QString& file : QDir(QStringLiteral(":/assets/pictures/boosters")).entryList(QDir::Files, QDir::Name)) {
        const QString picture = file.section(QLatin1Char('.'), 0, 0);
        if (!fits || picture.contains(name))
            found = picture;
        fits = fits || picture.contains(name);
    }
    return QStringLiteral("boosters/") + found;
}

}  // namespace Norvane::UI::Widgets
