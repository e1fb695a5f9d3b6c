#pragma once

#include <QString>

#include <map>
#include <vector>

namespace Norvane::UI::Notifications {

/// Whoever was declined may not invite again for a while, and longer each time. Times are seconds.
class DuelCooldowns {
public:
    bool IsBlocked(const QString& inviter, qint64 now) const
    {
        const auto known = declined_.find(inviter);
        return known != declined_.end() && now < known->second.end;
    }

    /// After the last of the steps they begin anew; without steps nobody is held off.
    void Decline(const QString& inviter, const std::vector<int>& steps, qint64 now)
    {
        if (steps.empty() || IsBlocked(inviter, now))
            return;
        const auto known = declined_.find(inviter);
        const std::size_t step = known == declined_.end() ? 0 : (known->second.step + 1) % steps.size();
        declined_[inviter] = {step, now + steps[step]};
    }

private:
    struct Cooldown {
        std::size_t step = 0;
        qint64 end = 0;
    };

    std::map<QString, Cooldown> declined_;
};

}  // namespace Norvane::UI::Notifications
