#pragma once

#include "ui/popups/BaseScrollPopup.h"
#include "ui/widgets/avatar/Avatar.h"

#include <QVariant>

namespace Norvane::UI::Popups {

/// A scroll that says something and offers some buttons: most popups are one. `MessageScroll` draws it. A line without
/// text takes no room.
class SheetPopup : public BaseScrollPopup {
    Q_OBJECT
    NORVANE_VALUE(QString, title, SetTitle)
    NORVANE_VALUE(QString, message, SetMessage)
    NORVANE_VALUE(QString, question, SetQuestion)
    NORVANE_VALUE(QString, picture, SetPicture)
    /// The layout makes the avatar when there is somebody to show.
    NORVANE_VALUE(bool, hasAvatar, SetHasAvatar)
    NORVANE_SETTING(Norvane::UI::Widgets::Avatar*, avatar, SetAvatar)
    NORVANE_VALUE(bool, areButtonsOn, EnableButtons)
    /// {label, color} for each, in their order.
    NORVANE_VALUE(QVariantList, buttons, SetButtons)

public:
    explicit SheetPopup(QQuickItem* parent = nullptr) : BaseScrollPopup(parent) { EnableButtons(true); }

    void ShowAvatar(const Widgets::Avatar::SimpleProfile& profile);
    /// Adds a button with a label as it stands; the handler decides what follows.
    void AddButton(const QString& label, const QString& color, std::function<void()> onClicked);

    Q_INVOKABLE void ClickButton(int index);

private:
    std::vector<std::function<void()>> handlers_;
};

}  // namespace Norvane::UI::Popups
