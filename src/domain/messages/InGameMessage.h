#pragma once

#include "base/json/Json.h"
#include "base/json/Record.h"

namespace Norvane::Domain::Messages {

enum class EInGameMessage { Phrase, Emoteicon, GiftSent, Voice };
NORVANE_ENUM(EInGameMessage, {EInGameMessage::Phrase, "Phrase", "text"},
             {EInGameMessage::Emoteicon, "Emoteicon", "image"}, {EInGameMessage::GiftSent, "GiftSent", "giftSent"},
             {EInGameMessage::Voice, "Voice", "voice"})

/// What players say to each other during a match.
struct InGameMessage {
    QString userId;  ///< the sender
    QString id;
    EInGameMessage type = EInGameMessage::Phrase;
    Base::JsonValue payload;
    NORVANE_RECORD(InGameMessage, userId, id, type, payload)
};

}  // namespace Norvane::Domain::Messages
