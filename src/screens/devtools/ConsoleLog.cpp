/*
 * Tells a tap from a hold by the time between pressedDown and Click: below 750 ms Click emits
 * opened, from 750 ms on it copies the line.
 */
#include "screens/devtools/ConsoleLog.h"

#include "base/injection/Scope.h"

#include <QClipboard>
#include <QGuiApplication>

namespace Norvane::UI::DevTools {

ConsoleLog::ConsoleLog(QQuickItem* parent) : ButtonExt(parent)
{
    SetAudioClip(QStringLiteral("none"));
    // The clock is read at the press, so Construct must have run by then.
    connect(this, &ConsoleLog::pressedDown, this, [this] { pressedAt_ = clock_->Now(); });
}

void ConsoleLog::Construct(Base::Scope& scope)
{
    ButtonExt::Construct(scope);
    clock_ = scope.Resolve<Base::Clock>();
}

void ConsoleLog::Click()
{
    if (clock_->Now() - pressedAt_ >= copyDelay)
        QGuiApplication::clipboard()->setText(line());
    else
        Q_EMIT opened();
}

}  // namespace Norvane::UI::DevTools

#include "moc_ConsoleLog.cpp"
