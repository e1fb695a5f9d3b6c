/*
 * Carries private letters between players, and lets LetterWriters answer for the house and for
 * accounts marked as neighbours. A letter goes from Send to Deliver, which files a copy with each
 * side that is a player with an account and tells the receiver; written answers take the same way
 * after a delay. An account's correspondences are read, changed and kept as one list, and Of fills
 * that list at the first look. Letters within a correspondence are ordered by time, which paging,
 * unread counts and the search for open letters rely on. A letter taken back leaves the id of the
 * one before it, so that a read receipt that still names it can be understood.
 */
#include "domain/chat/PrivateConversation.h"
#include "standin/Backend.h"
#include "standin/chat/Letters.h"
#include "standin/chat/Written.h"
#include "standin/players/Bonds.h"
#include "standin/players/Kept.h"

#include <QUuid>

#include <algorithm>

namespace Norvane::Standin {

namespace {

using Domain::Chat::Administrators;
using Domain::Chat::GenerateConversationId;
using Domain::Core::UserId;

// In milliseconds, like the device time it is subtracted from.
constexpr qint64 day = 24 * 60 * 60 * 1000;
// How long an answer waits before it is looked again whether its writer is online.
constexpr std::chrono::minutes untilNextLook{10};

// What a client sends: the text, and its own time for the letter, which Send passes through
// TrustedTime.
struct WrittenLetter {
    Letter::Data data;
    qint64 timestamp = 0;
    NORVANE_RECORD(WrittenLetter, data, timestamp)
};

struct Receipt {
    QString lastMessageId;
    NORVANE_RECORD(Receipt, lastMessageId)
};

// An order above 0 puts a conversation among the pinned ones in List; 0 takes it out again.
struct PinRequest {
    int displayOrder = 0;
    NORVANE_RECORD(PinRequest, displayOrder)
};

using Correspondences = std::vector<Correspondence>;
using Predecessors = std::map<QString, QString>;  ///< the id of the letter before; empty for a first one

/// What players and the people of the town write to each other. Each of two players keeps the conversation for himself.
class PrivateChats : public Feature {
public:
    explicit PrivateChats(Backend& backend)
        : backend_(backend),
          bonds_(backend.accounts),
          config_(Base::FromJson<Domain::Config::Chat>(backend.configuration.ForClients({}).Get()["social"]["chat"])),
          writers_(config_.publicChat.channels)
    {
        AddRoutes();
        // Stands in the body and not among the initialisers, because it needs correspondences_,
        // random_ and answers_, which are built by then.
        AnswerOpenLetters();
        backend.userData.push_back([this](const Account& account, Base::Json& data) {
            Base::Json unread = Base::Json::array();
            // Of may write the first letters and so needs an account it can change; the const one
            // given here is looked up again by its id.
            for (const Correspondence& correspondence : Of(backend_.Player(account.id))) {
                if (correspondence.unread > 0)
                    unread.push_back(
                        {{"id", correspondence.otherId.toStdString()}, {"isAdmin", correspondence.IsWithHouse()}});
            }
            data["chat"]["unreadPrivateConversations"] = unread;
        });
        backend.root->On(QStringLiteral("chat.prv.read"), [this](const Event& event) {
            Account& reader = backend_.Player(event.line->PlayerId());
            QString last = Base::FromJson<Receipt>(event.Data()).lastMessageId;
            // The client may name a letter that has been taken back since, so the last one it has
            // read is sought among those still there. If c was taken back after b, and then b
            // after a, a receipt for c leads over b to a. The walk ends, as a predecessor was
            // still filed when its successor went. An empty id means that nothing came before.
            const Predecessors predecessors = takenBack_.Of(reader);
            for (auto gone = predecessors.find(last); gone != predecessors.end(); gone = predecessors.find(last))
                last = gone->second;
            // The receipt names no conversation, so the work runs over all of them. The minimum
            // can just lower a count: with 3 unread, a receipt with one later letter leaves 1, and
            // one with 5 later letters leaves 3. Where the letter is not found, the whole
            // conversation is counted, and the number stays as it was.
            Change(reader, [&last](Correspondence& correspondence) {
                correspondence.unread = std::min(correspondence.unread, LettersSince(correspondence, last));
            });
        });
    }

private:
    void AddRoutes()
    {
        Router& routes = backend_.routes;
        const QString path = QStringLiteral("/chat/private/");
        routes.Signed("GET", path, [this](const Call& call) { return List(call); });
        // The conversation with the house is looked up under the player's own id.
        routes.Signed("GET", path + QStringLiteral("admin"),
                      [this](const Call& call) { return Page(call, call.account->id); });
        routes.Signed("GET", path + QStringLiteral("{conversation}"),
                      [this](const Call& call) { return Page(call, call[QStringLiteral("conversation")]); });
        routes.Signed("POST", path + QStringLiteral("admin"),
                      [this](const Call& call) { return Send(call, Administrators.ToString()); });
        routes.Signed("POST", path + QStringLiteral("{player}"), [this](const Call& call) {
            // Blocking is checked here, in both directions and with different answers, because
            // Send and Deliver do not look at bonds.
            const Account& receiver = backend_.Player(call[QStringLiteral("player")]);
            if (bonds_.HasBlocked(receiver, call.account->id))
                throw Refusal(QStringLiteral("blocked"), 403);
            if (bonds_.HasBlocked(*call.account, receiver.id))
                throw Refusal(QStringLiteral("targetBlocked"), 403);
            return Send(call, receiver.id);
        });
        routes.Signed("POST", path + QStringLiteral("pin/{conversation}"), [this](const Call& call) {
            const QString id = call[QStringLiteral("conversation")];
            const int displayOrder = Base::FromJson<PinRequest>(call.request.Json()).displayOrder;
            // An id that is not in the list changes nothing; the answer repeats what was asked
            // for.
            Change(*call.account, [&](Correspondence& correspondence) {
                if (correspondence.id == id)
                    correspondence.displayOrder = displayOrder;
            });
            return HttpResponse(Base::Json{{"conversationId", id.toStdString()}, {"displayOrder", displayOrder}});
        });
        routes.Signed("DELETE", path + QStringLiteral("{conversation}"), [this](const Call& call) {
            const QString id = call[QStringLiteral("conversation")];
            Correspondences all = Of(*call.account);
            // Removed from the caller's list alone; the other one keeps his copy. A later letter
            // between them starts a new entry through File.
            std::erase_if(all, [&id](const Correspondence& correspondence) { return correspondence.id == id; });
            correspondences_.Keep(*call.account, all);
            return HttpResponse();
        });
        routes.Signed("DELETE", path + QStringLiteral("m/{message}"),
                      [this](const Call& call) { return DeleteLetter(call); });
    }

