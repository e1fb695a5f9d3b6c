/*
 * Splits an address into its scene, its segments and the modal behind '#', which is parsed as a
 * Path of its own, so "Home#" fails on the empty text just as "" does.
 */
#include "ui/navigation/Path.h"

namespace Norvane::UI::Navigation {

Path::Path(const QString& text) : originalPath_(text)
{
    const QStringList parts = text.split(QLatin1Char('#'));
    if (parts.first().isEmpty())
        throw Base::ArgumentException(QStringLiteral("a path names a screen: \"%1\"").arg(text));
    if (parts.size() == 2)
        secondaryPath_ = std::make_shared<const Path>(parts[1]);
    if (parts.first().startsWith(QLatin1Char('*'))) {
        segments_ = {QStringLiteral("*")};
        return;
    }
    const QStringList scenes = parts.first().split(QLatin1Char(':'));
    if (scenes.size() > 1)
        sceneName_ = scenes[0];
    // "MainScene:" gets this far but leaves no segments, and LastSegment then throws; "Main//Home"
    // gives two.
    segments_ = scenes[scenes.size() > 1 ? 1 : 0].split(QLatin1Char('/'), Qt::SkipEmptyParts);
}

QString Path::LastSegment() const
{
    if (segments_.isEmpty())
        throw Base::ArgumentException(QStringLiteral("the path \"%1\" names no controller").arg(originalPath_));
    return segments_.last();
}

}  // namespace Norvane::UI::Navigation
