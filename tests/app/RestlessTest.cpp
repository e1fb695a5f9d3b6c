// Somebody who taps whatever he sees, while his line breaks, and at last wants to know how things stand.

#include "app/Books.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/chat/IGlobalChatService.h"
#include "domain/chat/IPrivateChatService.h"
#include "domain/gallery/IGalleryRepository.h"
#include "domain/gallery/UploadPhotoUseCase.h"
#include "domain/notifications/INotificationsRepository.h"
#include "domain/social/friends/IFriendsRepository.h"
#include "support/OnePhoto.h"
#include "ui/widgets/buttons/ButtonExt.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"

#include <gtest/gtest.h>

#include <QRegularExpression>

namespace Norvane::App {

using namespace Domain::Chat;
using Domain::Core::UserId;
using Domain::Gallery::IGalleryRepository;
using Domain::Gallery::PhotoTarget;
using Domain::Gallery::UploadPhotoUseCase;
using Domain::Social::Friends::IFriendsRepository;
using Standin::Account;
using Standin::Deed;

namespace {

/// One finger, which mostly finds a button.
class RestlessThumb {
public:
    // The same seed gives the same row of choices. The game is kept by reference and has to
    // outlive the thumb.
    RestlessThumb(Game& game, int seed) : game_(game), chance_(seed) {}

    // Of twenty choices one is Escape, two are drags, two are taps at any point and fifteen are
    // taps on a button. When no button can be found, those fifteen do nothing.
    void Act()
    {
        const int choice = chance_.Next(20);
        if (choice == 0)
            game_.PressEscape();
        else if (choice < 3)
            thumb_.Drag(Anywhere(), Anywhere());
        else if (choice < 5)
            thumb_.Tap(Anywhere());
        else if (const auto places = Buttons(); !places.empty())
            thumb_.Tap(places[static_cast<std::size_t>(chance_.Next(static_cast<int>(places.size())))]);
    }

private:
    QPoint Anywhere() { return {chance_.Next(game_.window.width()), chance_.Next(game_.window.height())}; }

    // Gives the middle of each button that is visible, enabled and inside the window. Whether
    // something lies on top is not asked, so a tap may land on what covers the button.
    std::vector<QPoint> Buttons()
    {
        std::vector<QPoint> places;
        // mapToScene gives places in the window's coordinates, so the glass starts at 0, 0. A
        // button scrolled out of sight has its middle outside.
        const QRectF glass(QPointF(), QSizeF(game_.window.size()));
        for (const auto* button : game_.window.contentItem()->findChildren<UI::Widgets::ButtonExt*>()) {
            const QPointF middle = button->mapToScene(button->boundingRect().center());
            if (button->isVisible() && button->isEnabled() && glass.contains(middle))
                places.push_back(middle.toPoint());
        }
        return places;
    }

