/*
 * Sets up the home screen for tests, with bound services, a configured player and helpers that act
 * like a finger. The constructor fills the services, a test may then change pools or stored data,
 * and Open() creates the view that the other helpers work on. Between Close() and the next Open()
 * there is no view, so Boards(), Front() and the play button must not be used.
 */
#pragma once

#include "base/random/Random.h"
#include "screens/bonuses/RegisterTypes.h"
#include "screens/home/HomeView.h"
#include "screens/home/PlayerCountSwitch.h"
#include "screens/home/RegisterTypes.h"
#include "support/HomeServices.h"
#include "ui/core/Theme.h"
#include "ui/widgets/Stage.h"

namespace Norvane::UI::Home {

/// The home screen with a finger on it.
struct HomeStage : Widgets::Stage {
    HomeStage()
    {
        [[maybe_unused]] static const bool registered = (RegisterTypes(), Bonuses::RegisterTypes(), true);
        BindPopupServices(scope);
        BindHomeServices(scope);
        config = scope.Resolve<Tests::FixedConfig>();
        player = scope.Resolve<HomePlayer>();
        player->ReachLevel(12);  // he comes with it
        ways = scope.Resolve<HomeWays>();
        store = scope.Resolve<Domain::PersistentData::HomePersistentRepository>();
        onboarding = scope.Resolve<Domain::PersistentData::OnboardingPersistentRepository>();
        player->wallet.OnNext({1000000, 0});
        onboarding->Data().IsCarouselTutorialDone = true;
    }

    // Replaces all the configured pools. Only the stored response changes; nothing is announced to
    // a view that is already open.
    void SetPools(const std::vector<TestPool>& pools) const
    {
        auto& configured = config->response.content.matchmaking.pellworth.dynamicPools;
        configured.clear();
        for (const TestPool& pool : pools)
            configured.push_back(MakePool(pool));
    }

    /// As the navigation does when the player comes home.
    HomeView& Open(const std::any& payload = {})
    {
        view = host->Create<HomeView>(QStringLiteral("Home"), scope, host->Root().LayerItem(Layer::Screens));
        view->setY(Theme::lobbyHead());
        // The screen gets the height left between the lobby's head and foot, and the full width.
        view->setSize(host->Root().size() - QSizeF(0, Theme::lobbyHead() + Theme::lobbyFoot()));
        if (payload.has_value())
            view->OnPayload(payload);
        Pass(500);
        // Positions are only meaningful after the layout has run, and the tapping helpers depend
        // on them.
        LayOut(host->Root());
        return *view;
    }
    void Close()
    {
        view->Deactivate(true);
        view = nullptr;
        // Qt holds deferred deletions back until control returns to the event loop, so they are
        // carried out here explicitly.
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        Pass(20);
    }

    Carousel& Boards() const { return *view->gamePicker()->carousel(); }
    // Gives null when no board is in front.
    BaseGameBoardView* Front() const
    {
        for (auto* board : view->findChildren<BaseGameBoardView*>()) {
            if (board->isInFront())
                return board;
        }
        return nullptr;
    }

    QPointF MiddleOf(const QQuickItem& item) const { return item.mapToScene(QPointF(item.width(), item.height()) / 2); }
    /// The button on the board in front.
    QPointF PlayButton() const
    {
        // Compares only the beginning of the label, so that longer keys with the same start count
        // too. With no such button the result is the point 0, 0, and TapPlay() would tap there.
        for (auto* button : Front()->findChildren<Widgets::ButtonExt*>()) {
            if (button->property("label").toString().startsWith(u"BUTTON/PLAY"))
                return MiddleOf(*button);
        }
        return {};
    }
    void TapPlay() { Tap(PlayButton()); }

    /// A finger that moves evenly and lets go at the end.
    void Drag(const QPointF& from, const QPointF& way, int milliseconds)
    {
        // The time is divided in whole milliseconds: 500 / 8 gives 62 for each step, 496 in all,
        // and less than 8 would let no time pass. The release follows the last move without a
        // pause.
        constexpr int steps = 8;
        Press(from);
        for (int step = 1; step <= steps; ++step) {
            Pass(milliseconds / steps);
            Move(from + way * step / steps);
        }
        Release(from + way);
    }

    std::shared_ptr<Tests::FixedConfig> config;
    std::shared_ptr<HomePlayer> player;
    std::shared_ptr<HomeWays> ways;
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> store;
    std::shared_ptr<Domain::PersistentData::OnboardingPersistentRepository> onboarding;
    // Null before Open() and after Close().
    HomeView* view = nullptr;
};

}  // namespace Norvane::UI::Home
