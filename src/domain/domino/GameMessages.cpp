/*
 * Builds a message's JSON text in one buffer that is sized beforehand, so no write has to grow it.
 */
#include "domain/domino/GameMessages.h"

#include <charconv>
#include <cstring>

namespace Norvane::Domain::Domino {

QByteArray Encode(const ServerMessage& message)
{
    // Written by hand: a match server does this for every seat and message.
    const QByteArray data = Base::JsonText(message.data);
    // The 64 covers all but the data: 25 characters of keys, at most 11 for each int and the
    // closing brace make 48.
    QByteArray text(data.size() + 64, Qt::Uninitialized);
    char* at = text.data();
    const auto put = [&at](const char* words, std::size_t length) {
        std::memcpy(at, words, length);
        at += length;
    };
    put("{\"msgId\":", 9);
    at = std::to_chars(at, at + 12, message.msgId).ptr;
    put(",\"type\":", 8);
    at = std::to_chars(at, at + 12, message.type).ptr;
    put(",\"data\":", 8);
    put(data.constData(), static_cast<std::size_t>(data.size()));
    *at++ = '}';
    text.truncate(at - text.constData());
    return text;
}

}  // namespace Norvane::Domain::Domino
