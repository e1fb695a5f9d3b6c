#pragma once

#include "base/reactive/Subject.h"
#include "domain/deeplink/DeepLink.h"

namespace Norvane::Domain::Services {

/// Takes the links that open the game, from wherever the device brings them.
class LinkInbox {
public:
    void Receive(const QString& url)
    {
        if (const auto link = DeepLink::ParseDeepLink(url))
            onLink_.OnNext(*link);
    }
    /// What a notification leads to.
    void Receive(const DeepLink::DeepLink& link) { onLink_.OnNext(link); }

    Base::Observable<DeepLink::DeepLink> OnLink() const { return onLink_; }

private:
    Base::Subject<DeepLink::DeepLink> onLink_;
};

}  // namespace Norvane::Domain::Services
