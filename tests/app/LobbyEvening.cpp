/*
 * Plays a game against the backend of the same fixture up to its Home screen, so that a test can
 * act on both sides from there. The constructor records whether Home was reached, then keeps a
 * pointer to the backend's own record of the player. The helpers let the game run on through
 * PlayUntil, so waiting here means playing.
 */
#include "app/LobbyEvening.h"

namespace Norvane::App {

LobbyEvening::LobbyEvening(Standin::BackendSettings settings, const Phone& phone)
    : Evening(std::move(settings)), game(*this, {}, phone)
{
    isAtHome = game.ComesTo(QStringLiteral("Home"), 1min);
    account = backend.accounts.Find(game.Get<Domain::Users::ICurrentUserDataRepository>()->UserId());
    // This changes the backend's record, so the client has to fetch its data again and play on
    // before it knows of it.
    account->wallet.skippies = 0;
    game.Get<Domain::Users::ICurrentUserDataRepository>()->FetchAllUserData().Forget();
    Wait(3s);
}

LobbyEvening::~LobbyEvening() = default;

void LobbyEvening::Wait(Base::Milliseconds time)
{
    // The condition never holds, so the game plays for the whole time given.
    game.PlayUntil([] { return false; }, time);
}

void LobbyEvening::WaitForModal(const QString& name)
{
    // A modal that does not come within 5s is no failure here; Open then returns null from Modal.
    game.PlayUntil([&] { return game.Navigation().IsModalActive(name); }, 5s);
    Wait(500ms);
}

Standin::Account& LobbyEvening::Neighbour(int number)
{
    for (const auto& [id, other] : backend.accounts.All()) {
        // Only neighbours lower the count: for number 1 the first compares 1 and leaves 0, and the
        // second is returned.
        if (other.isNeighbour && number-- == 0)
            return *backend.accounts.Find(id);
    }
    throw Base::ArgumentException(QStringLiteral("nobody lives there"));
}

void LobbyEvening::Refuse(const QString& what, int status)
{
    Standin::TroubleRule trouble;
    trouble.kind = Standin::TroubleRule::Kind::Refuse;
    trouble.what = what;
    trouble.status = status;
    backend.trouble.Add(trouble);
}

void LobbyEvening::SayYes()
{
    // A failed assertion returns from this helper alone; the calling test goes on.
    ASSERT_TRUE(game.PlayUntil([&] { return game.Sheet() != nullptr; }, 2s));
    Wait(1s);
    game.Sheet()->ClickButton(1);
    Wait(2s);
}

void LobbyEvening::Show(const QString& name)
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

}  // namespace Norvane::App
