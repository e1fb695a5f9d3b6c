// Goes through the whole game as a player of some months, and saves a picture of every screen and popup that has a
// route. New screens join in by themselves; one that must be told something finds it in `Told`, and one that only a
// match leads to is passed on the way.

#include "app/Evening.h"
#include "composition/Feature.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/chat/IGlobalChatService.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "domain/persistentdata/OnboardingPersistentRepository.h"
#include "domain/profile/ProfileModel.h"
#include "domain/tournaments/ITournamentsRepository.h"
#include "screens/authentication/AuthenticationPlaces.h"
#include "screens/bonuses/AdminBonusView.h"
#include "screens/bonuses/StampCardStorePopupView.h"
#include "screens/bonuses/VideoBonusView.h"
#include "screens/gallery/GalleryPlaces.h"
#include "screens/leaderboards/LeaderboardsView.h"
#include "screens/match/LevelUpAnimation.h"
#include "screens/notifications/TopBarNotification.h"
#include "screens/profile/ProfilePlaces.h"
#include "screens/social/SocialView.h"
#include "screens/store/ProductsView.h"
#include "screens/tournaments/TournamentPlaces.h"
#include "screens/tutorial/TutorialPlaces.h"
#include "standin/chat/Letters.h"
#include "standin/players/Bonds.h"
#include "standin/players/Kept.h"
#include "support/Camera.h"
#include "support/SignInSdks.h"
#include "ui/popups/Toast.h"
#include "ui/widgets/chests/MiniGameView.h"
#include "ui/widgets/scroll/ScrollRectEx.h"
#include "ui/widgets/tabs/TabSelector.h"

#include <QCommandLineParser>
#include <QGuiApplication>

#include <cstdio>

using namespace Norvane;
using namespace std::chrono_literals;

