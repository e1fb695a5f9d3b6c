// The global chat: players, each with the whole game, and the town that talks with them.

#include "app/LobbyEvening.h"
#include "domain/chat/GlobalChatViewPayload.h"
#include "domain/chat/IGlobalChatRepository.h"
#include "domain/chat/IGlobalChatService.h"
#include "domain/persistentdata/ChatsPersistentRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/chat/GlobalChatListView.h"
#include "screens/chat/GlobalChatView.h"

namespace Norvane::App {

using namespace Domain::Chat;
using Standin::TroubleRule;
using UI::Chat::GlobalChatListView;
using UI::Chat::GlobalChatView;

namespace {

// Has to match the page of the game: a topic just opened is expected to show exactly this many
// messages, and the tests on gaps write more than this to be sure of a second page.
constexpr int pageSize = 30;

// The evening's own game is the first player. Tests that need a second one build another Game on
// the same evening; playing the first forward brings the second along.
struct Topics : testing::Test, LobbyEvening {
    Topics()
    {
        account->xp.level = 5;
        // The end lies a million seconds ahead, more than eleven days, so it does not run out
        // during a test.
        account->profile.vip = {account->id, backend.NowSeconds() + 1000000};
        // So long that the town begins no talk of its own while a test counts messages. Its
        // answers to what players write still come, which is why many tests wait a minute for
        // them.
        backend.timers.chatter = 500000000;
        Wait(2min);  // the town has one more thing to say
    }

    static IGlobalChatService& ChatOf(Game& game) { return *game.Get<IGlobalChatService>(); }
    IGlobalChatService& Chat() { return ChatOf(game); }

    void Wait(Base::Milliseconds time)
    {
        // The condition is never met, so the whole time is played. This hides the Wait that the
        // evening brings along.
        game.PlayUntil([] { return false; }, time);
    }
    /// The one in which people drop in all the time, or one that the player can open.
    GlobalConversation TopicWhere(const std::function<bool(const GlobalConversation&)>& is)
    {
        // Returns a copy, which does not follow later changes. Who wants to know the present
        // unread count has to ask GetConversationById again.
        for (const auto& topic : Chat().Conversations()) {
            if (is(topic->Value()))
                return topic->Value();
        }
        throw Base::ArgumentException(QStringLiteral("no such topic"));
    }
    GlobalConversation LongTopic()
    {
        // More than 100 messages are at least four pages of 30, so neither end of the topic can be
        // reached from the other with one request.
        return TopicWhere([](const GlobalConversation& topic) { return topic.messagesCount > 100; });
    }

    // The view must have come up within the two seconds, since it is dereferenced at once.
    GlobalChatView& Open(const QString& topicId)
    {
        game.Navigation().GoTo(UI::Lobby::Places::globalChat, {topicId}).Forget();
        Wait(2s);
        return *Modal<GlobalChatView>();
    }
    void Write(GlobalChatView& view, const QString& text)
    {
        // Does not wait for the server. Tests use that to write again while the first message is
        // still on its way.
        view.inputView()->textInput()->SetText(text);
        view.inputView()->SubmitMessage(true);
    }

    /// From the oldest on.
    static QStringList Shown(GlobalChatView& view)
    {
        QStringList texts;
        // Reads the model and not the items on the screen, so messages that are scrolled out of
        // sight count as well. Row 0 is the newest, hence the loop from the last row down.
        QAbstractItemModel* model = view.messageCarouselView()->property("messages").value<QAbstractItemModel*>();
        const int role = model->roleNames().key("text");
        for (int row = model->rowCount() - 1; row >= 0; --row)
            texts << model->data(model->index(row, 0), role).toString();
        return texts;
    }

    // A rule holds for one time unless told otherwise, so the attempt that follows a failure can
    // go through.
    void Trouble(const char* what, TroubleRule::Kind kind, int times = 1, int ms = 1000, int status = 400,
                 const char* code = "")
    {
        TroubleRule rule;
        rule.what = QString::fromLatin1(what);
        rule.kind = kind;
        rule.times = times;
        rule.ms = ms;
        rule.status = status;
        rule.code = QString::fromLatin1(code);
        backend.trouble.Add(rule);
    }

