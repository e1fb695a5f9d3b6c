/*
 * Builds the toasts, questions, notices and game popups: each is created through the QML host on
 * the popup layer, filled where needed, and only then shown. The caller gets a handle that can
 * hide the popup and reports its end, while the widget itself lives on without it. Toasts share
 * one queue and show one at a time; sheets open at once. Kinds that others may look up later are
 * also kept in a member, which is emptied when the popup is destroyed. Subscriptions that write to
 * a sheet are owned by that sheet.
 */
#include "ui/popups/NotificationService.h"

#include "base/injection/Scope.h"
#include "base/json/EnumUtils.h"
#include "base/reactive/Timers.h"
#include "domain/challenges/ChallengeId.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/config/IConfigRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
#include "domain/persistentdata/LanguagePersistentRepository.h"
#include "domain/services/IUrlService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/TimeService.h"
#include "ui/popups/ConfirmationPopup.h"
#include "ui/popups/PlayerTimeoutPopup.h"
#include "ui/popups/StampCardPopup.h"
#include "ui/popups/SystemTexts.h"
#include "ui/popups/XpBoosterActivatedPopup.h"
#include "ui/widgets/text/ReadingOrder.h"

namespace Norvane::UI::Popups {

using namespace Domain::Services::NotificationService;
using Domain::GameSettings::GameModeEnum;

namespace {

/// A popup that is nothing more than its scroll or strip.
template <class Widget>
class Handle : public IPopup {
public:
    // Takes the observable while the widget is certainly there, so OnDestroyed() can still be
    // answered after the widget has gone.
    explicit Handle(Widget* widget) : widget_(widget), onDestroyed_(widget->OnDestroyed()) {}
    void Hide() override
    {
        // A QPointer turns null when its object is deleted, so hiding a popup that has already
        // ended does nothing.
        if (widget_)
            widget_->Hide();
    }
    Base::Observable<Base::Unit> OnDestroyed() const override { return onDestroyed_; }

private:
    // Does not own the widget: dropping the last handle leaves the popup on the screen.
    QPointer<Widget> widget_;
    Base::Observable<Base::Unit> onDestroyed_;
};

// Deduces the widget type and puts it behind IPopup, so callers can hide the popup or wait for its
// end but cannot reach the widget.
template <class Widget>
PopupPtr HandleOf(Widget* widget)
{
    return std::make_shared<Handle<Widget>>(widget);
}

// The constructor prepares this scroll and NewSheet() creates it, so both have to use the same
// name.
const QString messageScroll = QStringLiteral("MessageScroll");
// Button styles handed to AddButton(): green goes to the main choice, quiet to the one beside it,
// blue to the links of the privacy sheet.
const QString green = QStringLiteral("green");
const QString quiet = QStringLiteral("wood");
const QString blue = QStringLiteral("blue");

}  // namespace

NotificationService::NotificationService(Base::Scope& scope, std::shared_ptr<QmlHost> host,
                                         std::shared_ptr<Domain::Localization::ILocalizationService> localization,
                                         std::shared_ptr<Domain::Config::IConfigRepository> config,
                                         std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                                         std::shared_ptr<Domain::Services::IUrlService> urls,
                                         std::shared_ptr<Domain::Utils::TimeService> time,
                                         std::shared_ptr<WaysOut> waysOut)
    : scope_(scope),
      host_(std::move(host)),
      localization_(std::move(localization)),
      config_(std::move(config)),
      user_(std::move(user)),
      urls_(std::move(urls)),
      time_(std::move(time)),
      waysOut_(std::move(waysOut))
{
    // Goes through the member, as the parameter of the same purpose has been moved from and is
    // null by now.
    host_->Prepare(messageScroll);
}

// Looks the key up with its arguments, then puts the result in reading order, which depends on
// whether the locale is Arabic. Texts that arrive finished, such as a price, a username or the
// system notices, do not pass through here.
QString NotificationService::Text(const QString& key, const QVariantList& args) const
{
    return Widgets::InReadingOrder(localization_->GetLocalizedTextByKey(key, args), localization_->IsArabicLocale());
}

// The sheet is still empty and not shown. The caller has to fill it and call Show() last.
SheetPopup* NotificationService::NewSheet()
{
    return host_->Create<SheetPopup>(messageScroll, scope_, host_->Root().LayerItem(Layer::Popups));
}

// Stores the popup in the given member and clears that member when the popup is destroyed. The
// member is captured by reference, so it has to belong to this service, which owns the
// subscription. The raw pointer is only compared: if B replaces A while A is still closing, the
// end of A finds B in the member and leaves it there.
template <class Handle>
void NotificationService::Track(std::shared_ptr<Handle>& current, const std::shared_ptr<Handle>& popup)
{
    current = popup;
    Own(popup->OnDestroyed().SafeSubscribe([&current, raw = popup.get()] {
        if (current.get() == raw)
            current = nullptr;
    }));
}

// ---- toasts

QString NotificationService::LatestMilestone() const
{
    using Domain::Challenges::ChallengeId;
    // Resolved when it is needed and not held as a member, unlike the repositories passed to the
    // constructor.
    const auto achievement =
        scope_.Resolve<Domain::Challenges::IChallengesRepository>()->GetLatestMilestoneReachedAchievement();
    const auto& keys = localization_->Keys().PROFILE;
    for (const auto& [id, key] : {std::pair{ChallengeId::GeneralSendGifts, keys.TOTAL_GIFTS_SENT},
                                  {ChallengeId::GeneralWinGameAllFives, keys.ALL_FIVES_GAMES_WON},
                                  {ChallengeId::GeneralWinGameDraw, keys.DRAW_GAMES_WON},
                                  {ChallengeId::GeneralWinGameBlock, keys.BLOCK_GAMES_WON}}) {
        // The achievement carries its id as text, so the enum value is turned into its name for
        // the comparison. With no achievement, or one outside this list, the result is an empty
        // key and ShowToast() fills in an empty name.
        if (achievement && achievement->id == Base::EnumUtils::EnumToString(id))
            return key;
    }
    return {};
}

/// What the text leaves open.
QVariantList NotificationService::ToastValues(ToastType type) const
{
    if (type == ToastType::ImageTooBig) {
        // Dividing by a double keeps the fraction for the rounding: 5242880 gives "5 MB", and
        // 6186598, about 5.9, gives "6 MB" where an integer division would have cut it to 5.
        const double megabytes = std::nearbyint(config_->Platform().baseImgConfig.maxImageSize / 1048576.0);
        return {QStringLiteral("%1 MB").arg(megabytes)};
    }
    if (type == ToastType::GalleryFull)
        return {QString::number(config_->Core().images.gallery.maxImages)};
    if (type == ToastType::GlobalChatSendingMessageLevel || type == ToastType::GlobalChatSendingMessageVipAndLevel) {
        // Until permissions have come in, a default-constructed set takes their place, and a level
        // that is not set counts as 0, so the text gets a number either way.
        const auto all = user_->Permissions().Latest().value_or(Domain::Profile::Permissions());
        return {QString::number(all.globalChat.actions.send.requirements.level.value_or(0))};
    }
    // A configured value of 7200 puts 2 into the text.
    if (type == ToastType::GlobalChatCreateConversationCooldown)
        return {QString::number(config_->Social().chat.publicChat.timeoutBetweenTopics / 3600)};
    return {};
}

PopupPtr NotificationService::ShowToast(ToastType type, ToastClass toastClass)
{
    // The widget is made even if it has to wait, so the caller holds a handle to it from the start
    // and can send it away before its turn.
    auto* toast = host_->Create<Toast>(QStringLiteral("ToastStrip"), scope_, host_->Root().LayerItem(Layer::Popups));
    // By the time that it is shown there may be another one.
    const QString milestone = type == ToastType::AchievementMilestone ? LatestMilestone() : QString();
    // Runs when the toast's turn comes, which may be long after the call. The message and its
    // values are therefore looked up at that moment; only the milestone was fixed beforehand.
    const auto start = [this, toast, type, toastClass, milestone] {
        toast->SetMessage(Text(type.KeyPath(), type == ToastType::AchievementMilestone
                                                   ? QVariantList{milestone.isEmpty() ? QString() : Text(milestone)}
                                                   : ToastValues(type)));
        toast->SetIcon(toastClass == ToastClass::Error          ? QStringLiteral("error")
                       : toastClass == ToastClass::Warning      ? QStringLiteral("warning")
                       : toastClass == ToastClass::Confirmation ? QStringLiteral("confirmation")
                                                                : QStringLiteral("info"));
        toast->Show();
    };
    // Keeps the queue moving. With A on the screen and B and C waiting, the end of A removes it
    // and starts B. If C ends while A is still showing, C is just removed, because starting the
    // front again would show A twice.
    Own(toast->OnDestroyed().SafeSubscribe([this, toast] {
        // Has to be read before the erase, which takes this toast away from the front.
        const bool wasOnScreen = toasts_.front().toast == toast;  // else it was sent away while it waited
        std::erase_if(toasts_, [toast](const QueuedToast& queued) { return queued.toast == toast; });
        if (wasOnScreen && !toasts_.empty())
            toasts_.front().start();
    }));
    toasts_.push_back({toast, start});
    // A size of 1 means that nothing is ahead. Otherwise the end of the toast in front starts this
    // one.
    if (toasts_.size() == 1)
        start();
    return HandleOf(toast);
}

// ---- confirmations

ConfirmationPtr NotificationService::ShowConfirmation(Confirmation confirmation)
{
    const auto& keys = localization_->Keys();
    SheetPopup* sheet = NewSheet();
    // Defaults for the cases below, which change only what differs. These are keys; they become
    // texts when the popup is made.
    QString yes = keys.BUTTON.YES;
    QString no = keys.BUTTON.NO;
    bool isYesFirst = false;
    // Fills the parts of the sheet from keys. An empty key blanks its part without a lookup. Only
    // the question receives the caller's arguments, so a placeholder in a title or message would
    // stay unfilled.
    const auto say = [&](const QString& title, const QString& message, const QString& question,
                         const QString& picture = {}) {
        sheet->SetTitle(title.isEmpty() ? QString() : Text(title));
        sheet->SetMessage(message.isEmpty() ? QString() : Text(message));
        sheet->SetQuestion(question.isEmpty() ? QString() : Text(question, confirmation.args));
        sheet->SetPicture(picture);
    };
    // Both ways of quitting a game and quitting the app share this wording, and put the yes button
    // first.
    const auto quitOrStay = [&] {
        yes = keys.BUTTON.QUIT;
        no = keys.BUTTON.STAY;
        isYesFirst = true;
    };
    const QString camera = QStringLiteral("popups/camera");
    const QString bell = QStringLiteral("popups/notifications");
    const auto& quitGame = keys.DOMINO.QUIT_GAME_POPUP;
    const auto& chat = keys.GLOBAL_CHAT;
    switch (confirmation.type) {
    case ConfirmationType::QuitApp:
        quitOrStay();
        say(keys.QUIT_APP_POPUP.TITLE, {}, keys.QUIT_APP_POPUP.QUESTION);
        break;
    case ConfirmationType::QuitGame:
        quitOrStay();
        say(quitGame.QUIT_GAME, quitGame.LEAVING_A_GAME, quitGame.ARE_YOU_SURE);
        break;
    case ConfirmationType::QuitSinglePlayerGame:
        quitOrStay();
        say(quitGame.QUIT_GAME, quitGame.LEAVING_SINGLEPLAYER_GAME, {});
        break;
    case ConfirmationType::CameraPermissionDenied:
        say(keys.PROFILE.CAMERA_ACCESS, keys.PROFILE.CAMERA_PERMISSION_DENIED, {}, camera);
        break;
    case ConfirmationType::GalleryPermissionDenied:
        say(keys.PROFILE.CAMERA_ACCESS, keys.PROFILE.GALLERY_PERMISSION_DENIED, {}, camera);
        break;
    case ConfirmationType::PushNotificationPermissionDenied:
        say(keys.PROFILE.NOTIFICATIONS_ACCESS, keys.PROFILE.NOTIFICATIONS_PERMISSION_DENIED, {}, bell);
        break;
    case ConfirmationType::HelpshiftPushNotificationPermission:
        say(keys.NOTIFICATION_PERMISSION_POPUP.TITLE, keys.NOTIFICATION_PERMISSION_POPUP.DESCRIPTION, {}, bell);
        break;
    case ConfirmationType::BonusRequestPushNotificationPermission:
        say(keys.BONUS_NOTIFICATIONS.HEADER, keys.BONUS_NOTIFICATIONS.DESCRIPTION, {}, bell);
        break;
    case ConfirmationType::DeleteAccount:
        say(keys.ACCOUNT_DELETION.TITLE, keys.ACCOUNT_DELETION.MESSAGE, keys.ACCOUNT_DELETION.QUESTION);
        break;
    case ConfirmationType::SkipTutorial: say({}, keys.TUTORIAL.SKIP_TUTORIAL, {}); break;
    case ConfirmationType::InAppUpdateReady:
        // Only the yes button is reworded; the other one keeps the default.
        yes = keys.IN_APP_UPDATE.RESTART;
        say({}, keys.IN_APP_UPDATE.DOWNLOAD_READY, {});
        break;
    case ConfirmationType::ReportImage: say({}, keys.REPORT_IMAGE_CONFIRMATION.ARE_YOU_SURE, {}); break;
    case ConfirmationType::DeleteImage: say({}, keys.DElETE_IMAGE_CONFIRMATION.ARE_YOU_SURE, {}); break;
    case ConfirmationType::SetAsAvatar: say({}, keys.SET_AS_AVATAR_CONFIRMATION.ARE_YOU_SURE, {}); break;
    case ConfirmationType::DeleteChat: say(keys.DELETE_CHAT_POPUP.TITLE, keys.DELETE_CHAT_POPUP.DESCRIPTION, {}); break;
    case ConfirmationType::BlockUser:
        // The description goes into the question part because that is the one given the arguments.
        say(keys.BLOCK_CONFIRMATION_POPUP.TITLE, {}, keys.BLOCK_CONFIRMATION_POPUP.DESCRIPTION);
        break;
    case ConfirmationType::Logout:
        // Changes the order of the buttons but keeps the plain yes and no.
        isYesFirst = true;
        say(keys.LOGOUT_POPUP.TITLE, {}, keys.LOGOUT_POPUP.QUESTION);
        break;
    case ConfirmationType::ChangeUsername:
        say(keys.CHANGE_USERNAME_POPUP.TITLE, {}, keys.CHANGE_USERNAME_POPUP.QUESTION);
        break;
    case ConfirmationType::GlobalChatDeleteMessage:
        say(chat.GLOBAL_CHAT_DELETE_MESSAGE_POPUP.TITLE, {}, chat.GLOBAL_CHAT_DELETE_MESSAGE_POPUP.QUESTION);
        break;
    case ConfirmationType::GlobalChatReportMessage:
        say(chat.GLOBAL_CHAT_REPORT_MESSAGE_POPUP.TITLE, {}, chat.GLOBAL_CHAT_REPORT_MESSAGE_POPUP.QUESTION);
        break;
    case ConfirmationType::GlobalChatKickUser:
        say(chat.GLOBAL_CHAT_KICK_USER_POPUP.TITLE, {}, chat.GLOBAL_CHAT_KICK_USER_POPUP.QUESTION);
        break;
    case ConfirmationType::PurchaseFailed:
    case ConfirmationType::IgnorePurchase:
    case ConfirmationType::PurchaseNameChange: Base::Log::Warning(QStringLiteral("Type is not handled")); break;
    }
    // The confirmation is moved away here, so its arguments must have been used before this point,
    // as they are in the switch.
    const auto popup =
        std::make_shared<ConfirmationPopup>(sheet, std::move(confirmation), Text(yes), Text(no), isYesFirst);
    sheet->Own(Base::Disposable([popup] {}));  // the question lives as long as its scroll
    // Tracked before it is shown, so CurrentConfirmationPopup() already knows it and its end is
    // being watched when it appears.
    Track(confirmation_, ConfirmationPtr(popup));
    sheet->Show();
    return popup;
}

void NotificationService::HideConfirmation()
{
    // The member is emptied before Hide(), so the popup no longer counts as current while it
    // closes. When it is destroyed later, Track() finds another value in the member and changes
    // nothing. With no confirmation open, the call does nothing.
    if (const ConfirmationPtr popup = std::exchange(confirmation_, nullptr))
        popup->Hide();
}

// ---- the system's own popups

QString NotificationService::SystemLanguage() const
{
    // These may come before any texts have been loaded.
    const auto stored = scope_.Resolve<Domain::PersistentData::LanguagePersistentRepository>();
    // The stored choice wins; only when it is empty does the two-letter code of the current locale
    // decide.
    const QString language = stored->Data().Language.Value();
    return language.isEmpty() ? localization_->CurrentLocale().LanguageIso2Letter : language;
}

// Takes finished texts and not keys, because two callers use SystemTexts and the third uses
// Text(). The button holds the shared WaysOut and not this service, and reads RestartScene at the
// moment of the tap.
PopupPtr NotificationService::ShowRestartNotice(const QString& title, const QString& message, const QString& button)
{
    SheetPopup* sheet = NewSheet();
    sheet->SetTitle(title);
    sheet->SetMessage(message);
    sheet->EnableDisablerClick(false);
    sheet->AddButton(button, green, [waysOut = waysOut_] { waysOut->RestartScene(); });
    sheet->Show();
    return HandleOf(sheet);
}

PopupPtr NotificationService::ShowFatal()
{
    // This notice has only a title and a button; the message is passed empty.
    const SystemTexts::Notice notice = SystemTexts::Fatal(SystemLanguage());
    return ShowRestartNotice(notice.title, {}, notice.button);
}

PopupPtr NotificationService::ShowNoInternet()
{
    const SystemTexts::Notice notice = SystemTexts::NoInternet(SystemLanguage());
    return ShowRestartNotice(notice.title, notice.message, notice.button);
}

PopupPtr NotificationService::ShowMultipleConnections()
{
    // Unlike the fatal and no-internet notices, this one relies on the localization keys, so it
    // needs the texts to be loaded.
    const auto& keys = localization_->Keys();
    return ShowRestartNotice(Text(keys.MULTIPLE_CONNECTIONS_POPUP.TITLE),
                             Text(keys.MULTIPLE_CONNECTIONS_POPUP.DESCRIPTION), Text(keys.BUTTON.RESTART));
}

PopupPtr NotificationService::ShowForceUpdate(std::function<void()> updateAction)
{
    const SystemTexts::Notice notice = SystemTexts::ForceUpdate(SystemLanguage());
    SheetPopup* sheet = NewSheet();
    sheet->SetTitle(notice.title);
    sheet->SetMessage(notice.message);
    sheet->SetQuestion(notice.subMessage);
    sheet->EnableDisablerClick(false);
    // The tap disables the buttons, so the update is not started twice, but does not hide the
    // sheet: the notice stays until someone hides it through the handle. An empty action is
    // allowed.
    sheet->AddButton(notice.button, green, [sheet, update = std::move(updateAction)] {
        sheet->EnableButtons(false);
        if (update)
            update();
    });
    sheet->Show();
    return HandleOf(sheet);
}

PopupPtr NotificationService::ShowMaintenance(qint64 endsAt)
{
    const auto& keys = localization_->Keys();
    SheetPopup* sheet = NewSheet();
    sheet->SetTitle(Text(keys.MAINTENANCE_POPUP.TITLE));
    sheet->SetMessage(Text(keys.MAINTENANCE_POPUP.DESCRIPTION));
    // Starts with no delay and then ticks each second. The time left is worked out anew from the
    // server time on each tick and not counted down, so a late or lost tick corrects itself. After
    // the end it stays at 0; reaching it does not close the sheet.
    sheet->Own(
        Base::Timer(time_->GetClock(), Base::Milliseconds(0), std::chrono::seconds(1))
            .Select([time = time_, endsAt](qint64) { return std::max<qint64>(0, endsAt - time->GetServerTimeS()); })
            .SafeSubscribe([sheet](qint64 left) {
                // Hours, minutes and seconds with at least two digits: 3725 gives 01:02:05. Hours
                // are not wrapped into days, so 360000 gives 100:00:00.
                sheet->SetQuestion(QStringLiteral("%1:%2:%3")
                                       .arg(left / 3600, 2, 10, QLatin1Char('0'))
                                       .arg(left / 60 % 60, 2, 10, QLatin1Char('0'))
                                       .arg(left % 60, 2, 10, QLatin1Char('0')));
            }));
    sheet->Show();
    return HandleOf(sheet);
}

PopupPtr NotificationService::ShowReconnecting(Base::Observable<int> attempts, int maxAttempts,
                                               Base::Observable<Base::Unit> failedToReconnect,
                                               Base::Observable<Base::Unit> reconnected, std::function<void()> tryAgain)
{
    const auto& errors = localization_->Keys().ERRORS;
    SheetPopup* sheet = NewSheet();
    sheet->SetTitle(Text(errors.CONNECTION_PROBLEM));
    sheet->SetPicture(QStringLiteral("popups/reconnecting"));
    sheet->EnableDisablerClick(false);
    // The number shown is capped, so attempt 6 of at most 5 still reads as 5 of 5. Both texts get
    // the same two arguments. The keys are fetched again on each event, since the handler outlives
    // the local reference above.
    sheet->Own(attempts.SafeSubscribe([this, sheet, maxAttempts](int attempt) {
        Base::Log::Info(QStringLiteral("Reconnecting attempt %1").arg(attempt));
        const QVariantList args = {std::min(attempt, maxAttempts), maxAttempts};
        sheet->SetMessage(Text(localization_->Keys().ERRORS.LATENCY_ISSUES, args));
        sheet->SetQuestion(Text(localization_->Keys().ERRORS.RECONNECT_ATTEMPTS, args));
    }));
    sheet->Own(failedToReconnect.SafeSubscribe([this, sheet, tryAgain = std::move(tryAgain)] {
        Base::Log::Info(QStringLiteral("Failed to reconnect"));
        const auto& keys = localization_->Keys().ERRORS;
        sheet->SetPicture(QStringLiteral("popups/disconnected"));
        sheet->SetMessage(Text(keys.CONNECTION_CANT_BE_RESTORED));
        sheet->SetQuestion(Text(keys.PLEASE_TRY_AGAIN));
        // The failure may be reported more than once; the check keeps a second report from adding
        // a second button.
        if (sheet->buttons().isEmpty())
            sheet->AddButton(Text(keys.TRY_AGAIN), green, tryAgain);
    }));
    // The sheet goes first, and the good news follows as a toast, which waits its turn behind
    // others in the queue.
    sheet->Own(reconnected.SafeSubscribe([this, sheet] {
        sheet->Hide();
        ShowToast(ToastType::Reconnect, ToastClass::Info);
    }));
    sheet->Show();
    return HandleOf(sheet);
}

// The second argument has no effect: the sheet looks the same wherever it was opened from.
PopupPtr NotificationService::ShowPrivacy(std::function<void()> onAccepted, bool)
{
    const auto& keys = localization_->Keys();
    const QString domain = QStringLiteral("https://") + config_->Platform().staticPagesDomain;
    // Fixed when the sheet is made; both links end with this code.
    const QString language = localization_->CurrentLocale().LanguageIso2Letter;
    SheetPopup* sheet = NewSheet();
    sheet->SetTitle(Text(keys.PRIVACY_POPUP.TITLE));
    sheet->SetMessage(Text(keys.PRIVACY_POPUP.WARNING));
    sheet->EnableDisablerClick(false);
    // Makes a handler that keeps its own copy of the address and a share in the URL service. It
    // does not touch the sheet, so reading the documents leaves it open for the answer.
    const auto open = [urls = urls_](const QString& url) { return [urls, url] { urls->OpenUrl(url); }; };
    sheet->AddButton(Text(keys.PRIVACY_POPUP.TERMS_AND_CONDITIONS_LINK), blue,
                     open(domain + QStringLiteral("/terms-of-service/") + language));
    sheet->AddButton(Text(keys.PRIVACY_POPUP.PRIVACY_LINK), blue,
                     open(domain + QStringLiteral("/privacy-policy/") + language));
    // The buttons are disabled before hiding, so a second tap during the closing cannot accept
    // again. The callback comes last and may be empty.
    sheet->AddButton(Text(keys.BUTTON.ACCEPT), green, [sheet, onAccepted = std::move(onAccepted)] {
        sheet->EnableButtons(false);
        sheet->Hide();
        if (onAccepted)
            onAccepted();
    });
    Track(privacy_, HandleOf(sheet));
    sheet->Show();
    return privacy_;
}

// ---- at the table

PopupPtr NotificationService::ShowPlayerTimeout(double timeLeftInMs, double maxTimeInMs,
                                                std::function<void()> returnAction, bool instant)
{
    auto* popup = host_->Create<PlayerTimeoutPopup>(QStringLiteral("TimeoutScroll"), scope_,
                                                    host_->Root().LayerItem(Layer::Popups));
    // The handle kept here is also the one returned, so the caller and CurrentTimeoutPopup() share
    // one object. Tracking comes before Start(), which takes the place of Show() for this popup.
    Track(timeout_, HandleOf(popup));
    popup->Start(timeLeftInMs, maxTimeInMs, std::move(returnAction), instant);
    return timeout_;
}

PopupPtr NotificationService::ShowInactivityPopup()
{
    const auto& keys = localization_->Keys().DOMINO.INACTIVITY_POPUP;
    SheetPopup* sheet = NewSheet();
    sheet->SetTitle(Text(keys.INACTIVITY));
    sheet->SetMessage(Text(keys.TIME_RAN_OUT_MESSAGE));
    sheet->EnableDisablerClick(false);
    // GoHome returns a task that nobody here waits for, hence Forget(). The handler works through
    // the shared WaysOut and needs nothing from this service.
    sheet->AddButton(Text(keys.BACK_TO_HOME), green, [sheet, waysOut = waysOut_] {
        sheet->EnableButtons(false);
        sheet->Hide();
        waysOut->GoHome().Forget();
    });
    Track(inactivity_, HandleOf(sheet));
    sheet->Show();
    return inactivity_;
}

// ---- features

PopupPtr NotificationService::ShowPlayMultiplayerPopup(std::function<void()> onMultiplayerButtonClick)
{
    const auto& keys = localization_->Keys().PLAY_MULTIPLAYER_POPUP;
    SheetPopup* sheet = NewSheet();
    sheet->SetTitle(Text(keys.TITLE));
    sheet->SetMessage(Text(keys.TITLE_2));
    sheet->SetQuestion(Text(keys.DESCRIPTION));
    sheet->AddButton(Text(localization_->Keys().BUTTON.NO), quiet, [sheet] { sheet->Hide(); });
    // Closes first and then calls back, so whatever the callback opens comes after this sheet was
    // told to go. The other button only closes.
    sheet->AddButton(Text(keys.PLAY_MULTIPLAYER), green, [sheet, play = std::move(onMultiplayerButtonClick)] {
        sheet->EnableButtons(false);
        sheet->Hide();
        if (play)
            play();
    });
    sheet->Show();
    return HandleOf(sheet);
}

PopupPtr NotificationService::ShowStampCardPopup()
{
    auto* popup =
        host_->Create<StampCardPopup>(QStringLiteral("StampCardStrip"), scope_, host_->Root().LayerItem(Layer::Popups));
    popup->Show();
    return HandleOf(popup);
}

PopupPtr NotificationService::ShowXpBoosterActivatedPopup(const QString& clientPreviewUrl)
{
    auto* popup = host_->Create<XpBoosterActivatedPopup>(QStringLiteral("XpBoosterShow"), scope_,
                                                         host_->Root().LayerItem(Layer::Popups));
    popup->Show(clientPreviewUrl);
    return HandleOf(popup);
}

PopupPtr NotificationService::ShowContinueSinglePlayerGamePopup(int playersPerTeam, GameModeEnum gameMode,
                                                                int myTeamScore, int matchPoints,
                                                                std::function<void()> onNewGame,
                                                                std::function<void()> onContinue)
{
    const auto& keys = localization_->Keys();
    // Any mode other than Block and Draw is named as All Fives.
    const QString mode = gameMode == GameModeEnum::Block  ? keys.BLOCK
                         : gameMode == GameModeEnum::Draw ? keys.DRAW
                                                          : keys.ALL_FIVES;
    SheetPopup* sheet = NewSheet();
    sheet->SetTitle(Text(keys.CONTINUE_GAME_POPUP.TITLE));
    sheet->SetMessage(Text(keys.CONTINUE_GAME_POPUP.TEXT));
    // For one player per team, Draw, 35 points of 100, this reads as the words for solo and draw
    // followed by 35/100. Any team size other than 1 reads as partners.
    sheet->SetQuestion(QStringLiteral("%1 · %2 · %3/%4")
                           .arg(Text(playersPerTeam == 1 ? keys.GAME_BOARD.SOLO : keys.GAME_BOARD.PARTNERS), Text(mode))
                           .arg(myTeamScore)
                           .arg(matchPoints));
    // The first choice counts; the ground around the scroll means "continue".
    const auto isChosen = std::make_shared<bool>(false);
    // The flag is set before anything else happens, so a second tap returns at once, and the end
    // of the sheet caused by Hide() finds the choice already made. It is shared because each
    // handler holds its own copy of this lambda.
    const auto choose = [isChosen, sheet](const std::function<void()>& choice) {
        if (std::exchange(*isChosen, true))
            return;
        sheet->Hide();
        if (choice)
            choice();
    };
    sheet->AddButton(Text(keys.BUTTON.NEW_GAME), quiet, [choose, onNewGame] { choose(onNewGame); });
    sheet->AddButton(Text(keys.BUTTON.CONTINUE), green, [choose, onContinue] { choose(onContinue); });
    // Covers an end without a button. If new game was tapped, the flag is already true and nothing
    // happens here; if the sheet was closed in another way, it is still false and the game
    // continues.
    sheet->Own(sheet->OnDestroyed().SafeSubscribe([isChosen, onContinue] {
        if (!std::exchange(*isChosen, true) && onContinue)
            onContinue();
    }));
    Track(continueGame_, HandleOf(sheet));
    sheet->Show();
    return continueGame_;
}

PopupPtr NotificationService::ShowPurchaseNameChangePopup(const Domain::GameSetup::Player::SimpleProfile& profile,
                                                          const QString& price, std::function<void()> onBuyNameChanger)
{
    const auto& keys = localization_->Keys();
    SheetPopup* sheet = NewSheet();
    sheet->SetTitle(Text(keys.PURCHASE_NAME_CHANGER_POPUP.TITLE));
    sheet->ShowAvatar(profile);
    // The username is shown as it is, without a lookup.
    sheet->SetMessage(profile.username.currentUsername);
    sheet->SetQuestion(Text(keys.PURCHASE_NAME_CHANGER_POPUP.DESCRIPTION));
    sheet->AddButton(Text(keys.BUTTON.NO), quiet, [sheet] { sheet->Hide(); });
    // The price is the button's label and comes ready to show.
    sheet->AddButton(price, green, [sheet, buy = std::move(onBuyNameChanger)] {
        sheet->EnableButtons(false);
        sheet->Hide();
        if (buy)
            buy();
    });
    sheet->Show();
    return HandleOf(sheet);
}

}  // namespace Norvane::UI::Popups
