/*
 * Checks, stores and clears the backend addresses that a developer types in. Construct fills the
 * fields from the stored data; ApplySettings and ResetSettings change it, end the session if an
 * address differs, and quit the game a second later in either case. The banner toggle goes its own
 * way: it is stored at each click, without quitting.
 */
#include "screens/devtools/DeveloperSettings.h"

#include "base/injection/Scope.h"
#include "domain/ads/IAdsDebugMenu.h"
#include "domain/authentication/sessions/ISessionService.h"
#include "domain/persistentdata/DeveloperSettingsPersistentRepository.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QUrl>

namespace Norvane::UI::DevTools {

using namespace Domain::Services::NotificationService;

namespace {

/// Nothing stands for the address of the build.
bool IsAddress(const QString& text, const QStringList& schemes)
{
    // A name and port without a scheme fails here: the part before the colon is read as the
    // scheme, which leaves no host.
    const QUrl url(text, QUrl::StrictMode);
    return text.isEmpty() || (url.isValid() && !url.host().isEmpty() && schemes.contains(url.scheme()));
}

// Empty text is stored as a null QString. Qt compares null and empty as equal, so this alone
// doesn't count as a change in ApplySettings.
QString OrNull(const QString& text) { return text.isEmpty() ? QString() : text; }

}  // namespace

void DeveloperSettings::Construct(Base::Scope& scope)
{
    settings_ = scope.Resolve<Domain::PersistentData::DeveloperSettingsPersistentRepository>();
    adsDebugMenu_ = scope.Resolve<Domain::Ads::IAdsDebugMenu>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    notifications_ = scope.Resolve<INotificationService>();
    session_ = scope.Resolve<Domain::Authentication::Sessions::ISessionService>();
    clock_ = scope.Resolve<Base::Clock>();
    const auto& stored = settings_->Data();
    ipAddress()->SetText(stored.BaseUrl.Value());
    wsAddress()->SetText(stored.SocketUrl.Value());
    brazeBannersEnabled()->SetIsChecked(stored.BrazeBannersEnabled.Value());
    connect(brazeBannersEnabled(), &Widgets::ToggleExt::clicked, this,
            [this] { settings_->Data().BrazeBannersEnabled = brazeBannersEnabled()->isChecked(); });
    SetHasAdsDebugMenu(adsDebugMenu_->IsAvailable());
}

Base::Observable<QString> DeveloperSettings::AnalyticsId() const
{
    return user_->Analytics().Select(
        [](const Domain::Analytics::AnalyticsModel& analytics) { return analytics.userId; });
}

void DeveloperSettings::ApplySettings()
{
    const QStringList web{QStringLiteral("http"), QStringLiteral("https")};
    const QStringList socket{QStringLiteral("ws"), QStringLiteral("wss")};
    // Nothing is stored until both fields have passed; the first bad one shows its message and
    // ends the call. The socket field takes the web schemes as well as its own.
    for (const auto& [field, schemes] : {std::pair(ipAddress(), web), std::pair(wsAddress(), socket + web)}) {
        field->HideMessage();
        if (IsAddress(field->text(), schemes))
            continue;
        // The join puts its separator between the schemes only, so the last one gets its ending
        // here.
        field->ShowErrorMessage(schemes.join(QStringLiteral("://, ")) + QStringLiteral("://"));
        return;
    }
    auto& stored = settings_->Data();
    const QString baseUrl = OrNull(ipAddress()->text());
    const QString socketUrl = OrNull(wsAddress()->text());
    // Compared before the assignments below, because stored refers to the live data and would then
    // equal the new values.
    const bool isOther = baseUrl != stored.BaseUrl.Value() || socketUrl != stored.SocketUrl.Value();
    stored.BaseUrl = baseUrl;
    stored.SocketUrl = socketUrl;
    if (isOther)
        session_->EndSession();
    QuitIn1sec();
}

void DeveloperSettings::ResetSettings()
{
    const auto& stored = settings_->Data();
    // Read before Clear, for the same reason as in ApplySettings. If neither address was set, the
    // session goes on after the restart.
    const bool isOther = !stored.BaseUrl.Value().isEmpty() || !stored.SocketUrl.Value().isEmpty();
    settings_->Clear();
    if (isOther)
        session_->EndSession();
    QuitIn1sec();
}

void DeveloperSettings::ShowDebugMenu() { adsDebugMenu_->ShowDebugMenu(); }

void DeveloperSettings::CopyAnalyticsId()
{
    QGuiApplication::clipboard()->setText(analyticsId());
    notifications_->ShowToast(ToastType::UserIdCopied, ToastClass::Info);
}

void DeveloperSettings::QuitIn1sec()
{
    quitting_ = clock_->After(std::chrono::seconds(1), [] { QCoreApplication::quit(); });
}

}  // namespace Norvane::UI::DevTools

#include "moc_DeveloperSettings.cpp"