    void Tell(const char* route, const Base::Json& body)
    {
        Standin::HttpRequest request;
        request.method = "POST";
        request.path = QString::fromLatin1(route);
        request.body = Base::JsonText(body);
        // The status is checked so that a test does not go on under conditions that were never set
        // up.
        backend.Handle(request, [](const Standin::HttpResponse& response) {
            EXPECT_EQ(response.status, 200) << response.body.toStdString();
        });
    }
};

/// Everything that a player can read in a topic, from the oldest on.
std::vector<Message> ReadAll(Topics& test, Game& game, const ConversationId& id)
{
    // Loads the topic first, then asks for older pages until the answer is true, which means that
    // there are no more. The messages are copied from what the client holds then, so those that
    // were never sent can be among them, without an id.
    const auto topic = test.Await(Topics::ChatOf(game).GetGlobalConversation(id));
    while (!test.Await(Topics::ChatOf(game).GetMoreGlobalChatMessages(id, SortType::Descending, SortType::Descending)))
        continue;
    std::vector<Message> messages;
    for (const MessageCell& message : *topic->Value().messages)
        messages.push_back(message->Value());
    return messages;
}

// Keeps the order, so comparing two such lists compares the order of the messages too.
template <class Part>
QStringList Each(const std::vector<Message>& messages, Part part)
{
    QStringList parts;
    for (const Message& message : messages)
        parts << part(message);
    return parts;
}
QString Text(const Message& message) { return message.data.body; }

/// What happens around a topic in which the player takes part, and of which no page has come yet.
struct TopicsRace {
    const char* name;
    // A plain function pointer: the races below can capture nothing and reach everything through
    // the fixture.
    void (*run)(struct TopicsOvertaken& test);
};

struct TopicsOvertaken : Topics, testing::WithParamInterface<TopicsRace> {
    TopicsOvertaken()
    {
        EXPECT_TRUE(other.ComesTo(QStringLiteral("Home"), 1min));
        // The other player must know the topic before a race lets him speak in it.
        EXPECT_TRUE(game.PlayUntil([&] { return ChatOf(other).GetConversationById(id) != nullptr; }, 1min));
        Await(Chat().SendTextMessage(id, QStringLiteral("Is this seat free?")));
        Wait(1min);  // until the town has said all that it has to say
        // All is read before the race begins, so an unread count that is wrong afterwards comes
        // from the race.
        Chat().SendMessageRead(id);
        Wait(1s);
    }

    // Three seconds are more than the 500 ms and 100 ms that the races wait, so what is delayed is
    // still under way when the next thing happens.
    void Delay(const char* what, int times = 1) { Trouble(what, TroubleRule::Kind::Delay, times, 3000); }
    void OtherSpeaks()
    {
        ChatOf(other).SendTextMessage(id, QStringLiteral("news")).Forget();
        Wait(100ms);
    }
    /// The server tells everybody how much has been said there, and how many like it.
    void Announce() { Tell("/standin/topic", {{"topic", id.ToString().toStdString()}, {"isLocked", false}}); }

