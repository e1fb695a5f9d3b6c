/*
 * Fetches the server's configuration from "/config" and keeps the parsed answer, from which the
 * getters of the class serve.
 */
#include "application/config/HttpConfigRepository.h"

#include "application/besthttp/BestHttpRepository.h"

namespace Norvane::Application::Config {

HttpConfigRepository::HttpConfigRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository)
    : repository_(std::move(repository))
{
}

Base::Task<HttpConfigRepository::ConfigResponse> HttpConfigRepository::GetConfig(ConfigRequest)
{
    const auto body = co_await repository_->Get<Base::JsonValue>(QStringLiteral("/config"));
    if (body.IsNull())
        throw Base::JsonException(QStringLiteral("the server sent no configuration"));
    // Parsed before it is assigned, so an answer that cannot be parsed leaves the former one in
    // place.
    response_ = Base::FromJson<ConfigResponse>(body);
    co_return response_;
}

}  // namespace Norvane::Application::Config
