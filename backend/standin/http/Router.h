#pragma once

#include "standin/http/HttpMessages.h"

#include <vector>

namespace Norvane::Standin {

struct Account;

/// A request that has found its route. Texts in braces in the route's path are filled in: "/users/{id}".
struct Call {
    const HttpRequest& request;
    Base::OrderedMap<QString, QString> path;
    Account* account;  ///< of the signed-in player; never null behind `Router::Signed`

    QString operator[](const QString& name) const { return path.Get(name); }
};

using Route = std::function<HttpResponse(const Call& call)>;

/// Finds the handler of a request by method and path. A literal path wins over one with places to fill in, and of two
/// the one that was added last: a test can answer in its own way.
class Router {
public:
    /// Answers everybody.
    void Open(const QByteArray& method, const QString& path, Route route)
    {
        Add(method, path, std::move(route), false);
    }
    /// Answers players who are signed in.
    void Signed(const QByteArray& method, const QString& path, Route route)
    {
        Add(method, path, std::move(route), true);
    }

    /// Fails with a Refusal.
    HttpResponse Answer(const HttpRequest& request, Account* account) const;

private:
    struct Entry {
        QByteArray method;
        QStringList path;
        Route route;
        bool isSigned;
    };

    void Add(const QByteArray& method, const QString& path, Route route, bool isSigned);

    std::vector<Entry> entries_;
};

}  // namespace Norvane::Standin
