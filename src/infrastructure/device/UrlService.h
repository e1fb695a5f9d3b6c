#pragma once

#include "domain/services/IUrlService.h"

#include <QDesktopServices>
#include <QUrl>

namespace Norvane::Infrastructure::Device {

class UrlService : public Domain::Services::IUrlService {
public:
    void OpenUrl(const QString& url) override { QDesktopServices::openUrl(QUrl(url)); }
};

}  // namespace Norvane::Infrastructure::Device
