#pragma once

#include <QString>

namespace Norvane::Domain::Services {

class IUrlService {
public:
    virtual ~IUrlService() = default;
    virtual void OpenUrl(const QString& url) = 0;
    /// Whether the game's page in the store can be opened here.
    virtual bool HasStore() const { return true; }
};

}  // namespace Norvane::Domain::Services
