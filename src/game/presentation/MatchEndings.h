#pragma once

#include "game/presentation/GameUI.h"
#include "game/table/MessageManager.h"

namespace Norvane::Games::Tessellar {

/// The great panels at the end of a game and of the match.
class MatchEndings : public QObject, public Base::Owner {
    Q_OBJECT
    NORVANE_VALUE(bool, isShown, SetIsShown)
    NORVANE_VALUE(bool, isMatch, SetIsMatch)
    NORVANE_VALUE(bool, won, SetWon)
    NORVANE_VALUE(QString, title, SetTitle)
    NORVANE_VALUE(QString, result, SetResult)
    NORVANE_VALUE(QString, toWin, SetToWin)  ///< the games that we still need
    /// The games of a longer match: "us", "them" or "" for those not played.
    NORVANE_VALUE(QVariantList, points, SetPoints)
    /// The match's end has been seen, and the way out is open.
    NORVANE_VALUE(bool, canContinue, SetCanContinue)
    /// The summary comes below it.
    NORVANE_VALUE(bool, makesRoom, MakeRoom)

public:
    MatchEndings(GameUI& gameUI, std::shared_ptr<Motion> motion, std::shared_ptr<UI::Audio::AudioService> audio,
                 std::shared_ptr<Domain::Localization::ILocalizationService> localization);
    ~MatchEndings() override { EndLife(); }

    /// Completes the ticket when the game stands in the top bar.
    Base::Task<> PlayGameEnd(bool gameWon, int gamesLeft, int ourGames, int theirGames, MessageTicket ticket,
                             bool instant);
    /// Another match begins.
    void Reset();
    /// The game's medal leaves for its place in the top bar, counted from the left; it takes `medalFlight`.
    Q_SIGNAL void medalFlies(bool ours, int place);
    static constexpr Base::Milliseconds medalFlight{450};
    void PlayMatchEnd(bool ourWin, int matchPoints, int ourGames, int theirGames);

private:
    QString Text(const char* key, const QVariantList& args = {}) const;

    GameUI& gameUI_;
    std::shared_ptr<Motion> motion_;
    std::shared_ptr<UI::Audio::AudioService> audio_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    Base::Disposable ready_;
};

}  // namespace Norvane::Games::Tessellar