namespace {

namespace Lobby = UI::Lobby::Places;

// One place to visit. path is what NavigateTo takes, and name is both the title of the pictures
// and what the screen option is compared with. A route a/b of MainScene gets the name b, and the
// path *#a/b if it is modal or MainScene:a/b if it is not. See tells popups from screens by that
// leading star.
struct Stop {
    QString path;
    QString name;
};

/// The first of those who live in the stand-in.
const Standin::Account& Neighbour(const Standin::Backend& backend)
{
    // Needs at least one neighbour among the accounts. The same one comes back each time as long
    // as the accounts stay as they are, and Block and Befriend both pass over this first one, so
    // he remains a stranger to the player.
    const auto& all = backend.accounts.All();
    return std::find_if(all.begin(), all.end(), [](const auto& entry) { return entry.second.isNeighbour; })->second;
}

/// The content server paints a photo of any name.
UI::Gallery::GalleryViewPayload Photos(const QString& ownerId)
{
    UI::Gallery::GalleryViewPayload payload{{}, ownerId, false, 2};
    for (int i = 0; i < 7; ++i) {
        // The picture with i = 2 is holiday2.jpg, its small form is small-holiday2.jpg and its
        // number is 6.
        const QString file = QStringLiteral("holiday%1.jpg").arg(i);
        payload.images.push_back(std::make_shared<Domain::Gallery::GalleryImage>(
            Domain::Gallery::GalleryImage{file, 0, file, QStringLiteral("small-") + file, 3 * i, false}));
    }
    return payload;
}

/// What the first tutorial brings.
Domain::GameSetup::Game::MatchSummaryViewPayload Learnt(const QString& playerId)
{
    Domain::GameSetup::Game::MatchSummaryViewPayload payload;
    payload.myId = playerId;
    payload.xp.level = 1;
    payload.xp.nextLevelAt = 10;
    payload.isWinner = payload.isTutorial = true;
    payload.rewards = {{QStringLiteral("1"), {1, 1000}}};
    // gameResult is empty until emplace() makes one; the player's own statistics are the only ones
    // in it.
    payload.gameResult.emplace().gameSummary.playerStats = {{playerId, {10, 10, 25}}};
    return payload;
}

// The name is fixed here while the id comes from the caller, so the two need not belong to the
// same account.
Domain::Profile::SendDonationsViewPayload Carmen(const QString& id)
{
    Domain::Profile::SendDonationsViewPayload payload;
    payload.simpleProfile.id = id;
    payload.simpleProfile.username.currentUsername = QStringLiteral("Carmen_v");
    return payload;
}

/// What a screen is told when it is opened here.
std::any Told(const QString& path, const QString& playerId, const QString& neighbourId)
{
    const QString tournament = QStringLiteral("4100-harbour-sprint");
    // std::any keeps the exact type it is given, so an entry must have the very type its screen
    // asks for: 1250 goes in as an int, the tournament's id as a QString. The map is built anew on
    // each call because some entries depend on the two ids.
    const std::map<QString, std::any> told{
        {Lobby::notEnoughCoins.Path(), 1250},
        {Lobby::store.Path(), Domain::Store::StorePayload()},
        {Lobby::vipPopup.Path(), Domain::Store::VipPopupPayload()},
        {Lobby::bonuses.Path(), Domain::Bonuses::BonusesPayload()},
        {Lobby::events.Path(), Domain::Tournaments::EventsViewPayload()},
        {Lobby::tournament.Path(), Domain::Tournaments::TournamentViewPayload{tournament}},
        {UI::Tournaments::Places::rules.Path(), tournament},
        {UI::Tutorial::Places::tutorialMatchSummary.Path(), Learnt(playerId)},
        {UI::Profile::Places::myProfile.Path(), UI::Profile::NavigateToProfileData{playerId}},
        {UI::Profile::Places::othersProfile.Path(), UI::Profile::NavigateToProfileData{neighbourId}},
        {UI::Gallery::Places::gallery.Path(), Photos(neighbourId)},
        {Lobby::sendDonations.Path(), Carmen(neighbourId)},
        {UI::Authentication::Places::emailNewPassword.Path(),
         UI::Authentication::NewPasswordPayload{QStringLiteral("token")}},
    };
    const auto found = told.find(path);
    // A screen without an entry gets an empty any, which is how new routes can join in without a
    // change here.
    return found == told.end() ? std::any() : found->second;
}

/// All that can be seen of a kind, the uppermost last.
template <class Item>
std::vector<Item*> Seen(const QQuickItem* place)
{
    // Goes down depth first: an item comes before those inside it, and siblings keep the order of
    // childItems. A hidden child is skipped with all that it holds, even if those items count
    // themselves as shown. place itself is not looked at.
    std::vector<Item*> found;
    for (QQuickItem* child : place->childItems()) {
        if (!child->isVisible())
            continue;
        if (auto* item = qobject_cast<Item*>(child))
            found.push_back(item);
        const std::vector<Item*> within = Seen<Item>(child);
        found.insert(found.end(), within.begin(), within.end());
    }
    return found;
}

// Reads the routes that the game itself registers, which is why a new screen needs no entry here.
// Routes whose view has no QML are left out, as there would be nothing to see.
std::vector<Stop> StopsOf(const QString& sceneName)
{
    std::vector<Stop> stops;
    for (const auto& scene : Composition::AllRoutes()) {
        for (const auto& route : scene.routes) {
            if (scene.name != sceneName || !UI::QmlHost::Has(route.view))
                continue;
            stops.push_back(
                {route.isModal ? QStringLiteral("*#") + route.path : scene.name + QLatin1Char(':') + route.path,
                 route.path.section(QLatin1Char('/'), -1)});
        }
    }
    return stops;
}

// The account is made inside the backend and returned by reference, so later changes through it
// are changes to what the backend serves. It must not outlive the backend.
Standin::Account& Seasoned(Standin::Backend& backend, const QString& language)
{
    Standin::Account& account = backend.accounts.Create();
    // The numbers have to agree with each other: both levels say 24, and the experience lies
    // between the two bounds. 3150 of the 6000 points between them are earned, so a bar would
    // stand just over half.
    account.xp.level = account.profile.level = 24;
    account.xp.previousLevelAt = 20000;
    account.xp.currentXp = 23150;
    account.xp.nextLevelAt = 26000;
    account.claimedLevel = 24;
    account.wallet = {1284350, 42};
    account.settings.lang = language;
    account.completedTutorials = {QStringLiteral("firstTrainingTutorial")};
    account.authentications = {QStringLiteral("email")};
    return account;
}

/// Those with whom he has fallen out; his friends are others.
void Block(Standin::Backend& backend, Standin::Account& account)
{
    const Standin::Bonds bonds(backend.accounts);
    int neighbours = 0;
    for (const auto& [id, other] : backend.accounts.All()) {
        // The count goes up for neighbours alone, because && stops before ++ for the others. That
        // picks the 15th, 16th and 17th. Befriend takes the 2nd to the 13th, so nobody is both
        // friend and blocked; keep the two ranges apart when changing either.
        if (other.isNeighbour && ++neighbours > 14 && neighbours < 18)
            bonds.Block(account, *backend.accounts.Find(id), backend.NowSeconds());
    }
}

// Makes twelve friends, the 2nd to the 13th neighbour. SeeFriends calls it after the general walk,
// so the screens pictured there still show the player without them.
void Befriend(Standin::Backend& backend, Standin::Account& account)
{
    const Standin::Bonds bonds(backend.accounts);
    int friends = 0;
    for (const auto& [id, other] : backend.accounts.All()) {
        if (other.isNeighbour && ++friends > 1 && friends < 14)
            bonds.Set(account, *backend.accounts.Find(id), {id, Domain::Profile::FriendRequestStatus::Accepted});
    }
}

/// Tells him of everything that players are told, the oldest first.
void Notify(Standin::Backend& backend, Standin::Account& account)
{
    // Wraps one item the way gift news carries it: productV5, then item, then id, type and a
    // single amount. The name of the amount differs by type: lifeTime for vip, here 30 days in
    // seconds or 2592000, and amount for chipPack.
    const auto gift = [](const char* type, const char* member, int amount) {
        const Base::Json item{{"id", type}, {"type", type}, {member, amount}};
        return Base::JsonValue(Base::Json{{"productV5", {{"item", item}}}});
    };
    const std::vector<std::pair<QString, Base::JsonValue>> news = {
        {QStringLiteral("GiftPackageSent"), {}},
        {QStringLiteral("FriendRequestAccepted"), {}},
        {QStringLiteral("GiftPackageRecieved"), gift("vip", "lifeTime", 30 * 24 * 60 * 60)},
        {QStringLiteral("GiftPackageRecieved"), gift("chipPack", "amount", 25000)},
        {QStringLiteral("CashbackRewardAvailable"), {}},
        {QStringLiteral("LikeRecieved"), {}},
        {QStringLiteral("FriendRequestSent"), {}},
    };
    auto sender = backend.accounts.All().begin();
    for (const auto& [type, params] : news) {
        // Steps on before it looks, so the very first account is never a sender and each piece of
        // news comes from another neighbour. The walk needs seven neighbours after that first
        // account, one for each entry, the house's included.
        do
            ++sender;
        while (!sender->second.isNeighbour);
        // News from the house has no player behind it, so the sender is null.
        const bool isFromHouse = type == u"CashbackRewardAvailable";
        backend.inbox.Notify(account, type, isFromHouse ? nullptr : &sender->second, params, backend.NowSeconds());
    }
}

// Walks a signed-in player through the game. Go first opens the registered routes one by one
// through See, then runs the parts that need a story: deeds are reported straight to the backend
// and the screens that react to them are pictured. Those parts change the account, so they come
// after the plain walk. Pictures go through Take, which drops those that were not asked for.
class Tour {
public:
    // Seasoned runs while evening_ is ready and game_ is not yet built, so the game starts with
    // this account already in place. The phone and the account are given the same language.
    Tour(const App::Phone& phone, const QString& folder, const QString& only)
        : account_(Seasoned(evening_.backend, phone.language)),
          game_(evening_, {}, phone, &account_),
          camera_(game_.window, folder),
          only_(only)
    {
    }

