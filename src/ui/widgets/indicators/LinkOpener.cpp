/*
 * Checks a link before handing it to the URL service.
 */
#include "ui/widgets/indicators/LinkOpener.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/services/IUrlService.h"

#include <QUrl>

namespace Norvane::UI::Widgets {

void LinkOpener::Construct(Base::Scope& scope) { urls_ = scope.Resolve<Domain::Services::IUrlService>(); }

void LinkOpener::Open(const QString& link)
{
    // Strict parsing refuses a malformed address instead of mending it.
    const QUrl url(link, QUrl::StrictMode);
    // The host check also drops forms such as `https:page`, which have the scheme but name no
    // server.
    if (url.isValid() && !url.host().isEmpty() && (url.scheme() == u"https" || url.scheme() == u"http"))
        urls_->OpenUrl(link);
    else
        Base::Log::Warning(QStringLiteral("a text's link leads to no web page"));
}

}  // namespace Norvane::UI::Widgets

#include "moc_LinkOpener.cpp"
