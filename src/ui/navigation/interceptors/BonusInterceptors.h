#pragma once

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
        InterceptorResult result;
        result.success = true;
        result.path = Path(QStringLiteral("MainScene:Main/Metagame/Home"));
        return Base::CompletedTask(result);
    }
    void Cancel() override {}
};

class FreeCoinsInterceptor : public CashbackInterceptor {};

}  // namespace Norvane::UI::Navigation
