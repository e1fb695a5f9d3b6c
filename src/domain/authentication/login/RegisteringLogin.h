#pragma once

#include "domain/authentication/login/GameEntry.h"

namespace Norvane::Domain::Authentication::Login {

/// Signs in with what is known of the player already. Whoever has no account yet gets one on the way.
class RegisteringLogin : public Base::Owner {
protected:
    explicit RegisteringLogin(std::shared_ptr<GameEntry> entry) : entry_(std::move(entry)) {}
    virtual ~RegisteringLogin() = default;

    /// Gives the session's token.
    virtual Base::Task<QString> Login(GameEntry::Origin origin) = 0;
    virtual Base::Task<> Register(GameEntry::Origin origin) = 0;

    /// False when the server does not know the player.
    Base::Task<bool> EnterIfKnown();
    Base::Task<> RegisterAndEnter();

private:
    std::shared_ptr<GameEntry> entry_;
};

}  // namespace Norvane::Domain::Authentication::Login
