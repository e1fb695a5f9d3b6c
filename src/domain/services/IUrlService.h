#pragma once

#include <QString>

namespace Norvane::Domain::Services {

class IUrlService {
public:
    virtual ~IUrlService() = default;
    virtual void OpenUrl(const QString& url) = 0;
};

}  // namespace Norvane::Domain::Services
