/*
 * Adds a level to the VIP gate: the button follows the player's profile and is enabled only from
 * that level on.
 */
#include "ui/widgets/gated/ButtonExtVipAndLevelRequired.h"

#include "base/injection/Scope.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::UI::Widgets {

void ButtonExtVipAndLevelRequired::Construct(Base::Scope& scope)
{
    ButtonExtVipRequired::Construct(scope);
    currentUserDataRepository_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
}

void ButtonExtVipAndLevelRequired::Init(int levelRequired)
{
    SetLevelRequired(levelRequired);
    // Needs the repository, so `Construct` must come first.
    level_ = currentUserDataRepository_->Profile().SafeSubscribe(
        [this, levelRequired](const Domain::Profile::ProfileModel& profile) {
            // The level itself is enough: with 10 required, 9 is locked and 10 is open.
            SetIsLocked(profile.level < levelRequired);
            SetEnable(!isLocked());
        });
}

}  // namespace Norvane::UI::Widgets

#include "moc_ButtonExtVipAndLevelRequired.cpp"
