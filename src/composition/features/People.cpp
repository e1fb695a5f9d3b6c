// What is known of other players, and how the signed-in one stands to them.

#include "application/social/BlockListRepository.h"
#include "application/social/FriendsRepository.h"
#include "application/social/LikesRepository.h"
#include "application/users/UsersDataRepository.h"
#include "application/users/UsersRepository.h"
#include "composition/Feature.h"
#include "domain/profile/EditUsernameUseCase.h"
#include "domain/profile/ReportAcountUseCase.h"
#include "domain/profile/UpdateAvatarUseCase.h"
#include "domain/profile/UpdateSettingsUseCase.h"
#include "domain/users/UserPresenceService.h"

namespace Norvane::Composition {

using namespace Domain;

// Uses the player stage alone and adds no views or routes; the screens that show these people
// belong to other features.
const RegisteredFeature people({
    .player =
        [](Base::Scope& scope) {
            scope.BindTo<Users::IUsersDataRepository, Application::Users::UsersDataRepository>();
            scope.BindTo<Users::IUsersRepository, Application::Users::UsersRepository>();
            // Marked AtStart, as are the friends below, so that both are there before a screen
            // asks for them. Likes and the block list carry no such mark.
            scope.Bind<Users::UserPresenceService>().AtStart();
            scope.BindTo<Social::Friends::IFriendsRepository, Application::Social::FriendsRepository>().AtStart();
            scope.BindTo<Social::Likes::ILikesRepository, Application::Social::LikesRepository>();
            scope.BindTo<Social::BlockList::IBlockListRepository, Application::Social::BlockListRepository>();
            // Bound under the generic use case interface, so callers ask for it by the type of its
            // command and not by its class. The three use cases below are asked for by their own
            // class names.
            scope.BindTo<Core::IUseCase<Profile::UpdateSettingsCommand>, Profile::UpdateSettingsUseCase>();
            scope.Bind<Profile::EditUsernameUseCase>();
            scope.Bind<Profile::ReportAcountUseCase>();
            scope.Bind<Profile::UpdateAvatarUseCase>();
        },
});

}  // namespace Norvane::Composition
