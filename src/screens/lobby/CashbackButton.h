#pragma once

#include "ui/widgets/buttons/ButtonExt.h"

namespace Norvane::UI::Lobby {

struct CashbackProgress;

/// The piggy bank: every now and then it shows how full it is. `PiggyBank` draws it.
class CashbackButton : public Widgets::ButtonExt {
    Q_OBJECT
    /// Arabic players have a money jar.
    NORVANE_VALUE(bool, isArabic, SetIsArabic)
    NORVANE_VALUE(bool, isReady, SetIsReady)

public:
    using ButtonExt::ButtonExt;

    void Construct(Base::Scope& scope) override;

    /// The amount shows with the next animation.
    void SetData(const CashbackProgress& cashback);

    /// 1 for up to a half, 2 for more, 3 for a full one.
    Q_SIGNAL void played(int state);

private:
    void PlayAnimation();

    double progress_ = 0;
};

}  // namespace Norvane::UI::Lobby
