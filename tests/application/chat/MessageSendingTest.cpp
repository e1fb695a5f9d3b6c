/*
 * Follows chat messages through sending, through reading a page from the server and into an
 * ordered list. The sending tests share a Conversation, in which each request adds an open promise
 * to the answers and the test decides when it succeeds or fails. Time moves only by the manual
 * clock, so a status changes just when a test advances the clock, settles an answer or calls
 * MessageSending.
 */
#include "application/chat/MessageSending.h"

#include "application/chat/MessageRecords.h"
#include "base/exceptions/ConnectionExceptions.h"
#include "base/random/Random.h"
#include "base/time/ManualClock.h"

#include <gtest/gtest.h>

namespace Norvane::Application::Chat {

using namespace Domain::Chat;
using namespace std::chrono_literals;

namespace {

// Only the first field varies, so equal numbers give equal ids. Id(0) is the null uuid.
MessageId Id(int number) { return MessageId(QUuid(static_cast<uint>(number), 0, 0, 0, 0, 0, 0, 0, 0, 0, 0)); }

/// A conversation whose server answers when told to.
struct Conversation {
    // The clock has to be declared before the sending, because members are initialised in this
    // order and the sending is built from the clock. The lambda holds this, so a Conversation must
    // stay where it was made.
    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    std::vector<Base::TaskCompletionSource<MessageId>> answers;
    MessageList messages;
    MessageSending sending{std::make_shared<Domain::Utils::TimeService>(clock), [this](const Message&) {
                               answers.emplace_back();
                               return answers.back().GetTask();
                           }};

