#pragma once

#include "app/Evening.h"
#include "base/log/Log.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <gtest/gtest.h>

namespace Norvane::App {

/// A player in the lobby, without skippies, and what he owns as the backend knows it.
struct LobbyEvening : Evening {
    int loud = (Base::Log::SetTerminalLevel(Base::LogLevel::Warning), 0);
    explicit LobbyEvening(Standin::BackendSettings settings = {}, const Phone& phone = {});
    ~LobbyEvening();

    void Wait(Base::Milliseconds time);
    void WaitForModal(const QString& name);
    template <class T>
    bool Ends(const Base::Task<T>& task, Base::Milliseconds limit = 1min)
    {
        return game.PlayUntil([&task] { return task.IsCompleted(); }, limit);
    }
    template <class T>
    T Await(const Base::Task<T>& task)
    {
        EXPECT_TRUE(Ends(task, 2min));
        return task.Result();
    }

    int Chips() { return game.Get<Domain::Users::ICurrentUserDataRepository>()->Wallet().Latest()->chips; }
    /// Somebody of the town.
    Standin::Account& Neighbour(int number = 0);
    /// The next such request fails.
    void Refuse(const QString& what, int status);

    /// The modal in front; null when it is another one, or none.
    template <class View>
    View* Modal()
    {
        const auto modal = game.Navigation().CurrentModalController();
        return modal ? qobject_cast<View*>(modal->GetView()) : nullptr;
    }
    template <class View, class Payload, class... Told>
    View* Open(const UI::Navigation::Place<Payload>& place, const Told&... told)
    {
        game.Navigation().GoTo(place, told...).Forget();
        WaitForModal(place.Path().section(QLatin1Char('#'), 1));
        return Modal<View>();
    }
    /// "Yes" stands last in these questions.
    void SayYes();
    /// The first of its kind on the screen. (Items of a Repeater are nobody's QObject children.)
    template <class T>
    T* Find(const QQuickItem* within = nullptr)
    {
        const auto items = within ? within->childItems() : game.scope.Resolve<UI::QmlHost>()->Root().childItems();
        for (QQuickItem* item : items) {
            if (T* found = qobject_cast<T*>(item))
                return found;
            if (T* found = Find<T>(item))
                return found;
        }
        return nullptr;
    }

    /// Pictures of the window for whoever wants to look: PICTURES=folder.
    void Show(const QString& name);

    Game game;
    bool isAtHome = false;
    Standin::Account* account = nullptr;
};

}  // namespace Norvane::App
