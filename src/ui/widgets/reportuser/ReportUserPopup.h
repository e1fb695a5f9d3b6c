#pragma once

#include "ui/popups/BaseScrollPopup.h"
#include "ui/widgets/dropdown/DropdownMenu.h"

namespace Norvane::UI::Widgets {

/// Asks why a player is reported. The profile screen keeps it and shows it again; it fills the reasons, and does the
/// reporting. `ReportScroll` draws it.
class ReportUserPopup : public Popups::BaseScrollPopup {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Widgets::DropdownMenu*, dropdownMenu, SetDropdownMenu)
    /// A reason has been chosen.
    NORVANE_VALUE(bool, canReport, SetCanReport)

public:
    explicit ReportUserPopup(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    void Show() override;
    /// It stays for the next time.
    void Hide() override;
    Q_INVOKABLE void OnDisablerClicked() override;

    Q_INVOKABLE void Report();
    /// The player reports for the chosen reason.
    Base::Observable<Base::Unit> OnReport() const { return onReport_; }

private:
    Base::Tween Fade(void (ReportUserPopup::*set)(double), double from, double to);
    void FadeWhole(double value) { setOpacity(value); }
    void FadeContent(double value) { SetContentOpacity(value); }
    void Unroll(double value) { SetOpenness(value); }
    Base::Sequence NewSequence(const QString& sound);

    Base::Sequence sequence_;
    Base::Subject<> onReport_;
};

}  // namespace Norvane::UI::Widgets
