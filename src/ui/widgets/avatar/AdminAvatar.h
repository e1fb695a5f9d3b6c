#pragma once

#include "ui/core/Widget.h"

namespace Norvane::UI::Widgets {

/// The house's own portrait beside what an administrator says. `HouseAvatar` draws it.
class AdminAvatar : public Widget {
    Q_OBJECT
    NORVANE_SETTING(QString, avatarImage, SetAvatarImage)
    /// Takes its place when the game speaks Arabic.
    NORVANE_SETTING(QString, arabicAvatar, SetArabicAvatar)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;
};

}  // namespace Norvane::UI::Widgets
