#include "base/injection/Scope.h"

#include <gtest/gtest.h>

#include <string>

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
struct Closing : IDisposable {
    Closing(std::shared_ptr<std::string> theLog, std::shared_ptr<IStore>) : log(std::move(theLog)) { *log += "+"; }
    void Dispose() override { *log += "-"; }
    std::shared_ptr<std::string> log;
};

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
    EXPECT_EQ(screen.Resolve<Model>()->store->Id(), 2);
    EXPECT_EQ(application.Resolve<Model>()->store->Id(), 1);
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
    EXPECT_EQ(*log, "++--");
}

}  // namespace
}  // namespace Norvane::Base
