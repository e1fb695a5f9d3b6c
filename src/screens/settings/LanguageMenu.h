#pragma once

namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::UI::Widgets {
class DropdownMenu;
}

namespace Norvane::UI::Settings {

/// Offers the languages that the server has, each by its own name, with the current one chosen. The keys are their
/// codes.
void OfferLanguages(Widgets::DropdownMenu& menu, const Domain::Config::IConfigRepository& config,
                    const Domain::Localization::ILocalizationService& localization);

}  // namespace Norvane::UI::Settings
