#include "application/utils/LastWord.h"

#include "base/log/Log.h"

namespace Norvane::Application::Utils {

Base::Task<> LastWord::Renew(std::function<Base::Task<>()> load)
{
    OnChange();
    if (std::exchange(isRenewing_, true))
        co_return;  // what is on its way has just been overtaken
    const Base::Finally end(*this, [this] { isRenewing_ = false; });
    for (bool isThere = false; !isThere;) {
        try {
            co_await load();
            isThere = true;
        } catch (const Base::Exception& error) {
            Base::Log::Warning(QStringLiteral("what was missed is not known yet: ") + error.Message());
        }
        if (!isThere)
            co_await clock_->Delay(pause);
    }
}

}  // namespace Norvane::Application::Utils
