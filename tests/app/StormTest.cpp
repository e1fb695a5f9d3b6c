// A player who takes whatever he can get, on the worst of lines.

#include "app/LobbyEvening.h"
#include "domain/ads/IAdNetwork.h"
#include "domain/bonuses/ClaimVideoDeltaBannerUseCase.h"
#include "domain/core/UseCaseRunner.h"
#include "domain/persistentdata/OnboardingPersistentRepository.h"
#include "screens/advertisements/HouseFilmView.h"
#include "screens/bonuses/AdminBonusView.h"
#include "screens/bonuses/CashbackView.h"
#include "screens/bonuses/RegAdventBonusView.h"
#include "screens/bonuses/SocialProgressiveBonusView.h"
#include "screens/bonuses/StampCardStorePopupView.h"
#include "screens/bonuses/VideoBonusView.h"
#include "screens/store/Cashier.h"
#include "screens/store/ProductsView.h"
#include "screens/store/SendDonationsView.h"
#include "screens/store/SkippiesView.h"
#include "screens/store/VideoShopChipsView.h"
#include "standin/players/Kept.h"
#include "standin/players/Levels.h"
#include "ui/widgets/buttons/ButtonExt.h"
#include "ui/widgets/chests/MiniGameView.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"

#include <gtest/gtest.h>

#include <map>
#include <memory>

namespace Norvane::App {

using Domain::Ads::AdEvent;
using Domain::Bonuses::ClaimVideoDeltaBannerUseCase;
using Domain::PersistentData::OnboardingPersistentRepository;
using Domain::Store::StorePayload;
using Domain::Store::StoreTabs;
using Standin::Deed;
using Standin::TroubleRule;
using UI::Advertisements::HouseFilmView;
namespace Places = UI::Lobby::Places;

namespace {

/// As the backend has written them down.
struct Purchase {
    // Empty for goods that no payment brought. ExpectTrueBooks leaves those out when it compares
    // the goods with the till, but still counts them against the sales.
    QString paymentToken;
    NORVANE_RECORD(Purchase, paymentToken)
};
struct Purchases {
    std::vector<Purchase> all;
    NORVANE_RECORD(Purchases, all)
};
struct Payment {
    QString token;
    NORVANE_RECORD(Payment, token)
};
struct TillEntry {
    Payment payment;
    bool isFinished = false;
    NORVANE_RECORD(TillEntry, payment, isFinished)
};
struct TillBook {
    std::vector<TillEntry> entries;
    NORVANE_RECORD(TillBook, entries)
};

// The bare type name, whether the item comes from QML or C++. "IconButton_QMLTYPE_12" loses all
// from the first underscore on and gives "IconButton"; "Norvane::UI::Widgets::ButtonExt" keeps
// what follows the last colon and gives "ButtonExt". Tap recognises icon buttons by it.
QString NameOf(const QQuickItem& item)
{
    return QString::fromLatin1(item.metaObject()->className()).section(u'_', 0, 0).section(u':', -1);
}

// In the coordinates of the scene. IsInSight tests the same point that Tap later presses, so the
// two have to go on sharing this function.
QPointF MiddleOf(const QQuickItem& item) { return item.mapToScene(item.boundingRect().center()); }

// A ButtonExt is judged by isOn alone, even if it has a tap handler. For other items a handler
// declared in QML is a QObject child and not a child item, which is why children() is searched
// here while ButtonsOf walks childItems(). The handler's class is private to Qt Quick, so it is
// asked for by name.
bool ReactsToTaps(const QQuickItem& item)
{
    if (const auto* button = qobject_cast<const UI::Widgets::ButtonExt*>(&item))
        return button->isOn();
    return std::any_of(item.children().begin(), item.children().end(), [](const QObject* child) {
        return child->inherits("QQuickTapHandler") && child->property("enabled").toBool();
    });
}

/// Nothing that it stands in cuts it off.
bool IsInSight(const QQuickItem& item)
{
    // Just two kinds of ancestor can hide the middle: one that clips, and the root, which has no
    // parent. In a window 2000 high a middle at y = 2010 is out of sight even when nothing clips.
    // What lies over the item is not considered; Tap asks popups first for that reason.
    const QPointF middle = MiddleOf(item);
    for (const QQuickItem* frame = item.parentItem(); frame; frame = frame->parentItem()) {
        if ((frame->clip() || !frame->parentItem()) && !frame->contains(frame->mapFromScene(middle)))
            return false;
    }
    return true;
}

/// Whatever reacts to a finger there.
std::vector<const QQuickItem*> ButtonsOf(const QQuickItem* place)
{
    // Walks the tree depth first, an item before its children. Null gives an empty list, so the
    // result of a Find that found nothing can be handed in as it is.
    std::vector<const QQuickItem*> buttons;
    // A hidden or disabled item takes its whole subtree with it.
    if (!place || !place->isVisible() || !place->isEnabled())
        return buttons;
    // An item that is out of sight itself does not end the search, because its children may lie
    // elsewhere.
    if (ReactsToTaps(*place) && IsInSight(*place))
        buttons.push_back(place);
    for (const QQuickItem* item : place->childItems()) {
        const auto inner = ButtonsOf(item);
        buttons.insert(buttons.end(), inner.begin(), inner.end());
    }
    return buttons;
}

// One player whose wishes, taps and troubles are all drawn from one seeded source. Act makes the
// disorder; ExpectTrueBooks then compares the game with the server's books, and
// ExpectToGetEverything goes through the wishes one after another. It has to be called in that
// order, since the second look relies on the line that the first one has cleared.
class Storm : public LobbyEvening {
public:
    // Arrive comes last, when the members that it subscribes into exist. An ASSERT that fails
    // there leaves only Arrive and not the constructor; the test's loop then sees the failure
    // before its first act.
    explicit Storm(int seed) : LobbyEvening({.welcomesPlayers = true}), chance_(seed)
    {
        backend.timers.payment = 20000;
        backend.ledger.AddChips(*account, 100000);
        Arrive();
    }

