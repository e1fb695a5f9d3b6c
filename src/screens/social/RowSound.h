#pragma once

#include "base/time/Clock.h"

namespace Norvane::UI::Audio {
class AudioService;
}

namespace Norvane::UI::Social {

/// What is heard when rows of a list come into view: not each of them when it runs quickly.
class RowSound {
public:
    RowSound(std::shared_ptr<Audio::AudioService> audio, std::shared_ptr<Base::Clock> clock);

    void Play();
    /// The list itself has changed: nobody has scrolled.
    void BeSilentForNow();

private:
    std::shared_ptr<Audio::AudioService> audio_;
    std::shared_ptr<Base::Clock> clock_;
    Base::Disposable silence_;
};

}  // namespace Norvane::UI::Social
