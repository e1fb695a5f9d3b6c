#pragma once

#include "screens/lobby/LobbyPlaces.h"
#include "ui/navigation/GoBackInterceptor.h"

namespace Norvane::UI::Navigation {

/// The admin's gift must be taken: there is no way back.
class AdminBonusInterceptor : public GoBackInterceptor {
public:
    Base::Task<InterceptorResult> Execute() override { return Base::CompletedTask(InterceptorResult()); }
    void Cancel() override {}
};

/// From a bonus screen always home, wherever the player came from.
class CashbackInterceptor : public GoBackInterceptor {
public:
    Base::Task<InterceptorResult> Execute() override
    {
        return Base::CompletedTask(InterceptorResult::To(Place<>{Lobby::Places::home.path}));
    }
    void Cancel() override {}
};

}  // namespace Norvane::UI::Navigation
