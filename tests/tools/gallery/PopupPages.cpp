/*
 * Builds the list of popup pages, each a name with a function that puts one popup on the screen in
 * one state. Nothing opens while the list is built: each entry is a closure that gets the
 * notification service and the scope when it is called. Most closures ask the service for their
 * popup, while the settings and rating popups are created straight from their layouts on the popup
 * layer. The closures outlive the functions that make them, so they hold copies of the values they
 * need and no references to locals.
 */
#include "tools/gallery/PopupPages.h"

#include "domain/haptics/IHapticsPlayer.h"
#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "screens/settings/SettingsScrollPopupView.h"
#include "ui/popups/RateUsPopupView.h"

namespace Norvane::UI {

using namespace Domain::Services::NotificationService;
using Popups::NotificationService;

namespace {

// The view is created from the named layout with the popup layer as its parent, then given that
// layer's size. The size is copied once here, so this line does not follow a later change of the
// layer. The caller gets a reference and must not delete the view.
template <class View>
View& Open(const QString& layout, Base::Scope& scope)
{
    QmlHost& host = *scope.Resolve<QmlHost>();
    QQuickItem* layer = host.Root().LayerItem(Layer::Popups);
    auto* view = host.Create<View>(layout, scope, layer);
    view->setSize(layer->size());
    return *view;
}

// Hands back the view so that the feedback page can go on with it; the plain page drops the
// result.
Popups::RateUsPopupView& RateUs(Base::Scope& scope)
{
    return Open<Popups::RateUsPopupView>(QStringLiteral("RateUsPopup"), scope);
}

void ShowInGameSettings(Base::Scope& scope)
{
    // Bound before the view is created with the same scope, so the repository can already be
    // resolved while the view is being set up.
    scope.Bind<Domain::PersistentData::MainSettingsPersistentRepository>();
    Open<Settings::SettingsScrollPopupView>(QStringLiteral("SettingsScrollPopup"), scope);
}

void AddConfirmations(std::vector<PopupPage>& pages)
{
    // One argument list serves all confirmations, and each closure keeps its own copy.
    const QVariantList args = {QStringLiteral("Captain Anna")};
    const std::vector<std::pair<const char*, ConfirmationType>> types = {
        {"QuitApp", ConfirmationType::QuitApp},
        {"QuitGame", ConfirmationType::QuitGame},
        {"QuitSinglePlayerGame", ConfirmationType::QuitSinglePlayerGame},
        {"CameraPermissionDenied", ConfirmationType::CameraPermissionDenied},
        {"GalleryPermissionDenied", ConfirmationType::GalleryPermissionDenied},
        {"PushNotificationPermissionDenied", ConfirmationType::PushNotificationPermissionDenied},
        {"HelpshiftPushNotificationPermission", ConfirmationType::HelpshiftPushNotificationPermission},
        {"BonusRequestPushNotificationPermission", ConfirmationType::BonusRequestPushNotificationPermission},
        {"DeleteAccount", ConfirmationType::DeleteAccount},
        {"SkipTutorial", ConfirmationType::SkipTutorial},
        {"InAppUpdateReady", ConfirmationType::InAppUpdateReady},
        {"ReportImage", ConfirmationType::ReportImage},
        {"DeleteImage", ConfirmationType::DeleteImage},
        {"SetAsAvatar", ConfirmationType::SetAsAvatar},
        {"DeleteChat", ConfirmationType::DeleteChat},
        {"BlockUser", ConfirmationType::BlockUser},
        {"Logout", ConfirmationType::Logout},
        {"ChangeUsername", ConfirmationType::ChangeUsername},
        {"GlobalChatDeleteMessage", ConfirmationType::GlobalChatDeleteMessage},
        {"GlobalChatReportMessage", ConfirmationType::GlobalChatReportMessage},
        {"GlobalChatKickUser", ConfirmationType::GlobalChatKickUser}};
    // The entry "QuitApp" becomes the page "ConfirmQuitApp". The closure takes the type and the
    // arguments but not the name, which is used up here.
    for (const auto& [name, type] : types) {
        pages.push_back(
            {QStringLiteral("Confirm") + QLatin1String(name), [type, args](auto& popups, auto&) {
                 popups.ShowConfirmation({type, {}, {}, PopupButtonTypes::Yellow, PopupButtonTypes::Red, args});
             }});
    }
}

void AddToasts(std::vector<PopupPage>& pages)
{
    // The reference to the list stays within this function, where the helper is called at once.
    // The stored inner closure copies the two enum values instead. "Error" gives the page
    // "ToastError".
    const auto add = [&pages](const char* name, ToastType type, ToastClass toastClass) {
        pages.push_back({QStringLiteral("Toast") + QLatin1String(name),
                         [type, toastClass](auto& popups, auto&) { popups.ShowToast(type, toastClass); }});
    };
    add("Error", ToastType::MmError, ToastClass::Error);
    add("Info", ToastType::GlobalChatSendingMessageVipAndLevel, ToastClass::Info);
    add("Warning", ToastType::VipRequired, ToastClass::Warning);
    add("Confirmation", ToastType::ImproveFeedback, ToastClass::Confirmation);
}

void AddSystemPopups(std::vector<PopupPage>& pages)
{
    // Shows the state with 2 as the current attempt and 5 as the limit. The third argument is left
    // empty, unlike on the failed page below, where a subject is passed and fired.
    const auto reconnecting = [](NotificationService& popups) {
        const Base::BehaviorSubject<int> attempts(2);
        popups.ShowReconnecting(attempts, 5, {}, Base::Subject<>(), [] {});
    };
    // The helper is captured by copy because the local one is gone by the time the page is shown.
    pages.push_back({QStringLiteral("Reconnecting"), [reconnecting](auto& popups, auto&) { reconnecting(popups); }});
    pages.push_back({QStringLiteral("ReconnectingFailed"), [](auto& popups, auto&) {
                         const Base::Subject<> failed;
                         popups.ShowReconnecting(Base::BehaviorSubject<int>(5), 5, failed, Base::Subject<>(), [] {});
                         // Fired only after the popup has been given the subject: a plain subject
                         // does not keep a value for those who subscribe later, so an earlier call
                         // would go unheard.
                         failed.OnNext();
                     }});
    pages.push_back({QStringLiteral("Fatal"), [](auto& popups, auto&) { popups.ShowFatal(); }});
    pages.push_back({QStringLiteral("NoInternet"), [](auto& popups, auto&) { popups.ShowNoInternet(); }});
    pages.push_back(
        {QStringLiteral("MultipleConnections"), [](auto& popups, auto&) { popups.ShowMultipleConnections(); }});
    pages.push_back({QStringLiteral("ForceUpdate"), [](auto& popups, auto&) { popups.ShowForceUpdate({}); }});
    // The server time is read when the page is shown, not when the list is built, so the popup
    // gets the full 5025 seconds, which is 1 h 23 min 45 s.
    pages.push_back({QStringLiteral("Maintenance"), [](auto& popups, Base::Scope& scope) {
                         popups.ShowMaintenance(scope.Resolve<Domain::Utils::TimeService>()->GetServerTimeS() + 5025);
                     }});
    pages.push_back({QStringLiteral("Privacy"), [](auto& popups, auto&) { popups.ShowPrivacy({}, false); }});
    pages.push_back({QStringLiteral("Inactivity"), [](auto& popups, auto&) { popups.ShowInactivityPopup(); }});
    // Seconds left out of 30: 27 is passed as 27000 of 30000 milliseconds, or 90 percent, 14 is a
    // little under half, 6 is a fifth and 0 is nothing left.
    for (const auto& [name, seconds] : {std::pair{"Much", 27}, {"Half", 14}, {"Little", 6}, {"None", 0}}) {
        pages.push_back({QStringLiteral("PlayerTimeout") + QLatin1String(name), [seconds](auto& popups, auto&) {
                             popups.ShowPlayerTimeout(seconds * 1000.0, 30000, {}, false);
                         }});
    }
}

void AddFeatures(std::vector<PopupPage>& pages)
{
    using Domain::GameSettings::GameModeEnum;
    pages.push_back(
        {QStringLiteral("PlayMultiplayer"), [](auto& popups, auto&) { popups.ShowPlayMultiplayerPopup({}); }});
    pages.push_back({QStringLiteral("ContinueGame"), [](auto& popups, auto&) {
                         popups.ShowContinueSinglePlayerGamePopup(2, GameModeEnum::AllFives, 65, 150, {}, {});
                     }});
    // Only the name and the level are filled in; the rest of the profile keeps its defaults.
    pages.push_back({QStringLiteral("PurchaseNameChange"), [](auto& popups, auto&) {
                         Domain::GameSetup::Player::SimpleProfile profile;
                         profile.username.currentUsername = QStringLiteral("Captain Anna");
                         profile.level = 12;
                         popups.ShowPurchaseNameChangePopup(profile, QStringLiteral("€ 4.99"), {});
                     }});
    // Gives "StampCard4", a card partly filled, and "StampCard10", a full one.
    for (const int stamps : {4, 10}) {
        pages.push_back({QStringLiteral("StampCard%1").arg(stamps), [stamps](auto& popups, Base::Scope& scope) {
                             // Set before the popup opens and again at each showing, so neither
                             // page depends on which of the two was shown before.
                             scope.Resolve<Outside>()->SetStamps(stamps, 10);
                             popups.ShowStampCardPopup();
                         }});
    }
    pages.push_back({QStringLiteral("XpBooster"), [](auto& popups, auto&) {
                         popups.ShowXpBoosterActivatedPopup(QStringLiteral("shop/items/xp-booster-2"));
                     }});
    pages.push_back({QStringLiteral("InGameSettings"), [](auto&, Base::Scope& scope) { ShowInGameSettings(scope); }});
    pages.push_back({QStringLiteral("RateUs"), [](auto&, Base::Scope& scope) { RateUs(scope); }});
    // The feedback state is reached by opening the popup and answering no at once.
    pages.push_back({QStringLiteral("RateUsFeedback"), [](auto&, Base::Scope& scope) { RateUs(scope).No(); }});
}

}  // namespace

// Makes a new list at each call, in the order of the calls below. The prefixes "Confirm", "Toast"
// and "PlayerTimeout" keep the groups' names apart, but nothing here checks for duplicates, so a
// new page needs a name of its own.
std::vector<PopupPage> PopupPages()
{
    std::vector<PopupPage> pages;
    AddConfirmations(pages);
    AddToasts(pages);
    AddSystemPopups(pages);
    AddFeatures(pages);
    return pages;
}

}  // namespace Norvane::UI
