#pragma once

#include "ui/navigation/View.h"

namespace Norvane::App {

class GameStarter;

/// Where the player stands between two matches while there is no lobby.
class DoorstepView : public UI::Navigation::View {
    Q_OBJECT

public:
    using UI::Navigation::View::View;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void StartTraining();
    Q_INVOKABLE void StartOnline();

private:
    std::shared_ptr<GameStarter> starter_;
};

}  // namespace Norvane::App
