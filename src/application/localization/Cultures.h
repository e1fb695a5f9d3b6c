#pragma once

#include <QString>

namespace Norvane::Application::Localization {

/// How a language writes numbers and dates. The platform's own tables give Arabic other digits and leave out the
/// Spanish thousands mark.
struct Culture {
    const char* language;
    QString groupSeparator;
    QString decimalSeparator;
    QString currencyForm;  ///< %1 is the amount
    QString dateForm;
};

/// English for a language that the game does not speak.
const Culture& CultureOf(const QString& language);

}  // namespace Norvane::Application::Localization
