#pragma once

#include <QString>

namespace Norvane::Domain::Utils {

struct UrlMessageData {
    QString url;
    QString text;   ///< the link's caption
    QString value;  ///< all that was matched
};

/// Finds the link and its caption in an administrator's chat message: "url=https://..., text=Open". Without one all
/// texts are empty.
class UrlMessageParser {
public:
    UrlMessageData ParseUrlMessage(const QString& message) const;
};

}  // namespace Norvane::Domain::Utils