    Game& game_;
    Base::Random chance_;
    Thumb thumb_ = ThumbOn(game_);
};

/// Whoever speaks in a topic stays there until his words have arrived, and has read it when he goes.
Base::Task<> Speak(std::weak_ptr<IGlobalChatService> topics, ConversationId id)
{
    // The service is locked for this statement only. While the answer is awaited, this coroutine
    // holds just a weak pointer and does not keep the service of an ended session alive.
    const auto speaking = topics.lock()->SendTextMessage(id, QStringLiteral("I"));
    try {
        co_await speaking;
    } catch (const Base::Exception&) {  // he may have been heard all the same
    }
    // The session may have ended during the wait, so the service has to be locked anew.
    if (const auto alive = topics.lock())
        alive->SendMessageRead(id);
}

/// Whoever hears that it has failed tries again.
Base::Task<> TakeBack(std::weak_ptr<IPrivateChatService> chats, MessageId message, ConversationId talk)
{
    // Goes round until the deletion is confirmed or the service is gone. Only a broken connection
    // leads to another try; any other exception ends the task.
    for (bool isDone = false; !isDone && !chats.expired();) {
        // Nothing is awaited between the check for expiry and this lock. Each round needs a new
        // task, since the one before has failed.
        const auto deleting = chats.lock()->DeleteMessage(message, talk);
        try {
            co_await deleting;
            isDone = true;
        } catch (const Base::ConnectionException&) {
        }
    }
}

Phone PhoneWith(const std::shared_ptr<OnePhoto>& photo)
{
    // The function keeps its own share of the photo, so the picker stays valid however late it is
    // installed.
    return {.install = [photo](Base::Scope& scope) { scope.BindInstance<Domain::Services::IPhotoPicker>(photo); }};
}

// Plays one evening from a seed. Pass mixes the thumb's taps with broken lines and with deeds of a
// friend, then mends the line; only after that do ExpectTrueBooks and ExpectRest make sense.
// Everything that happens is noted in the diary, together with the requests heard through the log,
// so that a failed evening can be followed step by step.
class RestlessEvening : public LobbyEvening {
public:
    // The base class needs the photo before its folder exists, so the file is named and written
    // only in the body. LookAround comes last because it uses the running game and the members.
    explicit RestlessEvening(int seed, const std::shared_ptr<OnePhoto>& photo = std::make_shared<OnePhoto>())
        : LobbyEvening({.welcomesPlayers = true}, PhoneWith(photo)),
          chance_(seed),
          friend_(backend.accounts.Create()),
          thumb_(game, seed)
    {
        photo->file = folder.filePath(QStringLiteral("photo.jpg"));
        QImage(16, 12, QImage::Format_RGB32).save(photo->file);
        LookAround();
    }
    // The sink calls into this object, so it has to go before the members and the base class are
    // destroyed.
    ~RestlessEvening() { Base::Log::RemoveSink(listener_); }

    void Pass()
    {
        // In 300 steps the line is disturbed about 20 times, and while he is signed in something
        // happens in about one step of four. A step takes less than a second and a half, besides
        // the time that a disturbance itself needs.
        for (int step = 0; step < 300; ++step) {
            thumb_.Act();
            if (chance_.Next(15) == 0)
                Disturb();
            if (IsPlaying() && chance_.Next(4) == 0)
                Happen();
            Wait(Base::Milliseconds(chance_.Next(1500)));
        }
        Note("the line is good again");
        // Rules that have not been used up would still spoil answers later. The two minutes after
        // this are for catching up on what was missed.
        backend.trouble.Clear();
        Wait(2min);
    }

    /// He is signed in, and his services are there.
    bool IsPlaying()
    {
        // The session is asked for in the game's own scope, and the user's services only once he
        // is signed in and the main scene is loaded.
        const auto session = game.scope.Resolve<Domain::Authentication::Sessions::ISessionService>()->Session();
        const auto scenes = game.scope.Resolve<UI::Navigation::SceneLoader>();
        if (!session.Latest().value() || !scenes->IsLoaded(QStringLiteral("MainScene")))
            return false;
        const auto user = game.Get<Domain::Users::ICurrentUserDataRepository>();
        if (user->UserId().isEmpty())
            return false;
        // Another repository means that he has signed in anew. The account and the opened lists
        // then belong to the old session, so this question also brings them up to date, and
        // callers may use account after a true answer.
        if (known_.lock() != user)
            LookAround();
        return true;
    }

    void ExpectTrueBooks()
    {
        // Compares up to three times, a second apart, and only the last result counts. A real
        // difference stays; one that was just being settled goes away.
        QStringList differences = DifferencesFromServer(*this);
        for (int look = 0; look < 2 && !differences.empty(); ++look) {  // something may have happened just then
            Wait(1s);
            differences = DifferencesFromServer(*this);
        }
        EXPECT_TRUE(differences.empty()) << differences.join(u'\n').toStdString();
    }

