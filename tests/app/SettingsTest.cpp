// What the player changes in the settings, with a server that refuses, fails and falls silent.

#include "app/Evening.h"
#include "domain/authentication/IPlayGamesService.h"
#include "domain/authentication/linking/IAccountMergeRepository.h"
#include "domain/config/IConfigRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
#include "domain/notifications/EnablePushNotificationsUseCase.h"
#include "domain/persistentdata/PurchasesPersistentRepository.h"
#include "domain/social/blocklist/IBlockListRepository.h"
#include "domain/support/IHelpshiftSdk.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/settings/BlockListView.h"
#include "screens/settings/ChangePasswordView.h"
#include "screens/settings/ConnectAccountSectionView.h"
#include "screens/settings/DataSectionView.h"
#include "screens/settings/LanguageSectionView.h"
#include "screens/settings/MainMenuView.h"
#include "screens/settings/MainSettingsView.h"
#include "screens/settings/NotificationsSectionView.h"
#include "screens/settings/SettingsPlaces.h"
#include "standin/players/Bonds.h"
#include "standin/players/Password.h"
#include "ui/popups/Toast.h"
#include "ui/widgets/dropdown/DropdownButton.h"

#include <gtest/gtest.h>

namespace Norvane::App {

using namespace UI::Settings;
using Domain::Profile::PrivacySettings;
using Domain::Profile::PushNotificationSettings;
using Standin::TroubleRule;
using UI::Widgets::ToggleExt;

namespace {

struct SettingsTest : testing::Test {
    // Fills in the account before the game is built, so that the game loads these values at its
    // start. Whatever a test sets beforehand stays, except for the fields assigned here, which are
    // overwritten.
    void Open(const Phone& phone = {})
    {
        me.completedTutorials = {QStringLiteral("firstTrainingTutorial")};
        me.settings.lang = QStringLiteral("en");
        me.settings.privacy = PrivacySettings{true, true, true, true};
        game.emplace(evening, Errand(), phone, &me);
        ASSERT_TRUE(game->ComesTo(QStringLiteral("Home"), 1min));
        game->Navigation().GoTo(UI::Lobby::Places::mainSettings).Forget();
        Wait(1s);
        ASSERT_TRUE(Modal<MainSettingsView>());
    }
    void Wait(Base::Milliseconds time)
    {
        // The condition never holds, so the game plays for the whole of the given time, and the
        // false it returns is expected.
        game->PlayUntil([] { return false; }, time);
    }

    // Gives null both when no modal is open and when the topmost one holds another view. That is
    // why the tests can use it to ask whether a certain view is on top.
    template <class View>
    View* Modal()
    {
        const auto modal = game->Navigation().CurrentModalController();
        return modal ? qobject_cast<View*>(modal->GetView()) : nullptr;
    }
    // Looks the section up below the open settings view. The settings must be the topmost modal at
    // that moment, and the reference is good only as long as that view lives.
    template <class Section>
    Section& Of()
    {
        return *Modal<MainSettingsView>()->findChild<Section*>();
    }

