#pragma once

#include "domain/socketservice/ISocketService.h"

namespace Norvane::Domain::SocketService {

/// Ends when the player's connection is there; at once if it is.
inline Base::Task<> Connected(std::shared_ptr<ISocketService> socketService)
{
    const auto root = socketService->CreateNamespace(QStringLiteral("/"), 30000, true);
    co_await root->Initialized();
    if (!root->IsConnected())
        co_await root->OnConnect().AsTask();
}

}  // namespace Norvane::Domain::SocketService
