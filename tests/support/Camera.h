#pragma once

#include <QCoreApplication>
#include <QDir>
#include <QElapsedTimer>
#include <QImage>
#include <QQuickWindow>

namespace Norvane::App {

/// Saves pictures of a window, numbered in their order.
class Camera {
public:
    Camera(QQuickWindow& window, const QString& folder) : window_(window), folder_(folder) { QDir().mkpath(folder); }

    void Take(const QString& name)
    {
        // The layouts' own motion runs on real time; the game's clock stands still meanwhile.
        QElapsedTimer settling;
        settling.start();
        while (settling.elapsed() < settleTime)
            QCoreApplication::processEvents(QEventLoop::AllEvents, 20);
        const QString file = QStringLiteral("%1-%2.png").arg(++taken_, 2, 10, QLatin1Char('0')).arg(name);
        window_.grabWindow().save(QDir(folder_).filePath(file));
    }
    int Taken() const { return taken_; }

private:
    static constexpr int settleTime = 1250;

    QQuickWindow& window_;
    QString folder_;
    int taken_ = 0;
};

}  // namespace Norvane::App