    /// Some hours of his life, in which he wants one thing or another.
    void Act()
    {
        PassTime();
        Disturb();
        // The wishes are built anew for each act, so the friend's profile in the donation payload
        // is the present one. OneOf returns a copy, which outlives the temporary list.
        const Wish wish = OneOf(Wishes());
        Approach(wish);
        // Next(n) stays below n, so there are 2 to 8 taps, each up to 2.5 seconds after the last.
        for (int taps = 2 + chance_.Next(7); taps > 0; --taps) {
            Wait(Base::Milliseconds(chance_.Next(2500)));
            // Three times out of four he sits through a film that is showing. Otherwise he goes on
            // tapping into it, which tries leaving early.
            if (Find<HouseFilmView>() && chance_.Next(4) != 0)
                Wait(11s);
            Disturb();
            // Of twelve choices 0 is the back key, 1 to 3 are a tap on anything in the modal
            // layer, and the other eight aim at the panel of his wish.
            if (const int choice = chance_.Next(12); choice == 0)
                PressBack();
            else if (choice < 4)
                Tap(Layer(UI::Layer::Modals));
            else
                Tap(wish.panel(), true);
        }
        if (chance_.Next(2) == 0)
            game.Navigation().CloseAllModals(chance_.Next(2) == 0);
    }

    /// Once the line is good again, whatever was under way arrives.
    void ExpectTrueBooks()
    {
        Note(QStringLiteral("the line is good again"));
        // Before the waiting, or rules that are still in force would hold back what the loop is
        // meant to let in.
        backend.trouble.Clear();
        // Goes second by second, so that each answer and each repeated request has its turn in
        // order, instead of one leap of 90 seconds.
        for (int second = 0; second < 90; ++second) {  // a request is given up after a minute
            game.Arrive();
            clock->Advance(1s);
        }
        // Compared before the sockets are cut below, so the two balances must agree without the
        // help of that new connection.
        const auto wallet = game.Get<Domain::Users::ICurrentUserDataRepository>()->Wallet().Latest();
        EXPECT_EQ(wallet->chips, account->wallet.chips);
        EXPECT_EQ(wallet->skippies, account->wallet.skippies);
        EXPECT_FALSE(game.scope.Resolve<UI::Widgets::GlobalLoaderService>()->IsShown());
        // Chips for a film need a film seen to its end, or an entry that stands in for one. With 3
        // chests, 1 of shopChips and 2 of bannerChips, 5 films and one "insteadOfFilm" are just
        // enough. It is no equality, because the claim after a film can get lost in the storm.
        // Both sides count from the beginning, over restarts too.
        EXPECT_LE(Given("chest") + Given("shopChips") + Given("bannerChips"), films_ + Given("insteadOfFilm"));

        backend.sockets.Cut({});  // then he asks for what is late
        Wait(10s);
        // Multisets, so that goods delivered twice for one token differ from goods delivered once.
        std::multiset<QString> paid;
        for (const TillEntry& entry : Standin::Kept<TillBook>(backend.accounts, QStringLiteral("till")).Own().entries) {
            EXPECT_TRUE(entry.isFinished);
            paid.insert(entry.payment.token);
        }
        std::multiset<QString> delivered;
        const auto purchases = Standin::Kept<Purchases>(backend.accounts, QStringLiteral("purchases")).Of(*account).all;
        for (const Purchase& purchase : purchases) {
            if (!purchase.paymentToken.isEmpty())
                delivered.insert(purchase.paymentToken);
        }
        EXPECT_TRUE(delivered == paid) << delivered.size() << " of " << paid.size() << " payments have their goods";
        // Goods without a token count here as well: nothing may be bought that he has not asked
        // for. Fewer are fine, since a sale can be cancelled at the till.
        EXPECT_LE(static_cast<int>(purchases.size()), sales_);
    }

