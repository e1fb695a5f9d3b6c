#pragma once

#include "ui/navigation/Route.h"
#include "ui/navigation/View.h"

#include <QPointer>

namespace Norvane::UI {
class QmlHost;
}

namespace Norvane::UI::Navigation {

/// One node of a scene's tree of screens, or one modal. It has a view exactly while it is active.
class ViewController : public Base::Owner, public std::enable_shared_from_this<ViewController> {
public:
    ViewController(const Route& route, const QString& sceneName, ViewController* parent, Base::Scope& sceneScope,
                   QmlHost& host);
    ~ViewController();

    const QString& ControllerName() const { return name_; }
    const QString& SceneName() const { return sceneName_; }
    QString CurrentPath() const;
    const Route& GetRoute() const { return route_; }
    ViewController* Parent() const { return parent_; }
    View* GetView() const { return view_; }

    const std::any& Payload() const { return payload_; }
    void ClearPayload() { payload_.reset(); }

    void AddChild(std::shared_ptr<ViewController> child) { children_.push_back(std::move(child)); }
    std::shared_ptr<ViewController> FindChild(const QString& name) const;

    /// The child that was navigated to last.
    std::shared_ptr<ViewController> ActiveChildController;

    /// Makes the view with its own scope, and hands it the payload.
    void CreateView(const std::any& payload);
    /// Gives the open view what a navigation brings. One that it cannot use is a line in the log.
    void HandOver(const std::any& payload);
    /// Forgets the view, which leaves the screen by itself.
    void ReleaseView(bool instant);

    /// Puts a modal over the other modals.
    void Raise();

    /// Shows or hides this controller's view and those above it, but for those that hide behind their children.
    void Show();
    void Hide();

    /// Null when the screen lets the player go back freely.
    const std::shared_ptr<GoBackInterceptor>& Interceptor();

private:
    const Route route_;
    const QString sceneName_;
    const QString name_;
    ViewController* parent_;
    Base::Scope& sceneScope_;
    QmlHost& host_;
    std::vector<std::shared_ptr<ViewController>> children_;
    std::shared_ptr<GoBackInterceptor> interceptor_;
    /// Views of a controller's children lie over its own.
    QPointer<QQuickItem> item_;
    QPointer<View> view_;
    std::any payload_;
};

using ViewControllerPtr = std::shared_ptr<ViewController>;

}  // namespace Norvane::UI::Navigation
