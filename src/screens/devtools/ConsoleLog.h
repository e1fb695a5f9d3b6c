#pragma once

#include "base/time/Clock.h"
#include "ui/widgets/buttons/ButtonExt.h"

namespace Norvane::UI::DevTools {

/// A line of the console. A tap opens all of it; who holds it has it copied.
class ConsoleLog : public Widgets::ButtonExt {
    Q_OBJECT
    NORVANE_SETTING(QString, line, SetLine)

public:
    static constexpr Base::Milliseconds copyDelay{750};

    explicit ConsoleLog(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;
    void Click() override;

    Q_SIGNAL void opened();

private:
    std::shared_ptr<Base::Clock> clock_;
    Base::Milliseconds pressedAt_{0};
};

}  // namespace Norvane::UI::DevTools