    // Declared after the base has set up the evening, whose chat the next member needs for finding
    // its topic.
    Game other{*this, {}, {.name = QStringLiteral("second")}};
    const ConversationId id = LongTopic().id;
};

// A race may return while something is still under way; the test waits a minute before it looks.
// The names become parts of test names, so they must be unique and consist of letters, digits and
// underscores.
constexpr TopicsRace races[] = {
    {"NewsWhileTheListIsOnItsWay",
     [](TopicsOvertaken& test) {
         // The server has made out its list before the news at 500 ms, but the list arrives at
         // about 3 seconds. Taken as it is, its older counts would wipe out the news.
         test.Delay("answer to GET /chat/global/");
         test.Chat().GetConversations().Forget();
         test.Wait(500ms);
         test.OtherSpeaks();
     }},
    {"NewsThatComeBehindTheList",
     [](TopicsOvertaken& test) {
         // The other way round: the list already counts the news, whose event comes later and must
         // not be counted a second time.
         test.Delay("chat.pub.msg", 2);
         test.OtherSpeaks();
         test.Await(test.Chat().GetConversations());
     }},
    {"NewsThatAreReadJustBehindTheList",
     [](TopicsOvertaken& test) {
         test.Await(test.Chat().GetConversations());
         test.OtherSpeaks();
         const GlobalConversationCell topic = test.Chat().GetConversationById(test.id);
         // What is held at the moment of reading. If 40 messages are there and the town adds one,
         // 41 - 40 = 1 must be unread.
         const int read = topic->Value().messages->Count();
         test.Chat().SendMessageRead(test.id);
         test.Wait(1min);  // the town has an answer
         EXPECT_EQ(topic->Value().unread, topic->Value().messages->Count() - read);
     }},
    {"ALineThatBreaksWhileAPageIsOnItsWay",
     [](TopicsOvertaken& test) {
         // The page was made out before the news, and the event for the news finds no line.
         // Neither brings it, so it has to be fetched once the line is back.
         test.Delay("answer to GET /chat/global/*");
         test.Chat().GetGlobalConversation(test.id).Forget();
         test.Wait(500ms);
         test.backend.sockets.Cut(test.account->id);
         test.OtherSpeaks();
     }},
    {"APageThatComesBeforeTheLineIsBack",
     [](TopicsOvertaken& test) {
         // Here the page is complete when it comes, but the news after it falls into the time
         // without a socket.
         test.backend.sockets.Cut(test.account->id);
         test.Wait(20ms);
         test.Await(test.Chat().GetGlobalConversation(test.id));
         test.OtherSpeaks();
     }},
    {"OwnWordsOfWhichAllHearFirst",
     [](TopicsOvertaken& test) {
         // His own message comes back as an event long before the answer that gives him its id.
         // The two must be taken for one message.
         test.Trouble("answer to POST /chat/global/*", TroubleRule::Kind::Delay, 1, 14000);  // the town is faster
         test.Chat().SendTextMessage(test.id, QStringLiteral("Thanks")).Forget();
     }},
    {"AnOwnLikeOfWhichAllHearFirst",
     [](TopicsOvertaken& test) {
         // The announcement at 500 ms already includes his like. If it says 8, the answer at 3
         // seconds must not make it 9.
         test.Delay("answer to POST /chat/global/like/*");
         test.Chat().LikeConversation(test.id).Forget();
         test.Wait(500ms);
         test.Announce();
     }},
    {"AnOwnLikeWhoseAnswerWasLost",
     [](TopicsOvertaken& test) {
         // The server has counted the like although the player got an error. Trying again must
         // leave him with the number that the server has.
         test.Trouble("answer to POST /chat/global/like/*", TroubleRule::Kind::Drop);
         EXPECT_THROW(test.Await(test.Chat().LikeConversation(test.id)), Base::ConnectionException);
         test.Await(test.Chat().LikeConversation(test.id));
     }},
};

TEST_P(TopicsOvertaken, AreAsTheServerKnowsThem)
{
    GetParam().run(*this);
    Wait(1min);
    // A copy of what the client believes, taken before anything is asked that could correct it.
    const GlobalConversation held = Chat().GetConversationById(id)->Value();
    // Asks the repository and not the chat service, whose own loading would renew the very state
    // that is being tested.
    const auto topics = Await(game.Get<IGlobalChatRepository>()->GetGlobalChatList());
    const auto known = std::find_if(topics.begin(), topics.end(), [&](const auto& topic) { return topic.id == id; });
    ASSERT_NE(known, topics.end());
    EXPECT_EQ(held.messagesCount, known->messagesCount);
    EXPECT_EQ(held.unread, known->unread);
    EXPECT_EQ(held.likes, known->likes);
    // Comes last, because reading all pages loads more into both clients. The texts must agree in
    // number and order.
    EXPECT_EQ(Each(ReadAll(*this, game, id), Text), Each(ReadAll(*this, other, id), Text));
}

INSTANTIATE_TEST_SUITE_P(By, TopicsOvertaken, testing::ValuesIn(races),
                         [](const auto& race) { return std::string(race.param.name); });

}  // namespace

TEST_F(Topics, HaveEveryMessageOnceAndInOneOrderWhateverTheLineDoes)
{
    Game other(*this, {}, {.name = QStringLiteral("second")});
    ASSERT_TRUE(other.ComesTo(QStringLiteral("Home"), 1min));
    ASSERT_TRUE(game.PlayUntil([&] { return ChatOf(other).Conversations().Count() > 0; }, 1min));
    // A new topic, so that its "line" messages are all from the loop below.
    const ConversationId id = Await(Chat().CreateNewConversation(QStringLiteral("How many can we say?")));
    ASSERT_TRUE(game.PlayUntil([&] { return ChatOf(other).GetConversationById(id) != nullptr; }, 1min));

    // A fixed seed, so each run goes through the same troubles.
    Base::Random random(8);
    const std::pair<const char*, TroubleRule::Kind> troubles[] = {
        {"answer to POST /chat/global/*", TroubleRule::Kind::Drop},
        {"chat.pub.msg", TroubleRule::Kind::Repeat},
        {"chat.pub.msg", TroubleRule::Kind::Delay},
        {"chat.pub.msg", TroubleRule::Kind::Swap},
        {"POST /chat/global/*", TroubleRule::Kind::Delay},
        {"GET /chat/global/*", TroubleRule::Kind::Drop}};
    constexpr int lines = 400;
    for (int i = 0; i < lines; ++i) {
        // One round in six, so some 67 rules over the 400 lines.
        if (random.Next(6) == 0) {
            const auto& [what, kind] = troubles[random.Next(6)];
            Trouble(what, kind, 1, random.Next(200, 4000));
        }
        // One round in fifty, about eight times in all.
        if (random.Next(50) == 0)
            backend.sockets.Cut(random.Next(2) == 0 ? account->id : QString());
        ChatOf(random.Next(2) == 0 ? game : other).SendTextMessage(id, QStringLiteral("line %1").arg(i)).Forget();
        // At most 700 ms between two lines, while a delay can be close to 4 seconds: such a
        // message is overtaken by at least five others.
        Wait(Base::Milliseconds(random.Next(0, 700)));
    }
    backend.trouble.Clear();
    Wait(3min);

    QStringList ids[2];
    for (Game* player : {&game, &other}) {
        const std::vector<Message> messages = ReadAll(*this, *player, id);
        QStringList said = Each(messages, Text).filter(QStringLiteral("line "));
        // Some lines may fail for good under these troubles, but 300 of the 400 must be there, or
        // the comparisons below would say little.
        EXPECT_GE(said.size(), lines * 3 / 4);
        // removeDuplicates returns how many it took out, so 0 means that each line is there once.
        EXPECT_EQ(said.removeDuplicates(), 0) << "what was sent is not there as unsent too";
        // The comparison is used as an index: 1 for the evening's own game, 0 for the other.
        // Messages without an id are known to their writer alone and are taken out before the
        // comparison.
        ids[player == &game] =
            Each(messages, [](const Message& message) { return message.id ? message.id->ToString() : QString(); });
        ids[player == &game].removeAll(QString());
    }
    EXPECT_EQ(ids[0], ids[1]);
}

TEST_F(Topics, AreReadFromBothEndsWithoutAGap)
{
    const GlobalConversation topic = LongTopic();
    GlobalChatView& view = Open(topic.id.ToString());
    EXPECT_EQ(Shown(view).size(), pageSize);
    // Leaps to the oldest message, so between what is now held and the newest there are pages that
    // have not been loaded.
    view.messageCarouselView()->OnScrollToTopBottomButtonClicked();
    Wait(4s);
    ASSERT_EQ(Shown(view).first(), topic.firstMsg->data.body);

    Game other(*this, {}, {.name = QStringLiteral("second")});
    ASSERT_TRUE(other.ComesTo(QStringLiteral("Home"), 1min));
    const QString news = QStringLiteral("while he reads");
    Await(ChatOf(other).SendTextMessage(topic.id, news));
    Wait(1min);  // for the town's answers
    EXPECT_FALSE(Shown(view).contains(news)) << "there is a gap before it";
    const auto reads = [&] {
        // Each look scrolls a little further down, so the pages in between are fetched one after
        // another until the news is reached.
        view.messageCarouselView()->scroller()->ScrollTo(Qt::BottomEdge, 0.1);
        return Shown(view).contains(news);
    };
    ASSERT_TRUE(game.PlayUntil(reads, 2min));
    // The other player reads from the newest end, this one has read from the oldest. Equal lists
    // mean that nothing is missing or doubled where the pages meet.
    EXPECT_EQ(Shown(view), Each(ReadAll(*this, other, topic.id), Text));

    // Back at the newest he sees at once what is being said.
    view.messageCarouselView()->ScrollToBottom();
    Write(view, QStringLiteral("so I have read"));
    // Without a wait before it: his own words must show before the server has answered.
    EXPECT_EQ(Shown(view).last(), u"so I have read");
}

TEST_F(Topics, BeginWithAllThatWasWrittenMeanwhile)
{
    GlobalChatView& view = Open({});
    Trouble("POST /chat/global", TroubleRule::Kind::Refuse, 1, 0, 503);
    Write(view, QStringLiteral("Lucky tiles?"));
    Wait(1s);
    EXPECT_EQ(view.inputView()->textInput()->text(), u"Lucky tiles?") << "nothing is lost when the server fails";

    const int before = Chat().Conversations().Count();
    // For two seconds the client does not know the id of its new topic. What he writes in that
    // time has to be kept back and sent after the opening, in the same topic and not in a second
    // one.
    Trouble("answer to POST /chat/global", TroubleRule::Kind::Delay, 1, 2000);
    view.inputView()->SubmitMessage(true);
    Write(view, QStringLiteral("Mine is the double six"));
    Wait(4s);
    EXPECT_EQ(Chat().Conversations().Count(), before + 1);
    EXPECT_EQ(Shown(view), QStringList({QStringLiteral("Lucky tiles?"), QStringLiteral("Mine is the double six")}));
    EXPECT_EQ(view.subject(), u"Lucky tiles?");

    Write(view, QStringLiteral("what an IDIOT"));
    Write(view, QStringLiteral("idiotic, though, is a word of its own"));
    // The message before it was held back, so three are shown and not four. The word is found
    // whatever its case, but only as a whole word.
    EXPECT_EQ(Shown(view).last(), u"idiotic, though, is a word of its own");
    EXPECT_EQ(Shown(view).size(), 3);
}

TEST_F(Topics, SayWhyThePlayerMayNotWrite)
{
    const GlobalConversation topic = LongTopic();
    GlobalChatView& view = Open(topic.id.ToString());
    const Base::Json closed{{"topic", topic.id.ToString().toStdString()}, {"isLocked", true}};
    const Base::Json open{{"topic", topic.id.ToString().toStdString()}, {"isLocked", false}};
    EXPECT_EQ(view.notice(), u"");
    Tell("/standin/topic", closed);
    Wait(1s);
    EXPECT_EQ(view.notice(), u"GLOBAL_CHAT/TOPIC_LOCKED");
    Tell("/standin/topic", open);
    Tell("/standin/mute", {{"player", account->id.toStdString()}, {"seconds", 90}});
    // The mute reaches the game with the user data, so that is fetched here.
    Await(game.Get<Domain::Users::ICurrentUserDataRepository>()->FetchAllUserData());
    EXPECT_EQ(view.notice(), u"GLOBAL_CHAT/MUTED_USER");
    // Of the 90 seconds about two are left now. The five that follow go past the end, and the
    // notice must vanish without any new data from the server.
    Wait(88s);
    EXPECT_EQ(view.notice(), u"GLOBAL_CHAT/MUTED_USER");
    Wait(5s);
    EXPECT_EQ(view.notice(), u"");
}

TEST_F(Topics, AreDeletedOnlyWithTheirFirstMessage)
{
    const ConversationId id = Await(Chat().CreateNewConversation(QStringLiteral("To be deleted")));
    Await(Chat().SendTextMessage(id, QStringLiteral("one")));
    Await(Chat().SendTextMessage(id, QStringLiteral("two")));
    const auto topic = Await(Chat().GetGlobalConversation(id));
    // The client's own list and not a copy, so the change of status below can be seen in it. Index
    // 0 is the opening message.
    const MessageList& messages = *topic->Value().messages;
    Await(Chat().DeleteMessage(*messages[1]->Value().id, id));
    // A deleted message keeps its place, so the indices stay as they were.
    EXPECT_EQ(messages[1]->Value().status, MessageStatus::Deleted);
    EXPECT_TRUE(Chat().GetConversationById(id));

    Open(id.ToString());
    Await(Chat().DeleteMessage(*messages[0]->Value().id, id));
    Wait(2s);
    EXPECT_FALSE(Chat().GetConversationById(id));
    EXPECT_FALSE(Modal<GlobalChatView>()) << "who is reading it is led out";
}

TEST_F(Topics, AreThoseOfTheChannelThatWasChosenLast)
{
    Base::Scope& services = game.scope.Resolve<UI::Navigation::SceneLoader>()->ServicesOf(QStringLiteral("MainScene"));
    UI::QmlHost& host = *game.scope.Resolve<UI::QmlHost>();
    auto* list = host.Create<GlobalChatListView>(QStringLiteral("GlobalChatList"), services, &host.Root());
    Wait(1s);
    // The list for "es" is held up for five seconds and is still on its way when "fr" is chosen.
    // When it comes at last it must not replace the topics of the later choice.
    Trouble("GET /chat/global/", TroubleRule::Kind::Delay, 1, 5000);
    list->channelDropdownMenu()->SetSelectedOption(QStringLiteral("es"));
    Wait(1s);
    EXPECT_TRUE(list->isLoading());
    backend.sockets.Cut({});
    list->channelDropdownMenu()->SetSelectedOption(QStringLiteral("fr"));
    Wait(20s);
    EXPECT_FALSE(list->isLoading());
    // Makes sure that the loop below has something to look at.
    EXPECT_GT(Chat().Conversations().Count(), 3);
    for (const auto& topic : Chat().Conversations())
        EXPECT_EQ(topic->Value().channel, u"fr");

    Trouble("GET /chat/global/", TroubleRule::Kind::Refuse, 1, 0, 503);
    list->channelDropdownMenu()->SetSelectedOption(QStringLiteral("pt"));
    Wait(2s);
    EXPECT_FALSE(list->isLoading()) << "he can choose again";
    EXPECT_FALSE(list->isEmpty());
    // Choosing the option that is already set must load again, or a failed request would leave him
    // no way but through another channel.
    list->channelDropdownMenu()->SetSelectedOption(QStringLiteral("pt"));
    Wait(2s);
    EXPECT_GT(Chat().Conversations().Count(), 3) << "the same one, too";
}

TEST_F(Topics, ComeAndGoWhileTheirListIsOnItsWay)
{
    // The rule holds for one answer, so each load sets it again. The 500 ms let the server make
    // out its list before the test changes anything; the list then comes some seconds too old.
    const auto load = [this] {
        Trouble("answer to GET /chat/global/", TroubleRule::Kind::Delay, 1, 5000);
        const Base::Task<> loading = Chat().GetConversations();
        Wait(500ms);
        return loading;
    };
    Base::Task<> loading = load();
    // This topic is missing in the list that is under way, and must not be thrown out when it
    // arrives.
    const ConversationId id = Await(Chat().CreateNewConversation(QStringLiteral("Newer than the list")));
    Await(loading);
    EXPECT_TRUE(Chat().GetConversationById(id));
    loading = load();
    // Now the list still names the topic, and must not bring it back.
    Await(Chat().DeleteConversation(id));
    Await(loading);
    EXPECT_FALSE(Chat().GetConversationById(id));
}

TEST_F(Topics, AreWholeAgainAfterALostConnection)
{
    Game other(*this, {}, {.name = QStringLiteral("second")});
    ASSERT_TRUE(other.ComesTo(QStringLiteral("Home"), 1min));
    const QString opening = QStringLiteral("Who stays up late?");
    const ConversationId id = Await(Chat().CreateNewConversation(opening));
    ASSERT_TRUE(game.PlayUntil([&] { return ChatOf(other).GetConversationById(id) != nullptr; }, 1min));
    const QString mistake = QStringLiteral("wrong topic, sorry");
    Await(ChatOf(other).SendTextMessage(id, mistake));
    GlobalChatView& view = Open(id.ToString());
    const auto readUp = [&] {
        // Scrolls up a little with each look until the opening message is the first one held.
        view.messageCarouselView()->scroller()->ScrollTo(Qt::TopEdge, 0.1);
        return Shown(view).first() == opening;
    };
    ASSERT_TRUE(game.PlayUntil(readUp, 1min));
    Wait(1min);  // it is known that there is nothing older
    ASSERT_TRUE(Shown(view).contains(mistake));

    // While he is away one message that he holds is deleted and 40 new ones are written. That is
    // more than a page, so the newest page alone does not join on to what he had.
    backend.sockets.Cut(account->id);
    const MessageList& messages = *ChatOf(other).GetConversationById(id)->Value().messages;
    for (const MessageCell& message : messages.Items()) {
        if (message->Value().data.body == mistake)
            ChatOf(other).DeleteMessage(*message->Value().id, id).Forget();
    }
    QStringList lines;
    for (int i = 0; i < pageSize + 10; ++i) {
        lines << QStringLiteral("line %1").arg(i);
        ChatOf(other).SendTextMessage(id, lines.back()).Forget();
    }
    // The first attempt to fetch the topic after the break fails, so the client has to try once
    // more by itself.
    Trouble(qPrintable(QStringLiteral("GET /chat/global/") + id.ToString()), TroubleRule::Kind::Refuse, 1, 0, 503);
    Wait(1min);
    EXPECT_TRUE(Shown(view).contains(lines.back()));
    EXPECT_TRUE(game.PlayUntil(readUp, 1min)) << "the older ones can be had again";
    // All 40, in order and without doubles. The deletion, of which no event reached him, must have
    // taken effect as well.
    EXPECT_EQ(Shown(view).filter(QStringLiteral("line ")), lines);
    EXPECT_FALSE(Shown(view).contains(mistake));

    // The socket itself stays open, so a client that watches just the connection would not notice.
    backend.sockets.CloseNamespace(QStringLiteral("/public-chat-en"), account->id);
    const QString news = QStringLiteral("and nobody else has noticed");
    ChatOf(other).SendTextMessage(id, news).Forget();
    Wait(20s);
    EXPECT_TRUE(Shown(view).contains(news)) << "the channel alone was closed";
}

TEST_F(Topics, HaveNoGapBehindAMessageWhoseAnswerCameLate)
{
    Game other(*this, {}, {.name = QStringLiteral("second")});
    ASSERT_TRUE(other.ComesTo(QStringLiteral("Home"), 1min));
    const ConversationId id = Await(Chat().CreateNewConversation(QStringLiteral("Who is first?")));
    ASSERT_TRUE(game.PlayUntil([&] { return ChatOf(other).GetConversationById(id) != nullptr; }, 1min));
    // His message reaches the server, but the cut takes the event and the answer takes eight
    // seconds. Meanwhile 60 lines are written, and the newest page of 30 is loaded without his
    // message.
    Trouble("answer to POST /chat/global/*", TroubleRule::Kind::Delay, 1, 8000);
    const Base::Task<> answer = Chat().SendTextMessage(id, QStringLiteral("me"));
    backend.sockets.Cut(account->id);
    Wait(200ms);
    for (int i = 0; i < 2 * pageSize; ++i)
        ChatOf(other).SendTextMessage(id, QStringLiteral("line %1").arg(i)).Forget();
    Wait(5s);
    Await(Chat().GetGlobalConversation(id));
    // Makes sure that the page really came before the answer, or the case would not be tested.
    EXPECT_FALSE(answer.IsCompleted());
    // The late answer brings a message older than the page, with some 30 lines missing in between.
    // The client must not take it for the direct neighbour of the page, or reading on would skip
    // those lines.
    Await(answer);
    Wait(1min);  // until the town has said all that it has to say
    const auto read = [&](Game& reader) { return Each(ReadAll(*this, reader, id), Text).join(u'|').toStdString(); };
    EXPECT_EQ(read(game), read(other));
}

TEST_F(Topics, ReadWithoutAConnectionAreReadAsFarAsTheyWereThere)
{
    Game other(*this, {}, {.name = QStringLiteral("second")});
    ASSERT_TRUE(other.ComesTo(QStringLiteral("Home"), 1min));
    const ConversationId id = Await(Chat().CreateNewConversation(QStringLiteral("Is anybody listening?")));
    ASSERT_TRUE(game.PlayUntil([&] { return ChatOf(other).GetConversationById(id) != nullptr; }, 1min));
    const auto unread = [&] { return Chat().GetConversationById(id)->Value().unread; };
    // Counted through the other player, whose line is not cut here.
    const auto said = [&] { return static_cast<int>(ReadAll(*this, other, id).size()); };
    const auto speak = [&] { return ChatOf(other).SendTextMessage(id, QStringLiteral("I am")); };
    const auto read = [&] {
        EXPECT_GT(unread(), 0);
        Chat().SendMessageRead(id);
        Wait(20ms);
        EXPECT_EQ(unread(), 0);
    };
    speak().Forget();
    Wait(5min);  // until the town has said all that it has to say
    const int seen = said();
    backend.sockets.Cut(account->id);
    Wait(20ms);
    // Read without a line: the mark must cover what he had and not what is said afterwards. If 12
    // messages were there and 3 came later, 3 are unread when he is back.
    read();
    speak().Forget();
    Wait(5min);
    EXPECT_EQ(unread(), said() - seen);

    // Nobody has noticed yet that the line is dead.
    Trouble("chat.pub.read", TroubleRule::Kind::Drop);
    // The count drops to 0 on the client though the mark gets lost on its way. After the new
    // connection it must be reported again, or the server's older count would return.
    read();
    backend.sockets.Cut(account->id);
    Wait(20s);
    EXPECT_EQ(unread(), 0);
}

TEST_F(Topics, AreThereAlsoWhenTheAnswerIsLost)
{
    GlobalChatView& view = Open({});
    Trouble("POST /chat/global", TroubleRule::Kind::Drop);
    Write(view, QStringLiteral("Can you hear me?"));
    // Long enough for the request to be given up.
    Wait(1min);
    EXPECT_TRUE(view.isNew());
    EXPECT_EQ(view.inputView()->textInput()->text(), u"Can you hear me?") << "it has not arrived";
    // This time the server has created the topic and only the answer is missing. The client has to
    // find its topic instead of opening a second one, and then send what was written meanwhile,
    // each message once.
    Trouble("answer to POST /chat/global", TroubleRule::Kind::Drop);
    view.inputView()->SubmitMessage(true);
    Write(view, QStringLiteral("Hello?"));
    Wait(1min);
    EXPECT_FALSE(view.isNew());
    EXPECT_EQ(Shown(view).count(QStringLiteral("Can you hear me?")), 1);
    EXPECT_EQ(Shown(view).count(QStringLiteral("Hello?")), 1);
}

TEST_F(Topics, KeepALikeWhoseAnswerWasLost)
{
    const GlobalConversation topic = LongTopic();
    Trouble("answer to POST /chat/global/like/*", TroubleRule::Kind::Drop);
    EXPECT_THROW(Await(Chat().LikeConversation(topic.id)), Base::ConnectionException);
    Await(Chat().LikeConversation(topic.id));
    const auto liked = game.Get<Domain::PersistentData::ChatsPersistentRepository>()->Data().LikedConversations.Value();
    // One entry after two attempts: the repeated like is remembered and is not written down twice.
    EXPECT_EQ(liked, std::vector{topic.id.ToString()});
}

TEST_F(Topics, OpenedTooLateLeadBackToTheirList)
{
    const ConversationId id = Await(Chat().CreateNewConversation(QStringLiteral("To be deleted")));
    Await(Chat().DeleteConversation(id));
    Wait(1s);
    // A link to a topic that is gone. The view must not stay open on nothing; the list of chats
    // takes its place.
    game.Navigation().GoTo(UI::Lobby::Places::globalChat, {id.ToString()}).Forget();
    Wait(3s);
    EXPECT_FALSE(Modal<GlobalChatView>());
    EXPECT_TRUE(game.Navigation().IsModalActive(QStringLiteral("Chats")));
}

}  // namespace Norvane::App
