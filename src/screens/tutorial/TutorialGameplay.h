#pragma once

#include "base/task/Task.h"
#include "base/time/Clock.h"
#include "domain/gamesetup/player/SimpleProfile.h"
#include "screens/tutorial/TutorialScript.h"

#include <QPointF>

namespace Norvane::Games::Match {
class TableStage;
}

namespace Norvane::UI::Tutorial {

class GuideView;
class TutorialServer;

/// Plays a script at the table, step by step: each waits until the table has shown the last one, until the guide has
/// said what there is to say, and until the player has played.
class TutorialGameplay : public Base::Owner {
public:
    TutorialGameplay(std::shared_ptr<Games::Match::TableStage> stage, GuideView& guide,
                     std::shared_ptr<Base::Clock> clock);
    ~TutorialGameplay() { EndLife(); }

    /// Ends with the match. Fails for a game that there is not.
    Base::Task<> StartTutorial(QString gameMode, Domain::GameSetup::Player::Profile me);

private:
    Base::Task<> GoOnAfter(const Step& step);
    Base::Task<> LetMePlay(QString tileId);
    Base::Task<> LetMeDraw();
    Base::Task<> ShowBlocked(QString playerId);
    Base::Milliseconds PauseAfter(const QString& tileId) const;
    QPointF PlaceOf(const QString& tileId) const;

    std::shared_ptr<Games::Match::TableStage> stage_;
    GuideView& guide_;
    std::shared_ptr<Base::Clock> clock_;
    std::unique_ptr<TutorialScript> script_;
    std::shared_ptr<TutorialServer> server_;
};

}  // namespace Norvane::UI::Tutorial
