/*
 * Builds the match from the scope's services, passes it the canvas size and the mouse as a finger,
 * and lets the tile layers follow it each frame. Construct has to run before mouse events arrive;
 * until then the property getters answer null or an empty list. SetIsReady comes last there,
 * because its signal makes the layout read those properties again.
 */
#include "game/view/TableView.h"

#include "base/injection/Scope.h"
#include "ui/vibration/VibrationService.h"

namespace Norvane::Games::Tessellar {

namespace {

constexpr int mouse = 0;

}  // namespace

TableView::TableView(QQuickItem* parent) : Widget(parent) { setAcceptedMouseButtons(Qt::LeftButton); }

TableView::~TableView() = default;

void TableView::Construct(Base::Scope& scope)
{
    navigation_ = scope.Resolve<UI::Navigation::NavigationService>();
    gameplay_ = std::make_unique<Gameplay>(scope.Resolve<Base::Tweens>(), scope.Resolve<UI::Audio::AudioService>(),
                                           scope.Resolve<Domain::Localization::ILocalizationService>(),
                                           scope.Resolve<Base::Random>());
    gameplay_->placement.onImpact = [vibration = scope.Resolve<UI::Vibration::VibrationService>()] {
        vibration->Medium();
    };
    // A size set before the match existed was not passed on by geometryChange, so it is handed
    // over here.
    gameplay_->SetCanvasSize(size());
    // Searched once: a layer added after this would neither show the table nor follow it.
    for (TileLayer* layer : findChildren<TileLayer*>()) {
        layer->Show(gameplay_.get());
        layers_.push_back(layer);
    }
    Own(scope.Resolve<Base::Clock>()->EachFrame([this](double) {
        for (TileLayer* layer : layers_)
            layer->Follow();
    }));
    SetIsReady(true);
}

QVariantList TableView::Avatars() const
{
    QVariantList avatars;
    if (gameplay_)
        for (const auto& avatar : gameplay_->avatars)
            avatars.append(QVariant::fromValue<QObject*>(avatar.get()));
    return avatars;
}

void TableView::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry)
{
    Widget::geometryChange(newGeometry, oldGeometry);
    // An empty size is held back, and the match keeps its last one.
    if (gameplay_ && !newGeometry.isEmpty())
        gameplay_->SetCanvasSize(newGeometry.size());
}

void TableView::mousePressEvent(QMouseEvent* event) { gameplay_->OnFingerDown(mouse, event->position()); }
void TableView::mouseMoveEvent(QMouseEvent* event) { gameplay_->OnFingerMove(mouse, event->position()); }
void TableView::mouseReleaseEvent(QMouseEvent* event) { gameplay_->OnFingerUp(mouse, event->position()); }
// When something else takes the mouse over, no release follows, so the touch has to end here.
void TableView::mouseUngrabEvent() { gameplay_->OnFingerCancelled(mouse); }

}  // namespace Norvane::Games::Tessellar

#include "moc_TableView.cpp"