    MessageCell Write(const QString& text)
    {
        // The cell that File gives back is the one in the list, so a test sees each change of
        // status through it.
        return messages.File(sending.Write(&messages, ConversationId(QUuid()), Domain::Core::UserId(QUuid()), text));
    }
    void Send(const MessageCell& message) { sending.Send(message, 3s).Forget(); }
    // Fails the latest request only; earlier promises stay as they are.
    void Fail() { answers.back().TrySetException(Base::ConnectionException(QStringLiteral("no line"))); }
};

}  // namespace

TEST(MessageSending, LetsThePlayerTryAgainForAWhile)
{
    Conversation talk;
    const MessageCell first = talk.Write(QStringLiteral("first"));
    const MessageCell second = talk.Write(QStringLiteral("second"));
    talk.Send(first);
    talk.Fail();
    talk.Send(second);
    talk.Fail();
    // An hour's jump of the device clock must not use up the time for trying again. Only the 2
    // seconds of Advance may count, so the first message is still Resendable.
    talk.clock->SetDeviceTimeMs(talk.clock->DeviceTimeMs() + 3600000);  // the player corrects his clock
    talk.clock->Advance(2s);
    EXPECT_EQ(first->Value().status, MessageStatus::Resendable);
    const auto again = talk.sending.Resend(first);
    // A second try while the first is under way must not send again. That leaves 3 requests: one
    // for each message and one for the retry.
    talk.sending.Resend(first).Forget();
    // A lost connection ends the waiting of the second message, which becomes Failed, but leaves
    // alone the first, whose request is still open.
    talk.sending.OnConnectionLost();
    EXPECT_EQ(talk.answers.size(), 3u);
    EXPECT_EQ(first->Value().status, MessageStatus::Sending);
    EXPECT_EQ(second->Value().status, MessageStatus::Failed);
    talk.answers.back().TrySetResult(Id(1));
    EXPECT_TRUE(again.Result());
    // No timer left from the failed try may take the Sent status back a minute later.
    talk.clock->Advance(1min);
    EXPECT_EQ(first->Value().status, MessageStatus::Sent);
    EXPECT_EQ(talk.messages.Count(), 2);
}

TEST(MessageSending, TakesAnOwnEchoForTheAnswerThatWasLost)
{
    Conversation talk;
    const MessageCell message = talk.Write(QStringLiteral("hello"));
    talk.Send(message);
    // The echo has the text, sender and time of the message written; only its status and id come
    // from the server.
    Message echo = message->Value();
    echo.status = MessageStatus::Sent;
    echo.id = Id(1);
    Message earlier = echo;
    earlier.createdAt -= 60000;
    EXPECT_FALSE(talk.sending.Recognise(talk.messages, earlier)) << "he has said the same before";
    // Recognising gives the waiting message the id of the echo. Filing the same echo afterwards
    // therefore adds nothing, and the player doesn't see his message twice.
    EXPECT_TRUE(talk.sending.Recognise(talk.messages, echo));
    EXPECT_FALSE(talk.messages.File(echo));
    // The request fails after the echo has come, and this late failure must not undo the Sent
    // status.
    talk.Fail();
    EXPECT_EQ(message->Value().status, MessageStatus::Sent);
    EXPECT_EQ(message->Value().id, Id(1));

    const MessageCell again = talk.Write(QStringLiteral("hello"));
    talk.Send(again);
    // The text is the same again, but Id(1) already belongs to the first message, so the second
    // has to wait for its own answer.
    EXPECT_FALSE(talk.sending.Recognise(talk.messages, echo)) << "that one is there already";
    EXPECT_EQ(again->Value().status, MessageStatus::Sending);
}

TEST(Messages, AreLeftOutWhenTheyCannotBeRead)
{
    const QString id = Id(1).ToString();
    // Builds a message that can be read and then sets one member, so that a fault can come from
    // that member alone.
    const auto page = [&id](const char* member, const Base::Json& value) {
        Base::Json message{{"createdAt", 1700000000000}, {"data", {{"body", "hello"}}}, {"type", "text"}};
        for (const char* name : {"id", "conversationId", "senderId"})
            message[name] = id.toStdString();
        message[member] = value;
        return ReadPage<MessageDto>({Base::JsonValue(message)});
    };
    EXPECT_EQ(page("isAdmin", false).entries.size(), 1u);
    EXPECT_EQ(page("data", nullptr).entries.size(), 1u) << "an empty text";
    // The time still fits into 64 bits, so it passes as a JSON number and must be refused as a
    // moment.
    const std::pair<const char*, Base::Json> faults[] = {
        {"id", "7"}, {"senderId", nullptr}, {"type", "shout"}, {"createdAt", 9000000000000000000}};
    for (const auto& [member, value] : faults) {
        EXPECT_EQ(page(member, value).entries.size(), 0u) << member;
        // A message left out still counts as received, so the count tells how many the server sent
        // and not how many could be read.
        EXPECT_EQ(page(member, value).received, 1) << member;
    }
}

TEST(MessageList, IsInOrderHoweverMessagesCome)
{
    std::vector<Message> all;
    for (int number = 0; number < 60; ++number) {
        Message message;
        message.id = Id(number);
        // Dividing by 4 puts four messages at each of 15 moments, so time alone can't settle their
        // order.
        message.createdAt = number / 4;  // some at the same moment
        message.senderId = Domain::Core::UserId(Id(number % 3).Value());
        all.push_back(message);
    }
    std::sort(all.begin(), all.end(), &MessageList::IsBefore);
    std::vector<Message> coming = all;
    coming.insert(coming.end(), all.begin(), all.end());  // each twice
    Base::Random(4).Shuffle(coming);
    MessageList messages;
    std::optional<MessageId> last;
    const auto following = messages.LastMessage().SafeSubscribe(
        [&last](const std::optional<Message>& message) { last = message ? message->id : std::nullopt; });
    for (const Message& message : coming)
        messages.File(message);
    // 120 messages are filed and 60 remain, since the second copy of an id is not added.
    ASSERT_EQ(messages.Count(), static_cast<int>(all.size()));
    for (int index = 0; index < messages.Count(); ++index)
        EXPECT_EQ(messages[index]->Value().id, all[static_cast<std::size_t>(index)].id);
    EXPECT_EQ(last, all.back().id);
    // Removing the last message must announce the one before it, here all[58], as the new last
    // one.
    messages.RemoveAt(messages.Count() - 1);
    EXPECT_EQ(last, all[all.size() - 2].id);
}

}  // namespace Norvane::Application::Chat
