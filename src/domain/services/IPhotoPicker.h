#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Services {

enum class PhotoSource { Camera, Library };

enum class PhotoPermission { Denied, Granted, ShouldAsk };

/// The device's camera and its photos.
class IPhotoPicker {
public:
    virtual ~IPhotoPicker() = default;
    virtual bool Has(PhotoSource source) const = 0;
    virtual PhotoPermission CheckPermission(PhotoSource source) const = 0;
    /// Asks the player; ends with whether he has agreed.
    virtual Base::Task<bool> RequestPermission(PhotoSource source) = 0;
    /// Where he can change his mind.
    virtual void OpenSettings() = 0;
    /// Ends with the photo's file; empty when he has chosen none.
    virtual Base::Task<QString> Pick(PhotoSource source) = 0;
};

}  // namespace Norvane::Domain::Services
