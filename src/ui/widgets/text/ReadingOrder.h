#pragma once

#include <QString>

#include <algorithm>

namespace Norvane::UI::Widgets {

/// A text of a language that runs from the right does so too when it begins with a foreign word.
inline QString InReadingOrder(const QString& text, bool isRightToLeft)
{
    const bool runsWrong =
        isRightToLeft && !text.isRightToLeft() && std::any_of(text.cbegin(), text.cend(), [](QChar letter) {
            return letter.direction() == QChar::DirAL || letter.direction() == QChar::DirR;
        });
    return runsWrong ? QChar(0x200f) + text : text;
}

}  // namespace Norvane::UI::Widgets
