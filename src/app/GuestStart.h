#pragma once

#include "base/task/Task.h"

namespace Norvane::Base {
class Scope;
}

namespace Norvane::App {

/// Brings the player in as this device's guest, from the empty window to a match.
class GuestStart : public Base::Owner {
public:
    GuestStart(Base::Scope& scope, QString language);
    ~GuestStart() { EndLife(); }

    /// Whatever goes wrong is told on the screen.
    Base::Task<> Open();

private:
    void Restart();
    /// Configuration, texts, account and live data. True when the player was in the middle of an online match and is
    /// back in it.
    Base::Task<bool> Connect();
    Base::Task<> SignIn();
    Base::Task<> LogIn();

    Base::Scope& scope_;
    QString language_;
};

}  // namespace Norvane::App