    /// In a quiet hour nothing is asked for again and again. What the game looks after (a payment that has not arrived,
    /// the tournaments on the screen) it does every few minutes.
    void ExpectRest()
    {
        // What was asked during the evening must not count towards the quiet hour.
        requests_.clear();
        // 720 rounds of five seconds. At most 30 equal requests are allowed in that hour, which is
        // one every two minutes.
        for (int second = 0; second < 3600; second += 5) {
            game.Arrive();
            clock->Advance(5s);
        }
        for (const auto& [request, count] : requests_)
            EXPECT_LE(count, 30) << request.toStdString();
    }

    std::string Diary() const { return diary_.join(u'\n').toStdString(); }

private:
    /// The stand-in logs every request that it answers.
    void Hear(const QString& logged)
    {
        // Takes "GET /users/me 200" apart so that "GET /users/me" is counted without the status: a
        // request that is refused again and again adds up just like one that is answered. Other
        // lines of the log do not match.
        static const QRegularExpression request(QStringLiteral("^((GET|POST|DELETE) /\\S+) \\d+$"));
        if (const auto match = request.match(logged); match.hasMatch()) {
            ++requests_[match.captured(1)];
            Note("    ", logged);
        }
    }

    void LookAround()
    {
        // The rules of the evening so far are dropped, so that the lists can be opened over a good
        // line.
        backend.trouble.Clear();
        const auto user = game.Get<Domain::Users::ICurrentUserDataRepository>();
        known_ = user;
        // He may have come back as another player, so the account is looked up by the id that the
        // client holds now.
        account = backend.accounts.Find(user->UserId());
        OpenEverything(*this);
    }

    /// While the line holds, no event is lost, and a command is sent once.
    void Disturb()
    {
        using Kind = Standin::TroubleRule::Kind;
        // Each pattern has only the kinds that the client is expected to get over. Private
        // messages, for example, may be late but are not dropped while the line holds.
        static const std::vector<std::pair<const char*, std::vector<Kind>>> troubles{
            {"GET *", {Kind::Delay, Kind::Drop, Kind::Repeat, Kind::Refuse}},
            {"POST *", {Kind::Delay, Kind::Drop, Kind::Refuse}},
            {"DELETE *", {Kind::Delay, Kind::Drop, Kind::Refuse}},
            {"answer to *", {Kind::Delay, Kind::Drop}},
            {"answer to GET *", {Kind::Delay, Kind::Drop}},
            {"r*", {Kind::Delay, Kind::Drop, Kind::Repeat, Kind::Refuse}},  // of rooms
            {"chat.prv.msg", {Kind::Delay}},
            {"chat.pub.msg", {Kind::Repeat}},
        };
        const auto& [what, kinds] = OneOf(troubles);
        Standin::TroubleRule rule;
        rule.what = QString::fromLatin1(what);
        rule.kind = OneOf(kinds);
        // Between 500 and 10499 ms. Time and status are drawn whatever the kind is.
        rule.ms = 500 + chance_.Next(10000);
        // Patterns that begin with GET get 503, the others 400 or 503. "answer to GET *" falls
        // among the others, but none of its kinds refuses.
        rule.status = rule.what.startsWith(u"GET") ? 503 : OneOf(std::vector{400, 503});  // what he asks for is right
        backend.trouble.Add(rule);
        Note(what, Base::EnumUtils::EnumToString(rule.kind));
        if (chance_.Next(4) == 0)
            Cut();
        // Asked again here, since the session decides whether account and the services may be
        // used.
        if (IsPlaying() && chance_.Next(4) == 0)
            DisturbTheRepair();
    }
    /// The line breaks again while what was missed is still on its way, and much happens in between.
    void DisturbTheRepair()
    {
        // Each round breaks the line, slows the next three answers to GET by up to six seconds and
        // lets three things happen up to two seconds apart. The second break therefore often meets
        // answers to the first that are still travelling.
        for (int breaks = 0; breaks < 2; ++breaks) {
            Cut();
            backend.trouble.Add({.what = QStringLiteral("answer to GET *"), .times = 3, .ms = chance_.Next(6000)});
            for (int event = 0; event < 3; ++event) {
                // He may be signed out during any of these waits, so each event asks anew whether
                // he is playing.
                Wait(Base::Milliseconds(chance_.Next(2000)));
                if (IsPlaying())
                    chance_.Next(2) == 0 ? Win() : Happen();
            }
        }
    }
    // The deeds only report what he did; chips and points are booked in the ledger. The 500 stands
    // in both, as the two have to tell the same story.
    void Win()
    {
        Note("he has won");
        backend.deeds.OnNext({*account, Deed::Kind::WinGame, 1, QStringLiteral("classic"), {}});
        backend.deeds.OnNext({*account, Deed::Kind::WinChips, 500, {}, {}});
        backend.ledger.AddChips(*account, 500);
        backend.ledger.AddXp(*account, 20);
    }
    void Cut()
    {
        Note("the line breaks");
        backend.sockets.Cut({});
    }

