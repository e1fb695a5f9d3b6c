#pragma once

#include "domain/core/IUseCase.h"

namespace Norvane::Domain::Support {

/// Opens the support desk's answers to frequent questions. Who comes back from there wants to hear of the desk's
/// answers: when the device may not notify him, it fails with a PermissionNotGrantedException first, or asks him.
struct ShowFAQCommand {
    bool askPushPermissionRequest = false;
    bool showExplanationDialog = false;  ///< somebody else explains why before he is asked
};
using ShowFAQUseCase = Core::IUseCase<ShowFAQCommand>;

/// Opens what the desk has to say about the newest version.
struct ShowWhatsNewFAQCommand {};
using ShowWhatsNewFAQUseCase = Core::IUseCase<ShowWhatsNewFAQCommand>;

}  // namespace Norvane::Domain::Support