    void Go()
    {
        game_.PlayUntil([] { return false; }, 100ms);
        Take(QStringLiteral("splash"));
        // The outcome of the waits is not looked at here: a screen that fails to come costs its
        // pictures, and the tour goes on.
        game_.ComesTo(QStringLiteral("Home"), 1min);
        KnowHowThingsWork();
        // Blocking is done before the walk, so that the screens opened by it already know of the
        // blocked players.
        Block(evening_.backend, account_);
        game_.PlayUntil([] { return false; }, 3s);
        for (const Stop& stop : StopsOf(QStringLiteral("MainScene"))) {
            if (!HoldsOthers(stop) && !IsPassedInMatch(stop))
                See(stop);
        }
        SeeChallenges();
        SeeTournaments();
        SeeFriends();
        SeeBanners();
        SeeReveals();
        PassThroughMatch(true);
        PassThroughMatch(false);
        // These scenes lie outside MainScene and come last, when nothing more is needed from Home
        // or a table.
        for (const QString& scene : {QStringLiteral("AuthenticationScene"), QStringLiteral("MaintenanceScene")}) {
            for (const Stop& stop : StopsOf(scene))
                See(stop);
        }
    }

private:
    static bool HoldsOthers(const Stop& stop) { return stop.name == u"Main" || stop.name == u"Metagame"; }
    static bool IsPassedInMatch(const Stop& stop)
    {
        // Looks for a part of the path, so the routes beneath these two are left out as well.
        // PassThroughMatch reaches them with a real match behind them.
        return stop.path.contains(u"Main/Game") || stop.path.contains(u"SinglePlayerGame");
    }
    bool IsWanted(const QString& name) const
    {
        // No name given means that everything is wanted. Otherwise the whole name must agree,
        // upper and lower case aside: home finds Home, but hom finds nothing.
        return only_.isEmpty() || name.compare(only_, Qt::CaseInsensitive) == 0;
    }

