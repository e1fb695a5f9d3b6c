#include "base/injection/Scope.h"

#include <gtest/gtest.h>

#include <string>
#include <vector>

namespace Norvane::Base {
namespace {

struct IStore {
    virtual ~IStore() = default;
    virtual int Id() const = 0;
};
struct Store : IStore {
    int Id() const override { return 1; }
};
struct OtherStore : IStore {
    int Id() const override { return 2; }
};
struct Model {
    explicit Model(std::shared_ptr<IStore> theStore) : store(std::move(theStore)) {}
    std::shared_ptr<IStore> store;
};
// Writes "+" when built and "-" when disposed into a shared string that outlives the scopes. The
// unnamed store parameter makes the scope supply a second dependency.
struct Closing : IDisposable {
    Closing(std::shared_ptr<std::string> theLog, std::shared_ptr<IStore>) : log(std::move(theLog)) { *log += "+"; }
    void Dispose() override { *log += "-"; }
    std::shared_ptr<std::string> log;
};

struct Guest : Owner {};

TEST(ScopeTest, AnswersFromTheInnermostScopeInTheFormAskedFor)
{
    Scope application;
    application.BindTo<IStore, Store>();
    application.Bind<Model>().Transient();
    Scope screen(&application);
    EXPECT_EQ(application.Resolve<IStore>(), screen.Resolve<IStore>());
    EXPECT_NE(screen.Resolve<Model>(), screen.Resolve<Model>());
    EXPECT_EQ(screen.Resolve<Model>()->store->Id(), 1);
    screen.BindTo<IStore, OtherStore>();
    // Model is bound in the outer scope, yet its store comes from the scope that was asked, so
    // screen gets 2 while application still gets 1.
    EXPECT_EQ(screen.Resolve<Model>()->store->Id(), 2);
    EXPECT_EQ(application.Resolve<Model>()->store->Id(), 1);
    // BindTo answers for the interface alone. Bind with As, used in the next test, answers for
    // both types with one object.
    EXPECT_THROW(application.Resolve<Store>(), MissingBindingException);
}

TEST(ScopeTest, StartsAndEndsWhatItHolds)
{
    const auto log = std::make_shared<std::string>();
    {
        Scope application;
        application.BindInstance(log);
        application.Bind<Store>().As<IStore>();
        application.Bind<Closing>().AtStart().CopiedIntoNested();
        application.Start();
        EXPECT_EQ(*log, "+");
        Scope screen(&application);
        EXPECT_NE(screen.Resolve<Closing>(), application.Resolve<Closing>());
        EXPECT_EQ(application.Resolve<IStore>(), application.Resolve<Store>());
    }
    // One "+" comes from Start and one from the copy resolved in screen; each is matched by a "-"
    // when its scope ends.
    EXPECT_EQ(*log, "++--");
}

TEST(ScopeTest, EndsTheLifeOfEachOwnerThatItHasMade)
{
    const auto given = std::make_shared<Guest>();
    std::vector<std::shared_ptr<Guest>> made;
    {
        Scope application;
        application.Bind<Guest>();
        Scope screen(&application);
        screen.Bind<Guest>([](Scope&) { return std::make_shared<Guest>(); }).Transient();
        Scope popup(&screen);
        popup.BindInstance(given);
        // Covers a shared object, two transient ones and one from Instantiate. The vector keeps
        // them in memory, so only their scope can have ended their lives.
        made = {application.Resolve<Guest>(), screen.Resolve<Guest>(), screen.Resolve<Guest>(),
                screen.Instantiate<Guest>()};
        EXPECT_EQ(popup.Resolve<Guest>(), given);
        for (const auto& guest : made)
            EXPECT_TRUE(guest->IsAlive());
    }
    for (const auto& guest : made)
        EXPECT_FALSE(guest->IsAlive()) << "whoever still holds it";
    // This one was handed in through BindInstance and not made by a scope, so it lives on.
    EXPECT_TRUE(given->IsAlive());
}

}  // namespace
}  // namespace Norvane::Base
