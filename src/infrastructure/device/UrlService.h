/*
 * Opens links with whatever the system has for them, without reporting whether that worked, and
 * has a store on Android only.
 */
#pragma once

#include "domain/services/IUrlService.h"

#include <QDesktopServices>
#include <QUrl>

namespace Norvane::Infrastructure::Device {

class UrlService : public Domain::Services::IUrlService {
public:
    void OpenUrl(const QString& url) override { QDesktopServices::openUrl(QUrl(url)); }
    bool HasStore() const override
    {
#ifdef Q_OS_ANDROID
        return true;
#else
        return false;
#endif
    }
};

}  // namespace Norvane::Infrastructure::Device
