/*
 * Masks credentials in JSON text before it is logged. MaskCredentials doesn't parse the text but
 * walks from string to string, and where a string is a credential's name with a colon behind it,
 * the value that follows is replaced. The position helpers stop at the end of the text, so broken
 * or cut JSON works too. LogExcerpt shortens the payload first and masks what remains.
 */
#include "application/utils/CredentialMask.h"

#include <algorithm>
#include <array>

namespace Norvane::Application::Utils {

namespace {

/// A guest has nothing but his device's id; a password change holds its texts inside "password".
constexpr std::array<QStringView, 8> credentials{u"authorization", u"authorizationCode", u"accessToken", u"mobileId",
                                                 u"password",      u"pushToken",         u"token",       u"vnk-sig"};

/// The position behind the string that begins there.
qsizetype EndOfString(QStringView json, qsizetype at)
{
    // Skips the character behind a backslash, so an escaped quote doesn't end the string.
    for (++at; at < json.size() && json[at] != u'"'; ++at) {
        if (json[at] == u'\\')
            ++at;
    }
    // Without a closing quote, or with a backslash as the last character, the position would lie
    // beyond the text.
    return std::min(at + 1, json.size());
}

/// The position behind the value that begins there, lists and objects included.
qsizetype EndOfValue(QStringView json, qsizetype at)
{
    int depth = 0;
    while (at < json.size()) {
        const QChar c = json[at];
        if (c == u'"') {
            // Strings are skipped whole, so brackets and commas inside them don't count.
            at = EndOfString(json, at);
            if (depth == 0)
                return at;
            continue;
        }
        // A bare value such as 12 or null ends before the comma or bracket, which belongs to what
        // encloses it and has to stay in the text.
        if (depth == 0 && (c == u',' || c == u'}' || c == u']'))
            return at;
        ++at;
        if (c == u'{' || c == u'[')
            ++depth;
        else if ((c == u'}' || c == u']') && --depth == 0)
            return at;
    }
    return at;
}

qsizetype SkipBlanks(QStringView json, qsizetype at)
{
    while (at < json.size() && json[at].isSpace())
        ++at;
    return at;
}

}  // namespace

bool IsCredential(QStringView name)
{
    return std::find(credentials.begin(), credentials.end(), name) != credentials.end();
}

QString MaskCredentials(const QString& json)
{
    const QStringView text(json);
    QString masked;
    masked.reserve(json.size());
    qsizetype copied = 0;
    for (qsizetype at = text.indexOf(u'"'); at >= 0 && at < text.size(); at = text.indexOf(u'"', at)) {
        const qsizetype start = at;
        at = EndOfString(text, at);
        const qsizetype colon = SkipBlanks(text, at);
        // Without a colon the string is a value, and the search goes on behind it. The name lies
        // between the quotes: "token" from 0 to 7 gives 5 characters from position 1.
        if (colon >= text.size() || text[colon] != u':' || !IsCredential(text.mid(start + 1, at - start - 2)))
            continue;
        masked += text.mid(copied, colon + 1 - copied);
        masked += u'"' + CredentialMask + u'"';
        // Moves both positions behind the value, so nothing within a masked list or object is
        // copied: {"token":["a"],"x":1} becomes {"token":"***","x":1}.
        at = copied = EndOfValue(text, SkipBlanks(text, colon + 1));
    }
    return masked += text.mid(copied);
}

QString LogExcerpt(const QByteArray& json)
{
    constexpr qsizetype longest = 64 * 1024;
    // The cut may fall inside a credential's value; the mask then covers it up to the end of the
    // text.
    const QString text = MaskCredentials(QString::fromUtf8(json.left(longest)));
    return json.size() <= longest ? text : text + QStringLiteral("... (%1 bytes)").arg(json.size());
}

}  // namespace Norvane::Application::Utils
