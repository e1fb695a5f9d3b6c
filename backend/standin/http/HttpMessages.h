#pragma once

#include "base/exceptions/Exception.h"
#include "base/json/Json.h"
#include "base/json/OrderedMap.h"

#include <QUrlQuery>

#include <functional>

namespace Norvane::Standin {

struct HttpRequest {
    QByteArray method;
    QString path;  ///< percent-decoded, without the query
    QUrlQuery query;
    Base::OrderedMap<QByteArray, QByteArray> headers;  ///< by lower-case name
    QByteArray body;

    /// The fields of a url-encoded body, in their order.
    Base::OrderedMap<QString, QString> Form() const;
    /// The body as JSON; null when there is none.
    Base::JsonValue Json() const;
};

struct HttpResponse {
    HttpResponse() = default;  ///< 200 with an empty object
    HttpResponse(const Base::JsonValue& json) : body(Base::JsonText(json)) {}
    HttpResponse(const QByteArray& type, const QByteArray& content) : contentType(type), body(content) {}

    int status = 200;
    QByteArray contentType = "application/json; charset=utf-8";
    QByteArray body = "{}";
};

/// Ends a request with an error status and the code that tells the client why.
class Refusal : public Base::Exception {
public:
    explicit Refusal(const QString& errorCode, int httpStatus = 400)
        : Base::Exception(errorCode), code(errorCode), status(httpStatus)
    {
    }

    QString code;
    int status;
};

HttpResponse ErrorAnswer(const QString& code, int status);

using HttpReply = std::function<void(const HttpResponse&)>;

}  // namespace Norvane::Standin