    /// Nothing has to be explained to him first.
    void KnowHowThingsWork()
    {
        // The list holds pointers, so the loop writes into the repository's own data and not into
        // a copy.
        auto& done = game_.Get<Domain::PersistentData::OnboardingPersistentRepository>()->Data();
        for (auto* explanation : {&done.IsLikeTutorialDone, &done.IsDuelTutorialDone, &done.IsCashbackTutorialDone,
                                  &done.IsStampCardTutorialDone})
            *explanation = true;
    }

    void See(const Stop& stop)
    {
        if (!IsWanted(stop.name))
            return;
        UI::Navigation::NavigationService& navigation = game_.Navigation();
        // Popups left by the stop before, or opened by the game meanwhile, would lie over this
        // one.
        navigation.CloseAllModals(true);
        const bool isModal = stop.path.startsWith(QLatin1Char('*'));
        // Popups are shown over Home, so the player goes back there if the last stop was another
        // screen.
        if (isModal && game_.Screen() != u"Home")
            navigation.GoTo(Lobby::home).Forget();
        if (stop.path == Lobby::adminBonus.Path()) {  // for so many wins the house gives something
            for (int win = 0; win < 10; ++win)
                evening_.backend.deeds.OnNext({account_, Standin::Deed::Kind::WinGame, 1, {}, {}});
        }
        if (stop.path == Lobby::inbox.Path())
            Notify(evening_.backend, account_);
        // The two chats need something that exists at this moment, so it is looked up just for
        // them; the branches not taken are not run. Other stops are served by Told.
        const std::any told = stop.path == Lobby::globalChat.Path() ? BusiestTopic()
                              : stop.path == Lobby::privateChat.Path()
                                  ? LongestTalk()
                                  : Told(stop.path, account_.id, Neighbour(evening_.backend).id);
        // The navigation is not waited for. The three seconds played next give it time to load and
        // finish moving.
        navigation.NavigateTo(stop.path, told).Forget();
        game_.PlayUntil([] { return false; }, 3s);
        SeeWhole(stop.name);
        if (stop.path == Lobby::adminBonus.Path()) {  // it would come back until he takes it
            if (const auto modal = navigation.CurrentModalController())
                qobject_cast<UI::Bonuses::AdminBonusView*>(modal->GetView())->Collect(nullptr, nullptr);
            game_.PlayUntil([] { return false; }, 5s);
        }
        // A popup is closed at once, while a screen stays until the next stop replaces it.
        if (isModal)
            navigation.CloseAllModals(true);
    }

    /// Every tab, each from its begin to its end.
    void SeeWhole(const QString& name)
    {
        SeeLength(name);
        // Asked for after the first picture, when the view has had time to build its tabs. If
        // several strips are in sight the first one found is used, which is the outermost when one
        // lies inside another.
        const auto strips = Seen<UI::Widgets::TabSelector>(&Opened());
        if (strips.empty())
            return;
        UI::Widgets::TabSelector& strip = *strips.front();
        const int first = strip.selectedTab();
        for (int tab = 0; tab < strip.tabs().size(); ++tab) {
            // The tab that was open at the start has its pictures already. With three tabs and the
            // second open, the walk goes to the first and then the third. Hidden tabs cannot be
            // chosen by a player and are skipped.
            if (tab == first || strip.hiddenTabs().contains(tab))
                continue;
            strip.SelectTab(tab);
            game_.PlayUntil([] { return false; }, 3s);
            SeeLength(name);
        }
    }
    void SeeLength(const QString& name)
    {
        LetNewsPass();
        Take(name);
        for (auto* page : Seen<UI::Widgets::ScrollRectEx>(&Opened())) {
            // A page that overflows by less than a fifth would give nearly the same picture twice.
            // At a height of 800, content of 900 is passed over and content of 1000 is scrolled.
            if (!page->vertical() || page->contentHeight() < 1.2 * page->height())
                continue;
            // Zero is the lower end. One page is enough: the return below ends the search, so
            // further lists in the same view stay as they are.
            page->SetVerticalNormalizedPosition(0);
            game_.PlayUntil([] { return false; }, 1s);
            Take(name);
            return;
        }
    }
    /// The popup, or else the screen.
    const QQuickItem& Opened()
    {
        // A popup comes first when there is one. The view belongs to its controller, so callers
        // ask again after moving on and do not keep the reference.
        const auto modal = game_.Navigation().CurrentModalController();
        return *(modal ? modal : game_.Navigation().CurrentViewController())->GetView();
    }
    /// It would cover what is to be seen.
    void LetNewsPass()
    {
        // Banners and toasts are looked for in the whole window, as they need not lie inside the
        // opened view. After 20 seconds the picture is taken even if one is still there.
        game_.PlayUntil(
            [this] {
                const QQuickItem* all = game_.window.contentItem();
                return Seen<UI::Notifications::TopBarNotification>(all).empty() && Seen<UI::Popups::Toast>(all).empty();
            },
            20s);
    }

