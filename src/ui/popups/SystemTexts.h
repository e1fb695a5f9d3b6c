#pragma once

#include <QString>

/// What the game must be able to say before any text has come from the server.
namespace Norvane::UI::Popups::SystemTexts {

struct Notice {
    QString title;
    QString message;
    QString subMessage;
    QString button;
};

// English for every language that is not spoken.
Notice Fatal(const QString& language);
Notice ForceUpdate(const QString& language);
Notice NoInternet(const QString& language);

}  // namespace Norvane::UI::Popups::SystemTexts
