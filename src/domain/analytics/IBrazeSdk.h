#pragma once

#include "base/reactive/Observable.h"
#include "base/task/Task.h"

#include <QVariantMap>

#include <map>

namespace Norvane::Domain::Analytics {

/// A message that a campaign sends into the game.
struct InAppMessage {
    std::map<QString, QString> extras;
    QString imageUrl;

    /// Null when there is none.
    QString Extra(const QString& name) const
    {
        const auto found = extras.find(name);
        return found == extras.end() ? QString() : found->second;
    }
};

/// The player has tapped something in a message, which is closed by then.
struct InAppMessageClick {
    InAppMessage message;
    QString action;  ///< text of what he has tapped, such as "path::FreeCoins"
};

/// The engagement service itself. It keeps the messages that it is told to show later, and draws them.
class IBrazeSdk {
public:
    enum class DisplayAction { Discard, DisplayLater };

    virtual ~IBrazeSdk() = default;
    virtual void ChangeUser(const QString& analyticsId) = 0;
    virtual void LogCustomEvent(const QString& name, const QVariantMap& parameters) = 0;
    virtual Base::Task<QString> GetDeviceId() = 0;

    /// What becomes of the message that is being told of.
    virtual void SetDisplayAction(DisplayAction action) = 0;
    virtual void DisplayNextInAppMessage() = 0;

    virtual Base::Observable<InAppMessage> OnMessageReceived() const = 0;
    virtual Base::Observable<InAppMessageClick> OnMessageClicked() const = 0;
};

}  // namespace Norvane::Domain::Analytics
