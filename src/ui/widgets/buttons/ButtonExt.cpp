#include "ui/widgets/buttons/ButtonExt.h"

#include "base/injection/Scope.h"
#include "ui/audio/AudioService.h"

#include <QCoreApplication>
#include <QGuiApplication>
#include <QInputMethodEvent>
#include <QQuickWindow>

namespace Norvane::UI::Widgets {

namespace {

/// A phone's keyboard holds the word that is being written until it is asked for it. What a field shows is what a
/// button works with, also when the keyboard does not listen.
void FinishWord(const QQuickWindow* window)
{
    QGuiApplication::inputMethod()->commit();
    QQuickItem* field = window ? window->activeFocusItem() : nullptr;
    const QString word = field ? field->property("preeditText").toString() : QString();
    if (word.isEmpty())
        return;
    QInputMethodEvent finished;
    finished.setCommitString(word);
    QCoreApplication::sendEvent(field, &finished);
}

}  // namespace

ButtonExt::ButtonExt(QQuickItem* parent) : Widget(parent)
{
    setAcceptedMouseButtons(Qt::LeftButton);
    SetEnable(true);
    SetAudioClip(QStringLiteral("button_click"));
}

void ButtonExt::Construct(Base::Scope& scope) { audio_ = scope.Resolve<Audio::AudioService>(); }

void ButtonExt::mousePressEvent(QMouseEvent* event)
{
    if (!isOn()) {
        event->ignore();
        return;
    }
    isHeld_ = true;
    SetIsPressed(true);
    Q_EMIT pressedDown();
}

void ButtonExt::mouseMoveEvent(QMouseEvent* event) { SetIsPressed(isHeld_ && contains(event->position())); }

void ButtonExt::mouseReleaseEvent(QMouseEvent* event)
{
    const bool isClick = std::exchange(isHeld_, false) && isOn() && contains(event->position());
    SetIsPressed(false);
    Q_EMIT released();
    if (isClick)
        Click();
}

void ButtonExt::mouseUngrabEvent()
{
    isHeld_ = false;
    SetIsPressed(false);
}

void ButtonExt::Click()
{
    if (!isOn())
        return;
    FinishWord(window());
    if (audio_ && audioClip() != u"none")
        audio_->PlayEffect(audioClip());
    Q_EMIT clicked();
}

}  // namespace Norvane::UI::Widgets

#include "moc_ButtonExt.cpp"
