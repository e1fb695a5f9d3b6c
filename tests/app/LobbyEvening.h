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
    explicit LobbyEvening(Standin::BackendSettings settings = {}, const Phone& phone = {})
        : Evening(std::move(settings)), game(*this, {}, phone)
    {
        isAtHome = game.ComesTo(QStringLiteral("Home"), 1min);
        account = backend.accounts.Find(game.Get<Domain::Users::ICurrentUserDataRepository>()->UserId());
        account->wallet.skippies = 0;
        game.Get<Domain::Users::ICurrentUserDataRepository>()->FetchAllUserData().Forget();
        Wait(3s);
    }

    void Wait(Base::Milliseconds time)
    {
        game.PlayUntil([] { return false; }, time);
    }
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
    Standin::Account& Neighbour(int number = 0)
    {
        for (const auto& [id, other] : backend.accounts.All()) {
            if (other.isNeighbour && number-- == 0)
                return *backend.accounts.Find(id);
        }
        throw Base::ArgumentException(QStringLiteral("nobody lives there"));
    }
    /// The next such request fails.
    void Refuse(const QString& what, int status)
    {
        Standin::TroubleRule trouble;
        trouble.kind = Standin::TroubleRule::Kind::Refuse;
        trouble.what = what;
        trouble.status = status;
        backend.trouble.Add(trouble);
    }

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
        const QString name = place.Path().section(QLatin1Char('#'), 1);
        game.PlayUntil([&] { return game.Navigation().IsModalActive(name); }, 5s);
        Wait(500ms);
        return Modal<View>();
    }
    /// "Yes" stands last in these questions.
    void SayYes()
    {
        ASSERT_TRUE(game.PlayUntil([&] { return game.Sheet() != nullptr; }, 2s));
        Wait(1s);
        game.Sheet()->ClickButton(1);
        Wait(2s);
    }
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
    void Show(const QString& name)
    {
        const QString album = qEnvironmentVariable("PICTURES");
        if (album.isEmpty())
            return;
        const auto save = [&](const char* kind, const QSize& size) {
            game.window.resize(size);
            QElapsedTimer looking;  // what moves in the layout needs real time
            for (looking.start(); looking.elapsed() < 1200;)
                QCoreApplication::processEvents();
            game.window.grabWindow().save(QStringLiteral("%1/%2-%3.png").arg(album, name, QLatin1String(kind)));
        };
        save("tablet", {768, 1024});
        save("tall", {540, 1170});
        const auto texts = game.Get<Domain::Localization::ILocalizationService>();
        texts->SetLanguage(QStringLiteral("ar")).Forget();
        Wait(300ms);
        save("arabic", {540, 960});
        texts->SetLanguage(QStringLiteral("en")).Forget();
        Wait(300ms);
        save("phone", {540, 960});
    }

    Game game;
    bool isAtHome = false;
    Standin::Account* account = nullptr;
};

}  // namespace Norvane::App
