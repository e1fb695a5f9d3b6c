/*
 * Keeps an ordered set of options and the key of the chosen one, and turns both into the rows and
 * the text on show. A tap goes through the selection, which tells the listeners, and then closes
 * the list.
 */
#include "ui/widgets/dropdown/DropdownMenu.h"

namespace Norvane::UI::Widgets {

void DropdownMenu::Init(const QString& defaultString, const Options& options)
{
    defaultString_ = defaultString;
    optionsStrings_ = options;
    QVariantList shown;
    for (const auto& [key, text] : options)
        shown << QVariantMap{{QStringLiteral("key"), key}, {QStringLiteral("text"), text}};
    SetRows(shown);
    SetSelectedText(defaultString);
}

void DropdownMenu::SetSelectedOption(const QString& optionKey)
{
    // The present choice and unknown keys are passed over in silence.
    if (optionKey == selectedKey_ || !optionsStrings_.Contains(optionKey))
        return;
    // Listeners are told before the key is stored, so they can still read the former choice.
    onOptionChange_.OnNext(optionKey);
    ShowSelectedOption(optionKey);
}

void DropdownMenu::ShowSelectedOption(const QString& optionKey)
{
    selectedKey_ = optionKey;
    SetSelectedText(optionsStrings_.Get(optionKey, defaultString_));  // a handler may have changed the options
}

int DropdownMenu::GetIndexOfSelectedOption(const QString& option) const
{
    int index = 0;
    for (const auto& [key, text] : optionsStrings_) {
        if (key == option)
            return index;
        ++index;
    }
    // No such key among the options, as with the empty key while nothing is chosen.
    return -1;
}

void DropdownMenu::ChangeSelectedOption(const QString& optionKey)
{
    SetSelectedOption(optionKey);
    HideDropdown();
}

void DropdownMenu::OnSwitchedOff()
{
    // Forgotten without telling the listeners.
    selectedKey_.clear();
    SetSelectedText(defaultString_);
}

void DropdownMenu::itemChange(ItemChange change, const ItemChangeData& data)
{
    Widget::itemChange(change, data);
    if (change == ItemVisibleHasChanged && !data.boolValue)
        HideDropdown();  // the open list lies above all screens
}

}  // namespace Norvane::UI::Widgets

#include "moc_DropdownMenu.cpp"
