#include "standin/http/HttpMessages.h"

#include "base/json/Serialization.h"

namespace Norvane::Standin {

Base::OrderedMap<QString, QString> HttpRequest::Form() const
{
    Base::OrderedMap<QString, QString> fields;
    const QUrlQuery form(QString::fromUtf8(QByteArray(body).replace('+', "%20")));
    for (const auto& [name, value] : form.queryItems(QUrl::FullyDecoded))
        fields[name] = value;
    return fields;
}

Base::JsonValue HttpRequest::Json() const { return body.isEmpty() ? Base::JsonValue() : Base::ParseJson(body); }

HttpResponse ErrorAnswer(const QString& code, int status)
{
    HttpResponse answer;
    answer.status = status;
    if (!code.isEmpty())
        answer.body = Base::ToJsonText(Base::OrderedMap<QString, QString>{{QStringLiteral("code"), code}});
    return answer;
}

}  // namespace Norvane::Standin