    /// No button is dead: each gives what it promises.
    void ExpectToGetEverything()
    {
        // Keyed by the text of the reward, so both wishes for a "purchase" share one count. If it
        // stands at 4, the first must bring it to 5 and the second to 6. The counts are taken
        // before the new day begins, so what that day brings by itself is a gain too.
        std::map<std::string, int> known;
        for (const Wish& wish : Wishes())
            known[wish.reward] = Given(wish.reward);
        BeginNewDay();
        for (const Wish& wish : Wishes()) {
            // Taken from the map and not from the ledger as it is now: a reward that came along
            // with an earlier wish fulfils this one, and the loop below then makes no tap.
            const int before = known[wish.reward];
            Approach(wish);
            for (int taps = 0; taps < 40 && Given(wish.reward) == before; ++taps) {
                Wait(Find<HouseFilmView>() ? 11s : 1s);
                if (auto* card = Find<UI::Bonuses::StampCardStorePopupView>(); card && card->isTutorialShown()) {
                    Note(QStringLiteral("has read how the stamp card works"));
                    card->FinishTutorial();
                    // Animations run by the machine's time, which the evening's clock does not
                    // move, so events are processed for 400 real milliseconds.
                    QElapsedTimer fading;  // which takes real time
                    for (fading.start(); fading.elapsed() < 400;)
                        QCoreApplication::processEvents();
                }
                const QQuickItem* panel = wish.panel();
                const QQuickItem* inFront = FrontModal();
                // A modal in front that neither is the panel nor holds it is in the way and gets
                // closed. For a wish without a panel that is true of whatever modal is in front.
                if (inFront && inFront != panel && !inFront->isAncestorOf(panel))
                    PressBack();
                else if (!Tap(panel, taps % 3 != 2) && !inFront)
                    Approach(wish);
            }
            // Written back for the next wish with the same name.
            known[wish.reward] = Given(wish.reward);
            EXPECT_GT(known[wish.reward], before) << wish.reward;
            if (known[wish.reward] == before)
                Show(QLatin1String(wish.reward));
            Wait(2s);
            game.Navigation().CloseAllModals(true);
        }
    }

    /// What has happened since it was asked for last.
    std::string Diary() { return std::exchange(diary_, {}).join(u'\n').toStdString(); }

private:
    /// Something that can be had: its name in the ledger, the way there, and the part of the screen that gives it.
    struct Wish {
        const char* reward;
        std::function<void()> go;
        // A function, because the view may not exist until go has run and may be replaced later.
        // It is asked again before each tap and gives null while there is no such view.
        std::function<const QQuickItem*()> panel;
    };

