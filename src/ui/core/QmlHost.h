#pragma once

#include "base/exceptions/Exception.h"
#include "base/injection/Scope.h"
#include "ui/art/KeptPictures.h"
#include "ui/core/Canvas.h"

#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickItem>

#include <exception>
#include <map>
#include <memory>

namespace Norvane::UI {

class LayoutException : public Base::Exception {
public:
    using Exception::Exception;
};

/// Makes items from QML files. Every file is a type of the module "Norvane", under its own name; so are the C++ widgets
/// that the libraries register with `RegisterType<T>("T")`.
class QmlHost : public Base::IDisposable {
public:
    QmlHost();
    ~QmlHost() override;

    /// Ends whatever is on the screen: it may hold the services that hold this, and must not outlive the engine.
    void Dispose() override;

    /// An item of that type whose widgets get their services from the scope. It belongs to its parent; without one, to
    /// the caller. Fails with a LayoutException when the file does not load, and with what a widget's `Construct`
    /// throws.
    QQuickItem* Create(const QString& typeName, Base::Scope& scope, QQuickItem* parent,
                       const QVariantMap& initialProperties = {});

    template <class T>
    T* Create(const QString& typeName, Base::Scope& scope, QQuickItem* parent,
              const QVariantMap& initialProperties = {})
    {
        T* item = qobject_cast<T*>(Create(typeName, scope, parent, initialProperties));
        if (!item)
            throw LayoutException(typeName + QStringLiteral(" has another root element"));
        return item;
    }

    /// Reads a layout before it is needed, beside all else, so that it opens at once.
    void Prepare(const QString& typeName);

    /// Whether there is a layout of that name.
    static bool Has(const QString& typeName);

    QQmlEngine& Engine() { return *engine_; }

    /// What is painted until the start is over.
    Art::KeptPictures& PicturesOfStart() { return *picturesOfStart_; }

    /// The root of all that is shown; layouts know it as `canvas`.
    Canvas& Root() { return root_; }

    /// Takes off the screen what was made with that scope's services, before they end.
    void RetireAllOf(const Base::Scope& scope);

    /// The scope that an item was made with; none for one that C++ made by itself.
    static Base::Scope* ScopeOf(const QObject* item);

    /// A widget has failed in its `Construct`: what is being created with it fails too.
    static void OnConstructFailed(const std::exception_ptr& error);

private:
    QQmlComponent* Load(const QString& typeName,
                        QQmlComponent::CompilationMode mode = QQmlComponent::PreferSynchronous);

    Canvas root_;
    std::shared_ptr<Art::KeptPictures> picturesOfStart_ = std::make_shared<Art::KeptPictures>();
    std::unique_ptr<QQmlEngine> engine_ = std::make_unique<QQmlEngine>();
    std::map<QString, std::unique_ptr<QQmlComponent>> components_;
};

}  // namespace Norvane::UI
