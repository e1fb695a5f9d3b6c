/*
 * Chooses the text by which a message is shown, from its status and its body.
 */
#include "screens/chat/MessageText.h"

#include "domain/localization/ILocalizationService.h"

namespace Norvane::UI::Chat {

// Of a body of 5000 characters the first 2000 remain; shorter ones stay whole.
QString TextOf(const Domain::Chat::Message& message, const Domain::Localization::ILocalizationService& localization)
{
    return message.status == Domain::Chat::MessageStatus::Deleted
               ? localization.GetLocalizedTextByKey(QStringLiteral("GLOBAL_CHAT/DELETED_MESSAGE"))
               : message.data.body.left(longestMessage);
}

}  // namespace Norvane::UI::Chat
