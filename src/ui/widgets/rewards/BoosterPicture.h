#pragma once

#include <QString>

namespace Norvane::UI::Widgets {

/// The name of the picture for an experience booster, by the path that the store gives for it: the last one whose name
/// the path's name is part of, or the last of all.
QString BoosterPicture(QString clientPreviewUrl);

}  // namespace Norvane::UI::Widgets