    /// What a thumb reaches rarely, and what others do.
    void Happen()
    {
        const auto chats = game.Get<IPrivateChatService>();
        const auto topics = game.Get<IGlobalChatService>();
        const auto friends = game.Get<IFriendsRepository>();
        const auto gallery = game.Get<IGalleryRepository>();
        const UserId other(friend_.id);
        const ConversationId talk = GenerateConversationId(UserId(account->id), other);
        // Goes through the whole talk and keeps the last match, so it relies on messages being
        // listed from old to new. A message without an id is passed over, and without any match
        // the result is empty.
        const auto newestOf = [&](const UserId& sender) {
            std::optional<MessageId> newest;
            for (const auto& chat : chats->Conversations()) {
                for (const MessageCell& message : *chat->Value().messages) {
                    if (chat->Value().id == talk && message->Value().senderId == sender && message->Value().id)
                        newest = message->Value().id;
                }
            }
            return newest;
        };
        const auto& listed = chats->Conversations().Items();
        // Deleting and pinning need a conversation that is in his list; otherwise those events do
        // nothing.
        const bool isListed =
            std::any_of(listed.begin(), listed.end(), [&](const auto& chat) { return chat->Value().id == talk; });
        const auto choosePhoto = [this](PhotoTarget target) {
            game.Get<UploadPhotoUseCase>()->Execute({Domain::Services::PhotoSource::Library, target}).Forget();
        };
        // The number grows with each call, whichever event is chosen, so no two texts of the
        // friend are alike, though some numbers are never sent.
        const Base::Json words{{"data", {{"body", QString::number(++said_).toStdString()}}},
                               {"timestamp", clock->DeviceTimeMs()}};
        const Base::Json himself{{"player", account->id.toStdString()}};
        const auto visit = [&](const char* what) {
            Base::Json request = himself;
            request["visit"] = what;
            Tell("POST", QStringLiteral("/standin/visit"), request);
        };
        const auto ofFriends = [](const char* action, const QString& id) {
            return QStringLiteral("/social/friends/inGame/") + QLatin1String(action) + id;
        };
        // Next needs a range above zero, so an empty list gives a null id instead. The events of
        // topics then run with an id that is in no list.
        const auto topic = topics->Conversations().Count() > 0
                               ? topics->Conversations()[chance_.Next(topics->Conversations().Count())]->Value().id
                               : ConversationId(QUuid());
        // The functions refer to the locals above, so the list is built anew each time and the
        // chosen one is called before they go.
        const std::vector<std::pair<const char*, std::function<void()>>> events{
            {"a friend writes", [&] { letter_ = Tell("POST", QStringLiteral("/chat/private/") + account->id, words); }},
            {"a friend takes back what he has written while the line breaks",
             [&] {
                 Cut();  // the server tells nobody of it
                 // Before the first letter, or after one sent in vain, letter_ is empty; if the
                 // server refuses the path, Tell notes it.
                 Tell("DELETE", QStringLiteral("/chat/private/m/") + letter_);
             }},
            {"a friend speaks in a topic",
             [&] { remark_ = Tell("POST", QStringLiteral("/chat/global/") + topic.ToString(), words); }},
            {"a friend takes it back", [&] { Tell("DELETE", QStringLiteral("/chat/global/m/") + remark_); }},
            {"somebody asks to be a friend", [&] { Tell("POST", ofFriends("invite/", account->id)); }},
            {"somebody accepts to be one", [&] { Tell("POST", ofFriends("invite/accept/", account->id)); }},
            {"somebody likes him", [&] { visit("like"); }},
            {"somebody gives him chips", [&] { visit("gift"); }},
            {"the house gives a present", [&] { Tell("POST", QStringLiteral("/standin/present"), himself); }},
            {"he writes to a friend", [&] { chats->SendTextMessage(other, QStringLiteral("I")).Forget(); }},
            {"he reads that",
             [&] {
                 chats->GetConversationWithUser(other).Forget();
                 // Looks at what has arrived so far and does not wait for the conversation asked
                 // for above.
                 if (const auto last = newestOf(other))
                     chats->SendMessageRead(talk, *last);
             }},
            {"he takes back what he has written",
             [&] {
                 // TakeBack is handed the id itself, so later messages do not change which one is
                 // taken back.
                 if (const auto last = newestOf(UserId(account->id)))
                     TakeBack(chats, *last, talk).Forget();
             }},
            {"he deletes the conversation",
             [&] {
                 if (isListed)
                     chats->DeleteConversation(talk).Forget();
             }},
            {"he pins it",
             [&] {
                 if (isListed)
                     chats->PinConversation(talk).Forget();
             }},
            {"he opens a topic", [&] { topics->GetGlobalConversation(topic).Forget(); }},
            {"he speaks in a topic", [&] { Speak(topics, topic).Forget(); }},
            {"he reads a topic", [&] { topics->SendMessageRead(topic); }},
            {"he likes a topic", [&] { topics->LikeConversation(topic).Forget(); }},
            {"he does not like it any more", [&] { topics->UnlikeConversation(topic).Forget(); }},
            {"he invites a friend", [&] { friends->InviteFriend(friend_.id).Forget(); }},
            {"he accepts a friend", [&] { friends->AcceptFriendRequest(friend_.profile.ToSimpleProfile()).Forget(); }},
            {"he ends a friendship", [&] { friends->Unfriend(friend_.profile.ToSimpleProfile()).Forget(); }},
            {"he has a new picture", [&] { choosePhoto(PhotoTarget::Avatar); }},
            {"he uploads a photo", [&] { choosePhoto(PhotoTarget::Gallery); }},
            {"he looks at his photos", [&] { gallery->GetGallery(account->id).Forget(); }},
            {"a photo becomes his picture",
             [&] {
                 // The list may be unknown as well as empty, and front needs a first photo.
                 if (const auto photos = gallery->OwnImages().Latest(); photos && !photos->empty())
                     gallery->SetImageAsAvatar(photos->front()->id).Forget();
             }},
            {"he reads his inbox",
             [&] {
                 game.Get<Domain::Notifications::INotificationsRepository>()
                     ->ReadAll(static_cast<int>(backend.NowSeconds()))
                     .Forget();
             }},
        };
        // Both names refer into events, which lives until the end of this function.
        const auto& [name, happen] = OneOf(events);
        Note(name);
        happen();
    }

