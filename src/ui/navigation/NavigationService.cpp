/*
 * Moves the player between screens and modals. Resolve turns a path into routes, the screens from
 * the root down and perhaps a modal, and throws before the request has changed anything. Request
 * then runs one Go at a time: it closes the screens up to the controller that the old and the new
 * way share, switches the scene if there is none, and opens the rest down to the goal. Open modals
 * lie in modals_, the uppermost last. GoBack asks the front controller's interceptor first and
 * then replays a saved state, navigates, closes the modal or climbs the parents.
 */
#include "ui/navigation/NavigationService.h"

#include "base/log/Log.h"
#include "ui/core/QmlHost.h"
#include "ui/navigation/NavigationExceptions.h"

#include <algorithm>

namespace Norvane::UI::Navigation {

namespace {

void LogStep(const QString& text)
{
    Base::Log::Info(QStringLiteral("<color=#00ffffff>Navigation system: </color> ") + text);
}

QString NameOf(const Route& route) { return route.path.section(QLatin1Char('/'), -1); }

/// Whether a controller's path is the beginning of the other, name by name.
bool LeadsTo(const ViewController& controller, const QString& scene, const QString& path)
{
    // The added slash keeps whole names apart: "Shop" leads to "Shop/Offers", but not to
    // "Shopping".
    const QString& own = controller.GetRoute().path;
    return controller.SceneName() == scene && (path == own || path.startsWith(own + QLatin1Char('/')));
}

}  // namespace

NavigationService::NavigationService(std::shared_ptr<SceneLoader> sceneLoader) : sceneLoader_(std::move(sceneLoader)) {}

NavigationService::~NavigationService() { EndLife(); }

void NavigationService::Dispose()
{
    EndLife();  // a screen that leaves may want to open the next one
    if (const auto interceptor = awaitingInterceptor_)
        interceptor->Cancel();
    modals_.clear();
    currentModal_ = nullptr;
    current_ = nullptr;
}

// ---- requests

NavigationService::Target NavigationService::Resolve(const Path& path) const
{
    // A last segment of "*" leaves the chain empty: the screen stays, and only the modal is looked
    // for, as in the "*#" steps of SaveNavigationState. The target points into the loader's route
    // table, so the table must outlive a waiting request.
    Target target;
    if (path.LastSegment() != u"*")
        ResolveChain(path, target);
    if (!path.SecondaryPath())
        return target;
    const QString name = path.SecondaryPath()->LastSegment();
    for (const SceneRoutes& scene : sceneLoader_->Routes()) {
        // With no chain any scene's modal will do, and the last match wins; otherwise it must be
        // one of the target scene, which is loaded before the modal opens.
        const bool willBeThere = target.chain.empty() || scene.name == target.scene;
        for (const Route& route : scene.routes) {
            if (willBeThere && route.isModal && route.path == name)
                target.modal = &route;
        }
    }
    if (!target.modal) {
        throw NoControllerFoundException(
            QStringLiteral("no %1 Modal Controller found in the currently openned scenes.").arg(name));
    }
    return target;
}

void NavigationService::ResolveChain(const Path& path, Target& target) const
{
    target.scene = path.SceneName();
    if (target.scene.isEmpty() && CurrentViewController())
        target.scene = CurrentViewController()->SceneName();
    QString walked;
    // Each segment lengthens the path that is looked up: "A/B" finds the route "A" and then "A/B",
    // so the chain holds every screen on the way, root first. One unknown name fails the whole
    // path.
    for (const QString& segment : path.Segments()) {
        const QString parent = walked;
        walked += (walked.isEmpty() ? QString() : QStringLiteral("/")) + segment;
        const Route* found = nullptr;
        for (const SceneRoutes& scene : sceneLoader_->Routes()) {
            for (const Route& route : scene.routes) {
                if (scene.name == target.scene && !route.isModal && route.path == walked)
                    found = &route;
            }
        }
        if (!found) {
            throw NoControllerFoundException(
                parent.isEmpty() ? QStringLiteral("no ViewController found for %1:%2").arg(target.scene, segment)
                                 : QStringLiteral("no ViewController with name %1 found in %2's children")
                                       .arg(segment, parent.section(QLatin1Char('/'), -1)));
        }
        target.chain.push_back(found);
    }
}

const Route* NavigationService::MissingOn(const Target& target)
{
    std::vector<const Route*> way = target.chain;
    if (target.modal)
        way.push_back(target.modal);
    const auto missing = std::find_if(way.begin(), way.end(), [](const Route* route) {
        return !route->view.isEmpty() && !QmlHost::Has(route->view);
    });
    return missing == way.end() ? nullptr : *missing;
}

bool NavigationService::Has(const QString& path) const
{
    try {
        return !MissingOn(Resolve(Path(path)));
    } catch (const NoControllerFoundException&) {
        return false;
    }
}

Base::Task<> NavigationService::NavigateTo(QString path, std::any payload)
{
    const ViewControllerPtr from = CurrentViewController();
    // The payload may hold what came with a link: its type says enough.
    LogStep(QStringLiteral("from %1 <color=#00ffffff>to</color> %2; <color=#00ffffff>payload:</color> %3")
                .arg(from ? from->CurrentPath() : QString(), path,
                     payload.has_value() ? QString::fromUtf8(payload.type().name()) : QStringLiteral("none")));
    // Resolved before waiting in line: a path without a scene means the scene that is current now,
    // not the one at the request's turn.
    Target target = Resolve(Path(path));
    if (const Route* missing = MissingOn(target)) {
        Base::Log::Warning(QStringLiteral("the screen %1 is not there yet").arg(missing->path));
        co_return;
    }
    co_await Request(std::move(target), std::move(payload));
}

Base::Task<> NavigationService::BeginAnewAt(QString path)
{
    LogStep(QStringLiteral("begin anew at ") + path);
    Target target = Resolve(Path(path));
    target.beginsAnew = true;
    return Request(std::move(target), {});
}

Base::Task<> NavigationService::NavigateFromOutside(QString path, Base::JsonValue payload)
{
    const Target target = Resolve(Path(path));
    if (target.chain.empty() && !target.modal)
        throw NavigationException(QStringLiteral("nothing is named by ") + path);
    // Of the chain only its last screen is asked, and the modal too if there is one: both must
    // allow it.
    const bool isOpen = (target.chain.empty() || target.chain.back()->openFromOutside) &&
                        (!target.modal || target.modal->openFromOutside);
    if (!isOpen)
        throw NavigationException(QStringLiteral("nothing outside may lead to ") + path);
    const Route& route = target.modal ? *target.modal : *target.chain.back();
    std::any told;
    if (route.readPayload && !payload.IsNull())
        told = route.readPayload(payload);
    co_await NavigateTo(std::move(path), std::move(told));
}

/// One request after the other: a second one never finds the tree half changed. When everything has ended before its
/// turn, whoever has asked for it has gone too.
Base::Task<> NavigationService::Request(Target target, std::any payload)
{
    // Each request puts its own task in lastRequest_ and waits for the one it found there. The
    // Finally lets the next one go even when Go throws or is skipped. A request made while
    // endings_ was 0 is dropped if its turn comes at 1, unless it begins anew itself.
    const int endings = endings_;
    const Base::TaskCompletionSource<> done;
    const Base::Task<> previous = std::exchange(lastRequest_, done.GetTask());
    const Base::Finally end(*this, [done] { done.TrySetResult(); });
    if (!previous.IsCompleted())
        co_await previous;
    if (endings == endings_ || target.beginsAnew)
        co_await Go(std::move(target), std::move(payload));
}

Base::Task<> NavigationService::Go(Target target, std::any payload)
{
    if (target.beginsAnew)
        co_await EndEverything();
    const ViewControllerPtr current = CurrentViewController();
    const ViewControllerPtr topModal = CurrentModalController();
    if (target.modal && topModal && topModal->ControllerName() == target.modal->path) {
        LogStep(QStringLiteral("Navigating to the current Modal - just return"));
        if (topModal->GetRoute().takesNewPayload)
            topModal->HandOver(payload);
        co_return;
    }
    const bool isThere = current && current->GetView() && !target.chain.empty() &&
                         NameOf(*target.chain.back()) == current->ControllerName();
    if (isThere && !target.modal) {
        LogStep(QStringLiteral("Navigating to the current ViewController - just return"));
        if (current->GetRoute().takesNewPayload)
            current->HandOver(payload);
        co_return;
    }
    // Going elsewhere answers an open question with no: Execute ends without success, and the
    // GoBack that waits for it stops.
    if (awaitingInterceptor_)
        awaitingInterceptor_->Cancel();

    if (!target.chain.empty() && !isThere) {
        // From "A/B/C" to "A/D" this releases C and B and stops at A, the first that leads to the
        // goal. Null means that nothing is shared, as in another scene.
        const QString goal = target.chain.back()->path;
        ViewController* shared = current.get();
        while (shared && !LeadsTo(*shared, target.scene, goal)) {
            Deactivate(*shared, false);
            shared = shared->Parent();
        }
        if (!shared)
            co_await SwitchScene(target.scene);
        // Down again, from the controller that both ways share; only the last one gets the payload.
        ViewControllerPtr above;
        for (const Route* route : target.chain) {
            const QString name = NameOf(*route);
            const ViewControllerPtr next = above ? above->FindChild(name) : sceneLoader_->FindRoot(target.scene, name);
            // Shorter, not equal: what lies above the shared controller is left alone, but that
            // one is activated again. From "A/B/C" to "A/B/D", A is skipped, B goes through
            // Activate with an empty payload, and D is opened with the real one.
            const bool isShared = shared && route->path.size() < shared->GetRoute().path.size();
            if (above && !isShared) {
                if (const auto active = above->ActiveChildController; active && active != next)
                    Deactivate(*active, false);
                above->ActiveChildController = next;
                if (above->GetRoute().showHideOnChildNavigation && above->GetView())
                    above->GetView()->Hide();
            }
            if (!isShared)
                Activate(next, route == target.chain.back() ? payload : std::any());
            above = next;
        }
    }
    if (target.modal)
        OpenModal(target.modal->path, payload);
}

Base::Task<> NavigationService::SwitchScene(QString scene)
{
    const auto& scenes = sceneLoader_->Routes();
    const bool beginsAnew = std::any_of(scenes.begin(), scenes.end(), [&scene](const SceneRoutes& known) {
        return known.name == scene && known.beginsAnew;
    });
    if (beginsAnew && !sceneLoader_->IsLoaded(scene))
        co_await EndEverything();
    Base::Task<> leaving = Base::CompletedTask();
    const ViewControllerPtr current = CurrentViewController();
    if (current && current->SceneName() != scene) {
        const ViewController* root = current.get();
        while (root->Parent())
            root = root->Parent();
        // The root decides for its whole scene. Unloading is asked for before the new scene is
        // loaded but awaited last, so the two may overlap while the request still ends only when
        // both are through.
        if (root->GetRoute().unloadSceneOnDeactivate) {
            const QString old = root->SceneName();
            CloseAllModals(true);
            current_ = nullptr;
            leaving = sceneLoader_->UnloadScene(old);
        }
    }
    if (!sceneLoader_->IsLoaded(scene)) {
        co_await sceneLoader_->LoadScene(scene);
        for (const ViewControllerPtr& controller : sceneLoader_->OpeningByThemselves(scene))
            Activate(controller, {});
    }
    co_await leaving;
}

Base::Task<> NavigationService::EndEverything()
{
    if (awaitingInterceptor_)
        awaitingInterceptor_->Cancel();
    CloseAllModals(true);
    current_ = nullptr;
    savedState_.clear();
    co_await sceneLoader_->EndPlayer();
    // Counted once the player has ended, so requests made up to here are dropped at their turn;
    // the running one has passed that check already.
    ++endings_;
}

// ---- screens

void NavigationService::MakeView(const ViewControllerPtr& controller, const std::any& payload)
{
    try {
        controller->CreateView(payload);
    } catch (...) {
        openingFailed_.OnNext(controller);
        throw;
    }
}

void NavigationService::Activate(const ViewControllerPtr& controller, const std::any& payload)
{
    // Set before the view is made, so whatever asks during that finds the new controller. A view
    // made here gets the payload as it is created, one that exists through HandOver; a controller
    // without a view only becomes current.
    current_ = controller;
    if (!controller->GetRoute().view.isEmpty() && !controller->GetView()) {
        MakeView(controller, payload);
        controller->GetView()->Activate();
    } else if (View* view = controller->GetView()) {
        if (controller->GetRoute().showHideOnChildNavigation)
            view->Show();
        controller->HandOver(payload);
    }
}

void NavigationService::Deactivate(ViewController& controller, bool instant)
{
    if (controller.GetView())
        controller.ReleaseView(instant);
}

// ---- modals

void NavigationService::OpenModal(const QString& name, const std::any& payload)
{
    const ViewControllerPtr modal = sceneLoader_->FindModal(name);
    if (!modal) {
        throw NoControllerFoundException(
            QStringLiteral("no %1 Modal Controller found in the currently openned scenes.").arg(name));
    }
    // Already open: it moves to the end instead of being made twice, so with A, B, C open, opening
    // A gives B, C, A.
    if (modal->GetView()) {
        std::erase(modals_, modal);
        modals_.push_back(modal);
        currentModal_ = modal;
        modal->Raise();
        modal->HandOver(payload);
        return;
    }
    // Made before it is listed: if that throws, modals_ and currentModal_ stay as they were.
    MakeView(modal, payload);
    modals_.push_back(modal);
    currentModal_ = modal;
    View* view = modal->GetView();
    // Weak, because the view owns this subscription and would otherwise keep its own controller
    // alive.
    view->Own(view->OnExit().SafeSubscribe([this, weak = std::weak_ptr(modal)] {
        if (const auto open = weak.lock())
            CloseModalController(open, false);
    }));
    // The screen beneath is hidden only when the modal has fully opened, as it can be seen until
    // then; CloseModalController shows it again once no opaque modal is left.
    if (modal->GetRoute().isOpaqueModal) {
        view->Own(view->OnActivateComplete().SafeSubscribe([this] {
            if (const auto current = CurrentViewController())
                current->Hide();
        }));
    }
    // After the subscriptions, so that they also hear an opening that completes at once.
    view->Activate();
}

// By value, since CloseModal passes an element of modals_ itself and the erase would change it
// under a reference.
void NavigationService::CloseModalController(ViewControllerPtr controller, bool instant)
{
    if (std::erase(modals_, controller) == 0)
        return;
    const bool isStillCovered = std::any_of(
        modals_.begin(), modals_.end(), [](const ViewControllerPtr& other) { return other->GetRoute().isOpaqueModal; });
    if (const auto current = CurrentViewController(); current && !isStillCovered)
        current->Show();
    controller->ReleaseView(instant);
    // Read after the release, so that a modal opened during it stays the current one.
    currentModal_ = modals_.empty() ? nullptr : modals_.back();
}

bool NavigationService::IsModalActive(const QString& name) const
{
    return std::any_of(modals_.begin(), modals_.end(),
                       [&name](const ViewControllerPtr& modal) { return modal->ControllerName() == name; });
}

void NavigationService::CloseModal(const QString& name, bool instant)
{
    for (const ViewControllerPtr& modal : modals_) {
        if (modal->ControllerName() == name) {
            LogStep(QStringLiteral("close modal: ") + name);
            // The loop has to end here, as closing has changed the vector that it walks.
            CloseModalController(modal, instant);
            return;
        }
    }
    throw NoControllerFoundException(QStringLiteral("no active Modal found with name: ") + name);
}

void NavigationService::CloseAllModals(bool instant)
{
    // Whoever hears of it may open another one, which stays.
    const std::vector<ViewControllerPtr> open(modals_.rbegin(), modals_.rend());
    for (const ViewControllerPtr& modal : open)
        CloseModalController(modal, instant);
}

// ---- back

bool NavigationService::HasInterceptor()
{
    const ViewControllerPtr target = CurrentModalController() ? CurrentModalController() : CurrentViewController();
    return target && target->Interceptor();
}

Base::Task<> NavigationService::GoBack(bool instant)
{
    // A second back while the question is open takes the first one back, and the player stays.
    if (awaitingInterceptor_) {
        awaitingInterceptor_->Cancel();
        co_return;
    }
    const bool isModal = CurrentModalController() != nullptr;
    const ViewControllerPtr target = isModal ? CurrentModalController() : CurrentViewController();
    if (!target)
        co_return;
    Base::Log::Info(QStringLiteral("BACK BUTTON!! in ") + target->ControllerName());

    InterceptorResult result;
    result.success = true;
    if (const auto interceptor = target->Interceptor()) {
        awaitingInterceptor_ = interceptor;
        const Base::Finally clear(*this, [this] { awaitingInterceptor_ = nullptr; });
        result = co_await interceptor->Execute();
    }
    if (!result.success)
        co_return;
    // A wanted replay gives way to the path only when nothing is saved; with neither,
    // NavigateToLastSavedState throws.
    const bool isReplay = result.navigateToLastSavedState && (!savedState_.empty() || !result.path);
    if (isModal && result.path && !isReplay)
        CloseAllModals(instant);  // they would cover where it leads
    if (isReplay)
        co_await NavigateToLastSavedState(false);
    else if (result.path)
        co_await NavigateTo(result.path->OriginalPath(), result.payload);
    else if (isModal)
        CloseModalController(target, instant);
    else
        co_await Back(instant);
}

/// Leaves the current screen and those above it, up to the first that knows where to go back to.
Base::Task<> NavigationService::Back(bool instant)
{
    for (ViewController* controller = CurrentViewController().get(); controller; controller = controller->Parent()) {
        // current_ climbs along, so that NavigateTo starts from the controller reached. With
        // "A/B/C" and a goBackPath on A alone, C, B and A are released before it goes there; if
        // none has one, onQuit_ fires.
        current_ = controller->shared_from_this();
        Deactivate(*controller, instant);
        if (const QString path = controller->GetRoute().goBackPath; !path.isEmpty()) {
            co_await NavigateTo(path);
            co_return;
        }
    }
    onQuit_.OnNext();
}

void NavigationService::SaveNavigationState()
{
    LogStep(QStringLiteral("saving navigation state"));
    savedState_.clear();
    // Root first, then the modals from the lowest up: "A/B" under modal M gives A, A/B and "*#M".
    // The screens on the way are saved as steps of their own because Go hands a payload to the
    // last controller only.
    for (const ViewController* controller = CurrentViewController().get(); controller;
         controller = controller->Parent())
        savedState_.insert(savedState_.begin(), {controller->CurrentPath(), controller->Payload()});
    for (const ViewControllerPtr& modal : modals_)
        savedState_.push_back({QStringLiteral("*#") + modal->ControllerName(), modal->Payload()});
}

Base::Task<> NavigationService::NavigateToLastSavedState(bool resetState)
{
    if (savedState_.empty())
        throw NoSavedStateFoundException();
    LogStep(QStringLiteral("navigating to last saved state"));
    // A copy even when the state is kept: a step that ends everything clears savedState_ during
    // the loop.
    const std::vector<Step> steps = resetState ? std::exchange(savedState_, {}) : savedState_;
    for (const Step& step : steps)
        co_await NavigateTo(step.path, step.payload);
    LogStep(QStringLiteral("navigating to last saved state - DONE"));
}

}  // namespace Norvane::UI::Navigation
