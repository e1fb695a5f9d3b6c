#pragma once

#include "domain/domino/DominoInfo.h"
#include "domain/domino/GameMessages.h"

#include <deque>
#include <optional>

namespace Norvane::UI::Tutorial {

using Domain::Domino::Direction;
using Domain::Domino::ServerMessageType;

/// One message of a script, with what it is about.
struct Step {
    ServerMessageType type = ServerMessageType::MATCH_INIT;
    QString playerId;
    QString tileId;  ///< that is played, drawn or asked for first
    Base::JsonValue data;
};

/// A whole match of four as it will happen: what is dealt, what the three bots do, and what the player may do. A script
/// says everything in advance; at most it goes on another way after a play.
class TutorialScript {
public:
    static inline const QString eastBot = QStringLiteral("bot_4");
    static inline const QString northBot = QStringLiteral("bot_3");  // the player's partner
    static inline const QString westBot = QStringLiteral("bot_2");

    TutorialScript(const QString& myId, const QString& gameMode, int tilesToDeal, int gamePoints);
    virtual ~TutorialScript() = default;

    const Domain::Domino::DominoInfo& GetGameConfiguration() const { return configuration_; }
    /// The next step; nothing after the end of the match.
    std::optional<Step> PopMsg();
    /// The player has played his last tile.
    bool IsDecided() const;
    virtual void OnTilePlaced(const Domain::Domino::TilePlayData&) {}

protected:
    /// Where a tile may be joined: to which one, on which side, and what the open ends are worth then.
    struct Place {
        const char* joint;
        Direction side;
        int score = 0;
    };
    struct Offer {
        const char* tile;
        std::vector<Place> places;
    };

    const QString me;

    void Open(const std::vector<const char*>& myTiles);
    void AskForLead(int score);
    void Ask(const std::vector<Offer>& offers);
    void Play(const QString& player, const char* tile, Place place);
    void AskToDraw(const char* tile);
    /// `place` is where the drawn tile fits.
    void Draw(const QString& player, const char* tile, std::optional<Place> place = {});
    void Block(const QString& player);
    /// The tiles that each bot has left, and what the winners get for the others'.
    void EndRound(const std::vector<std::pair<QString, std::vector<const char*>>>& left, int winnerScore, int pips);
    void EndMatch();

private:
    template <class Data>
    void Add(ServerMessageType type, const Data& data, const QString& playerId = {}, const QString& tileId = {});

    Domain::Domino::DominoInfo configuration_;
    std::deque<Step> steps_;
};

}  // namespace Norvane::UI::Tutorial