    std::any BusiestTopic()
    {
        const auto& topics = game_.Get<Domain::Chat::IGlobalChatService>()->Conversations();
        // The topic with the most messages wins, and the first of them on a tie. There must be at
        // least one conversation.
        const auto busiest = std::max_element(topics.begin(), topics.end(), [](const auto& one, const auto& other) {
            return one->Value().messagesCount < other->Value().messagesCount;
        });
        return Domain::Chat::GlobalChatViewPayload{(*busiest)->Value().id.ToString()};
    }

    /// Rewards to be taken, and when nothing is left; then who is the richest.
    void SeeChallenges()
    {
        // These parts are long, so each asks at its start whether its pictures are wanted and does
        // not leave it to Take alone.
        if (!IsWanted(QStringLiteral("Rewards")))
            return;
        const auto see = [this] {
            game_.PlayUntil([] { return false; }, 3s);
            Take(QStringLiteral("Rewards"));
        };
        using Kind = Standin::Deed::Kind;
        // Twelve deeds, four kinds in three modes, each with an amount of 800. They reach the
        // backend without a match being played, and they must be in before the challenges are
        // opened.
        for (const Kind kind : {Kind::PlayGame, Kind::WinGame, Kind::WinChips, Kind::SendGift}) {
            for (const char* mode : {"draw", "block", "all_fives"})
                evening_.backend.deeds.OnNext({account_, kind, 800, QString::fromLatin1(mode), {}});
        }
        game_.Navigation().CloseAllModals(true);
        game_.Navigation().GoTo(Lobby::challenges).Forget();
        see();
        const auto challenges = game_.Get<Domain::Challenges::IChallengesRepository>();
        const auto daily = challenges->GetDailyChallenges(false).Latest();
        // Goes through the list as it was before the claims. Claims are sent without waiting for
        // them; the three seconds in see() let the answers arrive.
        for (const auto& challenge : *daily)
            challenges->ClaimChallenge(challenge.id, challenge.categoryId).Forget();
        see();
        game_.Navigation().GoTo(Lobby::leaderboards).Forget();
        game_.PlayUntil([] { return false; }, 1s);
        // The second tab. The second played before it lets the new view come up, since ViewOf
        // needs it to be there.
        game_.ViewOf<UI::Leaderboards::LeaderboardsView>().tabs()->SelectTab(1);
        see();
    }

