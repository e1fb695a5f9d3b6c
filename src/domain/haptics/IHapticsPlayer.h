#pragma once

namespace Norvane::Domain::Haptics {

enum class HapticPreset { Selection, Success, Warning, Failure, Light, Medium, Heavy, Rigid, Soft };

/// What makes the device tremble in the hand.
class IHapticsPlayer {
public:
    virtual ~IHapticsPlayer() = default;
    virtual void Play(HapticPreset preset) = 0;
    /// Switched off, it ignores every preset.
    virtual void SetEnabled(bool isEnabled) = 0;
};

}  // namespace Norvane::Domain::Haptics