    /// What the other one has written after that letter; everything when it is not in there.
    static int LettersSince(const Correspondence& correspondence, const QString& id)
    {
        // Goes back from the newest letter to the named one and counts what the other one wrote on
        // the way. With a from him, b from the keeper, then c and d from him, the result is 2 for
        // b and 0 for d. When the id is missing, last is rend and the count covers the whole
        // conversation.
        const auto& letters = correspondence.letters;
        const auto last =
            std::find_if(letters.rbegin(), letters.rend(), [&id](const Letter& letter) { return letter.id == id; });
        return static_cast<int>(std::count_if(letters.rbegin(), last, [&correspondence](const Letter& letter) {
            return letter.receiverId != correspondence.otherId;
        }));
    }

    // The way to an account's list for whatever a player does. The first call for a player also
    // writes his first letters, so even reading can store something; neighbours get none.
    Correspondences Of(Account& account)
    {
        // A flag of its own, and not an empty list, tells who has had his first letters. Otherwise
        // a player who deleted all his conversations would get them again.
        if (!account.isNeighbour && !isWelcomed_.Of(account)) {
            isWelcomed_.Keep(account, true);
            const qint64 now = backend_.clock->DeviceTimeMs();
            correspondences_.Keep(account, backend_.settings.isLively
                                               ? Correspondences{writers_.Welcome(account, now)}
                                               : writers_.History(account, backend_.accounts, now));
        }
        return correspondences_.Of(account);
    }

    // Runs the work on each correspondence and then keeps the whole list once. The work has to
    // pick out those it means by itself; it can change them, but not add or remove any. Its
    // references point into a local copy and must not be held on to.
    template <class Work>
    void Change(Account& account, Work work)
    {
        Correspondences all = Of(account);
        std::for_each(all.begin(), all.end(), work);
        correspondences_.Keep(account, all);
    }

    // ---- reading

