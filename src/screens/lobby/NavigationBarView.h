#pragma once

#include "ui/widgets/tabs/NavigationBarToggle.h"

#include <QQmlListProperty>

namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::UI::Navigation {
class NavigationService;
class ViewController;
}  // namespace Norvane::UI::Navigation

namespace Norvane::UI::Lobby {

/// The tabs at the lobby's foot. The one of the open screen stands out, however the player has come there.
class NavigationBarView : public Widget {
    Q_OBJECT
    /// In the order of their types.
    Q_PROPERTY(QQmlListProperty<Norvane::UI::Widgets::NavigationBarToggle> toggles READ ToggleList CONSTANT)

public:
    using Tab = Widgets::NavigationBarTabType;

    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    void ShowBadge(Tab tab, const QString& text) { Toggle(tab).ShowBadge(text); }
    void HideBadge(Tab tab) { Toggle(tab).HideBadge(); }
    /// Something is going on there.
    void EnableAnimation(Tab tab, bool isOn) { Toggle(tab).EnableAnimation(isOn); }

private:
    using Toggles = QList<Widgets::NavigationBarToggle*>;
    using Go = std::function<Base::Task<>()>;

    QQmlListProperty<Widgets::NavigationBarToggle> ToggleList() { return {this, &toggles_}; }
    Widgets::NavigationBarToggle& Toggle(Tab tab) const { return *toggles_[static_cast<qsizetype>(tab)]; }
    template <class Place>
    void Add(Tab tab, const Place& place, Go go);
    void Pick(const QString& name, const Go& go);
    /// Screens without a tab of their own leave the bar as it is.
    void Follow(const Navigation::ViewController* screen);

    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Audio::AudioService> audio_;
    Toggles toggles_;
    std::map<QString, Tab> tabs_;  ///< by the names of their screens
};

}  // namespace Norvane::UI::Lobby
