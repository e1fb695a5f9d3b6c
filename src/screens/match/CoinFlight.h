#pragma once

#include <functional>
#include <memory>

class QQuickItem;

namespace Norvane::UI::Audio {
class AudioService;
}
namespace Norvane::UI::Widgets {
class ProfileWidgetView;
class RewardAnimationService;
}  // namespace Norvane::UI::Widgets

namespace Norvane::Games::Match {

/// Won chips fly to the player's card, which counts them as they arrive.
void FlyCoins(UI::Widgets::RewardAnimationService& flights, std::shared_ptr<UI::Audio::AudioService> audio,
              QQuickItem* from, UI::Widgets::ProfileWidgetView& card, int oldBalance, int reward,
              std::function<void()> onLanded = {});

}  // namespace Norvane::Games::Match
