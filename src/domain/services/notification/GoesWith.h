#pragma once

#include "base/task/Owner.h"
#include "domain/services/notification/INotificationService.h"

namespace Norvane::Domain::Services::NotificationService {

/// A question goes with the one who has asked: nobody would hear the answer.
inline void GoesWith(const Base::Owner& asker, const PopupPtr& question)
{
    asker.Own(Base::Disposable([question] { question->Hide(); }));
}

}  // namespace Norvane::Domain::Services::NotificationService
