/*
 * Offers the providers that can still be linked and links the one that is tapped. Construct
 * subscribes to the available accounts, which fill the property the UI reads. A tap goes through
 * the guard in ConnectAccount to Connect, which shows the loader, runs the matching merge use case
 * and reports the outcome in a toast.
 */
#include "screens/settings/ConnectAccountSectionView.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/authentication/linking/GetAvailableConnectAccountsUseCase.h"
#include "domain/authentication/linking/MergeAppleAccountUseCase.h"
#include "domain/authentication/linking/MergeFacebookAccountUseCase.h"
#include "domain/authentication/linking/MergeGoogleAccountUseCase.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/services/notification/INotificationService.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"

namespace Norvane::UI::Settings {

using namespace Domain::Authentication;
using namespace Domain::Services::NotificationService;

void ConnectAccountSectionView::Construct(Base::Scope& scope)
{
    mergeApple_ = scope.Resolve<Linking::MergeAppleAccountUseCase>();
    mergeFacebook_ = scope.Resolve<Linking::MergeFacebookAccountUseCase>();
    mergeGoogle_ = scope.Resolve<Linking::MergeGoogleAccountUseCase>();
    notifications_ = scope.Resolve<INotificationService>();
    loader_ = scope.Resolve<Widgets::GlobalLoaderService>();
    const auto open = scope.Resolve<Linking::GetAvailableConnectAccountsUseCase>()->Execute({}).Result();
    Own(open.accounts.SafeSubscribe([this](const std::vector<QString>& accounts) {
        QStringList shown;
        // Going through the providers, not through the accounts, fixes the order and drops unknown
        // names: facebook and apple arrive as apple, facebook.
        for (const QString& provider : {Provider::apple, Provider::google, Provider::facebook}) {
            if (std::find(accounts.begin(), accounts.end(), provider) != accounts.end())
                shown << provider;
        }
        SetAvailableConnectAccounts(shown);
    }));
}

void ConnectAccountSectionView::ConnectAccount(const QString& authenticationMethod)
{
    // Nothing starts while the loader is up, so a second tap cannot begin another merge, nor can a
    // provider that is not on offer.
    if (!loader_->IsShown() && availableConnectAccounts().contains(authenticationMethod))
        Connect(authenticationMethod).Forget();
}

Base::Task<> ConnectAccountSectionView::MergeAccount(const QString& account)
{
    if (account == Provider::google)
        return mergeGoogle_->Execute({});
    if (account == Provider::facebook)
        return mergeFacebook_->Execute({});
    // Apple needs no test of its own, as the guard in ConnectAccount lets just the three providers
    // through.
    return mergeApple_->Execute({});
}

Base::Task<> ConnectAccountSectionView::Connect(QString account)
{
    // Lives until the coroutine ends, by whichever way, so the loader covers the whole merge.
    const Base::Hold wait(*this, loader_->Show());
    // Starts as success; the handlers below replace it.
    std::pair outcome(ToastType::AccountConnectedSucessfully, ToastClass::Confirmation);
    try {
        co_await MergeAccount(account);
    } catch (const Domain::Communication::Exceptions::AuthorizationCancelledException&) {
        Base::Log::Info(QStringLiteral("User Cancelled account connect"));
        // Cancelling is the player's own choice, so no toast follows.
        co_return;
    } catch (const Exceptions::RequirementNotMeetException&) {
        outcome = {ToastType::AccountAlreadyConnected, ToastClass::Warning};
    } catch (const Base::Exception&) {
        // This handler stands last because they are tried in order, and a broad one further up
        // would take exceptions derived from its type.
        Base::Log::Exception(std::current_exception());
        outcome = {ToastType::Error, ToastClass::Error};
    }
    notifications_->ShowToast(outcome.first, outcome.second);
}

}  // namespace Norvane::UI::Settings

#include "moc_ConnectAccountSectionView.cpp"
