#pragma once

// The socket with records in place of JSON. Heavy: include it in source files only.

#include "base/json/Serialization.h"
#include "domain/socketservice/ISocketNamespace.h"

namespace Norvane::Domain::SocketService {

/// Hands the event's first argument to the callback; an event without one calls nothing. A payload that cannot be read
/// is logged.
template <class T, class Callback>
EventListener On(ISocketNamespace& nsp, const QString& eventName, Callback callback)
{
    return nsp.On(eventName, [callback = std::move(callback)](const ISocketNamespace::Arguments& arguments) {
        if (!arguments.empty())
            callback(Base::FromJson<T>(arguments.front()));
    });
}

template <class T>
void Emit(ISocketNamespace& nsp, const QString& eventName, const T& data)
{
    nsp.Emit(eventName, {Base::ToJson(data)});
}

template <class Result, class T>
Base::Task<Result> Rpc(SocketNamespacePtr nsp, QString eventName, T data, std::optional<int> timeoutMs = {})
{
    const ISocketNamespace::Arguments arguments{Base::ToJson(data)};
    const Base::JsonValue answer = co_await nsp->Rpc(eventName, arguments, timeoutMs);
    co_return Base::FromJson<Result>(answer);
}

}  // namespace Norvane::Domain::SocketService
