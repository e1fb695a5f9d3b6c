#pragma once

#include "base/task/Task.h"

namespace Norvane::Base {
class Scope;
}
namespace Norvane::UI::Navigation {
class SceneLoader;
}

namespace Norvane::App {

/// Brings the player in as this device's guest, from the empty window to a match.
class GuestStart : public Base::Owner {
public:
    GuestStart(Base::Scope& application, QString language);
    ~GuestStart() { EndLife(); }

    /// Whatever goes wrong is told on the screen.
    Base::Task<> Open();

private:
    /// Configuration, texts, account and live data. True when the player was in the middle of an online match and is
    /// back in it.
    Base::Task<bool> Connect();
    Base::Task<> SignIn();
    Base::Task<> LogIn();

    /// Those of the main scene.
    template <class Service>
    std::shared_ptr<Service> Get() const;

    Base::Scope& application_;
    std::shared_ptr<UI::Navigation::SceneLoader> scenes_;
    QString language_;
};

}  // namespace Norvane::App
