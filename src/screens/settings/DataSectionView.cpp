/*
 * Ties each consent toggle to the privacy settings on the server. Bind makes two functions for a
 * toggle, one that reads its state from the settings and one that builds the command to change it,
 * and gives both to ServerSwitches.
 */
#include "screens/settings/DataSectionView.h"

#include "base/injection/Scope.h"

namespace Norvane::UI::Settings {

using Domain::Profile::PrivacySettings;

void DataSectionView::Construct(Base::Scope& scope)
{
    switches_ = scope.Resolve<ServerSwitches>();
    Bind(*marketingToggle(), {&PrivacySettings::marketing});
    Bind(*offersToggle(), {&PrivacySettings::targeting, &PrivacySettings::profiling});
    Bind(*privacyToggle(), {&PrivacySettings::termsPrivacy});
}

void DataSectionView::Bind(Widgets::ToggleExt& toggle, std::vector<Consent> consents)
{
    const auto read = [shown = consents.front()](const Domain::Profile::Settings& settings) {
        // Missing privacy settings give nullopt, which keeps unknown apart from refused.
        return settings.privacy ? (*settings.privacy).*shown : std::nullopt;
    };
    const auto change = [consents](bool isOn) {
        Domain::Profile::UpdateSettingsCommand command;
        // Only the bound consents are set: the offers toggle writes targeting and profiling, not
        // marketing.
        PrivacySettings& privacy = command.settings.privacy.emplace();
        for (const Consent consent : consents)
            privacy.*consent = isOn;
        return command;
    };
    Own(switches_->Bind(toggle, read, change));
}

}  // namespace Norvane::UI::Settings

#include "moc_DataSectionView.cpp"
