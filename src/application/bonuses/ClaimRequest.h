#pragma once

#include "application/besthttp/BestHttpRepository.h"
#include "base/json/Record.h"

namespace Norvane::Application::Bonuses {

/// For what a film can be watched: the player has paid skippies instead.
struct ClaimRequest {
    bool useSkippies = false;
    NORVANE_RECORD(ClaimRequest, useSkippies)

    /// `what` is the server's name for it.
    static QString EndPoint(const QString& what)
    {
        return QStringLiteral("/rewarded/video/claim/") + BestHttp::Escape(what);
    }
};

}  // namespace Norvane::Application::Bonuses
