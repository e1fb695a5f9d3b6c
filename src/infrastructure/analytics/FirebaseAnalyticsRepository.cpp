/*
 * Hands the player's id, crash report keys and events to the Firebase SDK, and does nothing
 * outside production. Event parameters pass through Accepted first, which converts or drops them
 * by type.
 */
#include "infrastructure/analytics/FirebaseAnalyticsRepository.h"

#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "infrastructure/BuildKeys.h"
#include "infrastructure/analytics/IFirebaseSdk.h"

namespace Norvane::Infrastructure::Analytics {

namespace {

QString QualityName(int level)
{
    switch (level) {
    case 0: return QStringLiteral("quality_set_extra_low");
    case 1: return QStringLiteral("quality_set_low");
    case 2: return QStringLiteral("quality_set_medium");
    // Levels above 2 end up here, and so would a negative one.
    default: return QStringLiteral("quality_set_high");
    }
}

/// As the service takes it; invalid for what it does not.
QVariant Accepted(const QVariant& value)
{
    switch (value.typeId()) {
    case QMetaType::Bool: return value.toBool() ? QStringLiteral("True") : QStringLiteral("False");
    // Both widths of whole number leave as 64 bits. A null text is dropped below, while an empty
    // one that is not null is kept.
    case QMetaType::Int:
    case QMetaType::LongLong: return value.toLongLong();
    case QMetaType::QString: return value.toString().isNull() ? QVariant() : value;
    case QMetaType::Double: return value;
    default: return {};
    }
}

}  // namespace

FirebaseAnalyticsRepository::FirebaseAnalyticsRepository(
    std::shared_ptr<BuildKeys> keys, std::shared_ptr<IFirebaseSdk> sdk,
    std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository> settings)
    : isEnabled_(keys->isProduction), sdk_(std::move(sdk)), settings_(std::move(settings))
{
}

void FirebaseAnalyticsRepository::SetUserId(const QString& userId)
{
    if (!isEnabled_)
        return;
    sdk_->SetUserId(userId);
    // The quality is read at this moment; a later change of the setting is not sent until the
    // player's id is set again.
    sdk_->SetUserProperty(QStringLiteral("quality"), QualityName(settings_->Data().QualityLevel.Value()));
    sdk_->SetCrashReportUserId(userId);
}

void FirebaseAnalyticsRepository::SetCustomKey(const QString& key, const QString& value)
{
    if (isEnabled_)
        sdk_->SetCrashReportKey(key, value);
}

void FirebaseAnalyticsRepository::SendEvent(const QString& name, const QVariantMap& parameters)
{
    if (!isEnabled_)
        return;
    QVariantMap accepted;
    for (auto entry = parameters.begin(); entry != parameters.end(); ++entry) {
        // A parameter of another type, such as a list, is left out, and the event still goes out
        // with the rest.
        if (const QVariant value = Accepted(entry.value()); value.isValid())
            accepted.insert(entry.key(), value);
    }
    sdk_->LogEvent(name, accepted);
}

}  // namespace Norvane::Infrastructure::Analytics
