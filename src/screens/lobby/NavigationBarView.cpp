/*
 * Joins the tabs to the navigation in both directions. A click goes through Pick to the navigator,
 * and a change of the current screen comes back through Follow, which moves the highlight. The two
 * meet in the last part of a place's path, which has to equal the name of the screen's controller.
 */
#include "screens/lobby/NavigationBarView.h"

#include "base/injection/Scope.h"
#include "screens/lobby/LobbyPlaces.h"
#include "ui/audio/AudioService.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Lobby {

namespace {

// The part after the last slash: "a/b" gives "b", and a path without a slash comes back whole.
QString NameOf(const QString& path) { return path.section(QLatin1Char('/'), -1); }

}  // namespace

void NavigationBarView::Construct(Base::Scope& scope)
{
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    audio_ = scope.Resolve<Audio::AudioService>();
    Add(Tab::Events, Places::events, [this] { return navigator_->GoToEvents({}); });
    Add(Tab::Challenges, Places::challenges, [this] { return navigator_->GoToChallenges(); });
    Add(Tab::Home, Places::home, [this] { return navigator_->GoToHome(); });
    Add(Tab::Social, Places::social, [this] { return navigator_->GoToSocial(); });
    Add(Tab::Leaderboards, Places::leaderboards, [this] { return navigator_->GoToLeaderboards(); });
    // Comes after the tabs are added, since Follow finds no screen in an empty map.
    Own(navigation_->OnCurrentViewControllerChange().SafeSubscribe(
        [this](const Navigation::ViewControllerPtr& screen) { Follow(screen.get()); }));
}

template <class Place>
void NavigationBarView::Add(Tab tab, const Place& place, Go go)
{
    const QString name = NameOf(place.Path());
    tabs_[name] = tab;
    // Toggle indexes the layout's list by the tab's value without a check, so the toggles must be
    // in place by now. A tab whose place is not known to the navigation is disabled.
    Toggle(tab).SetEnable(navigation_->Has(place));
    connect(&Toggle(tab), &Widgets::ButtonExt::clicked, this, [this, name, go = std::move(go)] { Pick(name, go); });
}

void NavigationBarView::Pick(const QString& name, const Go& go)
{
    const auto current = navigation_->CurrentViewController();
    // A click on the tab of the open screen makes no sound and starts nothing.
    if (current && current->ControllerName() == name)
        return;
    audio_->PlayEffect(QStringLiteral("navigationButton_click"));
    go().Forget();
}

void NavigationBarView::Follow(const Navigation::ViewController* screen)
{
    const QString lobby = NameOf(Places::metagame.Path());
    // Climbs to the screen directly below the lobby: from a screen inside events it arrives at
    // events, whose tab then lights up.
    while (screen && screen->Parent() && screen->Parent()->ControllerName() != lobby)
        screen = screen->Parent();
    // The climb also ends at a root without a parent; such a screen lies outside the lobby.
    if (!screen || !screen->Parent())
        return;
    const auto selected = tabs_.find(screen->ControllerName());
    if (selected == tabs_.end())
        return;
    for (const auto& [name, tab] : tabs_)
        Toggle(tab).SetState(tab == selected->second ? Widgets::NavigationBarToggleState::SELECTED
                                                     : Widgets::NavigationBarToggleState::UNSELECTED);
}

}  // namespace Norvane::UI::Lobby

#include "moc_NavigationBarView.cpp"