    /// Those to come, those that run and those that are over; then what matches have changed, and the prize.
    void SeeTournaments()
    {
        if (!IsWanted(QStringLiteral("Tournaments")))
            return;
        const auto see = [this](Base::Milliseconds time) {
            game_.PlayUntil([] { return false; }, time);
            Take(QStringLiteral("Tournaments"));
        };
        game_.Navigation().CloseAllModals(true);
        const auto tournaments = game_.Get<Domain::Tournaments::ITournamentsRepository>();
        const auto all = tournaments->GetAllTournaments();
        // Result() is read once the answer is in, so the game has to be played until then.
        game_.PlayUntil([&all] { return all.IsCompleted(); }, 10s);
        for (const auto& tournament : all.Result()) {
            game_.Navigation().GoTo(Lobby::tournament, {tournament.id}).Forget();
            see(3s);
        }
        const auto pass = [this](Base::Milliseconds time) {
            // Moves the device's clock without playing the time in between: 30min adds 1800000
            // milliseconds at once.
            evening_.clock->SetDeviceTimeMs(evening_.clock->DeviceTimeMs() + time.count());
        };
        pass(30min);  // the others have won some points meanwhile
        const QString id = all.Result().front().id;
        // No match is played here, so the tournament is written into the current match by hand,
        // for the summary to refer to.
        game_.Get<Domain::GameSettings::CurrentMatch>()->tournamentId = id;
        using Kind = Standin::Deed::Kind;
        const auto play = [this, &id](Kind kind) {
            evening_.backend.deeds.OnNext({account_, kind, 1, QStringLiteral("draw"), id});
        };
        play(Kind::BeginGame);
        // Two rounds: two wins, then two games merely played. The standings are fetched before the
        // deeds and the summary is opened after them, so there is a before and an after to
        // compare.
        for (const Kind outcome : {Kind::WinGame, Kind::PlayGame}) {
            tournaments->GetTournamentLeaderboard(id).Forget();
            game_.PlayUntil([] { return false; }, 1s);
            play(outcome);
            play(outcome);
            game_.Navigation().GoTo(Games::Match::Places::tournamentSummary).Forget();
            // Two pictures of one summary, 2 and 7 seconds after it was opened, to show it on the
            // way and at rest.
            see(2s);
            see(5s);
            // Leaves the summary, so that the next round opens it anew.
            game_.Navigation().GoTo(Lobby::events, {}).Forget();
            game_.PlayUntil([] { return false; }, 1s);
        }
        for (int win = 0; win < 6; ++win)
            play(Kind::WinGame);
        // The last wins are in before the clock is moved on, and the prizes are asked for after
        // it.
        pass(1h);
        tournaments->FetchTournamentsRewards().Forget();
        see(3s);
    }

    std::any LongestTalk()
    {
        // Reads the backend's own store of letters. The result is kept in a local copy, so the
        // iterator found below stays good.
        const auto letters =
            Standin::Kept<std::vector<Standin::Correspondence>>(evening_.backend.accounts, QStringLiteral("letters"))
                .Of(account_);
        const auto longest = std::max_element(letters.begin(), letters.end(), [](const auto& one, const auto& other) {
            return one.letters.size() < other.letters.size();
        });
        // The correspondence is searched by length and yields the other's id; the chat is also
        // told his name, so that is looked up here. At least one correspondence must exist.
        const QString name = evening_.backend.Player(longest->otherId).profile.username.currentUsername;
        return Domain::Chat::PrivateChatViewPayload{Domain::Core::UserId(longest->otherId), name, true};
    }

    void SeeFriends()
    {
        if (!IsWanted(QStringLiteral("Friends")))
            return;
        Befriend(evening_.backend, account_);
        game_.Navigation().CloseAllModals(true);
        game_.Navigation().GoTo(Lobby::social).Forget();
        game_.PlayUntil([] { return false; }, 1s);
        game_.ViewOf<UI::Social::SocialView>().tabSelector()->SelectTab(UI::Social::SocialView::Friends);
        game_.PlayUntil([] { return false; }, 3s);
        Take(QStringLiteral("Friends"));
        const Standin::Bonds bonds(evening_.backend.accounts);
        // Befriend has just run, so there is an accepted friend to take.
        const QString id = bonds.With(account_, Domain::Profile::FriendRequestStatus::Accepted).front();
        game_.Navigation().GoTo(UI::Profile::Places::othersProfile, {id}).Forget();
        game_.PlayUntil([] { return false; }, 3s);
        Take(QStringLiteral("Friends"));
        // He has had enough of the player: his profile says so, and closes.
        bonds.Block(*evening_.backend.accounts.Find(id), account_, evening_.backend.NowSeconds());
        // The profile is closed and opened again, so that it is asked for after the block and not
        // before it.
        game_.Navigation().CloseAllModals(true);
        game_.Navigation().GoTo(UI::Profile::Places::othersProfile, {id}).Forget();
        // Half the usual wait: the notice has to be caught before the profile closes by itself.
        game_.PlayUntil([] { return false; }, 1500ms);
        Take(QStringLiteral("Friends"));
        game_.Navigation().CloseAllModals(true);
    }

