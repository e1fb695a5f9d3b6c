#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Gallery {

/// A picture as the server takes it.
struct PhotoText {
    QString text;  ///< "data:image/jpeg;base64,..."; empty when the file cannot be read as a picture
    bool isTooBig = false;
};

/// Makes one of a picture's file, with no side longer than that. Works beside the game.
Base::Task<PhotoText> ToPhotoText(const QString& path, int longestSide, int quality);

}  // namespace Norvane::Domain::Gallery
