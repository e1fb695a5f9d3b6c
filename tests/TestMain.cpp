#include "base/log/Log.h"

#include <gtest/gtest.h>

#include <QGuiApplication>
#include <QStandardPaths>

int main(int argc, char** argv)
{
    testing::InitGoogleTest(&argc, argv);
    if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM"))
        qputenv("QT_QPA_PLATFORM", "offscreen");
    // As in the game: pictures are made and dropped on the main thread.
    qputenv("QSG_RENDER_LOOP", "basic");
    qputenv("QML_DISABLE_DISK_CACHE", "1");  // what another build of the game has left there is not this one's
    QStandardPaths::setTestModeEnabled(true);
    const QGuiApplication application(argc, argv);
    // Expected failures write log lines; tests look at them through LogCapture.
    Norvane::Base::Log::SetTerminalLevel(static_cast<Norvane::Base::LogLevel>(99));
    return RUN_ALL_TESTS();
}
