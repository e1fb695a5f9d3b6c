/*
 * Logs the name in the request and posts the whole request as raw data, not as form fields; the
 * caller gets the task of that post directly.
 */
#include "application/authentication/AccountMergeRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "base/log/Log.h"

namespace Norvane::Application::Authentication {

Base::Task<> AccountMergeRepository::MergeAccount(Domain::Authentication::Linking::AccountMergeRequest request)
{
    Base::Log::Info(QStringLiteral("Trying to merge with ") + request.name);
    return repository_->PostRawData(QStringLiteral("/auth/account/merge"), {}, request);
}

}  // namespace Norvane::Application::Authentication