    HttpResponse List(const Call& call)
    {
        Correspondences all = Of(*call.account);
        // A conversation can be left without letters when they were taken back. It must go before
        // the sorting, since rank and Record read the last letter, which an empty list does not
        // have.
        std::erase_if(all, [](const Correspondence& correspondence) { return correspondence.letters.empty(); });
        // Compared from left to right and sorted downwards: the house first, then pinned
        // conversations, then the others, and within a group the one with the newest letter. The
        // pin's number does not count, just whether it is above 0.
        const auto rank = [](const Correspondence& correspondence) {
            return std::tuple(correspondence.IsWithHouse(), correspondence.displayOrder > 0,
                              correspondence.letters.back().createdAt);
        };
        std::sort(all.begin(), all.end(),
                  [&rank](const Correspondence& one, const Correspondence& other) { return rank(one) > rank(other); });
        const int size = config_.privateChat.limitConversationsPerPage;
        // Pages are counted from 0, and a missing or unreadable number becomes 0. With 20 to a
        // page, page 2 begins at index 40.
        const int first = call.request.query.queryItemValue(QStringLiteral("page")).toInt() * size;
        Base::Json page = Base::Json::array();
        // Both ends are held within the list, so a negative page or one behind the end gives an
        // empty array.
        for (int i = std::max(0, first); i < std::min(first + size, static_cast<int>(all.size())); ++i)
            page.push_back(Record(all[static_cast<std::size_t>(i)], *call.account));
        return HttpResponse(Base::Json{{"conversations", page}});
    }

    // Needs a correspondence with at least one letter. Instead of the whole exchange the client
    // gets the pair of users and the last letter.
    static Base::Json Record(const Correspondence& correspondence, const Account& reader)
    {
        Base::Json record = Base::WriteJson(correspondence);
        record.erase("otherId");
        record.erase("letters");
        record["users"] = {reader.id.toStdString(), correspondence.otherId.toStdString()};
        record["isAdmin"] = correspondence.IsWithHouse();
        record["lastMsg"] = Base::WriteJson(correspondence.letters.back());
        return record;
    }

    // One page of letters, beginning behind the one the client names as its last. An unknown
    // conversation gives an empty page, not a refusal.
    HttpResponse Page(const Call& call, const QString& conversationId)
    {
        const auto& query = call.request.query;
        std::vector<Letter> letters;
        for (const Correspondence& correspondence : Of(*call.account)) {
            if (correspondence.id == conversationId)
                letters = correspondence.letters;
        }
        // Turned round before the named letter is sought, so that "behind it" follows the wanted
        // direction. Of the letters 1 to 5, lastMsgId 4 gives 5 in rising order, and 3, 2, 1 in
        // falling order.
        if (query.queryItemValue(QStringLiteral("sort")) == u"desc")
            std::reverse(letters.begin(), letters.end());
        const QString last = query.queryItemValue(QStringLiteral("lastMsgId"));
        const auto anchor =
            std::find_if(letters.begin(), letters.end(), [&last](const Letter& letter) { return letter.id == last; });
        // The named letter is dropped too, since the client has it already. Without an id, or with
        // an unknown one, the page starts at the first letter.
        if (anchor != letters.end())
            letters.erase(letters.begin(), anchor + 1);
        // The minimum keeps resize from filling up a short page with blank letters.
        letters.resize(std::min(letters.size(), static_cast<std::size_t>(config_.privateChat.limitMessagesPerPage)));
        return HttpResponse(Base::Json{{"messages", Base::WriteJson(letters)}});
    }

    // ---- writing

    HttpResponse Send(const Call& call, const QString& receiverId)
    {
        const auto written = Base::FromJson<WrittenLetter>(call.request.Json());
        CheckLength(written.data.body);
        // This time orders the letter in its conversation and is also part of how a repeated one
        // is recognised.
        const qint64 time = TrustedTime(written.timestamp, backend_.clock->DeviceTimeMs());
        // The same receiver, time and text count as one letter sent twice. The client gets the
        // first id again, and nothing is filed, told or answered a second time.
        if (const auto known = FindSent(*call.account, receiverId, time, written.data.body))
            return Taken(*known);  // its answer was lost
        const Letter letter = Deliver(call.account->id, receiverId, written.data.body, time);
        // A receiver without an account or marked as a neighbour has nobody at a device, so an
        // answer is written for him.
        const Account* receiver = backend_.accounts.Find(receiverId);
        if (!receiver || receiver->isNeighbour)
            AnswerLater(letter);
        return Taken(letter);
    }

    static HttpResponse Taken(const Letter& letter)
    {
        return HttpResponse(Base::Json{{"messageId", letter.id.toStdString()}, {"data", Base::WriteJson(letter.data)}});
    }