    // The rewards must be spelt as the ledger spells its reasons, since Given compares them.
    // "bannerChips" and "level" have no panel: there, go does the work, and Tap finds buttons only
    // if a popup or chests show some.
    std::vector<Wish> Wishes()
    {
        // Place and payload are captured by value, because the function outlives this call. The
        // navigation is started and not awaited; the waits between the taps let it finish.
        const auto to = [this](const auto& place, const auto&... told) {
            return [=, this] { game.Navigation().GoTo(place, told...).Forget(); };
        };
        const auto store = to(Places::store, StorePayload{StoreTabs::Store, {}});
        const auto skippies = to(Places::store, StorePayload{StoreTabs::Skippies, {}});
        const Domain::Profile::SendDonationsViewPayload toFriend{Friend().profile.ToSimpleProfile(), false};
        return {
            {"stampCard", store, Part<UI::Bonuses::StampCardStorePopupView>()},
            {"purchase", store, Part<UI::Store::ProductsView>()},
            {"purchase", skippies, Part<UI::Store::SkippiesView>()},
            {"donation", to(Places::sendDonations, toFriend), Part<UI::Store::SendDonationsView>()},
            {"shopChips", store, Part<UI::Store::VideoShopChipsView>()},
            {"bannerChips", [this] { TapBanner(); }, [] { return nullptr; }},
            {"chest", to(Places::bonuses), Part<UI::Bonuses::VideoBonusView>()},
            {"coin", to(Places::bonuses), Part<UI::Bonuses::SocialProgressiveBonusView>()},
            {"calendar", to(Places::regAdventBonus), Part<UI::Bonuses::RegAdventBonusView>()},
            {"present", to(Places::adminBonus), Part<UI::Bonuses::AdminBonusView>()},
            {"piggyBank", to(Places::cashback),
             [this] {
                 const auto* view = Find<UI::Bonuses::CashbackView>();
                 return view ? view->money() : nullptr;
             }},
            {"level", [this] { RiseAndRestart(); }, [] { return nullptr; }},
        };
    }
    template <class View>
    std::function<const QQuickItem*()> Part()
    {
        return [this] { return Find<View>(); };
    }
    const Standin::Account& Friend() const
    {
        const auto& all = backend.accounts.All();
        // One account must be marked as a neighbour, as the result is dereferenced at once.
        return std::find_if(all.begin(), all.end(), [](const auto& entry) { return entry.second.isNeighbour; })->second;
    }

    void Approach(const Wish& wish)
    {
        Note(QStringLiteral("wants: ") + QLatin1String(wish.reward));
        wish.go();
    }
    /// As a campaign's banner does it.
    void TapBanner()
    {
        // A claim that is still running is left alone, so tapping the banner again meanwhile
        // starts no second one.
        const auto runner = game.Get<Domain::Core::UseCaseRunner>();
        if (!runner->IsUnderWay<ClaimVideoDeltaBannerUseCase>())
            runner->Run(game.Get<ClaimVideoDeltaBannerUseCase>()).Forget();
    }
    /// What a level brings is claimed at the next start, if not before.
    void RiseAndRestart()
    {
        // Above the highest level there is nothing to gain. The claimed level is set back together
        // with the level itself, so that the one gained below lies above it.
        if (account->xp.level == Standin::Levels::highest) {  // then he begins anew, too
            account->xp = Standin::Levels::At(0);
            account->claimedLevel = account->xp.level;
        }
        // Exactly what is missing: with 30 of 100 points he gets 70 and rises by one level.
        backend.ledger.AddXp(*account, account->xp.nextLevelAt - account->xp.currentXp);
        // Arrive demands the lobby within two minutes, and a rule still in force could keep the
        // game from it.
        backend.trouble.Clear();
        if (chance_.Next(2) == 0) {
            Note(QStringLiteral("the device ends the game"));
            // The new game is built in the place of the old one, so the name stays valid for the
            // rest of the class. Its services are new, however, and Arrive has to subscribe to
            // them again.
            std::destroy_at(&game);
            std::construct_at(&game, *this);
        } else {
            Note(QStringLiteral("the game begins anew"));
            game.Start();
            Wait(1s);
        }
        Arrive();
    }
    void Arrive()
    {
        ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 2min)) << game.Screen().toStdString();
        game.window.resize(540, 2000);  // every button is in reach
        auto& onboarding = game.Get<OnboardingPersistentRepository>()->Data();
        onboarding.IsStampCardTutorialDone = true;
        onboarding.IsCashbackTutorialDone = true;
        // Runs after each restart and replaces the subscriptions, while both counters go on. They
        // are held against ledger entries and purchases that go on as well, so they must not be
        // set back here.
        selling_ = game.Get<UI::Store::Cashier>()->OnSelling().SafeSubscribe([this] { ++sales_; });
        watching_ = game.scope.Resolve<Domain::Ads::IAdNetwork>()->Events().SafeSubscribe(
            [this](const AdEvent& event) { films_ += event.kind == AdEvent::Kind::Rewarded ? 1 : 0; });
    }

