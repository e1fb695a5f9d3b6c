/*
 * Puts a player with a finished tutorial on the home screen and gives tests short ways to act for
 * him. The constructor creates the account, starts the game and waits for Home. The methods then
 * either change the backend or let the game run until something is there.
 */
#pragma once

#include "app/Evening.h"

#include <gtest/gtest.h>

namespace Norvane::App {

/// A player who has come home.
struct Visit {
    Visit() : me(evening.backend.accounts.Create()), game(evening, {}, {}, &me)
    {
        me.completedTutorials = {QStringLiteral("firstTrainingTutorial")};
        EXPECT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    }

    Standin::Account& Neighbour(int number = 0)
    {
        for (const auto& [id, account] : evening.backend.accounts.All()) {
            // Only neighbours count down the number: with 1, the first lowers it to 0 and the
            // second is returned.
            if (account.isNeighbour && number-- == 0)
                return *evening.backend.accounts.Find(id);
        }
        throw Base::ArgumentException(QStringLiteral("nobody lives there"));
    }

    template <class T>
    T Await(const Base::Task<T>& task)
    {
        EXPECT_TRUE(game.PlayUntil([&] { return task.IsCompleted(); }, 2min));
        return task.Result();
    }

    void Refuse(const QString& what, int status)
    {
        Standin::TroubleRule trouble;
        trouble.kind = Standin::TroubleRule::Kind::Refuse;
        trouble.what = what;
        trouble.status = status;
        evening.backend.trouble.Add(trouble);
    }

    template <class View>
    View* Modal()
    {
        const auto modal = game.Navigation().CurrentModalController();
        return modal ? qobject_cast<View*>(modal->GetView()) : nullptr;
    }

    /// "Yes" stands last in these questions.
    void SayYes()
    {
        ASSERT_TRUE(game.PlayUntil([&] { return game.Sheet() != nullptr; }, 2s));
        game.PlayUntil([] { return false; }, 1s);
        game.Sheet()->ClickButton(1);
        game.PlayUntil([] { return false; }, 2s);
    }

    // The order matters: me refers into evening, and game is built from both.
    Evening evening;
    Standin::Account& me;
    Game game;
};

}  // namespace Norvane::App
