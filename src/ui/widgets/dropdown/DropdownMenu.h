#pragma once

#include "base/json/OrderedMap.h"
#include "base/reactive/Subject.h"
#include "ui/core/Widget.h"

#include <QVariant>

namespace Norvane::UI::Widgets {

/// A choice out of a list that drops down; it is forgotten when the menu is switched off. `Dropdown` draws it.
class DropdownMenu : public Widget {
    Q_OBJECT
    /// The chosen option's text, or what stands there while nothing is chosen.
    NORVANE_VALUE(QString, selectedOption, SetSelectedText)
    /// {key, text} for each option, in their order.
    NORVANE_VALUE(QVariantList, rows, SetRows)
    NORVANE_VALUE(bool, isDropdownOpened, SetIsDropdownOpened)

public:
    using Options = Base::OrderedMap<QString, QString>;

    using Widget::Widget;

    /// The text for no choice, and the options: key and shown text.
    void Init(const QString& defaultString, const Options& options);
    /// Other options or other words; what was chosen stays chosen.
    void UpdateOptions(const QString& defaultString, const Options& options) { Init(defaultString, options); }

    void SetSelectedOption(const QString& optionKey);
    /// What is chosen already: nobody is told.
    void ShowSelectedOption(const QString& optionKey);
    /// Its key, or an empty text.
    const QString& GetSelectedOption() const { return selectedKey_; }
    int GetIndexOfSelectedOption(const QString& option) const;
    /// With the key of an option that is being chosen; the former one still counts as chosen.
    Base::Observable<QString> OnOptionChange() const { return onOptionChange_; }

    /// A tap on an option.
    Q_INVOKABLE void ChangeSelectedOption(const QString& optionKey);
    Q_INVOKABLE void ShowOrHideDropdown() { SetIsDropdownOpened(!isDropdownOpened()); }
    void ShowDropdown() { SetIsDropdownOpened(true); }
    Q_INVOKABLE void HideDropdown() { SetIsDropdownOpened(false); }

protected:
    void OnSwitchedOff() override;
    void itemChange(ItemChange change, const ItemChangeData& data) override;

private:
    QString defaultString_;
    Options optionsStrings_;
    QString selectedKey_;
    Base::Subject<QString> onOptionChange_;
};

}  // namespace Norvane::UI::Widgets
