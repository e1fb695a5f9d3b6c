/*
 * Turns the payload a tournament's screen was opened with into one "GameFinished" event and then a
 * call for the lobby's advertisement. Payloads from anywhere but GAME_FINISHED or GAME_LEAVE end
 * at once, and the flag that all copies of a payload share stops a second pass. The event is
 * awaited first, so an exception from it keeps the advertisement away.
 */
#pragma once

#include "domain/analytics/IBrazeService.h"
#include "domain/core/IUseCase.h"
#include "domain/tournaments/GameOverAdvertisement.h"
#include "domain/tournaments/TournamentViewPayload.h"

namespace Norvane::Domain::Tournaments {

/// What follows when the player comes back to a tournament from a match: a report, and perhaps an advertisement.
class HandleTournamentPayloadUseCase : public Core::IUseCase<TournamentViewPayload>, public Base::Owner {
public:
    HandleTournamentPayloadUseCase(std::shared_ptr<Analytics::IBrazeService> braze,
                                   std::shared_ptr<GameOverAdvertisement> advertisement)
        : braze_(std::move(braze)), advertisement_(std::move(advertisement))
    {
    }

    Base::Task<> Execute(TournamentViewPayload payload) override
    {
        using From = TournamentViewPayload::PreviousNavigation;
        const bool hasFinished = payload.previousNavigation == From::GAME_FINISHED;
        if (!hasFinished && payload.previousNavigation != From::GAME_LEAVE)
            co_return;
        // Reads the old flag and sets it before the first co_await, so a second call with a copy
        // returns here even while the first still waits for its event.
        if (std::exchange(*payload.isReported, true))
            co_return;
        QVariantMap parameters{
            {QStringLiteral("matchName"), payload.matchName},
            {QStringLiteral("matchFinalResult"), payload.isWinner ? QStringLiteral("won") : QStringLiteral("lost")}};
        co_await braze_->SendEvent(QStringLiteral("GameFinished"), parameters);
        // The argument is true after GAME_FINISHED and false after GAME_LEAVE.
        co_await advertisement_->ShowInLobby(hasFinished);
    }

private:
    std::shared_ptr<Analytics::IBrazeService> braze_;
    std::shared_ptr<GameOverAdvertisement> advertisement_;
};

}  // namespace Norvane::Domain::Tournaments