    // Searches the sender's own copies, so a letter that he has taken back or whose conversation
    // he has deleted is no longer known here.
    std::optional<Letter> FindSent(Account& sender, const QString& receiverId, qint64 time, const QString& text)
    {
        for (const Correspondence& correspondence : Of(sender)) {
            for (const Letter& letter : correspondence.letters) {
                if (letter.receiverId == receiverId && letter.createdAt == time && letter.data.body == text)
                    return letter;
            }
        }
        return std::nullopt;
    }

    /// Both keep it, and the receiver is told.
    Letter Deliver(const QString& senderId, const QString& receiverId, const QString& text, qint64 time)
    {
        // One conversation id and one letter id serve both copies, which lets DeleteLetter find
        // the letter with the other one as well.
        const QString conversationId = GenerateConversationId(UserId(senderId), UserId(receiverId)).ToString();
        const Letter letter{
            QUuid::createUuid().toString(QUuid::WithoutBraces), conversationId, senderId, receiverId, time, {text}};
        // Neighbours and receivers without an account keep no copies; a conversation with them
        // exists on the player's side alone.
        if (Account* sender = backend_.accounts.Find(senderId); sender && !sender->isNeighbour)
            File(*sender, receiverId, letter);
        // Filed first, because Tell needs the receiver's own view of the conversation, with his
        // muting and his pin.
        if (Account* receiver = backend_.accounts.Find(receiverId); receiver && !receiver->isNeighbour)
            Tell(*receiver, File(*receiver, senderId, letter), letter);
        return letter;
    }

    // Puts the letter into the keeper's list and returns the correspondence as it was kept.
    // otherId is the partner from the keeper's side, so the two copies carry different ones.
    Correspondence File(Account& keeper, const QString& otherId, const Letter& letter)
    {
        Correspondences all = Of(keeper);
        auto place = std::find_if(all.begin(), all.end(), [&letter](const Correspondence& correspondence) {
            return correspondence.id == letter.conversationId;
        });
        if (place == all.end()) {
            place = all.emplace(all.end());
            place->id = letter.conversationId;
            place->otherId = otherId;
            place->createdAt = letter.createdAt;
        }
        // A letter's time may lie before that of the last one filed, so it is put in its place and
        // not simply at the end. Of equal times the newcomer goes last: 20 added to 10, 20, 30
        // lands behind the first 20. Whoever takes back() for the newest letter depends on this
        // order.
        const auto behind = std::upper_bound(place->letters.begin(), place->letters.end(), letter.createdAt,
                                             [](qint64 time, const Letter& other) { return time < other.createdAt; });
        place->letters.insert(behind, letter);
        // One's own letters are not counted as unread.
        if (letter.senderId != keeper.id)
            ++place->unread;
        const Correspondence filed = *place;
        correspondences_.Keep(keeper, all);
        return filed;
    }

    // Two ways to the receiver: the inbox's news, which other features can pass on, and an event
    // to his client. Muting and letters from the house hold back just the first; the event is sent
    // in any case and carries the muting as a flag.
    void Tell(const Account& receiver, const Correspondence& correspondence, const Letter& letter) const
    {
        if (!correspondence.isMuted && !correspondence.IsWithHouse())
            backend_.inbox.told.OnNext(
                {receiver, QStringLiteral("PrivateChatMessage"), backend_.accounts.Find(letter.senderId), {}});
        Base::Json event = Base::WriteJson(letter);
        event["isAdmin"] = correspondence.IsWithHouse();
        event["isConversationMuted"] = correspondence.isMuted;
        event["conversationDisplayOrder"] = correspondence.displayOrder;
        backend_.root->Send(
            receiver.id,
            correspondence.IsWithHouse() ? QStringLiteral("chat.admin.msg") : QStringLiteral("chat.prv.msg"), event);
    }

    /// What the last day has brought before the program was ended.
    void AnswerOpenLetters()
    {
        // Waiting answers live in memory and are gone when the program ends, so they are found
        // again from the kept letters.
        const qint64 yesterday = backend_.clock->DeviceTimeMs() - day;
        for (const auto& [id, account] : backend_.accounts.All()) {
            // Reads the kept lists directly and not through Of, so that starting the program does
            // not write first letters to everyone.
            for (const Correspondence& correspondence : correspondences_.Of(account)) {
                // Open means that the player wrote last and did so less than a day ago. An answer
                // filed in the meantime has the other one as its sender and closes the
                // conversation.
                const bool isOpen = !correspondence.letters.empty() && correspondence.letters.back().senderId == id &&
                                    correspondence.letters.back().createdAt > yesterday;
                const Account* other = backend_.accounts.Find(correspondence.otherId);
                // Letters between two players are left alone; nobody writes for a real one.
                if (isOpen && (correspondence.IsWithHouse() || (other && other->isNeighbour)))
                    AnswerLater(correspondence.letters.back());
            }
        }
    }

