#pragma once

#include "base/json/Record.h"

#include <QString>

namespace Norvane::Domain::Analytics {

/// Who the player is to those who count.
struct AnalyticsModel {
    QString sessionId;
    QString userId;
    int activityDaysCount = 0;
    NORVANE_RECORD(AnalyticsModel, sessionId, userId, activityDaysCount)
};

}  // namespace Norvane::Domain::Analytics
