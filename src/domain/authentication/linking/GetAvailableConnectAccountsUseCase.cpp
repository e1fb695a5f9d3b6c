/*
 * Gives a stream of the providers still open for linking, worked out again for each new list of
 * linked ones.
 */
#include "domain/authentication/linking/GetAvailableConnectAccountsUseCase.h"

#include <algorithm>

namespace Norvane::Domain::Authentication::Linking {

Base::Task<GetAvailableConnectAccountsResult> GetAvailableConnectAccountsUseCase::Execute(
    GetAvailableConnectAccountsCommand)
{
    // Holds its own share of the providers, since the stream can outlive this use case.
    const auto withoutLinked = [providers = providers_](const std::vector<QString>& linked) {
        std::vector<QString> open = providers->Available();
        // Available email and google with email linked leaves google.
        std::erase_if(open, [&linked](const QString& provider) {
            return std::find(linked.begin(), linked.end(), provider) != linked.end();
        });
        return open;
    };
    return Base::CompletedTask(GetAvailableConnectAccountsResult{user_->Authentications().Select(withoutLinked)});
}

}  // namespace Norvane::Domain::Authentication::Linking