    /// What comes down by itself, one after the other.
    void SeeBanners()
    {
        if (!IsWanted(QStringLiteral("Banners")))
            return;
        game_.Navigation().CloseAllModals(true);
        game_.Navigation().GoTo(Lobby::home).Forget();
        game_.PlayUntil([] { return false; }, 10s);
        Notify(evening_.backend, account_);
        // A turn lasts 5.5 seconds: one for the banner to come down, then the picture, then 4.5
        // for it to make way for the next.
        for (int banner = 0; banner < 5; ++banner) {
            game_.PlayUntil([] { return false; }, 1s);
            Take(QStringLiteral("Banners"));
            game_.PlayUntil([] { return false; }, 4500ms);
        }
        const auto duel = evening_.backend.configuration.Duel();
        // A room for two with the player in it, from which the invitation comes as a banner too.
        evening_.backend.rooms.Make(duel, {}, {Neighbour(evening_.backend).id, account_.id})->InviteAll();
        game_.PlayUntil([] { return false; }, 1s);
        Take(QStringLiteral("Banners"));
        // Lets the invitation go away before the next part begins.
        game_.PlayUntil([] { return false; }, 6s);
    }

    bool CanPlayTile()
    {
        const std::vector<Games::Tessellar::Tile*>& mine = game_.Table().seats.MyTiles().Tiles();
        // A tile counts if it can be touched and has at least one move. moves is tested before it
        // is read, as it may not be set.
        return std::any_of(mine.begin(), mine.end(),
                           [](const auto* tile) { return tile->collides && tile->moves && !tile->moves->empty(); });
    }

    /// What a chest, a full stamp card and a purchase bring.
    void SeeReveals()
    {
        const QString name = QStringLiteral("Reveals");
        if (!IsWanted(name))
            return;
        const auto see = [&](Base::Milliseconds time) {
            game_.PlayUntil([] { return false; }, time);
            Take(name);
        };
        const auto openChest = [&] {
            see(2s);
            // The chests are looked for in the whole window, since they may lie outside the opened
            // view. With none in sight nothing is chosen, yet the pictures are still taken.
            for (auto* chests : Seen<UI::Widgets::MiniGameView>(game_.window.contentItem()))
                chests->Choose(1);
            see(2200ms);
            see(1500ms);
            // Gives the reveal time to end, so that what follows is not done beneath it.
            game_.PlayUntil([] { return false; }, 10s);
        };
        game_.Navigation().GoTo(Lobby::bonuses).Forget();
        game_.PlayUntil([] { return false; }, 3s);
        // Act sets off the bonus whose chests openChest then deals with.
        for (auto* panel : Seen<UI::Bonuses::VideoBonusView>(&Opened()))
            panel->Act();
        openChest();
        game_.Navigation().CloseAllModals(true);

        // Five purchases fill the card. They are reported before the store is opened, so that the
        // card is there to be collected.
        for (int purchase = 0; purchase < 5; ++purchase)
            evening_.backend.deeds.OnNext({account_, Standin::Deed::Kind::BuyItem, 1, {}, {}});
        game_.Navigation().GoTo(Lobby::store).Forget();
        see(6s);
        for (auto* card : Seen<UI::Bonuses::StampCardStorePopupView>(&Opened()))
            card->Collect();
        openChest();
        // Comes after the chest, when the store is in front again.
        for (auto* products : Seen<UI::Store::ProductsView>(&Opened()))
            products->Buy(QStringLiteral("chips-1"));
        see(2500ms);
        // Plays the purchase out before the popups are closed over it.
        game_.PlayUntil([] { return false; }, 8s);
        game_.Navigation().CloseAllModals(true);
    }

    void SeeBannersAtTable()
    {
        // The first neighbour again, neither friend nor blocked, so that a friend request from him
        // makes sense.
        const Standin::Account& neighbour = Neighbour(evening_.backend);
        evening_.backend.inbox.Notify(account_, QStringLiteral("FriendRequestSent"), &neighbour, {},
                                      evening_.backend.NowSeconds());
        game_.PlayUntil([] { return false; }, 1s);
        Take(QStringLiteral("Domino"));
        // The request has to be gone before the invitation arrives, or one would hide the other.
        game_.PlayUntil([] { return false; }, 6s);
        const auto duel = evening_.backend.configuration.Duel();
        evening_.backend.rooms.Make(duel, {}, {neighbour.id, account_.id})->InviteAll();
        game_.PlayUntil([] { return false; }, 1s);
        Take(QStringLiteral("Domino"));
    }