    // Moves the time that the device shows and not the clock on which the game runs, as if it had
    // been lying asleep: hours pass without being played through.
    void Sleep(std::chrono::seconds span)
    {
        clock->SetDeviceTimeMs(clock->DeviceTimeMs() + std::chrono::duration_cast<Base::Milliseconds>(span).count());
    }
    /// Meanwhile he plays, and the house thinks of him.
    void PassTime()
    {
        Sleep(std::chrono::minutes(chance_.Next(240)));
        if (chance_.Next(6) == 0)
            FillPiggyBank();
        if (chance_.Next(6) == 0)
            GivePresent();
        // Takes exactly what he has, so the balance ends at zero and not below.
        if (chance_.Next(2) == 0)  // films are for those who have no skippies
            backend.ledger.AddSkippies(*account, -account->wallet.skippies);
        if (chance_.Next(4) == 0)
            Ask("/standin/till", {{"state", chance_.Next(2) == 0 ? "pending" : "cancelled"}});
    }
    /// Something of everything is there.
    void BeginNewDay()
    {
        Sleep(24h);
        FillPiggyBank();
        GivePresent();
        for (int purchase = 0; purchase < 5; ++purchase)
            backend.deeds.OnNext({*account, Deed::Kind::BuyItem, 1, {}, {}});
        account->notes[QStringLiteral("calendar")] = {};
        account->stats.createdAt = static_cast<int>(backend.NowSeconds());  // or his first days would be over
        // The notes were changed behind the game's back, so it has to be told. The writers put
        // together his whole user data, of which only the calendar is sent on.
        Base::Json data;
        for (const auto& write : backend.userData)
            write(*account, data);
        const char* calendar = "registrationAdventBonus";
        backend.root->Send(account->id, QStringLiteral("bonusesUpdated"),
                           Base::Json{{calendar, data["bonuses"][calendar]}});
        Wait(3s);
    }
    void FillPiggyBank() { backend.deeds.OnNext({*account, Deed::Kind::WinChips, 10000, {}, {}}); }
    void GivePresent() { Ask("/standin/present", {{"player", account->id.toStdString()}}); }
    void Ask(const char* path, const Base::Json& body)
    {
        Standin::HttpRequest request;
        request.method = "POST";
        request.path = QString::fromLatin1(path);
        request.body = Base::JsonText(body);
        backend.Handle(request, [](const Standin::HttpResponse&) {});
    }

    // Runs once before the wish and once per tap, so 3 to 9 times an act. One call in four adds a
    // rule, one in twenty breaks the line. The table says what the game has to bear on each route;
    // a new kind in a row is a new demand on it.
    void Disturb()
    {
        using Kind = TroubleRule::Kind;
        // A command is sent once, and while the line holds, no event is lost.
        static const std::vector<std::pair<const char*, std::vector<Kind>>> troubles{
            {"GET *", {Kind::Delay, Kind::Drop, Kind::Repeat, Kind::Refuse}},
            {"POST *", {Kind::Delay, Kind::Drop, Kind::Refuse}},
            {"POST /bonus/*", {Kind::Repeat}},
            {"POST /iap/desktop", {Kind::Repeat, Kind::Refuse}},
            {"answer to *", {Kind::Delay, Kind::Drop}},
            {"answer to POST *", {Kind::Delay, Kind::Drop}},
            {"walletChipsUpdate", {Kind::Delay, Kind::Swap}},
            {"walletSkippiesUpdate", {Kind::Delay}},
            {"bonusesUpdated", {Kind::Delay, Kind::Repeat, Kind::Swap}},
        };
        if (chance_.Next(4) == 0) {
            const auto [what, kinds] = OneOf(troubles);
            TroubleRule rule;
            rule.what = QString::fromLatin1(what);
            rule.kind = OneOf(kinds);
            rule.ms = 500 + chance_.Next(15000);
            rule.status = OneOf(std::vector{400, 500, 503});
            backend.trouble.Add(rule);
            Note(QStringLiteral("trouble: %1 %2, %3 ms, status %4")
                     .arg(rule.what, Base::EnumUtils::EnumToString(rule.kind))
                     .arg(rule.ms)
                     .arg(rule.status));
        }
        if (chance_.Next(20) == 0) {
            Note(QStringLiteral("the line breaks"));
            backend.sockets.Cut({});
            backend.http.CutConnections();
        }
    }

