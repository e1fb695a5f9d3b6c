#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "ui/navigation/Place.h"
#include "ui/navigation/SceneLoader.h"

namespace Norvane::UI::Navigation {

/// Moves the player between screens. Every request names a path and may bring a payload; requests run one after the
/// other. A path that leads nowhere fails and changes nothing.
class NavigationService : public Base::Owner, public Base::IDisposable {
public:
    explicit NavigationService(std::shared_ptr<SceneLoader> sceneLoader);
    ~NavigationService() override;

    /// Takes back an open question of the back key, and lets go of the screens.
    void Dispose() override;

    /// To a place, with what it is to be told there.
    template <class Payload>
    Base::Task<> GoTo(const Place<Payload>& place, std::type_identity_t<Payload> payload)
    {
        return NavigateTo(place.Path(), std::any(std::move(payload)));
    }
    template <class Payload>
    Base::Task<> GoTo(const Place<Payload>& place)
    {
        return NavigateTo(place.Path());
    }
    /// The same after everything has ended: the scenes, what lies over them, and what belongs to the player.
    template <class Payload>
    Base::Task<> BeginAnewAt(const Place<Payload>& place)
    {
        return BeginAnewAt(place.Path());
    }
    Base::Task<> BeginAnewAt(QString path);

    /// Whether there is a screen at that place.
    template <class Payload>
    bool Has(const Place<Payload>& place) const
    {
        return Has(place.Path());
    }
    bool Has(const QString& path) const;

    Base::Task<> NavigateTo(QString path, std::any payload = {});
    /// For links and push messages: only routes that are open to them, told what the route can read of the payload.
    Base::Task<> NavigateFromOutside(QString path, Base::JsonValue payload = {});

    /// The back key, and screens that leave themselves.
    Base::Task<> GoBack(bool instant = false);
    /// Whether the top modal, or else the current screen, has its own idea of "back".
    bool HasInterceptor();

    bool IsModalActive(const QString& name) const;
    /// Fails with NoControllerFoundException when it is not open.
    void CloseModal(const QString& name, bool instant = false);
    void CloseAllModals(bool instant = false);

    void SaveNavigationState();
    Base::Task<> NavigateToLastSavedState(bool resetState);

    ViewControllerPtr CurrentViewController() const { return current_.Value(); }
    Base::Observable<ViewControllerPtr> OnCurrentViewControllerChange() const { return current_; }
    ViewControllerPtr CurrentModalController() const { return currentModal_.Value(); }
    Base::Observable<ViewControllerPtr> OnCurrentModalControllerChange() const { return currentModal_; }

    /// A screen or modal could not be made. A modal stays closed; where a screen should be is nothing.
    Base::Observable<ViewControllerPtr> OnOpeningFailed() const { return openingFailed_; }

    /// When the player has gone back from the outermost screen.
    Base::Observable<Base::Unit> OnQuit() const { return onQuit_; }

private:
    struct Step {
        QString path;
        std::any payload;
    };

    /// Where a path leads, looked up in the route table before anything on the screen changes.
    struct Target {
        QString scene;
        std::vector<const Route*> chain;  ///< from the scene's root down; empty when only a modal is meant
        const Route* modal = nullptr;
        bool beginsAnew = false;
    };

    Target Resolve(const Path& path) const;
    void ResolveChain(const Path& path, Target& target) const;
    /// The first route on the way whose layout is not there; null for a way that can be gone.
    static const Route* MissingOn(const Target& target);
    Base::Task<> Request(Target target, std::any payload);
    Base::Task<> Go(Target target, std::any payload);
    Base::Task<> SwitchScene(QString scene);
    Base::Task<> EndEverything();
    /// Fails when the screen cannot be made, having told of it.
    void MakeView(const ViewControllerPtr& controller, const std::any& payload);
    void Activate(const ViewControllerPtr& controller, const std::any& payload);
    void Deactivate(ViewController& controller, bool instant);
    void OpenModal(const QString& name, const std::any& payload);
    void CloseModalController(ViewControllerPtr controller, bool instant);
    Base::Task<> Back(bool instant);

    std::shared_ptr<SceneLoader> sceneLoader_;
    Base::ReactiveProperty<ViewControllerPtr> current_;
    Base::ReactiveProperty<ViewControllerPtr> currentModal_;
    std::vector<ViewControllerPtr> modals_;
    std::vector<Step> savedState_;
    Base::Task<> lastRequest_ = Base::CompletedTask();
    int endings_ = 0;  ///< of everything
    std::shared_ptr<GoBackInterceptor> awaitingInterceptor_;
    Base::Subject<ViewControllerPtr> openingFailed_;
    Base::Subject<> onQuit_;
};

}  // namespace Norvane::UI::Navigation
