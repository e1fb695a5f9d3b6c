#pragma once

#include "domain/analytics/IBrazeSdk.h"

namespace Norvane::UI {

/// What a service for campaigns tells the game: their messages, and what the player taps in them.
struct Campaigns : Domain::Analytics::IBrazeSdk {
    void ChangeUser(const QString&) override {}
    void LogCustomEvent(const QString&, const QVariantMap&) override {}
    Base::Task<QString> GetDeviceId() override { return Base::CompletedTask(QString()); }
    void SetDisplayAction(DisplayAction) override {}
    void DisplayNextInAppMessage() override {}
    Base::Observable<Domain::Analytics::InAppMessage> OnMessageReceived() const override { return messages; }
    Base::Observable<Domain::Analytics::InAppMessageClick> OnMessageClicked() const override { return clicks; }

    Base::Subject<Domain::Analytics::InAppMessage> messages;
    Base::Subject<Domain::Analytics::InAppMessageClick> clicks;
};

}  // namespace Norvane::UI
