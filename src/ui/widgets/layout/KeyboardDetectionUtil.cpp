#include "ui/widgets/layout/KeyboardDetectionUtil.h"

#include "base/injection/Scope.h"

#include <QGuiApplication>
#include <QInputMethod>

#include <algorithm>

namespace Norvane::UI::Widgets {

namespace {
using namespace std::chrono_literals;
constexpr Base::Milliseconds settleTime = 250ms;
}  // namespace

KeyboardDetectionUtil::KeyboardDetectionUtil(QQuickItem* parent) : Widget(parent) { SetMobileInputBarOffset(400); }

void KeyboardDetectionUtil::Construct(Base::Scope& scope)
{
    tweens_ = scope.Resolve<Base::Tweens>();
    const QInputMethod* keyboard = QGuiApplication::inputMethod();
    connect(keyboard, &QInputMethod::keyboardRectangleChanged, this,
            [this, keyboard] { OnKeyboardHeight(mapRectFromScene(keyboard->keyboardRectangle()).height()); });
}

void KeyboardDetectionUtil::OnKeyboardHeight(double height)
{
    if (std::exchange(keyboardHeight_, height) != height)
        timer_ = tweens_->GetClock()->After(settleTime, [this] { UpdateHeight(); });
}

void KeyboardDetectionUtil::UpdateHeight()
{
    const double target = std::max(0.0, keyboardHeight_ - mobileInputBarOffset());
    moving_.Kill();
    moving_ = tweens_->To([this] { return lift(); }, [this](double value) { SetLift(value); }, target, 0.2)
                  .SetEase(QEasingCurve::OutExpo)
                  .BindTo(*this);
}

}  // namespace Norvane::UI::Widgets

#include "moc_KeyboardDetectionUtil.cpp"