    // Adds one rule for the request named by what. With the prefix "answer to " the request still
    // takes effect and only its reply is troubled. The number of uses stays at its default, and
    // the tests count on a rule being spent by one matching request, so that the same step
    // succeeds when it is repeated.
    void Make(TroubleRule::Kind kind, const QString& what, int status = 400, const QString& code = {})
    {
        TroubleRule rule;
        rule.kind = kind;
        rule.what = what;
        rule.status = status;
        rule.code = code;
        evening.backend.trouble.Add(rule);
    }
    QString Error()
    {
        // Read from the localization service on each call, so that the comparison follows the
        // language the game is in.
        return game->scope.Resolve<Domain::Localization::ILocalizationService>()
            ->Localizations()
            .ERRORS.SOMETHING_WRONG;
    }
    // Plays the game until a toast with the general error text is there, for a minute at most. An
    // error toast left from an earlier step would match as well, so leave time between two steps
    // that both expect one.
    bool SaysError()
    {
        const QString error = Error();
        return game->PlayUntil(
            [&] {
                // The toasts are searched anew on each check, because they come and go while the
                // game plays.
                const auto toasts = game->scope.Resolve<UI::QmlHost>()->Root().findChildren<UI::Popups::Toast*>();
                return std::any_of(toasts.begin(), toasts.end(),
                                   [&error](const UI::Popups::Toast* toast) { return toast->message() == error; });
            },
            1min);
    }
    // Waits up to five seconds for a sheet and clicks the button with this index, counted from 0.
    // The second before the click lets the sheet finish opening, and the second after it lets the
    // answer take effect.
    void Answer(int button)
    {
        ASSERT_TRUE(game->PlayUntil([&] { return game->Sheet() != nullptr; }, 5s));
        Wait(1s);
        game->Sheet()->ClickButton(button);
        Wait(1s);
    }

