#include "screens/start/DeepLinkService.h"

#include "base/json/Serialization.h"
#include "base/log/Log.h"
#include "domain/analytics/IAttributionService.h"
#include "domain/services/LinkInbox.h"
#include "screens/authentication/AuthenticationPlaces.h"
#include "ui/navigation/InGameScreens.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Start {

using Domain::DeepLink::DeepLink;

namespace {

bool LeadsToNewPassword(const DeepLink& link)
{
    return link.path.section(QLatin1Char('#'), 0, 0).contains(u"EmailNewPassword");
}

}  // namespace

DeepLinkService::DeepLinkService(std::shared_ptr<Domain::Services::LinkInbox> inbox,
                                 std::shared_ptr<Domain::Analytics::IAttributionService> attribution,
                                 std::shared_ptr<Navigation::NavigationService> navigation)
    : navigation_(std::move(navigation))
{
    Own(inbox->OnLink().SafeSubscribe([this](const DeepLink& link) { Receive(link); }));
    Own(attribution->OnForwardTo().SafeSubscribe([this](const QString& path) { Receive({path, {}}); }));
    Own(attribution->OnForgottenPassword().SafeSubscribe([this](const QString& token) {
        const Base::JsonValue payload(Base::Json{{"token", token.toStdString()}});
        Receive({Authentication::Places::emailNewPassword.Path(), payload});
    }));
}

bool DeepLinkService::IsLoginRequired() const { return !pending_ || !LeadsToNewPassword(*pending_); }

void DeepLinkService::Receive(DeepLink link)
{
    pending_ = std::move(link);
    if (!isLeavingMatch_ && CanFollowNow())
        Follow().Forget();
}

bool DeepLinkService::CanFollowNow() const
{
    const auto current = navigation_->CurrentViewController();
    if (!current)
        return false;
    if (current->SceneName() == u"AuthenticationScene")
        return !IsLoginRequired();
    // Its root alone is there while the start still runs.
    return current->SceneName() == u"MainScene" && current->Parent();
}

bool DeepLinkService::IsBusy(const DeepLink& link) const
{
    const auto current = navigation_->CurrentViewController();
    if (!current || !Navigation::IsInGame(current->ControllerName()))
        return false;
    // The tutorials wait for him: they are offered again once he has signed in with the new password.
    return current->ControllerName() != u"TutorialPicker" || !LeadsToNewPassword(link);
}

/// As the player would: it may ask him, and leaves the room.
Base::Task<> DeepLinkService::LeaveMatch()
{
    isLeavingMatch_ = true;
    const Base::Finally end(*this, [this] { isLeavingMatch_ = false; });
    const auto left = navigation_->CurrentViewController();
    if (left->ControllerName() == u"MatchSummary")
        co_await left->Interceptor()->Execute();  // he may be on his way already, and "back" would not wait for it
    else
        co_await navigation_->GoBack();
    const auto current = navigation_->CurrentViewController();
    if (current && current->ControllerName() == u"TournamentSummary")  // where the summary of a match may lead
        co_await navigation_->GoBack();
}

Base::Task<bool> DeepLinkService::Follow()
{
    auto link = std::exchange(pending_, std::nullopt);
    if (!link)
        co_return false;
    try {
        navigation_->CloseAllModals();
        if (IsBusy(*link)) {
            co_await LeaveMatch();
            if (pending_)  // he has tapped another one while he was asked
                link = std::exchange(pending_, std::nullopt);
        }
        if (IsBusy(*link)) {
            Base::Log::Info(QStringLiteral("the player would rather play than follow a link"));
            co_return false;
        }
        co_await navigation_->NavigateFromOutside(link->path, link->payload);
        co_return true;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("a link leads nowhere: ") + error.Message());
    }
    co_return false;
}

}  // namespace Norvane::UI::Start
