#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Gallery {

/// A picture's file as the server takes it: "data:image/jpeg;base64,...", no side longer than that. Empty when the file
/// is no picture, or too large a one. Works beside the game.
Base::Task<QString> ToPhotoText(const QString& path, int longestSide, int quality);

}  // namespace Norvane::Domain::Gallery