    // The switches and the language are both saved by this request, so one name serves the rules
    // for either.
    const QString update = QStringLiteral("POST /users/profile/update/settings");
    Evening evening;
    // A reference and not a copy: the tests read here what the server holds, without sending a
    // request.
    Standin::Account& me = evening.backend.accounts.Create();
    // Empty until Open, so that a test can change the account first.
    std::optional<Game> game;
};

}  // namespace

// Takes every switch through four kinds of trouble, one switch at a time, then clicks all of them
// together with late answers, and at last closes the settings while a save is being refused. The
// rule throughout is that a switch ends up showing what the account holds.
TEST_F(SettingsTest, SwitchesStandWhereTheServerHasThem)
{
    // Looked at again at the end: saving the other kinds must not write over this one.
    me.settings.pushNotificationsSettings->giftSent = false;  // has no switch
    Open();
    // Turns a member pointer into a reader that looks at the account each time it is called, so
    // that one case can give the value before the click and the value after it.
    const auto push = [this](bool PushNotificationSettings::*kind) {
        return [this, kind] { return (*me.settings.pushNotificationsSettings).*kind; };
    };
    // The comparison with true makes a consent that was never given count as refused, instead of
    // reading an empty optional.
    const auto consent = [this](std::optional<bool> PrivacySettings::*kind) {
        return [this, kind] { return (*me.settings.privacy).*kind == true; };
    };
    auto& data = Of<DataSectionView>();
    auto& notifications = Of<NotificationsSectionView>();
    struct Case {
        ToggleExt& toggle;
        std::function<bool()> atServer;
    };
    // Pairs each switch with the field it must change. The names do not always agree: the offers
    // switch stands for profiling, and the duel switch for gameInviteSent.
    const std::vector<Case> all{
        {*data.marketingToggle(), consent(&PrivacySettings::marketing)},
        {*data.offersToggle(), consent(&PrivacySettings::profiling)},
        {*data.privacyToggle(), consent(&PrivacySettings::termsPrivacy)},
        {*notifications.likesToggle(), push(&PushNotificationSettings::likesReceived)},
        {*notifications.friendRequestsToggle(), push(&PushNotificationSettings::friendRequestSent)},
        {*notifications.privateChatToggle(), push(&PushNotificationSettings::privateChatVoiceMessage)},
        {*notifications.duelPushNotificationToggle(), push(&PushNotificationSettings::gameInviteSent)}};
    struct Way {
        const char* name;
        std::function<void()> prepare;
        // Whether the account changes in spite of the trouble. That is so only where the request
        // arrives and the reply is lost.
        bool isTaken;
    };
    // Four ways with seven switches make 28 rounds. The three ways that leave the account alone
    // come first, so a consent that starts as true stays true through them and turns false only in
    // the last.
    for (const Way& way :
         {Way{"refused", [&] { Make(TroubleRule::Kind::Refuse, update); }, false},
          Way{"failed", [&] { Make(TroubleRule::Kind::Refuse, update, 500); }, false},
          Way{"lost", [&] { Make(TroubleRule::Kind::Drop, update); }, false},
          Way{"answer lost", [&] { Make(TroubleRule::Kind::Drop, QStringLiteral("answer to ") + update); }, true}}) {
        for (std::size_t i = 0; i < all.size(); ++i) {
            SCOPED_TRACE(way.name + std::string(" ") + std::to_string(i));
            const Case& one = all[i];
            const bool before = one.atServer();
            way.prepare();
            one.toggle.Click();
            // isOn tells whether the switch takes clicks, and isChecked tells its position. It
            // stops taking clicks at once and must take them again when the request has settled,
            // which for a lost one can last until the game gives up waiting.
            EXPECT_FALSE(one.toggle.isOn()) << "one change at a time";
            ASSERT_TRUE(game->PlayUntil([&] { return one.toggle.isOn(); }, 2min));
            // With marketing at true, a refused click leaves true on the server and the switch
            // must go back to checked. With a lost answer the server has false, and the switch
            // must show false although no reply ever said so.
            EXPECT_EQ(one.atServer(), way.isTaken ? !before : before);
            EXPECT_EQ(one.toggle.isChecked(), one.atServer());
            Wait(1s);
            if (way.isTaken)
                EXPECT_FALSE(game->Toasts().contains(Error())) << "nothing went wrong for the player";
            else
                EXPECT_TRUE(SaysError());
            // Gives the error toast time to go, or the next round's SaysError could be satisfied
            // by this round's toast.
            Wait(5s);
        }
    }
    // All at once, on a slow line.
    for (const Case& one : all) {
        // Puts the switch to on without a click, so that the click below asks for off whatever the
        // earlier rounds have left.
        one.toggle.SetIsChecked(true);
        // Only the request is named and the rest keeps its defaults. One rule is added for each
        // click, so that each of the seven saves has its own late answer.
        TroubleRule late;
        late.what = QStringLiteral("answer to ") + update;
        evening.backend.trouble.Add(late);
        one.toggle.Click();
    }
    Wait(20s);
    // The saves overlap here. If one of them carried the older state of another switch, or a late
    // answer were applied over a newer click, some switch would be on again.
    for (const Case& one : all) {
        EXPECT_FALSE(one.atServer());
        EXPECT_FALSE(one.toggle.isChecked());
    }
    // Neither kind is among the cases above. One is expected off and the other on, so a save that
    // wrote the same value to all kinds would be noticed in one of them.
    EXPECT_FALSE(me.settings.pushNotificationsSettings->giftSent);
    EXPECT_TRUE(me.settings.pushNotificationsSettings->adminChatMessage);

    Make(TroubleRule::Kind::Refuse, update);
    data.marketingToggle()->Click();
    // The settings close while the save is still under way, so the error has to be shown by
    // something that does not depend on the settings view.
    game->Navigation().CloseAllModals(true);
    EXPECT_TRUE(SaysError()) << "although the settings have been left";
}

// After every choice the texts in use, the menu and the account must name the same language,
// whether the choice was saved, refused or saved without an answer.
TEST_F(SettingsTest, ALanguageHoldsEverywhereOrNowhere)
{
    Open();
    const auto texts = game->scope.Resolve<Domain::Localization::ILocalizationService>();
    auto& menu = *Of<LanguageSectionView>().languageMenu();
    const auto choose = [&](const char* code) {
        menu.ChangeSelectedOption(QString::fromLatin1(code));
        // The key falls while the change is being saved. The check after the wait shows that it
        // has not closed the settings.
        game->PressEscape();  // it waits under the loader
        Wait(1min);
        ASSERT_TRUE(Modal<MainSettingsView>());
        // Compared with the account and not with the chosen code, so that the same steps serve for
        // a choice that fails: after the refused "es" all three must still say "fr".
        EXPECT_EQ(texts->CurrentLocale().LanguageIso2Letter, me.settings.lang);
        EXPECT_EQ(menu.selectedOption(), texts->GetLocalizedLanguageName(me.settings.lang));
    };
    // Escape with the list open may close only the list. That the settings are still there is
    // checked by the first call of choose.
    menu.ShowDropdown();
    game->PressEscape();
    EXPECT_FALSE(menu.isDropdownOpened()) << "the list goes first, and the settings stay";
    choose("fr");
    EXPECT_EQ(me.settings.lang, u"fr");
    Make(TroubleRule::Kind::Refuse, update);
    choose("es");
    EXPECT_EQ(me.settings.lang, u"fr");
    // The server has stored "ar" and only the reply is missing, so going back to "fr" would leave
    // the game and the account in different languages.
    Make(TroubleRule::Kind::Drop, QStringLiteral("answer to ") + update);
    choose("ar");
    EXPECT_EQ(me.settings.lang, u"ar");
}

// Withdraws the consent to the terms, so that leaving raises a question, and has the request
// behind the chosen answer refused. The player is told of the error, stays in the settings, and
// can still leave afterwards.
TEST_F(SettingsTest, WhoHasAcceptedTheTermsGetsOutWithoutALine)
{
    Open();
    Of<DataSectionView>().privacyToggle()->Click();
    // The withdrawal has to be saved before the rule is added, otherwise the refusal would be
    // spent on it and not on the answer to the question.
    Wait(2s);
    game->PressEscape();
    Make(TroubleRule::Kind::Refuse, update, 503);
    Answer(2);
    EXPECT_TRUE(SaysError());
    ASSERT_TRUE(Modal<MainSettingsView>());
    EXPECT_EQ(me.settings.privacy->termsPrivacy, false);
    // The account still has the consent withdrawn, yet going back must now close the settings
    // without another answer to a sheet.
    Modal<MainSettingsView>()->GoBack();
    Wait(1s);
    EXPECT_FALSE(Modal<MainSettingsView>());
}

// Raises the question about deleting three times: it is dismissed, then confirmed but refused by
// the server, then confirmed with the reply lost. Only the last may end the stay in the settings.
TEST_F(SettingsTest, ADeletedAccountIsLeftAndARefusedOneIsNot)
{
    Open();
    const QString request = QStringLiteral("POST /auth/request-account-reset");
    Modal<MainSettingsView>()->DeleteAccount();
    Wait(1s);
    game->PressEscape();
    Wait(1s);
    ASSERT_TRUE(Modal<MainSettingsView>()) << "only the question goes";
    EXPECT_FALSE(game->Sheet());
    Make(TroubleRule::Kind::Refuse, request);
    Modal<MainSettingsView>()->DeleteAccount();
    // The button with index 1 is the one that sends the request, so the refusal has to be in place
    // before it is clicked.
    Answer(1);
    EXPECT_TRUE(SaysError());
    ASSERT_TRUE(Modal<MainSettingsView>());

    // The request takes effect and only its reply is lost. The game must still go to Login, and
    // not treat the silence like the refusal above.
    Make(TroubleRule::Kind::Drop, QStringLiteral("answer to ") + request);
    Modal<MainSettingsView>()->DeleteAccount();
    Answer(1);
    // Pressed while the request is under way, and it must not call off the way to Login.
    game->PressEscape();
    EXPECT_TRUE(game->ComesTo(QStringLiteral("Login"), 2min));
}

// Sends the form with six wrong entries, then a right one that the server fails to handle, then
// the same one again. Each wrong entry must leave the form open with a message at one field only.
TEST_F(SettingsTest, APasswordIsChangedByWhoeverKnowsTheOldOne)
{
    evening.backend.accounts.AddCredential(me, QStringLiteral("email"), QStringLiteral("anna@example.com"));
    // The email sign-in and the password are set before Open, because the settings are expected to
    // offer the password form to such an account as soon as they appear.
    me.authentications = {QStringLiteral("email")};
    me.password = Standin::Password::Hash(QStringLiteral("old secret"));
    Open();
    EXPECT_TRUE(Modal<MainSettingsView>()->shouldShowChangePassword());
    Modal<MainSettingsView>()->NavigateToChangePasswordView();
    Wait(1s);
    auto* form = Modal<ChangePasswordView>();
    ASSERT_TRUE(form);
    // Fills in all three fields each time, so nothing is left over from the round before. It goes
    // on as soon as the form is no longer on top, or after three seconds. The result is dropped
    // because the callers check for themselves whether the form has closed.
    const auto submit = [&](const char* current, const char* next, const char* confirmation) {
        form->currentPasswordInput()->SetText(QString::fromLatin1(current));
        form->passwordInput()->SetText(QString::fromLatin1(next));
        form->confirmPasswordInput()->SetText(QString::fromLatin1(confirmation));
        form->Submit();
        game->PlayUntil([&] { return Modal<ChangePasswordView>() != form; }, 3s);
    };
    struct Case {
        const char *current, *next, *confirmation;
        // The one field that must show a message for this entry.
        UI::Widgets::TextInput& accused;
    };
    // The second entry is wrong twice, for "old" is not the password and "short" is turned down by
    // itself in the fourth, yet only the current password is accused. "Long enough" differs from
    // "long enough" in one capital letter, so the confirmation must match in case too.
    for (const Case& wrong : {Case{"", "long enough", "long enough", *form->currentPasswordInput()},
                              Case{"old", "short", "short", *form->currentPasswordInput()},
                              Case{"old secret", "", "", *form->passwordInput()},
                              Case{"old secret", "short", "short", *form->passwordInput()},
                              Case{"old secret", "long enough", "Long enough", *form->confirmPasswordInput()},
                              Case{"a wild guess", "long enough", "long enough", *form->currentPasswordInput()}}) {
        SCOPED_TRACE(wrong.current + std::string("/") + wrong.next);
        submit(wrong.current, wrong.next, wrong.confirmation);
        // The later rounds go on using form, so the test has to stop here if it has closed.
        ASSERT_EQ(Modal<ChangePasswordView>(), form);
        // The fields are compared by address: the accused one must show its message, and the other
        // two must show none, which also proves that the messages of earlier rounds are gone.
        for (auto* field : {form->currentPasswordInput(), form->passwordInput(), form->confirmPasswordInput()})
            EXPECT_EQ(field->isMessageShown(), field == &wrong.accused);
    }
    // Spent by the first of the two submits. The second sends the same entries through the same
    // form, which must have stayed open.
    Make(TroubleRule::Kind::Refuse, QStringLiteral("POST /users/profile/update"), 503);
    submit("old secret", "long enough", "long enough");
    EXPECT_TRUE(SaysError());
    submit("old secret", "long enough", "long enough");
    EXPECT_FALSE(Modal<ChangePasswordView>());
    // The account keeps a hash, so the new password is matched against it and not compared as
    // text.
    EXPECT_TRUE(Standin::Password::Matches(me.password, QStringLiteral("long enough")));
}

// Starts with two blocked players, lets loading the list fail once and unblocking fail once, and
// then unblocks both with every call made twice.
TEST_F(SettingsTest, BlockedPlayersAreForgivenOnce)
{
    const Standin::Bonds bonds(evening.backend.accounts);
    // Blocks neighbours until there are two: with none or one blocked the next neighbour is added,
    // and from two on the rest are passed over. The account is looked up again by its id because
    // the loop sees it as const.
    for (const auto& [id, account] : evening.backend.accounts.All()) {
        if (account.isNeighbour && bonds.BlockedBy(me).size() < 2)
            bonds.Block(me, *evening.backend.accounts.Find(id), 1);
    }
    Open();
    const QString list = QStringLiteral("/users/actions/block");
    // Null when the list is not on top after two seconds, as with the refused load below.
    const auto open = [&] {
        Modal<MainSettingsView>()->NavigateToBlockListView();
        Wait(2s);
        return Modal<BlockListView>();
    };
    Make(TroubleRule::Kind::Refuse, QStringLiteral("GET ") + list, 500);
    EXPECT_FALSE(open()) << "there is nothing to show";
    auto* view = open();
    ASSERT_TRUE(view);
    const QString first = bonds.BlockedBy(me).front().userId;
    // The refused request must leave both players blocked, so the count checked after it is still
    // 2.
    Make(TroubleRule::Kind::Refuse, QStringLiteral("DELETE ") + list, 503);
    view->UnblockUser(first);
    EXPECT_TRUE(SaysError());
    EXPECT_EQ(bonds.BlockedBy(me).size(), 2U);
    for (int i = 0; i < 2; ++i) {
        // The first of the list is read anew in each round, since the one before has been
        // unblocked. The repeated call comes before the first is settled and must neither fail nor
        // touch the other player: the count goes from 2 to 1 to 0.
        const QString next = bonds.BlockedBy(me).front().userId;
        view->UnblockUser(next);
        view->UnblockUser(next);
        Wait(2s);
    }
    EXPECT_TRUE(bonds.BlockedBy(me).empty());
    EXPECT_TRUE(view->isEmpty());
}

namespace {

/// A device with a sign-in of others, and a backend that believes it but whose answers are lost.
struct Google : Domain::Authentication::IPlayGamesService, Domain::Authentication::Linking::IAccountMergeRepository {
    explicit Google(Standin::Account& account) : player(account) {}
    bool IsAvailable() const override { return true; }
    void LogOut() override {}
    // An empty user is enough here, because MergeAccount looks only at the name in the request.
    Base::Task<PlayGamesUser> GetPlayGamesUser() override { return Base::CompletedTask(PlayGamesUser()); }
    // Fails in every case. isReached decides whether the account was linked before that, so the
    // test can tell a request that got lost from one whose answer got lost. The call is counted
    // first, so the failed ones are in requests as well.
    Base::Task<> MergeAccount(Domain::Authentication::Linking::AccountMergeRequest request) override
    {
        ++requests;
        if (isReached)
            player.authentications.push_back(request.name);
        throw Base::ApplicationException(QStringLiteral("no answer"));
    }
    // The backend's own account, so that a link added here is what the server reports from then
    // on.
    Standin::Account& player;
    bool isReached = false;
    int requests = 0;
};

/// A support desk with two messages for the player.
struct Desk : Domain::Support::IHelpshiftSdk {
    bool IsThere() const override { return true; }
    void Install() override {}
    void SetLanguage(const QString&) override {}
    // Kept to compare with the player named in the metadata that ShowFAQs receives.
    void LogIn(const QString& userId, const QString&) override { visitor = userId; }
    void LogOut() override { visitor = QString(); }
    // Answers at once through the subject, so the count reaches those who have subscribed by then.
    void RequestUnreadMessageCount() override { unread.OnNext(2); }
    void ShowFAQs(const QVariantMap& customMetadata, const QVariantMap& cifs) override
    {
        told = customMetadata;
        fields = cifs;
    }
    void ShowFAQSection(const QString&) override {}
    void RegisterPushToken(const QString&) override {}
    Base::Observable<int> OnUnreadMessageCount() const override { return unread; }

