#pragma once

#include "base/json/Record.h"
#include "ui/navigation/Place.h"

#include <QString>

namespace Norvane::UI::Authentication {

struct LoginPayload {
    bool hasFailed = false;  ///< what the player has done last, such as signing out
};

struct NewPasswordPayload {
    QString token;  ///< of the link in the mail
    NORVANE_RECORD(NewPasswordPayload, token)
};

}  // namespace Norvane::UI::Authentication

/// Signing in. Whatever belonged to the last player ends on the way there.
namespace Norvane::UI::Authentication::Places {

using Navigation::Place;

inline constexpr Place<> authentication{u"AuthenticationScene:Authentication"};
inline constexpr Place<LoginPayload> login{u"AuthenticationScene:Authentication/Login"};
inline constexpr Place<> emailLogin{u"AuthenticationScene:Authentication/EmailLogin"};
inline constexpr Place<> emailRegistration{u"AuthenticationScene:Authentication/EmailRegistration"};
inline constexpr Place<> emailPasswordReset{u"AuthenticationScene:Authentication/EmailPasswordReset"};
inline constexpr Place<NewPasswordPayload> emailNewPassword{u"AuthenticationScene:Authentication/EmailNewPassword"};

}  // namespace Norvane::UI::Authentication::Places
