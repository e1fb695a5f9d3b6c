/*
 * Decodes request bodies as form fields or JSON, and builds error answers.
 */
#include "standin/http/HttpMessages.h"

#include "base/json/Serialization.h"

namespace Norvane::Standin {

Base::OrderedMap<QString, QString> HttpRequest::Form() const
{
    Base::OrderedMap<QString, QString> fields;
    // A plus stands for a space in a form, but QUrlQuery leaves it alone, so it is rewritten
    // before decoding: "a+b%2Bc" becomes "a b+c".
    const QUrlQuery form(QString::fromUtf8(QByteArray(body).replace('+', "%20")));
    QHash<QString, std::size_t> places;  // a form may have any number of fields
    for (const auto& [name, value] : form.queryItems(QUrl::FullyDecoded)) {
        const auto known = places.constFind(name);
        if (known != places.constEnd()) {
            // A repeated name keeps its first place and takes its last value: a=1&b=2&a=3 gives
            // a=3, b=2.
            fields.at(*known).second = value;
        } else {
            places.insert(name, fields.size());
            fields.emplace_back(name, value);
        }
    }
    return fields;
}

Base::JsonValue HttpRequest::Json() const { return body.isEmpty() ? Base::JsonValue() : Base::ParseJson(body); }

HttpResponse ErrorAnswer(const QString& code, int status)
{
    HttpResponse answer;
    answer.status = status;
    // Without a code the default body "{}" stays.
    if (!code.isEmpty())
        answer.body = Base::ToJsonText(Base::OrderedMap<QString, QString>{{QStringLiteral("code"), code}});
    return answer;
}

}  // namespace Norvane::Standin
