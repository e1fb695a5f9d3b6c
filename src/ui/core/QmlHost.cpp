/*
 * Turns the QML files in the resources into items that carry the scope of their services in their
 * QML context. Load keeps one component for each layout, and Create builds an item from it in two
 * steps, with context, properties and parents set in between. ScopeOf climbs the contexts to find
 * the scope again. Errors reported to OnConstructFailed during the second step are thrown by
 * Create.
 */
#include "ui/core/QmlHost.h"

#include "base/log/Log.h"
#include "ui/art/ArtProvider.h"
#include "ui/core/BuildCache.h"
#include "ui/core/Theme.h"
#include "ui/core/Typefaces.h"
#include "ui/core/Widget.h"

#include <QDirIterator>
#include <QFileInfo>
#include <QFont>
#include <QGuiApplication>
#include <QQmlComponent>
#include <QQmlContext>
#include <QStyleHints>

namespace Norvane::UI {

namespace {

/// Hangs in a QML context and tells the items below it where their services come from.
class ScopeContext : public QQmlContext {
    Q_OBJECT

public:
    // As a child of the engine's root context it also sees `canvas`. The scope is held by
    // reference and must outlive it.
    ScopeContext(QQmlEngine* engine, Base::Scope& theScope) : QQmlContext(engine), scope(theScope) {}
    Base::Scope& scope;
};

/// The files' own names are their types' names.
std::map<QString, QUrl>& Layouts()
{
    static std::map<QString, QUrl> layouts = [] {
        std::map<QString, QUrl> found;
        QDirIterator files(QStringLiteral(":/qml"), {QStringLiteral("*.qml")}, QDir::Files,
                           QDirIterator::Subdirectories);
        while (files.hasNext()) {
            const QFileInfo file(files.next());
            // The file `:/qml/Shop.qml` gets the URL `qrc:/qml/Shop.qml` and the type name `Shop`.
            const QUrl url(QStringLiteral("qrc") + file.filePath());
            found.emplace(file.completeBaseName(), url);
            qmlRegisterType(url, "Norvane", 1, 0, file.completeBaseName().toUtf8().constData());
        }
        return found;
    }();
    return layouts;
}

const QString emojiFont = QStringLiteral("Noto Color Emoji");

/// The first failure in what is being created; null while nothing is.
std::exception_ptr* failure = nullptr;

}  // namespace

QmlHost::QmlHost()
{
    // Set before any layout is loaded, so that what Qt compiles goes into this build's folder.
    qputenv("QML_DISK_CACHE_PATH", CacheOfThisBuild().toLocal8Bit());
    Layouts();
    AddTypefaces();
    // Else the second of two quick taps comes as a double click, which nothing here takes, and is lost.
    QGuiApplication::styleHints()->setMouseDoubleClickInterval(0);
    // An Arabic name among other words has its letters from the game's own Arabic face, and emojis have their colours
    // also where another of the device's faces would draw their outlines.
    for (const QString& face : {Theme::textFont(), Theme::titleFont()})
        QFont::insertSubstitutions(face, {Theme::arabicFont(), emojiFont});
    QFont::insertSubstitution(Theme::arabicFont(), emojiFont);
    // The canvas is a member of this object, so the engine must never delete it.
    QQmlEngine::setObjectOwnership(&root_, QQmlEngine::CppOwnership);
    auto* const art = new Art::ArtProvider(picturesOfStart_);
    const auto followScreen = [this, art] { art->SetPixelRatio(root_.pixelRatio()); };
    followScreen();
    QObject::connect(&root_, &Canvas::pixelRatioChanged, art, followScreen);
    // The engine owns the provider from here on; when it deletes it, the connection above ends
    // too.
    engine_->addImageProvider(QStringLiteral("art"), art);
    engine_->rootContext()->setContextProperty(QStringLiteral("canvas"), &root_);
}

QmlHost::~QmlHost() { Dispose(); }

// Items go first, then the components, then the engine they need. Afterwards Load throws, as there
// is no engine.
void QmlHost::Dispose()
{
    for (const Layer layer : {Layer::Popups, Layer::HigherModals, Layer::Modals, Layer::VFX, Layer::Screens}) {
        // One item may take others along.
        while (!root_.LayerItem(layer)->childItems().isEmpty())
            delete root_.LayerItem(layer)->childItems().constFirst();
    }
    components_.clear();
    engine_.reset();
}

bool QmlHost::Has(const QString& typeName) { return Layouts().contains(typeName); }

void QmlHost::Prepare(const QString& typeName) { Load(typeName, QQmlComponent::Asynchronous); }

QQmlComponent* QmlHost::Load(const QString& typeName, QQmlComponent::CompilationMode mode)
{
    if (!engine_)
        throw LayoutException(QStringLiteral("the screen has ended"));
    auto& component = components_[typeName];
    // Create cannot use a component that is still loading from Prepare; a finished one is used
    // again.
    if (component && component->isLoading() && mode == QQmlComponent::PreferSynchronous)
        component.reset();  // the next one ends the loading
    if (!component) {
        const auto layout = Layouts().find(typeName);
        if (layout == Layouts().end())
            throw LayoutException(QStringLiteral("there is no layout named ") + typeName);
        component = std::make_unique<QQmlComponent>(engine_.get(), layout->second, mode);
    }
    return component.get();
}

QQuickItem* QmlHost::Create(const QString& typeName, Base::Scope& scope, QQuickItem* parent,
                            const QVariantMap& initialProperties)
{
    QQmlComponent* component = Load(typeName);
    auto context = std::make_unique<ScopeContext>(engine_.get(), scope);
    QObject* object = component->beginCreate(context.get());
    if (!object) {
        const QString errors = component->errorString();
        // Forgets the failed component, so that the next call loads it afresh. The errors are
        // copied before, because this deletes it.
        components_.erase(typeName);
        throw LayoutException(errors);
    }
    auto* item = qobject_cast<QQuickItem*>(object);
    if (!item) {
        // Qt wants each beginCreate followed by completeCreate, even for an object that is thrown
        // away.
        component->completeCreate();
        delete object;
        throw LayoutException(typeName + QStringLiteral(" is no item"));
    }
    // The context now lives as long as the item; until here the unique_ptr would have ended it.
    context.release()->setParent(item);
    QQmlEngine::setObjectOwnership(item, QQmlEngine::CppOwnership);
    if (!initialProperties.isEmpty())
        component->setInitialProperties(item, initialProperties);
    item->setParent(parent);
    item->setParentItem(parent);
    std::exception_ptr failed;
    // Each Create has a slot of its own and puts the outer one back. If a widget creates another
    // item while it is being completed, the inner failure is thrown by the inner call.
    std::exception_ptr* const outer = std::exchange(failure, &failed);
    component->completeCreate();
    failure = outer;
    if (failed) {
        delete item;
        std::rethrow_exception(failed);
    }
    return item;
}

// Keeps the first error of the innermost Create that is running; later ones, and those outside any
// Create, go to the log.
void QmlHost::OnConstructFailed(const std::exception_ptr& error)
{
    if (failure && !*failure)
        *failure = error;
    else
        Base::Log::Exception(error);
}

void QmlHost::RetireAllOf(const Base::Scope& scope)
{
    for (const Layer layer : {Layer::Screens, Layer::VFX, Layer::Modals, Layer::HigherModals, Layer::Popups}) {
        // Walks over a copy, as the layer's children may change while widgets retire. Only direct
        // children of a layer are looked at.
        const QList<QQuickItem*> items = root_.LayerItem(layer)->childItems();
        for (QQuickItem* item : items) {
            auto* widget = qobject_cast<Widget*>(item);
            if (widget && ScopeOf(widget) == &scope)
                widget->Retire();
        }
    }
}

Base::Scope* QmlHost::ScopeOf(const QObject* item)
{
    // The nearest ScopeContext wins, so an item deep in a layout finds the scope its root was
    // created with.
    for (QQmlContext* context = qmlContext(item); context; context = context->parentContext()) {
        if (const auto* scoped = qobject_cast<ScopeContext*>(context))
            return &scoped->scope;
    }
    return nullptr;
}

}  // namespace Norvane::UI

#include "QmlHost.moc"
