#pragma once

#include "base/json/Record.h"

#include <QString>

namespace Norvane::UI::Chat {

/// Where a message stands: the others' on the left, the player's own on the right, and in the middle what nobody says.
enum class ChatMessageGroupSide { Left, Right, Center };
NORVANE_ENUM(ChatMessageGroupSide, {ChatMessageGroupSide::Left, "Left", "left"},
             {ChatMessageGroupSide::Right, "Right", "right"}, {ChatMessageGroupSide::Center, "Center", "center"})

/// A message as the list shows it. What one player says in a row is a group, whose newest message has his picture.
struct MessageRow {
    ChatMessageGroupSide side = ChatMessageGroupSide::Left;
    QString senderId;
    QString text;
    bool isFromHouse = false;
    bool isDeleted = false;
    bool isUnsent = false;  ///< the server may not have it
    bool hasFailed = false;
    QString linkText;  ///< on the button that opens the message's link; null without one
    bool canResend = false;
    bool canDelete = false;
    bool canReport = false;
    bool canKick = false;
    bool beginsGroup = true;
    bool endsGroup = true;
    bool operator==(const MessageRow&) const = default;
    NORVANE_RECORD(MessageRow, side, senderId, text, isFromHouse, isDeleted, isUnsent, hasFailed, linkText, canResend,
                   canDelete, canReport, canKick, beginsGroup, endsGroup)
};

}  // namespace Norvane::UI::Chat
