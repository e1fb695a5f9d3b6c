#pragma once

#include "ui/navigation/View.h"
#include "ui/widgets/tabs/TabSelector.h"

namespace Norvane::UI::Chat {

/// All conversations: the topics of the global chat, and the private ones. `Chats` draws it.
class ChatsView : public Navigation::View {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Widgets::TabSelector*, tabSelector, SetTabSelector)
    /// The tab whose list is to be seen.
    NORVANE_VALUE(int, selectedView, OnSelectedViewChanged)
    NORVANE_VALUE(bool, isGlobalChatEnabled, SetIsGlobalChatEnabled)
    NORVANE_VALUE(int, unreadGlobalConversations, SetUnreadGlobalConversations)
    NORVANE_VALUE(int, unreadPrivateConversations, SetUnreadPrivateConversations)

public:
    enum Tab { Global, Private };
    Q_ENUM(Tab)

    explicit ChatsView(QQuickItem* parent = nullptr) : View(parent)
    {
        SetIsGlobalChatEnabled(true);
        OnSelectedViewChanged(-1);
    }

    void Construct(Base::Scope& scope) override;
};

}  // namespace Norvane::UI::Chat
