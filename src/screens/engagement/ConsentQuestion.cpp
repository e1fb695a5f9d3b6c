/*
 * Watches the current screen and starts the consent platform once. A screen with a parent that is
 * not part of a game leads to Ask, which needs the player's settings for the language.
 */
#include "screens/engagement/ConsentQuestion.h"

#include "domain/analytics/IConsentManagerService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "ui/navigation/InGameScreens.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Engagement {

ConsentQuestion::ConsentQuestion(std::shared_ptr<Domain::Analytics::IConsentManagerService> consent,
                                 std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                                 std::shared_ptr<Navigation::NavigationService> navigation)
    : consent_(std::move(consent)), user_(std::move(user))
{
    // Both members are set before this, so a screen reported during the subscription already finds
    // them.
    Own(navigation->OnCurrentViewControllerChange().SafeSubscribe([this](const Navigation::ViewControllerPtr& screen) {
        if (screen && screen->Parent() && !Navigation::IsInGame(screen->ControllerName()))
            Ask();
    }));
}

void ConsentQuestion::Ask()
{
    const auto settings = user_->Settings().Latest();
    if (!isAsked_ && settings)
        consent_->StartCMP(user_->UserId(), settings->lang);
    // Stays false while the settings are missing, so the next suitable screen tries again.
    isAsked_ = isAsked_ || settings;
}

}  // namespace Norvane::UI::Engagement