    Base::Subject<int> unread;
    QString visitor;
    QVariantMap told, fields;
};

}  // namespace

// Tries to link twice: the first request never arrives, the second arrives but its answer is lost.
// The link must then be found on the account, with no error shown.
TEST_F(SettingsTest, AnotherSignInIsLinkedOnce)
{
    const auto google = std::make_shared<Google>(me);
    Phone phone;
    // Both interfaces are bound to the same object, so the requests are counted and the account is
    // changed in one place.
    phone.install = [google](Base::Scope& scope) {
        scope.BindInstance<Domain::Authentication::IPlayGamesService>(google);
        scope.BindInstance<Domain::Authentication::Linking::IAccountMergeRepository>(google);
    };
    Open(phone);
    auto& section = Of<ConnectAccountSectionView>();
    ASSERT_EQ(section.availableConnectAccounts(), QStringList{QStringLiteral("google")});
    section.ConnectAccount(QStringLiteral("google"));
    EXPECT_TRUE(SaysError());
    EXPECT_FALSE(section.availableConnectAccounts().isEmpty());
    // Lets the first error toast go, since the last check of the test wants none.
    Wait(10s);
    google->isReached = true;
    // The second call comes while the first is under way and must be ignored. With the earlier
    // failed attempt that makes 2 requests and not 3.
    section.ConnectAccount(QStringLiteral("google"));
    section.ConnectAccount(QStringLiteral("google"));
    Wait(1s);
    EXPECT_EQ(google->requests, 2);
    EXPECT_TRUE(section.availableConnectAccounts().isEmpty());
    EXPECT_FALSE(game->Toasts().contains(Error()));
}

// Works on the lobby's menu with a support desk bound: the unread count, what the desk is told
// about the player, and when the menu and its questions go away.
TEST_F(SettingsTest, HelpIsOfferedWhereThereIsADesk)
{
    const auto desk = std::make_shared<Desk>();
    Phone phone;
    phone.install = [desk](Base::Scope& scope) { scope.BindInstance<Domain::Support::IHelpshiftSdk>(desk); };
    Open(phone);
    game->Navigation().CloseAllModals(true);
    const auto purchases = game->Get<Domain::PersistentData::PurchasesPersistentRepository>();
    // Written straight into the repository, so that the metadata has purchases to report. The two
    // entries are expected as one text with a line break between them.
    purchases->Data().Completed = std::vector<QString>{QStringLiteral("first"), QStringLiteral("second")};
    auto& menu = *game->scope.Resolve<UI::QmlHost>()->Root().findChild<MainMenuView*>();
    EXPECT_TRUE(menu.hasSupportDesk());
    EXPECT_EQ(menu.helpshiftUnreadMessages(), 2);
    // The desk must still open when this request is refused, for a failed registration is no
    // reason to withhold help.
    Make(TroubleRule::Kind::Refuse, QStringLiteral("POST /users/device/register"), 503);
    menu.ShowFAQ();
    EXPECT_TRUE(desk->told.isEmpty()) << "first it learns where the player is called";
    Wait(1s);
    EXPECT_EQ(desk->told.value(QStringLiteral("user_profile_id")).toString(), desk->visitor);
    // Every entry of the metadata needs its counterpart among the typed fields, hence the equal
    // sizes.
    EXPECT_EQ(desk->fields.size(), desk->told.size());
    EXPECT_EQ(desk->fields.value(QStringLiteral("transactions_purchased")).toMap(),
              (QVariantMap{{QStringLiteral("type"), QStringLiteral("multiline")},
                           {QStringLiteral("value"), QStringLiteral("first\nsecond")}}));

    auto& opener = *menu.findChild<UI::Widgets::DropdownButton*>();
    opener.ShowOrHide();
    Wait(1s);
    // Escape must be used up by closing the menu. If it went further it could raise the question
    // about quitting, which is why the sheet is checked too.
    game->PressEscape();
    Wait(1s);
    EXPECT_FALSE(opener.isOpened() || game->Sheet()) << "nobody wanted to quit";

    // A question ends with its screen.
    menu.AskToLogOut();
    Wait(1s);
    EXPECT_TRUE(game->Sheet());
    // A match starts while the question is still open, and the sheet must not follow the player
    // onto the board.
    game->Begin({QStringLiteral("draw"), 2, 50});
    ASSERT_TRUE(game->ComesTo(QStringLiteral("SinglePlayerDomino"), 10s));
    Wait(2s);
    EXPECT_FALSE(game->Sheet());
}

}  // namespace Norvane::App
