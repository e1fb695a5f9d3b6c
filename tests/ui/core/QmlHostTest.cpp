/*
 * Checks that a layout's widgets get their services from the scope given to Create, and that a
 * layout name with path steps is refused.
 */
#include "base/injection/Scope.h"
#include "ui/core/QmlHost.h"
#include "ui/core/Widget.h"

#include <gtest/gtest.h>

namespace Norvane::UI {
namespace {

struct Greeting {
    QString text = QStringLiteral("hello");
};

// Q_OBJECT in a source file needs the moc include at its end, or the class does not link.
class GreetingWidget : public Widget {
    Q_OBJECT
    NORVANE_VALUE(QString, text, SetText)

public:
    void Construct(Base::Scope& scope) override { SetText(scope.Resolve<Greeting>()->text); }
};

TEST(QmlHostTest, WidgetsInsideALayoutGetTheirServices)
{
    qmlRegisterType<GreetingWidget>("Norvane", 1, 0, "GreetingWidget");
    Base::Scope scope;
    scope.Bind<Greeting>();
    QmlHost host;
    QQuickItem parent;
    const auto* widget = host.Create<GreetingWidget>(QStringLiteral("GreetingLayout"), scope, &parent);
    EXPECT_EQ(widget->text(), u"hello");
    // GreetingWidget does not declare inner, so it is read by name.
    EXPECT_EQ(widget->property("inner").toString(), u"hello");
    EXPECT_EQ(widget->width(), 300);
    EXPECT_THROW(host.Create(QStringLiteral("../../etc/passwd"), scope, &parent), LayoutException);
}

}  // namespace
}  // namespace Norvane::UI

#include "QmlHostTest.moc"
