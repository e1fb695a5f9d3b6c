#include "application/utils/LastWord.h"

#include "base/log/Log.h"
#include "domain/core/exceptions/DomainException.h"

#include <algorithm>

namespace Norvane::Application::Utils {

namespace {

constexpr Base::Milliseconds longestPause = std::chrono::minutes(5);

}  // namespace

Base::Task<> LastWord::Renew(std::function<Base::Task<>()> load)
{
    OnChange();
    if (std::exchange(isRenewing_, true))
        co_return;  // what is on its way has just been overtaken
    const Base::Finally end(*this, [this] { isRenewing_ = false; });
    Base::Milliseconds untilNextTry = pause;
    for (bool isThere = false; !isThere;) {
        try {
            co_await load();
            isThere = true;
        } catch (const Base::Exception& error) {
            Base::Log::Warning(QStringLiteral("what was missed is not known yet: ") + error.Message());
            if (dynamic_cast<const Domain::Core::Exceptions::DomainException*>(&error))
                untilNextTry = std::min(2 * untilNextTry, longestPause);  // it has refused, and may go on doing so
        }
        if (!isThere)
            co_await clock_->Delay(untilNextTry);
    }
}

}  // namespace Norvane::Application::Utils
