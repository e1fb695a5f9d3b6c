#pragma once

#include "base/reactive/ReactiveProperty.h"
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

    Base::Task<> NavigateTo(QString path, std::any payload = {});
    /// For links and push messages: only routes that are open to them.
    Base::Task<> NavigateFromOutside(QString path, std::any payload = {});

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
    };

    Target Resolve(const Path& path) const;
    void ResolveChain(const Path& path, Target& target) const;
    Base::Task<> Request(Target target, std::any payload);
    Base::Task<> GoTo(Target target, std::any payload);
    Base::Task<> SwitchScene(QString scene);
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
    std::shared_ptr<GoBackInterceptor> awaitingInterceptor_;
    Base::Subject<> onQuit_;
};

}  // namespace Norvane::UI::Navigation