    /// The friend, whose line is good, talks to the server. Gives the id of what he has written.
    QString Tell(const char* method, const QString& path, const Base::Json& body = Base::Json::object())
    {
        Standin::HttpRequest request;
        request.method = method;
        request.path = path;
        request.body = Base::JsonText(body);
        try {
            const Base::JsonValue answer = Base::ParseJson(backend.routes.Answer(request, &friend_).body);
            // Answers that carry no message id give an empty string.
            return QString::fromStdString(answer.Get().value("messageId", std::string()));
        } catch (const Standin::Refusal& refusal) {
            // Chance makes refusals normal, such as accepting a friendship that nobody has asked
            // for. They are noted and do not fail the test.
            Note("... in vain:", refusal.code);
            return {};
        }
    }

    template <class T>
    const T& OneOf(const std::vector<T>& list)
    {
        return list[static_cast<std::size_t>(chance_.Next(static_cast<int>(list.size())))];
    }
    void Note(const char* what, const QString& how = {})
    {
        // The time is the evening's own, with one decimal: 12300 ms are written as 12.3 s.
        diary_ << QStringLiteral("%1 s: %2 %3")
                      .arg(clock->Now().count() / 1000.0, 0, 'f', 1)
                      .arg(QLatin1String(what), how);
    }

