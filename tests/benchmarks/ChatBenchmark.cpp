/*
 * Measures opening and scrolling a chat topic of 10,000 messages, rendered in software into an
 * offscreen window. Reader sets up the application, the services and the window once per
 * benchmark; Open creates the carousel on the screens layer, and Paint moves the clock one frame
 * and grabs the picture. User lookups are answered with nothing, so the cost is that of the view
 * itself. The order of Reader's members is part of the setup.
 */
#include "base/time/ManualClock.h"
#include "domain/users/IUsersDataRepository.h"
#include "screens/chat/GlobalChatMessageCarouselView.h"
#include "screens/chat/RegisterGlobalChatTypes.h"
#include "support/PopupServices.h"
#include "support/QuietGlobalChat.h"
#include "ui/core/RegisterTypes.h"

#include <QGuiApplication>
#include <QQuickWindow>
#include <QUuid>

#include <benchmark/benchmark.h>

namespace Norvane::UI::Chat {
namespace {

using namespace Domain::Chat;
using Domain::Core::UserId;

constexpr int messages = 10000;
constexpr Base::Milliseconds frame{16};

/// Nobody answers who he is.
struct Strangers : Domain::Users::IUsersDataRepository {
    using Data = Domain::Users::UserByIdDataResponse;
    using Cards = std::vector<Domain::GameSetup::Player::SimpleProfile>;

    // The completion source is destroyed as soon as the call returns, so its task never gets data
    // and ends as abandoned.
    Base::Task<Data> GetUserDataById(QString) override { return Base::TaskCompletionSource<Data>().GetTask(); }
    Base::Observable<Data> GetUserDataByIdObservable(QString) override { return {}; }
    Base::Task<Data> GetNonCachedUserDataById(QString id) override { return GetUserDataById(id); }
    Base::Observable<Data> GetNonCachedUserDataByIdObservable(QString) override { return {}; }
    // Answers at once with an empty list, so callers are not left waiting.
    Base::Task<Cards> GetUsersDataByIdBulk(std::vector<QString>) override { return Base::CompletedTask(Cards()); }
    void ForgetUser(const QString&) override {}
};

GlobalConversationCell MakeTopic()
{
    GlobalConversation topic;
    for (int i = 0; i < messages; ++i) {
        Message message;
        // The index makes each id different, and the last byte, 1 here and 2 for senders, keeps
        // the two sets apart.
        message.id = MessageId(QUuid(static_cast<uint>(i), 0, 0, 0, 0, 0, 0, 0, 0, 0, 1));
        // Three messages in a row share a sender, and forty senders take turns: messages 0 to 2
        // belong to sender 1, and so do 120 to 122.
        message.senderId = UserId(QUuid(static_cast<uint>(i / 3 % 40 + 1), 0, 0, 0, 0, 0, 0, 0, 0, 0, 2));
        message.createdAt = i;
        // One to seven sentences, repeating every seven messages, so that the texts differ in
        // length.
        message.data.body = QStringLiteral("Nobody has ever said that before. ").repeated(i % 7 + 1);
        topic.messages->Add(std::make_shared<Base::BehaviorSubject<Message>>(message));
    }
    return std::make_shared<Base::BehaviorSubject<GlobalConversation>>(topic);
}

/// A long topic on a phone's screen, without a graphics card.
struct Reader {
    Reader()
    {
        // Static because each benchmark makes its own Reader in the same process, while the types
        // are registered once.
        static const bool registered = (RegisterTypes(), RegisterGlobalChatTypes(), true);
        benchmark::DoNotOptimize(registered);
        BindScreenServices(scope, clock, std::make_shared<SilentDevice>(), QStringLiteral("en"));
        BindPopupServices(scope);
        scope.Resolve<Domain::Users::FakeCurrentUserDataRepository>()->SignIn(
            QUuid::createUuid().toString(QUuid::WithoutBraces));
        host = scope.Resolve<QmlHost>();
        // These bindings have to be in place before Open creates the carousel from the scope.
        scope.BindTo<IGlobalChatService, QuietGlobalChat>();
        scope.BindTo<Domain::Users::IUsersDataRepository, Strangers>();
        window.resize(540, 960);
        host->Root().ShowIn(window);
    }

    GlobalChatMessageCarouselView* Open()
    {
        auto* carousel = host->Create<GlobalChatMessageCarouselView>(QStringLiteral("GlobalChatMessageCarousel"), scope,
                                                                     host->Root().LayerItem(Layer::Screens));
        carousel->setSize(host->Root().size());
        carousel->Init(topic);
        return carousel;
    }
    void Paint()
    {
        clock->Advance(frame);
        // Grabbing the window renders the scene and reads the picture back, so both are part of
        // the measured time.
        benchmark::DoNotOptimize(window.grabWindow());
    }

    int count = 1;
    // Ten letters and the terminating zero. QGuiApplication refers to count and arguments for as
    // long as it lives, so they are members declared ahead of it.
    char name[11] = "benchmarks";
    char* arguments[2] = {name, nullptr};
    // Members are initialised in the order of declaration, so the platform and the renderer are
    // chosen before the application starts. Moved below it, this would come too late. The window
    // in turn needs the application to exist.
    const bool isOffscreen = qputenv("QT_QPA_PLATFORM", "offscreen") && qputenv("QT_QUICK_BACKEND", "software");
    QGuiApplication application{count, arguments};
    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    Base::Scope scope;
    std::shared_ptr<QmlHost> host;
    GlobalConversationCell topic = MakeTopic();
    QQuickWindow window;
};

/// Up to the first picture. Wanted: under 100 ms.
void OpenLongTopic(benchmark::State& state)
{
    Reader reader;
    for (auto _ : state) {
        auto* carousel = reader.Open();
        reader.Paint();
        // Taking the view down is not timed. No event loop is running, so pending deferred
        // deletions are carried out by hand; otherwise old views could pile up from one iteration
        // to the next.
        state.PauseTiming();
        carousel->Retire();
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        state.ResumeTiming();
    }
}
BENCHMARK(OpenLongTopic)->Unit(benchmark::kMillisecond);

/// A frame on the way from its end to its beginning. Wanted: under 8 ms.
void ScrollLongTopic(benchmark::State& state)
{
    Reader reader;
    auto* scroller = reader.Open()->scroller();
    reader.Paint();
    for (auto _ : state) {
        // Each iteration moves the list 40 pixels towards its beginning, so the measured frame
        // includes whatever messages newly come into sight.
        scroller->list()->setProperty("contentY", scroller->list()->property("contentY").toDouble() - 40);
        reader.Paint();
    }
}
BENCHMARK(ScrollLongTopic)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Norvane::UI::Chat
