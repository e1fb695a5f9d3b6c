/*
 * Sends a player's feedback to the support desk as one form-encoded POST, with the address, key
 * and app ids from the build's configuration and the player's id from the user repository.
 * CreateIssue first checks that the build has an address and a key, then builds body and headers,
 * sends them and judges the answer by its status alone. Nothing is stored here, so a failure
 * reaches the caller as an exception.
 */
#include "application/support/HelpshiftRepository.h"

#include "application/config/ApplicationConfigService.h"
#include "application/utils/CredentialMask.h"
#include "base/log/Log.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Application::Support {

Base::Task<> HelpshiftRepository::CreateIssue(QString content)
{
    const Config::ApplicationConfig& keys = build_->Config();
    if (keys.helpshiftApiUrl.isEmpty() || keys.helpshiftRestApiKey.isEmpty())
        throw Base::ApplicationException(QStringLiteral("this build has no support desk"));
    const std::pair<QByteArray, QString> fields[] = {{"title", QStringLiteral("[Feedback]")},
                                                     {"message-body", content},
                                                     {"platform-type", QStringLiteral("android")},
                                                     {"platform-id", keys.helpshiftAndroidId},
                                                     {"identifier", user_->UserId()},
                                                     {"end_user_id", user_->UserId()},
                                                     {"app-id", keys.helpshiftAppId}};
    Base::Http::HttpRequest request;
    // The ampersand goes before each pair but the first. Values are percent-encoded, so that an
    // ampersand in the text cannot end its field: a&b becomes a%26b.
    for (const auto& [name, value] : fields)
        request.body += (request.body.isEmpty() ? "" : "&") + name + '=' + QUrl::toPercentEncoding(value);
    // The part before the first dot is the account: desk.some.host gives desk.
    const QString account = keys.helpshiftDomain.section(u'.', 0, 0);
    request.method = "POST";
    request.url = QUrl(keys.helpshiftApiUrl + QStringLiteral("/v1/") +
                       QString::fromLatin1(QUrl::toPercentEncoding(account)) + QStringLiteral("/issues"));
    request.headers = {{"Content-Type", "application/x-www-form-urlencoded"},
                       {"Accept", "application/json"},
                       {"Authorization", "Basic " + keys.helpshiftRestApiKey.toUtf8().toBase64()}};
    const Base::Http::HttpResponse response = co_await http_.Send(request);
    // Logged before the status is looked at, so that a refusal leaves its text in the log too.
    Base::Log::Info(QStringLiteral("Feedback response! ") + Utils::LogExcerpt(response.body));
    if (response.status < 200 || response.status > 299)
        throw Base::ApplicationException(QStringLiteral("the support desk has not taken the feedback"));
}

}  // namespace Norvane::Application::Support
