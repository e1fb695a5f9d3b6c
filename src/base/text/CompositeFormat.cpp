/*
 * Fills numbered places in a text with values. Format scans the text once, copies plain characters
 * and hands what stands between two braces to Fill, which splits it into index, width and form. A
 * number with a form goes through FormatNumber; other values take their plain string.
 */
#include "base/text/CompositeFormat.h"

namespace Norvane::Base {

namespace {

/// The forms that texts use: N0, F0 to F9, D2, and patterns such as 00 or 0.0.
QString FormatNumber(const QVariant& value, const QString& form)
{
    const double number = value.toDouble();
    const QChar kind = form.isEmpty() ? QChar() : form[0].toUpper();
    // Without digits after the letter this is 0, so N means N0 and F means F0.
    const int digits = form.mid(1).toInt();
    if (kind == u'N' && digits == 0)
        return Grouped(qRound64(number), QStringLiteral(","));
    if (kind == u'N' || kind == u'F')
        return QString::number(number, 'f', digits);
    if (kind == u'D')
        return QStringLiteral("%1").arg(value.toLongLong(), digits, 10, QLatin1Char('0'));
    if (kind == u'0') {
        const int decimals = form.contains(u'.') ? static_cast<int>(form.size() - form.indexOf(u'.') - 1) : 0;
        // The width is that of the whole form, point included: 7.5 with 00.0 has one decimal and
        // is padded to four characters, 07.5.
        return QString::number(number, 'f', decimals).rightJustified(form.size(), QLatin1Char('0'));
    }
    throw FormatException(QStringLiteral("unknown number form ") + form);
}

// A string of digits is no number here, so a form on it is ignored.
bool IsNumber(const QVariant& value)
{
    switch (value.typeId()) {
    case QMetaType::Int:
    case QMetaType::UInt:
    case QMetaType::LongLong:
    case QMetaType::ULongLong:
    case QMetaType::Double:
    case QMetaType::Float: return true;
    default: return false;
    }
}

QString Fill(const QString& place, const QVariantList& values)
{
    const QString beforeColon = place.section(QLatin1Char(':'), 0, 0);
    const QString form = place.section(QLatin1Char(':'), 1);
    bool isNumber = false;
    const int index = beforeColon.section(QLatin1Char(','), 0, 0).trimmed().toInt(&isNumber);
    if (!isNumber || index < 0 || index >= values.size())
        throw FormatException(QStringLiteral("no value for {%1}").arg(place));
    const QVariant& value = values[index];
    const QString text = !form.isEmpty() && IsNumber(value) ? FormatNumber(value, form) : value.toString();
    // A negative width pads on the right, a positive one on the left. Without a comma it is 0, and
    // longer text is never cut.
    const int width = beforeColon.section(QLatin1Char(','), 1).trimmed().toInt();
    return width < 0 ? text.leftJustified(-width) : text.rightJustified(width);
}

}  // namespace

QString Format(const QString& text, const QVariantList& values)
{
    QString result;
    result.reserve(text.size());
    for (qsizetype i = 0; i < text.size(); ++i) {
        const QChar c = text[i];
        // Doubled braces are tested before places, so {{0}} comes out as {0} and takes no value.
        if ((c == u'{' || c == u'}') && i + 1 < text.size() && text[i + 1] == c) {
            result += c;
            ++i;
        } else if (c == u'{') {
            const qsizetype end = text.indexOf(u'}', i);
            if (end < 0)
                throw FormatException(QStringLiteral("a place has no end"));
            result += Fill(text.mid(i + 1, end - i - 1), values);
            // The loop's own increment then steps past the closing brace.
            i = end;
        } else if (c == u'}') {
            throw FormatException(QStringLiteral("a brace stands alone"));
        } else {
            result += c;
        }
    }
    return result;
}

QString Grouped(qint64 number, const QString& separator)
{
    QString digits = QString::number(number);
    const int first = number < 0 ? 1 : 0;
    // Going from the right keeps the places still to come unshifted: 1234567 is cut at 4 and then
    // at 1. Stopping before the sign turns -123456 into -123,456, with no separator after the
    // minus.
    for (qsizetype place = digits.size() - 3; place > first; place -= 3)
        digits.insert(place, separator);
    return digits;
}

}  // namespace Norvane::Base
