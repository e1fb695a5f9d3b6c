#pragma once

#include "screens/settings/ServerSwitches.h"

namespace Norvane::UI::Settings {

/// What the player allows to be done with his data. `DataSection` draws it.
class DataSectionView : public Widget {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Widgets::ToggleExt*, marketingToggle, SetMarketingToggle)
    NORVANE_SETTING(Norvane::UI::Widgets::ToggleExt*, offersToggle, SetOffersToggle)
    NORVANE_SETTING(Norvane::UI::Widgets::ToggleExt*, privacyToggle, SetPrivacyToggle)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

private:
    using Consent = std::optional<bool> Domain::Profile::PrivacySettings::*;

    /// The switch shows the first of them, and changes all.
    void Bind(Widgets::ToggleExt& toggle, std::vector<Consent> consents);

    std::shared_ptr<ServerSwitches> switches_;
};

}  // namespace Norvane::UI::Settings
