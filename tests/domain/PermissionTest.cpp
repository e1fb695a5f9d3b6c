/*
 * Checks two small services. The permission service is driven by a fake permission, a manual clock
 * and the app's pauses, and the test collects what it tells about answers and about the current
 * state. The url parser is given chat messages and must split a link from its caption.
 */
#include "base/time/ManualClock.h"
#include "domain/permissions/PermissionService.h"
#include "domain/utils/UrlMessageParser.h"

#include <gtest/gtest.h>

namespace Norvane::Domain {
namespace {

using Permissions::PermissionStatus;

// The status and the answer to a request are separate fields. A request only becomes pending, and
// the test itself decides when and how it is answered.
struct FakePermission : Permissions::INotificationPermission {
    PermissionStatus Status() const override { return status; }
    void Request() override { request = PermissionStatus::RequestPending; }
    PermissionStatus RequestStatus() const override { return request; }
    PermissionStatus status = PermissionStatus::NotRequested;
    PermissionStatus request = PermissionStatus::NotRequested;
};

TEST(PermissionServiceTest, TellsTheAnswerAndTheStateAfterEachReturn)
{
    const auto permission = std::make_shared<FakePermission>();
    const auto lifecycle = std::make_shared<Services::AppLifecycleService>();
    const auto clock = std::make_shared<Base::ManualClock>();
    Permissions::PermissionService service(permission, lifecycle, clock);
    std::vector<bool> answers, states;
    // The value held before the request is skipped, so the list contains real answers only.
    service.Own(service.PermissionResult.SkipLatestValueOnSubscribe().SafeSubscribe(
        [&](bool isAllowed) { answers.push_back(isAllowed); }));
    service.Own(service.GetPushNotificationState().SafeSubscribe([&](bool isAllowed) { states.push_back(isAllowed); }));
    service.RequestNotificationPermission();
    // The fake sends no signal, so the service has to look again as time passes. While the request
    // is pending it must tell nothing.
    clock->Advance(std::chrono::seconds(1));
    EXPECT_TRUE(answers.empty());
    permission->request = PermissionStatus::Denied;
    clock->Advance(std::chrono::seconds(1));
    EXPECT_EQ(answers, std::vector<bool>{false});
    permission->status = PermissionStatus::Allowed;
    // The status has changed behind the service's back, and coming back from a pause makes it look
    // again.
    lifecycle->SetPaused(true);
    lifecycle->SetPaused(false);
    EXPECT_EQ(states, (std::vector<bool>{false, true}));
}

TEST(UrlMessageParserTest, FindsALinkWithItsCaption)
{
    // A comma ends the link and the caption alike, so "Open it, please" is cut to "Open it".
    const auto found = Utils::UrlMessageParser().ParseUrlMessage(
        QStringLiteral("Hi! url=https://example.org/año?b=1, text=Open it, please"));
    EXPECT_EQ(found.url, u"https://example.org/año?b=1");
    EXPECT_EQ(found.text, u"Open it");
    // A plain http link is refused and leaves the url empty.
    EXPECT_TRUE(
        Utils::UrlMessageParser().ParseUrlMessage(QStringLiteral("url=http://example.org, text=No")).url.isEmpty());
}

}  // namespace
}  // namespace Norvane::Domain
