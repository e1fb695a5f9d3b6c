/*
 * Collects the phrases that have a text and sends picks to the table as in-game messages. The
 * catalogue is filled once, in the constructor, and the localization service is not kept, so the
 * texts stay as they were then.
 */
#include "game/social/PhrasesAndEmojisViewModel.h"

#include "base/json/Serialization.h"
#include "domain/localization/LocalizationSchema.h"
#include "domain/messages/PhraseData.h"

namespace Norvane::Games::Tessellar {

using namespace Domain::Messages;

PhrasesAndEmojisViewModel::PhrasesAndEmojisViewModel(
    std::shared_ptr<Domain::Localization::ILocalizationService> localization,
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
    std::shared_ptr<Domain::GameSetup::Client::IClientGameService> gameService)
    : user_(std::move(user)), gameService_(std::move(gameService))
{
    const auto& texts = localization->Localizations().PHRASES;
    std::decay_t<decltype(texts)>::VisitMembers([&](const char* key, auto member) {
        // A phrase without a text is left out and so is never offered. The schema's order of
        // members becomes the order of the catalogue.
        if (!(texts.*member).isNull())
            phrases_[QString::fromLatin1(key)] = texts.*member;
    });
}

void PhrasesAndEmojisViewModel::SelectPhrase(const QString& phraseId, bool isVip) const
{
    // The same word fills both fields of the message's payload.
    const QString kind = isVip ? QStringLiteral("vip") : QStringLiteral("non_vip");
    gameService_->SendInGameMessage(
        {GetCurrentUserId(), phraseId, EInGameMessage::Phrase, Base::ToJson(PhraseData{kind, kind})});
}

void PhrasesAndEmojisViewModel::SelectEmoji(const QString& emojiId) const
{
    // An emoji travels as its id alone, with an empty payload.
    gameService_->SendInGameMessage({GetCurrentUserId(), emojiId, EInGameMessage::Emoteicon, {}});
}

}  // namespace Norvane::Games::Tessellar
