#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Support {

/// The support desk.
class IHelpshiftRepository {
public:
    virtual ~IHelpshiftRepository() = default;
    /// Ends when the desk has taken the text.
    virtual Base::Task<> CreateIssue(QString content) = 0;
};

}  // namespace Norvane::Domain::Support
