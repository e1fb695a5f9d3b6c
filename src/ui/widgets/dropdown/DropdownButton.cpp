/*
 * One sequence at a time moves the panel, and whatever starts next kills it first. Opening unfolds
 * the panel and sends its buttons in from the left, one after the other. Closing folds it and
 * hides it at the end, while the immediate way skips the animation.
 */
#include "ui/widgets/dropdown/DropdownButton.h"

#include "base/injection/Scope.h"
#include "ui/widgets/buttons/ButtonExt.h"

namespace Norvane::UI::Widgets {

namespace {
constexpr double unfoldDuration = 0.15;
constexpr double hiddenX = -400;
constexpr double firstSlide = 0.04;
constexpr double betweenSlides = 0.08;
}  // namespace

void DropdownButton::Construct(Base::Scope& scope) { tweens_ = scope.Resolve<Base::Tweens>(); }

void DropdownButton::ShowOrHide()
{
    if (isOpened())
        Close();
    else
        Open();
}

Base::Tween DropdownButton::Unfold(double end)
{
    // Starts from the present openness, so a panel tapped while half folded goes on from there
    // without a jump.
    return tweens_->To([this] { return openness(); }, [this](double value) { SetOpenness(value); }, end,
                       unfoldDuration);
}

void DropdownButton::Open()
{
    sequence_.Kill();
    SetIsOpened(true);
    SetIsPanelShown(true);
    sequence_ = tweens_->NewSequence();
    sequence_.Insert(0, Unfold(1)).BindTo(*this);
    if (!panel())
        return;
    double at = firstSlide;
    for (QQuickItem* item : panel()->childItems()) {
        auto* button = qobject_cast<ButtonExt*>(item);
        if (!button)
            continue;
        // The buttons are connected anew at each opening; the unique connection keeps one tap from
        // closing several times.
        connect(button, &ButtonExt::clicked, this, &DropdownButton::CloseAtOnce, Qt::UniqueConnection);
        if (overrideButtonsStates())
            continue;
        // Only the first opening records the place of rest. Opened again in mid-slide, a button
        // may stand at -200, and that must not become its goal.
        const double rest = buttonsInitialX_.emplace(button, button->x()).first->second;
        button->setX(hiddenX);
        // The slides overlap: they start at 0.04, 0.12 and 0.20 seconds and last 0.15 each.
        sequence_.Insert(at, tweens_->To([button] { return button->x(); }, [button](double x) { button->setX(x); },
                                         rest, unfoldDuration));
        at += betweenSlides;
    }
}

void DropdownButton::Close()
{
    sequence_.Kill();
    SetIsOpened(false);
    sequence_ = tweens_->NewSequence();
    sequence_.Append(Unfold(0)).BindTo(*this).OnComplete([this] { SetIsPanelShown(false); });
}

void DropdownButton::CloseAtOnce()
{
    sequence_.Kill();
    SetIsOpened(false);
    SetOpenness(0);
    SetIsPanelShown(false);
}

void DropdownButton::itemChange(ItemChange change, const ItemChangeData& data)
{
    Widget::itemChange(change, data);
    if (change == ItemVisibleHasChanged && !data.boolValue)
        CloseAtOnce();
}

}  // namespace Norvane::UI::Widgets

#include "moc_DropdownButton.cpp"
