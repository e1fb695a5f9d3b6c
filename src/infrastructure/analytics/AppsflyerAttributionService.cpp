/*
 * Passes the player's id, events and advertisement revenue on to the attribution SDK, and turns
 * the links that come back into campaign data. The constructor decides whether the service is on,
 * subscribes to links and then begins Start, which waits a while for the engagement service's
 * device id. Each link that was found runs through OnLink: it is logged, its channel is settled,
 * its known values are renamed into a record, and ReadOwnData unpacks the game's own part. A
 * password token and a forward path are told before the record is published, and that order is
 * fixed by OnLink.
 */
#include "infrastructure/analytics/AppsflyerAttributionService.h"

#include "base/log/Log.h"
#include "base/time/Within.h"
#include "domain/analytics/IBrazeSdk.h"
#include "infrastructure/BuildKeys.h"

#include <QUrlQuery>

namespace Norvane::Infrastructure::Analytics {

namespace {

/// What a link says of its campaign, and what reports call that.
const std::pair<const char*, const char*> recordNames[] = {{"is_first_launch", "is_first_launch"},
                                                           {"adgroup", "afAttrAdgroupID"},
                                                           {"adgroup_name", "afAttrAdgroupName"},
                                                           {"adgroup_id", "afAttrAdID"},
                                                           {"af_siteid", "afAttrSiteID"},
                                                           {"af_adset", "afAttrAdsetName"},
                                                           {"agency", "afAttrAgency"},
                                                           {"campaign", "afAttrCampaign"},
                                                           {"campaign_id", "afAttrCampaignID"},
                                                           {"click_time", "afAttrClickTime"},
                                                           {"clickid", "afAttrClickID"},
                                                           {"af_cost_currency", "afAttrCostCurrency"},
                                                           {"af_cost_model", "afAttrCostModel"},
                                                           {"media_source", "afAttrMediaSource"},
                                                           {"install_time", "afAttrInstallTime"},
                                                           {"af_message", "afAttrMessage"},
                                                           {"af_status", "afAttrStatus"}};

/// Links are heard only after that.
constexpr Base::Milliseconds patience{10000};

// Serves twice: as the key of the value that OnLink tells as a forgotten password, and as the word
// by which ForLog knows what to mask.
const QString token = QStringLiteral("token");
// Its value is a query string of its own, which ReadOwnData takes apart.
const QString ownData = QStringLiteral("deep_link_value");
// A name in the published record. It is not among recordNames, so the record has it early only if
// ReadOwnData found an affiliate.
const QString channel = QStringLiteral("acquisitionChannel");

QString AsText(const QVariant& value)
{
    // Without this case QVariant would give "true" and "false" in small letters.
    if (value.typeId() == QMetaType::Bool)
        return value.toBool() ? QStringLiteral("True") : QStringLiteral("False");
    return value.isNull() ? QStringLiteral("") : value.toString();
}

bool IsBlank(const QVariant& value)
{
    // A key that the link lacks gives an invalid QVariant and counts as blank, and so does a text
    // of mere spaces. A false or a 0 is a real value and stays.
    return !value.isValid() || (value.typeId() == QMetaType::QString && value.toString().trimmed().isEmpty());
}

/// Whoever reads the log must not be able to set the player's password. Some values hold the whole link.
QString ForLog(const QString& key, const QString& value)
{
    // The word anywhere in a value masks the whole value: "page?token=abc" is logged as "***",
    // whatever its key.
    const bool isSecret = key == token || value.contains(token);
    // Both arguments go in by one call, so a "%1" or "%2" inside a link's text is not itself
    // replaced.
    return QStringLiteral("Key = %1, Value = %2").arg(key, isSecret ? QStringLiteral("***") : value);
}

}  // namespace

AppsflyerAttributionService::AppsflyerAttributionService(std::shared_ptr<BuildKeys> keys,
                                                         std::shared_ptr<IAttributionSdk> sdk,
                                                         std::shared_ptr<Domain::Analytics::IBrazeSdk> engagement,
                                                         std::shared_ptr<Base::Clock> clock)
    : sdk_(std::move(sdk)), engagement_(std::move(engagement)), clock_(std::move(clock)), isEnabled_(keys->isProduction)
{
    if (!isEnabled_)
        return;
    // A production build may lack the key. The service is then switched off before it subscribes
    // or starts anything.
    if (keys->attribution.isEmpty()) {
        Base::Log::Info(QStringLiteral("attribution is off: this build has no key for it"));
        isEnabled_ = false;
        return;
    }
    // Subscribed before Start is called, so that the first link finds a listener.
    Own(sdk_->OnLink().SafeSubscribe([this](const AttributionLink& link) { OnLink(link); }));
    Start(keys->attribution).Forget();
}

// The key is taken by value, because the coroutine still needs it after it has been suspended.
Base::Task<> AppsflyerAttributionService::Start(QString developerKey)
{
    QString deviceId;
    try {
        const auto answer = Base::Within(clock_, patience, engagement_->GetDeviceId());
        deviceId = co_await answer;
    } catch (const Base::Exception& error) {
        // A failure here costs the device id and no more: the id stays empty, and the SDK is
        // started all the same.
        Base::Log::Error(QStringLiteral("Device ID retrieval failed: ") + error.Message());
    }
    sdk_->Start(developerKey, deviceId);
}

void AppsflyerAttributionService::SetUserId(const QString& userId)
{
    if (isEnabled_)
        sdk_->SetUserId(userId);
}

void AppsflyerAttributionService::SendEvent(const QString& name, const QVariantMap& parameters)
{
    if (!isEnabled_)
        return;
    // The SDK takes texts: true goes out as "True" and 3 as "3".
    QVariantMap texts;
    for (auto entry = parameters.begin(); entry != parameters.end(); ++entry)
        texts.insert(entry.key(), AsText(entry.value()));
    sdk_->SendEvent(name, texts);
}

void AppsflyerAttributionService::LogAdRevenue(const Domain::Ads::AdImpression& impression)
{
    if (isEnabled_)
        sdk_->LogAdRevenue(impression);
}

void AppsflyerAttributionService::OnLink(const AttributionLink& link)
{
    if (link.status != AttributionLink::Status::Found) {
        Base::Log::Info(link.status == AttributionLink::Status::NotFound ? QStringLiteral("Deep link not found")
                                                                         : QStringLiteral("Deep link error"));
        return;
    }
    Base::Log::Info(link.isDeferred ? QStringLiteral("This is a deferred deep link")
                                    : QStringLiteral("This is a direct deep link"));
    const QVariantMap& values = link.values;
    for (auto entry = values.begin(); entry != values.end(); ++entry) {
        if (entry.key() != ownData)  // its parts follow
            Base::Log::Info(QStringLiteral("Deeplink ") + ForLog(entry.key(), AsText(entry.value())));
    }

    // The source outranks the status: with status "a" and source "b" the channel becomes "b", with
    // an empty source it stays "a". A link with neither key leaves the channel of an earlier link
    // in place.
    if (values.contains(QStringLiteral("af_status")))
        acquisitionChannel_ = AsText(values.value(QStringLiteral("af_status")));
    if (const QString source = AsText(values.value(QStringLiteral("media_source"))); !source.isEmpty())
        acquisitionChannel_ = source;
    QVariantMap record;
    for (const auto& [key, name] : recordNames) {
        if (const QVariant value = values.value(QLatin1StringView(key)); !IsBlank(value))
            record.insert(QLatin1StringView(name), value);
    }
    if (const QString secret = AsText(values.value(token)); !secret.isEmpty())
        forgottenPassword_.OnNext(secret);
    if (values.contains(ownData))
        ReadOwnData(AsText(values.value(ownData)), record);
    // An affiliate from ReadOwnData has precedence; without one the channel settled above is used.
    // For this the check must come after that call.
    if (!record.contains(channel))
        record.insert(channel, acquisitionChannel_);
    // Forced, so that a second link with the same record is announced too.
    conversionData_.SetValueAndForceNotify(record);
}

void AppsflyerAttributionService::ReadOwnData(const QString& query, QVariantMap& record)
{
    // A plus becomes a space before the percent signs are decoded, so that an encoded plus (%2B)
    // stays a plus. Decoding comes before the split, so encoded separators separate as well:
    // "affiliateId%3D42%26referralId%3D7" gives affiliate 42 and referral 7.
    const QString decoded = QUrl::fromPercentEncoding(QString(query).replace(u'+', u' ').toUtf8());
    std::map<QString, QString> parts;
    for (const QString& part : decoded.split(u'&')) {
        // A part counts with exactly one equals sign; "a" and "a=b=c" are passed over. Of two
        // parts with the same key the later one wins.
        if (const QStringList pair = part.split(u'='); pair.size() == 2)
            parts[pair[0]] = pair[1];
    }
    for (const auto& [key, value] : parts)
        Base::Log::Info(QStringLiteral("Custom Data from the Deeplink: ") + ForLog(key, value));
    // Ids are replaced when the link names them; otherwise those of an earlier link remain.
    if (const auto affiliate = parts.find(QStringLiteral("affiliateId")); affiliate != parts.end()) {
        affiliateId_ = affiliate->second;
        record.insert(channel, affiliateId_);
    }
    if (const auto referral = parts.find(QStringLiteral("referralId")); referral != parts.end())
        referralId_ = referral->second;
    if (const auto path = parts.find(QStringLiteral("forwardTo")); path != parts.end())
        forwardTo_.OnNext(path->second);
}

}  // namespace Norvane::Infrastructure::Analytics
