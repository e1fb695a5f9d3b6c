#pragma once

#include <QLocalServer>

#include <functional>

namespace Norvane::Infrastructure::Device {

/// A link that is opened while the game runs starts it a second time: that one hands the link over and ends.
class LinkReceiver {
public:
    explicit LinkReceiver(std::function<void(const QString& url)> receive);

    /// True when a running game has taken it.
    static bool HandOver(const QString& url);

private:
    void OnConnection();

    QLocalServer server_;
    std::function<void(const QString& url)> receive_;
};

}  // namespace Norvane::Infrastructure::Device
