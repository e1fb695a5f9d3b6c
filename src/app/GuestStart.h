#pragma once

#include "base/task/Task.h"

namespace Norvane::Base {
class Scope;
}

namespace Norvane::App {

/// Brings the player in as this device's guest: configuration, texts, account, live data. Ends in front of the screens.
class GuestStart : public Base::Owner {
public:
    GuestStart(Base::Scope& scope, QString language) : scope_(scope), language_(std::move(language)) {}
    ~GuestStart() { EndLife(); }

    /// True when the player was in the middle of an online match and is back in it.
    Base::Task<bool> Run();

private:
    Base::Task<> SignIn();
    Base::Task<> LogIn();

    Base::Scope& scope_;
    QString language_;
};

}  // namespace Norvane::App
