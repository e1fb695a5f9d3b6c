#include "screens/advertisements/HouseFilmView.h"

#include "base/injection/Scope.h"
#include "ui/audio/AudioService.h"
#include "ui/core/QmlHost.h"

#include <QKeyEvent>
#include <QQuickWindow>

namespace Norvane::UI::Advertisements {

void HouseFilmView::Construct(Base::Scope& scope)
{
    quiet_ = scope.Resolve<Audio::AudioService>()->Hush();
    if (QQuickWindow* window = scope.Resolve<QmlHost>()->Root().window())
        window->installEventFilter(this);  // the last one that listens is asked first
    ticks_ = scope.Resolve<Base::Clock>()->Every(Base::Milliseconds(1000), [this] {
        SetSecondsLeft(secondsLeft() - 1);
        if (secondsLeft() <= 0)
            Close();
    });
}

void HouseFilmView::Close()
{
    ticks_.Dispose();
    quiet_.Dispose();
    onEnd_.OnNext(secondsLeft() <= 0);
    Retire();
}

bool HouseFilmView::eventFilter(QObject* watched, QEvent* event)
{
    if (!ticks_ || event->type() != QEvent::KeyPress)
        return Widget::eventFilter(watched, event);
    const auto* key = static_cast<const QKeyEvent*>(event);
    if (key->key() != Qt::Key_Back && key->key() != Qt::Key_Escape)
        return false;
    Close();
    return true;
}

}  // namespace Norvane::UI::Advertisements

#include "moc_HouseFilmView.cpp"
