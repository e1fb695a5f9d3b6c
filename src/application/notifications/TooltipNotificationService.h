#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "base/time/Clock.h"
#include "domain/notifications/ITooltipNotificationService.h"

namespace Norvane::Domain::PersistentData {
class TooltipNotificationsPersistentRepository;
}

namespace Norvane::Application::Notifications {

/// Points to one piece of news at a time. The first bubble comes soon, each later one after a pause.
class TooltipNotificationService : public Domain::Notifications::ITooltipNotificationService {
public:
    using Type = Domain::Notifications::TooltipNotificationType;

    TooltipNotificationService(
        std::shared_ptr<Domain::PersistentData::TooltipNotificationsPersistentRepository> consumed,
        std::shared_ptr<Base::Clock> clock);

    Base::Observable<std::optional<Type>> GetNotificationObservable() const override { return shown_; }
    void AddNotification(const Type& type) override;
    void ConsumeNotification(const Type& type, bool persist) override;
    void ClearNotifications() override;

private:
    bool IsConsumed(const QString& id) const;
    void Choose();
    void Publish();

    std::shared_ptr<Domain::PersistentData::TooltipNotificationsPersistentRepository> consumed_;
    std::shared_ptr<Base::Clock> clock_;
    std::vector<Type> queue_;  ///< the weightiest first, one of each weight
    std::optional<Type> current_;
    Base::BehaviorSubject<std::optional<Type>> shown_;
    Base::Disposable collecting_;  ///< what comes within a moment competes
    Base::Disposable pause_;
    bool isFirst_ = true;
};

}  // namespace Norvane::Application::Notifications
