/*
 * Feeds one attribution link into an AppsflyerAttributionService and checks both what the service
 * makes of it and what it writes to the log. The SDK is a stub whose links come from a subject, so
 * the test pushes a link by hand and finds the results on the next line. Time is a manual clock,
 * which lets the service give up on the silent engagement service without a real wait.
 */
#include "base/log/Log.h"
#include "base/time/ManualClock.h"
#include "infrastructure/BuildKeys.h"
#include "infrastructure/analytics/AppsflyerAttributionService.h"
#include "infrastructure/analytics/QuietSdks.h"

#include <gtest/gtest.h>

namespace Norvane::Infrastructure::Analytics {
namespace {

using namespace std::chrono_literals;

struct Links : QuietAttribution {
    void Start(const QString&, const QString&) override { isStarted = true; }
    Base::Observable<AttributionLink> OnLink() const override { return links; }

    bool isStarted = false;
    Base::Subject<AttributionLink> links;
};

struct SilentEngagement : QuietEngagement {
    Base::Task<QString> GetDeviceId() override { return answer.GetTask(); }
    // Nothing completes this source, so whoever awaits the device id waits for good.
    Base::TaskCompletionSource<QString> answer;
};

}  // namespace

TEST(Attribution, FollowsLinksWithoutTellingTheLogTheirSecrets)
{
    // The capture comes before the service so that lines logged during construction and start are
    // checked too.
    const Base::LogCapture log;
    const auto clock = std::make_shared<Base::ManualClock>();
    const auto sdk = std::make_shared<Links>();
    AppsflyerAttributionService service(std::make_shared<BuildKeys>(BuildKeys{true, QStringLiteral("key")}), sdk,
                                        std::make_shared<SilentEngagement>(), clock);
    clock->Advance(30s);
    EXPECT_TRUE(sdk->isStarted) << "the engagement service never answers";

    QStringList tokens, paths;
    const auto token = service.OnForgottenPassword().SafeSubscribe([&](const QString& text) { tokens << text; });
    const auto path = service.OnForwardTo().SafeSubscribe([&](const QString& text) { paths << text; });
    // deep_link_value is percent-encoded as a whole: %3D is "=", %26 is "&", %3A is ":" and %2F is
    // "/". Decoded, it holds affiliateId=12, referralId=34, the token and the forward path that
    // the checks below expect.
    sdk->links.OnNext({.values = {{QStringLiteral("token"), QStringLiteral("s3cret")},
                                  {QStringLiteral("af_status"), QStringLiteral("Non-organic")},
                                  {QStringLiteral("campaign"), QStringLiteral(" ")},
                                  {QStringLiteral("is_first_launch"), true},
                                  {QStringLiteral("link"), QStringLiteral("https://go.example/?token=s3cret")},
                                  {QStringLiteral("deep_link_value"),
                                   QStringLiteral("affiliateId%3D12%26referralId%3D34%26token%3Ds3cret"
                                                  "%26forwardTo%3DMainScene%3AMain%2FMetagame%2FEvents")}}});
    EXPECT_EQ(tokens, QStringList{QStringLiteral("s3cret")});
    EXPECT_EQ(paths, QStringList{QStringLiteral("MainScene:Main/Metagame/Events")});
    EXPECT_EQ(service.AcquisitionChannel(), u"Non-organic");
    EXPECT_EQ(service.ReferralId(), u"34");
    // The affiliateId 12 turns up here as acquisitionChannel, although AcquisitionChannel()
    // returns af_status. The blank campaign, the link and the token are left out.
    EXPECT_EQ(*service.ConversionData().Latest(),
              (QVariantMap{{QStringLiteral("acquisitionChannel"), QStringLiteral("12")},
                           {QStringLiteral("afAttrStatus"), QStringLiteral("Non-organic")},
                           {QStringLiteral("is_first_launch"), true}}));
    EXPECT_FALSE(log.Contains(QStringLiteral("s3cret"))) << log.Text().toStdString();
}

}  // namespace Norvane::Infrastructure::Analytics