    /// People read, think and type; who is not there answers when he is.
    void AnswerLater(const Letter& letter)
    {
        // The words are chosen now, when the letter comes in, and merely delivered later.
        const QString answer = writers_.Answer(backend_.Player(letter.senderId), letter.receiverId, letter.data.body);
        // In milliseconds: a pause of about 2.5 to 6 seconds and 90 for each character, so 40
        // characters add 3.6 seconds.
        const auto typing = std::chrono::milliseconds(random_.Next(2500, 6000) + answer.size() * 90);
        // The letter and the answer are captured by value, since the caller's letter is gone when
        // the time is up.
        answers_.Add(backend_.clock->After(typing, [this, letter, answer] { AnswerWhenThere(letter, answer); }));
    }

    void AnswerWhenThere(const Letter& letter, const QString& answer)
    {
        // A writer without an account counts as present. One who is offline is looked for again
        // after untilNextLook, with the same answer, until he is online. Deliver then gets the two
        // ids the other way round.
        const Account* writer = backend_.accounts.Find(letter.receiverId);
        if (!writer || backend_.IsOnline(*writer))
            Deliver(letter.receiverId, letter.senderId, answer, backend_.clock->DeviceTimeMs());
        else
            answers_.Add(
                backend_.clock->After(untilNextLook, [this, letter, answer] { AnswerWhenThere(letter, answer); }));
    }

    HttpResponse DeleteLetter(const Call& call)
    {
        const QString id = call[QStringLiteral("message")];
        // Stays empty unless the caller himself wrote a letter with this id, so an unknown letter
        // and somebody else's are refused alike.
        QString otherId;
        for (const Correspondence& correspondence : Of(*call.account)) {
            for (const Letter& letter : correspondence.letters) {
                if (letter.id == id && letter.senderId == call.account->id)
                    otherId = correspondence.otherId;
            }
        }
        if (otherId.isEmpty())
            throw Refusal(QStringLiteral("notFound"), 404);
        TakeBack(*call.account, id);
        // A neighbour or a partner without an account has no copy to take it from.
        if (Account* other = backend_.accounts.Find(otherId); other && !other->isNeighbour)
            TakeBack(*other, id);
        return HttpResponse();
    }

    void TakeBack(Account& keeper, const QString& id)
    {
        // Changed by the work below and kept after it. Each keeper has his own map, because the
        // letter before may differ between the two copies.
        Predecessors predecessors = takenBack_.Of(keeper);
        Change(keeper, [&](Correspondence& correspondence) {
            auto& letters = correspondence.letters;
            const auto letter =
                std::find_if(letters.begin(), letters.end(), [&id](const Letter& one) { return one.id == id; });
            if (letter == letters.end())
                return;
            // Just a letter that is still unread lowers the count, that is, one with fewer letters
            // behind it than are unread. With 2 unread, one letter behind it gives 1, while two
            // behind it mean that it was read. This must come before the erasing, since
            // LettersSince has to find the letter.
            if (letter->senderId != keeper.id && LettersSince(correspondence, id) < correspondence.unread)
                --correspondence.unread;
            // Noted while the letter is still in its place; erasing it makes the iterator invalid.
            predecessors[id] = letter == letters.begin() ? QString() : std::prev(letter)->id;
            letters.erase(letter);
        });
        takenBack_.Keep(keeper, predecessors);
    }

    Backend& backend_;
    const Bonds bonds_;
    // Declared before writers_, which is built from its channels.
    const Domain::Config::Chat config_;
    LetterWriters writers_;
    const Kept<Correspondences> correspondences_{backend_.accounts, QStringLiteral("letters")};
    const Kept<Predecessors> takenBack_{backend_.accounts, QStringLiteral("lettersTakenBack")};  ///< receipts name them
    const Kept<bool> isWelcomed_{backend_.accounts, QStringLiteral("hasLetters")};
    Base::Random random_{32};
    // Handles of the answers still waiting, whose callbacks use this object. As the last member it
    // is destroyed before the ones they need.
    Base::CompositeDisposable answers_;
};

const RegisteredFeature<PrivateChats> registered;

}  // namespace

}  // namespace Norvane::Standin
