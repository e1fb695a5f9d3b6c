/*
 * Does nothing in place of each outside SDK, one class per interface, so that the services above
 * them can run unchanged. What must return something returns at once: completed tasks, default
 * observables, an empty device id.
 */
#pragma once

#include "domain/analytics/IBrazeSdk.h"
#include "domain/analytics/IGameServices.h"
#include "domain/sentry/ISentrySdk.h"
#include "infrastructure/analytics/IAttributionSdk.h"
#include "infrastructure/analytics/IConsentPlatform.h"
#include "infrastructure/analytics/IFirebaseSdk.h"

namespace Norvane::Infrastructure::Analytics {

// This platform is connected to none of them.

class QuietFirebase : public IFirebaseSdk {
public:
    void SetUserId(const QString&) override {}
    void SetUserProperty(const QString&, const QString&) override {}
    void SetCrashReportUserId(const QString&) override {}
    void SetCrashReportKey(const QString&, const QString&) override {}
    void LogEvent(const QString&, const QVariantMap&) override {}
};

// No link is sent from here, so AppsflyerAttributionService keeps its channel at "ORGANIC" over
// this SDK.
class QuietAttribution : public IAttributionSdk {
public:
    void Start(const QString&, const QString&) override {}
    void SetUserId(const QString&) override {}
    void SendEvent(const QString&, const QVariantMap&) override {}
    void LogAdRevenue(const Domain::Ads::AdImpression&) override {}
    Base::Observable<AttributionLink> OnLink() const override { return {}; }
};

class QuietEngagement : public Domain::Analytics::IBrazeSdk {
public:
    void ChangeUser(const QString&) override {}
    void LogCustomEvent(const QString&, const QVariantMap&) override {}
    // Already completed, so AppsflyerAttributionService::Start need not use up its ten seconds; it
    // goes on with an empty id.
    Base::Task<QString> GetDeviceId() override { return Base::CompletedTask(QString()); }
    void SetDisplayAction(DisplayAction) override {}
    void DisplayNextInAppMessage() override {}
    Base::Observable<Domain::Analytics::InAppMessage> OnMessageReceived() const override { return {}; }
    Base::Observable<Domain::Analytics::InAppMessageClick> OnMessageClicked() const override { return {}; }
};

class QuietConsent : public IConsentPlatform {
public:
    // With this answer ConsentManagerService stops before LoadMessage and also leaves out
    // ClearAllData.
    bool IsThere() const override { return false; }
    void LoadMessage(const QString&, const QString&) override {}
    void ClearAllData() override {}
};

class QuietGameServices : public Domain::Analytics::IGameServices {
public:
    Base::Task<> Initialize(QString, QString) override { return Base::CompletedTask(); }
    // A fixed word instead of a number; code that shows or compares versions must be ready for it.
    QString Version() const override { return QStringLiteral("none"); }
};

class QuietErrorReports : public Domain::Sentry::ISentrySdk {
public:
    void Send(const Domain::Sentry::SentryEvent&) override {}
};

}  // namespace Norvane::Infrastructure::Analytics
