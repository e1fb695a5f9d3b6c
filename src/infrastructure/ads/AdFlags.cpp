/*
 * Decides from remote flags whether this device may have advertisements. Fetch asks until an
 * answer is stored in flags_, and waits in Pause between failures; TryNow cuts such a wait short.
 */
#include "infrastructure/ads/AdFlags.h"

#include "base/log/Log.h"
#include "domain/performanceanalyzer/IHardware.h"

#include <algorithm>

namespace Norvane::Infrastructure::Ads {

namespace {
constexpr Base::Milliseconds firstPause{5000};
constexpr Base::Milliseconds longestPause{300000};
}  // namespace

AdFlags::AdFlags(std::shared_ptr<Domain::Firebase::IRemoteConfigRepository> remoteConfig,
                 std::shared_ptr<Domain::PerformanceAnalyzer::IHardware> hardware, std::shared_ptr<Base::Clock> clock)
    : remoteConfig_(std::move(remoteConfig)), hardware_(std::move(hardware)), clock_(std::move(clock))
{
}

Base::Task<> AdFlags::Fetch()
{
    // The pauses run 5, 10, 20, 40, 80, 160 and then 300 seconds. Once the flags are known, a
    // further call ends at once.
    for (Base::Milliseconds pause = firstPause; !flags_; pause = std::min(pause * 2, longestPause)) {
        try {
            flags_ = co_await remoteConfig_->GetRemoteConfig();
            co_return;
        } catch (const Base::Exception& error) {
            Base::Log::Info(QStringLiteral("no flags for advertisements yet: ") + error.Message());
        }
        // Stands outside the handler because C++ allows no co_await inside a catch block.
        co_await Pause(pause);
    }
}

Base::Task<> AdFlags::Pause(Base::Milliseconds length)
{
    // The timer and TryNow race for this; TrySetResult lets the later one pass without effect.
    const Base::TaskCompletionSource<> end;
    const Base::Disposable inTime = clock_->After(length, [end] { end.TrySetResult(); });
    const Base::Disposable earlier = tryNow_.AsObservable().SafeSubscribe([end] { end.TrySetResult(); });
    co_await end.GetTask();
}

bool AdFlags::AreAdsAllowed() const
{
    if (!flags_)
        return false;
    const auto& listed = flags_->excludeDevicesList;
    // Only the device's model is lowered, so the list must hold lower case names.
    const bool isListed = std::find(listed.begin(), listed.end(), hardware_->DeviceModel().toLower()) != listed.end();
    // A device with exactly the threshold's memory is excluded too.
    const bool hasMemory = !flags_->excludeByRam || flags_->excludeByRamThreshold < hardware_->MemoryMegabytes();
    return hasMemory && !(flags_->excludeDevices && isListed);
}

}  // namespace Norvane::Infrastructure::Ads
