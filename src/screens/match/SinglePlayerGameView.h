#pragma once

#include "ui/navigation/View.h"

namespace Norvane::Games::Match {

/// Holds the table for training.
class SinglePlayerGameView : public UI::Navigation::View {
    Q_OBJECT

public:
    using UI::Navigation::View::View;

    void Construct(Base::Scope& scope) override;
};

}  // namespace Norvane::Games::Match
