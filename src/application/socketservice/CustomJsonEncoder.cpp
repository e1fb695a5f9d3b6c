/*
 * Wraps the plain JSON encoder so that outgoing text is logged after encoding and incoming text
 * before decoding, which leaves a trace even of a payload that fails to decode.
 */
#include "application/socketservice/CustomJsonEncoder.h"

#include "application/utils/CredentialMask.h"
#include "base/log/Log.h"

namespace Norvane::Application::SocketService {

namespace {

void LogPayload(const char* label, const QByteArray& text)
{
    // Asked first so that no excerpt is built when debug lines are off.
    if (Base::Log::IsWanted(Base::LogLevel::Debug))
        Base::Log::Debug(Tag + QLatin1StringView(label) + Utils::LogExcerpt(text));
}

}  // namespace

QByteArray CustomJsonEncoder::Encode(const Base::SocketIo::Arguments& list) const
{
    const QByteArray text = JsonEncoder::Encode(list);
    LogPayload(" customJsonEncoder encode: ", text);
    return text;
}

Base::SocketIo::Arguments CustomJsonEncoder::Decode(const QByteArray& text) const
{
    LogPayload(" customJsonDecoder decode: ", text);
    return JsonEncoder::Decode(text);
}

}  // namespace Norvane::Application::SocketService
