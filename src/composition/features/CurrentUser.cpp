/*
 * Binds what the rest of the game asks about the signed-in player: membership, user data and
 * tutorials. It has neither screens nor routes, and everything goes into the player step, nothing
 * into the application's.
 */
#include "application/membership/MembershipRepository.h"
#include "application/tutorials/TutorialRepository.h"
#include "application/users/CurrentUserDataRepository.h"
#include "composition/Feature.h"
#include "domain/core/UseCaseRunner.h"
#include "domain/utils/VipUtil.h"

namespace Norvane::Composition {

const RegisteredFeature currentUser({
    .player =
        [](Base::Scope& scope) {
            // Membership and its payment are two interfaces on one binding, so both lead to the
            // same repository class.
            scope.Bind<Application::Membership::MembershipRepository>()
                .As<Domain::Membership::IMembershipRepository, Domain::Membership::IMembershipPayment>();
            scope.Bind<Application::Users::CurrentUserDataRepository>().As<Domain::Users::ICurrentUserDataRepository>();
            scope.Bind<Application::Tutorials::TutorialRepository>().As<Domain::Tutorials::ITutorialRepository>();
            scope.Bind<Domain::Core::UseCaseRunner>();
            scope.Bind<Domain::Utils::VipUtil>();
        },
});

}  // namespace Norvane::Composition