    void PressBack()
    {
        Note(QStringLiteral("back"));
        game.PressEscape();
    }
    /// Any button there, unless a popup or chests ask for one of theirs first. Who aims taps neither at help nor at the
    /// way out. False when there is nothing to tap.
    bool Tap(const QQuickItem* panel, bool isAiming = false)
    {
        // The first place that has any button wins, and icon buttons are struck out only
        // afterwards. So a popup with nothing but an icon button makes an aimed tap return false
        // even if the panel has buttons. ExpectToGetEverything gets past that because each third
        // of its taps is not aimed.
        std::vector<const QQuickItem*> buttons = ButtonsOf(Layer(UI::Layer::Popups));
        if (buttons.empty())
            buttons = ButtonsOf(Find<UI::Widgets::MiniGameView>(FrontModal()));
        if (buttons.empty())
            buttons = ButtonsOf(panel);
        if (isAiming)
            std::erase_if(buttons, [](const QQuickItem* button) { return NameOf(*button) == u"IconButton"; });
        if (buttons.empty())
            return false;
        const QQuickItem* button = OneOf(buttons);
        const QPoint at = MiddleOf(*button).toPoint();
        Note(QStringLiteral("taps %1 at %2, %3").arg(NameOf(*button)).arg(at.x()).arg(at.y()));
        thumb_.Tap(at);
        return true;
    }
    const QQuickItem* FrontModal()
    {
        const auto modal = game.Navigation().CurrentModalController();
        return modal ? modal->GetView() : nullptr;
    }
    const QQuickItem* Layer(UI::Layer layer) { return game.scope.Resolve<UI::QmlHost>()->Root().LayerItem(layer); }

    template <class T>
    T OneOf(const std::vector<T>& list)
    {
        // The list must not be empty.
        return list[static_cast<std::size_t>(chance_.Next(static_cast<int>(list.size())))];
    }
    int Given(const char* reward)
    {
        // A donation is written in the ledger of the friend who receives it. The count covers all
        // entries so far, so callers look at the difference.
        const bool isForFriend = reward == std::string_view("donation");
        const auto& entries = backend.ledger.EntriesOf(isForFriend ? Friend() : *account);
        return static_cast<int>(std::count_if(entries.begin(), entries.end(), [reward](const auto& entry) {
            return entry.reason == QLatin1String(reward);
        }));
    }
    void Note(const QString& what)
    {
        // At 12345 ms a press of the back key reads "12.3 s: back".
        diary_ << QStringLiteral("%1 s: %2").arg(clock->Now().count() / 1000.0, 0, 'f', 1).arg(what);
    }

    // The sole source of chance. One draw more or less anywhere shifts all that follow, and a seed
    // noted earlier then tells another story.
    Base::Random chance_;
    Thumb thumb_ = ThumbOn(game);
    QStringList diary_;
    int films_ = 0;  ///< that he has seen to their end
    int sales_ = 0;  ///< that he has asked for
    Base::Disposable selling_;
    Base::Disposable watching_;
};

}  // namespace

/// ACTS=2000 SEED=7 makes it a long one.
TEST(Storm, TakesNothingFromThePlayerAndGivesNothingTwice)
{
    constexpr int actsBetweenLooks = 10;
    // Without ACTS the variable reads as 0 and ten acts are played. Looks are taken after each
    // tenth act, so with ACTS=25 the last five are played without one.
    const int acts = std::max(qEnvironmentVariableIntValue("ACTS"), actsBetweenLooks);
    const int seed = qEnvironmentVariableIntValue("SEED");
    Storm storm(seed);
    for (int act = 1; act <= acts && !testing::Test::HasFailure(); ++act) {
        storm.Act();
        if (act % actsBetweenLooks != 0)
            continue;
        storm.ExpectTrueBooks();
        storm.ExpectToGetEverything();
        // Fetching the diary empties it, so a message tells of the time since the last look and
        // not of the whole run.
        const std::string diary = storm.Diary();
        EXPECT_FALSE(testing::Test::HasFailure()) << "SEED=" << seed << ", " << act << " acts:\n" << diary;
    }
}

}  // namespace Norvane::App
