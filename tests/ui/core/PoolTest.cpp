/*
 * Checks that a pool gives back the widget returned last, hides waiting widgets by their scale and
 * takes a widget back only once.
 */
#include "base/injection/Scope.h"
#include "ui/core/Pool.h"
#include "ui/core/Widget.h"

#include <gtest/gtest.h>

namespace Norvane::UI {
namespace {

TEST(PoolTest, GivesTheLastReturnedFirst)
{
    qmlRegisterType<Widget>("Norvane", 1, 0, "Widget");
    const Base::LogCapture log;
    Base::Scope scope;
    QQuickItem parent;
    Pool<Widget> pool(QStringLiteral("PoolRow"), std::make_shared<QmlHost>(), scope, ReturnStrategy::SetScale);
    Widget* first = pool.Get(&parent);
    Widget* second = pool.Get(&parent);
    EXPECT_EQ(second->objectName(), u"PoolRow 1");
    pool.Return(first);
    pool.Return(second);
    // Returned twice: had the pool kept it twice, the last Get would give second again instead of
    // first.
    pool.Return(second);
    EXPECT_EQ(log.Count(Base::LogLevel::Error), 1);
    EXPECT_EQ(second->scale(), 0);
    EXPECT_TRUE(second->isVisible());
    EXPECT_EQ(pool.Get(&parent), second);
    EXPECT_EQ(second->scale(), 1);
    EXPECT_EQ(pool.Get(&parent), first);
}

}  // namespace
}  // namespace Norvane::UI
