#include "domain/domino/GameMessages.h"

namespace Norvane::Domain::Domino {

QByteArray Encode(const ServerMessage& message)
{
    return "{\"msgId\":" + QByteArray::number(message.msgId) + ",\"type\":" + QByteArray::number(message.type) +
           ",\"data\":" + Base::JsonText(message.data) + '}';
}

}  // namespace Norvane::Domain::Domino