    void PassThroughMatch(bool isOnline)
    {
        // Any of the four names starts the whole match, in both calls, because a table or a
        // summary can only be reached by playing. Take then keeps the pictures asked for.
        if (!only_.isEmpty() && !QStringList{QStringLiteral("Matchmaking"), QStringLiteral("Domino"),
                                             QStringLiteral("SinglePlayerDomino"), QStringLiteral("MatchSummary")}
                                     .contains(only_, Qt::CaseInsensitive))
            return;
        game_.Navigation().CloseAllModals(true);
        game_.Navigation().GoTo(Lobby::home).Forget();
        // The match is begun from Home, whatever the part before has left open.
        game_.ComesTo(QStringLiteral("Home"), 10s);
        game_.Begin({QStringLiteral("all_fives"), isOnline ? 4 : 2, 50, isOnline});
        if (isOnline && game_.ComesTo(QStringLiteral("Matchmaking"), 10s)) {
            game_.PlayUntil([] { return false; }, 2s);
            Take(QStringLiteral("Matchmaking"));
        }
        const QString table = isOnline ? QStringLiteral("Domino") : QStringLiteral("SinglePlayerDomino");
        if (!game_.ComesTo(table, 1min))
            return;
        // Waits for a full table with a tile in hand that fits, so that the picture shows a choice
        // to be made. After five minutes it is taken as it is.
        game_.PlayUntil([this] { return game_.TilesOnBoard() > 8 && CanPlayTile(); }, 5min);
        game_.clock->Advance(500ms);  // the tiles that fit are lit
        Take(table);
        if (isOnline)
            SeeBannersAtTable();
        // A training match ends here for the tour, with its table still open; the online one is
        // watched to its end.
        if (isOnline && game_.ComesTo(QStringLiteral("MatchSummary"))) {
            const auto see = [this](Base::Milliseconds time) {
                game_.PlayUntil([] { return false; }, time);
                Take(QStringLiteral("MatchSummary"));
            };
            see(6s);
            see(4s);
            // Seen returns a finished list, so closing a celebration does not disturb the loop.
            for (auto* celebration : Seen<Games::Match::LevelUpAnimation>(game_.window.contentItem())) {
                celebration->Close();
                see(4s);
            }
            game_.PressEscape();  // leaves the room too
            game_.ComesTo(QStringLiteral("Home"), 10s);
        }
    }

    void Take(const QString& name)
    {
        // The last gate before the camera. Parts that pass several screens rely on it to keep just
        // the wanted one.
        if (IsWanted(name))
            camera_.Take(name);
    }

    // The order counts: account_ refers into evening_.backend, game_ needs both, and camera_ needs
    // the window of game_. They are destroyed in reverse, so the backend outlives the game that
    // uses it.
    App::Evening evening_{{.welcomesPlayers = true}};
    Standin::Account& account_;
    App::Game game_;
    App::Camera camera_;
    QString only_;
};

}  // namespace

int main(int argc, char** argv)
{
    // Has to come before a window is made, since Qt picks its render loop then.
    qputenv("QSG_RENDER_LOOP", "basic");
    const QGuiApplication application(argc, argv);
    QGuiApplication::setApplicationVersion(QStringLiteral("1.0.0"));
    QCommandLineParser options;
    options.addHelpOption();
    const QCommandLineOption pictures(QStringLiteral("pictures"), QStringLiteral("where they go"),
                                      QStringLiteral("folder"), QStringLiteral("tour"));
    const QCommandLineOption language(QStringLiteral("language"), QStringLiteral("en, es, fr, pt or ar"),
                                      QStringLiteral("code"), QStringLiteral("en"));
    const QCommandLineOption size(QStringLiteral("size"), QStringLiteral("of the window"), QStringLiteral("WxH"),
                                  QStringLiteral("540x960"));
    // Has no default, so without it the value is empty, which IsWanted takes for all screens.
    const QCommandLineOption screen(QStringLiteral("screen"), QStringLiteral("only this one"), QStringLiteral("name"));
    options.addOptions({pictures, language, size, screen});
    options.process(application);
    Base::Log::SetTerminalLevel(Base::LogLevel::Warning);
    // 540x960 gives 540 and 960; a half that is missing or is no number gives 0.
    const QStringList form = options.value(size).split(QLatin1Char('x'));
    App::Phone phone;
    phone.size = {form.value(0).toInt(), form.value(1).toInt()};
    phone.language = options.value(language);
    phone.install = Tests::InstallSignInSdks;
    Tour(phone, options.value(pictures), options.value(screen)).Go();
    return 0;
}
