/*
 * Fetches the texts of one language from the server and gives them out as raw JSON. The path is
 * built from the language and, where there is one, the game; once the answer has arrived, the
 * language is checked against the list in the platform configuration.
 */
#include "application/localization/LocalizationRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/config/IConfigRepository.h"

#include <algorithm>

namespace Norvane::Application::Localization {

LocalizationRepository::LocalizationRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                                               std::shared_ptr<Domain::Config::IConfigRepository> configRepository)
    : repository_(std::move(repository)), configRepository_(std::move(configRepository))
{
}

Base::Task<LocalizationRepository::LocalizationsResponse> LocalizationRepository::GetLocalizations(
    LocalizationRequest request)
{
    QString endPoint = QStringLiteral("/localizations/") + BestHttp::Escape(request.lang);
    if (!request.gameId.isEmpty())
        endPoint += QLatin1Char('/') + BestHttp::Escape(request.gameId);
    LocalizationsResponse response;
    response.value = co_await repository_->Get<Base::JsonValue>(endPoint);
    // The exception drops the answer when the lower-cased code is not listed, so the list has to
    // hold its codes in lower case.
    const std::vector<QString>& offered = configRepository_->Platform().languages.list;
    if (std::find(offered.begin(), offered.end(), request.lang.toLower()) == offered.end())
        throw Domain::Authentication::Exceptions::NotFoundException(QStringLiteral("Localization not found"));
    co_return response;
}

}  // namespace Norvane::Application::Localization
