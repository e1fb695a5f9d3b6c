/*
 * Builds the tree of nested planes that screens and modals are drawn on, and ties each controller
 * to the view it currently shows. A controller's plane is created with it and lasts as long as it
 * does, while CreateView and ReleaseView put views on that plane and let them go. Child planes are
 * nested in the parent's plane, and Show and Hide walk the same chain upwards through parent_.
 * Payloads pass through HandOver, which keeps an exception from a view away from the caller.
 */
#include "ui/navigation/ViewController.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "ui/core/QmlHost.h"

namespace Norvane::UI::Navigation {

namespace {

/// As large as what it lies in, always, but for a border.
QQuickItem* NewPlane(QQuickItem* parent, const QMarginsF& border)
{
    auto* plane = new QQuickItem(parent);
    plane->setPosition({border.left(), border.top()});
    // A parent of 100 by 50 with a border of 10 on each side gives a plane of 80 by 30. A border
    // wider than the parent gives 0 instead of a negative size.
    const auto fit = [plane, parent, border] { plane->setSize(parent->size().shrunkBy(border).expandedTo({0, 0})); };
    QObject::connect(parent, &QQuickItem::widthChanged, plane, fit);
    QObject::connect(parent, &QQuickItem::heightChanged, plane, fit);
    fit();
    return plane;
}

}  // namespace

ViewController::ViewController(const Route& route, const QString& sceneName, ViewController* parent,
                               Base::Scope& sceneScope, QmlHost& host)
    : route_(route),
      sceneName_(sceneName),
      name_(route.path.section(QLatin1Char('/'), -1)),
      parent_(parent),
      sceneScope_(sceneScope),
      host_(host)
{
    QQuickItem* below =
        parent ? parent->item_.data() : host.Root().LayerItem(route.isModal ? Layer::Modals : Layer::Screens);
    // The border comes from the parent's route, so a route's border insets its children and not
    // its own plane.
    item_ = NewPlane(below, parent ? parent->route_.border : QMarginsF());
}

ViewController::~ViewController()
{
    EndLife();
    // An instant release queues no exit animations, which would otherwise run on a plane that is
    // deleted two lines further down.
    ReleaseView(true);
    children_.clear();
    delete item_;
}

QString ViewController::CurrentPath() const
{
    // A root Main in the scene MainScene gives "MainScene:Main", and its child Home gives
    // "MainScene:Main/Home".
    return parent_ ? parent_->CurrentPath() + QLatin1Char('/') + name_ : sceneName_ + QLatin1Char(':') + name_;
}

ViewControllerPtr ViewController::FindChild(const QString& name) const
{
    for (const ViewControllerPtr& child : children_) {
        if (child->name_ == name)
            return child;
    }
    return nullptr;
}

void ViewController::CreateView(const std::any& payload)
{
    const auto scope = std::make_shared<Base::Scope>(&sceneScope_);
    if (route_.install)
        route_.install(*scope);
    scope->Start();
    const QVariantMap size{{QStringLiteral("width"), item_->width()}, {QStringLiteral("height"), item_->height()}};
    view_ = host_.Create<View>(route_.view, *scope, item_, size);  // nothing is laid out twice
    // The view's services live as long as the view, which may still be leaving when its controller is long gone.
    QObject::connect(view_, &QObject::destroyed, [scope] {});
    // Child planes keep the default z of 0 or are raised above it, so the view stays under them in
    // whatever order they were made.
    view_->setZ(-1);
    // A view that is leaving follows too: a phone's keyboard may come or go meanwhile.
    QObject::connect(item_, &QQuickItem::heightChanged, view_,
                     [view = view_.data(), item = item_.data()] { view->setSize(item->size()); });
    if (route_.isModal)
        Raise();
    payload_ = payload;
    HandOver(payload);
}

void ViewController::HandOver(const std::any& payload)
{
    if (!view_ || !payload.has_value())
        return;
    try {
        view_->OnPayload(payload);
    } catch (...) {  // what a link brings may be anything
        Base::Log::Exception(std::current_exception());
    }
}

void ViewController::ReleaseView(bool instant)
{
    // view_ is emptied before Deactivate runs, so whatever Leave sets off already finds this
    // controller without a view.
    if (View* view = std::exchange(view_, nullptr))
        view->Deactivate(instant);
    payload_.reset();
}

void ViewController::Raise()
{
    // One counter serves all controllers and only grows: the first modal raised gets 1, the next
    // 2, and raising the first again gives it 3.
    static double opened = 0;
    item_->setZ(++opened);
}

void ViewController::Show()
{
    for (ViewController* controller = this; controller; controller = controller->parent_) {
        // Only ancestors can be held back by this flag; the controller that Show was called on
        // ignores its own.
        const bool isHiddenByChild = controller != this && controller->route_.showHideOnChildNavigation;
        if (controller->view_ && !isHiddenByChild)
            controller->view_->Show();
    }
}

void ViewController::Hide()
{
    for (ViewController* controller = this; controller; controller = controller->parent_) {
        if (controller->view_)
            controller->view_->Hide();
    }
}

const std::shared_ptr<GoBackInterceptor>& ViewController::Interceptor()
{
    if (!interceptor_ && route_.interceptor)
        interceptor_ = route_.interceptor(sceneScope_);
    return interceptor_;
}

}  // namespace Norvane::UI::Navigation
