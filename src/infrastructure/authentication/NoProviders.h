/*
 * Answers for three sign-in services at once with one refusal. It reports itself unavailable,
 * ignores starting and logging out, and gives a failed task to whoever asks for a user. A caller
 * that copes with a player who cancels therefore needs no special case for such a platform.
 */
#pragma once

#include "domain/authentication/IAppleAuthenticationService.h"
#include "domain/authentication/IFacebookService.h"
#include "domain/authentication/IPlayGamesService.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"

namespace Norvane::Infrastructure::Authentication {

/// A platform on which nobody else knows the player.
class NoProviders : public Domain::Authentication::IPlayGamesService,
                    public Domain::Authentication::IFacebookService,
                    public Domain::Authentication::IAppleAuthenticationService {
public:
    // One override serves each base that declares this function.
    bool IsAvailable() const override { return false; }
    void Init() override {}
    void LogOut() override {}
    Base::Task<PlayGamesUser> GetPlayGamesUser() override { return Cancelled<PlayGamesUser>(); }
    Base::Task<Domain::Authentication::FacebookUser> GetFacebookUser() override
    {
        return Cancelled<Domain::Authentication::FacebookUser>();
    }
    Base::Task<AppleIdCredential> GetAppleCredentials() override { return Cancelled<AppleIdCredential>(); }

private:
    template <class User>
    static Base::Task<User> Cancelled()
    {
        const Base::TaskCompletionSource<User> source;
        // The exception is put into the task instead of being thrown, so it shows where the task
        // is awaited and not at the call.
        source.TrySetException(Domain::Communication::Exceptions::AuthorizationCancelledException());
        return source.GetTask();
    }
};

}  // namespace Norvane::Infrastructure::Authentication
