/*
 * Rounds the amount once, in integers, to thousands or to hundredths of a million or billion, and
 * only then splits off the digits.
 */
#include "ui/widgets/text/AbbreviateNumber.h"

namespace Norvane::UI::Widgets {

namespace {

/// A half goes to the even neighbour.
qint64 RoundedQuotient(qint64 number, qint64 divisor)
{
    const qint64 quotient = number / divisor;
    // Doubling the remainder finds an exact half: 100,500 by 1000 stays at the even 100, while
    // 101,500 goes up to 102.
    const qint64 twice = number % divisor * 2;
    return quotient + (twice > divisor || (twice == divisor && quotient % 2 != 0) ? 1 : 0);
}

}  // namespace

QString AbbreviateNumber(qint64 numberToFormat, const QString& decimalSeparator)
{
    if (numberToFormat < 100'000 || numberToFormat >= 1'000'000'000'000)
        return QString::number(numberToFormat);
    if (numberToFormat < 1'000'000)
        return QString::number(RoundedQuotient(numberToFormat, 1000)) + QLatin1Char('K');

    const bool isBillions = numberToFormat >= 1'000'000'000;
    const qint64 hundredths = RoundedQuotient(numberToFormat, isBillions ? 10'000'000 : 10'000);
    QString text = QString::number(hundredths / 100);
    // 1,050,000 gives 105 hundredths, whose rest 5 is padded to 05, for 1.05M; 1,500,000 leaves
    // 50, cut to 5; a rest of 0 adds no separator.
    if (const qint64 rest = hundredths % 100)
        text += decimalSeparator +
                (rest % 10 == 0 ? QString::number(rest / 10) : QStringLiteral("%1").arg(rest, 2, 10, QLatin1Char('0')));
    return text + QLatin1Char(isBillions ? 'B' : 'M');
}

}  // namespace Norvane::UI::Widgets