    // It draws the disturbances, the events and the waits. The thumb has a generator of its own
    // with the same seed, so its draws do not shift these.
    Base::Random chance_;
    Account& friend_;
    RestlessThumb thumb_;
    std::weak_ptr<Domain::Users::ICurrentUserDataRepository> known_;  ///< whose lists he has opened
    int said_ = 0;
    QString letter_;
    QString remark_;
    QStringList diary_;
    std::map<QString, int> requests_;
    // Declared last, so that diary_ and requests_ exist before the first line of the log arrives.
    const int listener_ = Base::Log::AddSink([this](const Base::LogEntry& entry) { Hear(entry.text); });
};

}  // namespace

/// EVENINGS=200 FIRST=7 plays so many more, from that seed on.
TEST(RestlessPlayer, IsNeverLockedOutAndHoldsWhatTheServerSays)
{
    // Variables that are not set count as 0, which gives two evenings with the seeds 0 and 1.
    // EVENINGS=200 and FIRST=7 give 202, with the seeds 7 to 208.
    const int evenings = qEnvironmentVariableIntValue("EVENINGS") + 2;
    const int first = qEnvironmentVariableIntValue("FIRST");
    // Stops after the first evening that fails, so the diary printed is the one of the seed to
    // play again.
    for (int seed = first; seed < first + evenings && !testing::Test::HasFailure(); ++seed) {
        SCOPED_TRACE(seed);
        RestlessEvening evening(seed);
        ASSERT_TRUE(evening.isAtHome);
        evening.Pass();
        // Taken before the quiet hour, whose requests would only make it longer.
        const std::string diary = evening.Diary();
        Game& game = evening.game;
        // A loader that is still shown would keep him from touching anything.
        EXPECT_FALSE(game.scope.Resolve<UI::Widgets::GlobalLoaderService>()->IsShown());
        if (evening.IsPlaying())
            evening.ExpectTrueBooks();
        evening.ExpectRest();
        // Adds no check of its own: it fails only when something above has failed, and then prints
        // the diary.
        EXPECT_FALSE(testing::Test::HasFailure()) << diary;
        game.Start();
        const QStringList ends{QStringLiteral("Home"), QStringLiteral("Events"), QStringLiteral("Login")};
        // Called again and again by Reaches, and each time it finds a summary it presses Escape
        // once more.
        const auto isFree = [&] {
            if (game.Screen().endsWith(u"Summary"))  // he was in a match, which has ended
                game.PressEscape();
            return ends.contains(game.Screen());
        };
        // Wherever the evening has left him, a fresh start must bring him to one of the three
        // screens. The half hour leaves time for a match to end first.
        EXPECT_TRUE(game.Reaches(isFree, 30min)) << game.Screen().toStdString();
    }
}

}  // namespace Norvane::App
