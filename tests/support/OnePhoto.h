/*
 * Plays a player who has each photo source, grants each permission and picks at once, so the code
 * under test meets no refusal and no delay.
 */
#pragma once

#include "domain/services/IPhotoPicker.h"

namespace Norvane {

/// A player who always chooses the same photo.
struct OnePhoto : Domain::Services::IPhotoPicker {
    using PhotoSource = Domain::Services::PhotoSource;
    using PhotoPermission = Domain::Services::PhotoPermission;

    bool Has(PhotoSource) const override { return true; }
    PhotoPermission CheckPermission(PhotoSource) const override { return PhotoPermission::Granted; }
    Base::Task<bool> RequestPermission(PhotoSource) override { return Base::CompletedTask(true); }
    void OpenSettings() override {}
    Base::Task<QString> Pick(PhotoSource) override { return Base::CompletedTask(file); }

    // Set it before Pick is called; the same path is given for whichever source is asked.
    QString file;
};

}  // namespace Norvane
