#pragma once

#include "base/exceptions/Exception.h"

#include <QVariant>

namespace Norvane::Base {

class FormatException : public Exception {
public:
    using Exception::Exception;
};

/// Fills the places of a text: "{0}" with the first value, "{1,5}" padded to five characters, "{0:N0}" and "{0:00}" as
/// a number of that form; "{{" is a brace. Fails with a FormatException when the text is malformed or wants more
/// values.
QString Format(const QString& text, const QVariantList& values);

/// A number with its digits in groups of three.
QString Grouped(qint64 number, const QString& separator);

}  // namespace Norvane::Base
