#pragma once

#include "app/Evening.h"
#include "base/log/Log.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/users/ICurrentUserDataRepository.h"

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
    int Chips() { return game.Get<Domain::Users::ICurrentUserDataRepository>()->Wallet().Latest()->chips; }
    template <class T>
    bool Ends(const Base::Task<T>& task, Base::Milliseconds limit = 1min)
    {
        return game.PlayUntil([&task] { return task.IsCompleted(); }, limit);
    }
    /// A modal; null when there is another one in front, or none.
    template <class View, class Payload, class... Told>
    View* Open(const UI::Navigation::Place<Payload>& place, const Told&... told)
    {
        const auto navigation = game.Get<UI::Navigation::NavigationService>();
        navigation->GoTo(place, told...).Forget();
        const QString name = place.Path().section(QLatin1Char('#'), 1);
        game.PlayUntil([&] { return navigation->IsModalActive(name); }, 5s);
        Wait(500ms);
        const auto modal = navigation->CurrentModalController();
        return modal ? qobject_cast<View*>(modal->GetView()) : nullptr;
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
