/*
 * Gathers the ways out of a profile as calls on the shared NavigationService. Each method hands
 * its payload over by move and returns the task of the navigation, so the caller decides whether
 * to await it.
 */
#pragma once

#include "screens/gallery/GalleryPlaces.h"
#include "screens/lobby/LobbyPlaces.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Profile {

/// Where only a profile leads.
class ProfileNavigator {
public:
    explicit ProfileNavigator(std::shared_ptr<Navigation::NavigationService> navigation)
        : navigation_(std::move(navigation))
    {
    }

    Base::Task<> GoToGallery(Gallery::GalleryViewPayload payload)
    {
        return navigation_->GoTo(Gallery::Places::gallery, std::move(payload));
    }
    /// In the place of any conversation that is open.
    Base::Task<> GoToPrivateChat(Domain::Chat::PrivateChatViewPayload payload)
    {
        // Both names are checked, as one being open does not rule out the other, and closing comes
        // before GoTo.
        for (const QString& open : {QStringLiteral("PrivateChat"), QStringLiteral("GlobalChat")}) {
            if (navigation_->IsModalActive(open))
                navigation_->CloseModal(open);
        }
        return navigation_->GoTo(Lobby::Places::privateChat, std::move(payload));
    }

private:
    std::shared_ptr<Navigation::NavigationService> navigation_;
};

}  // namespace Norvane::UI::Profile
