#pragma once

#include "screens/tutorial/TutorialScript.h"

namespace Norvane::UI::Tutorial {

/// Once the player chooses between two tiles, and often between the two ends: the others answer accordingly.
class BlockTutorialScript : public TutorialScript {
public:
    explicit BlockTutorialScript(const QString& myId);

    void OnTilePlaced(const Domain::Domino::TilePlayData& data) override;

private:
    /// The end where he has played, and the other one.
    struct Ends {
        explicit Ends(Direction side)
            : same(side == Direction::East ? Direction::East : Direction::West),
              other(same == Direction::East ? Direction::West : Direction::East)
        {
        }
        Direction same;
        Direction other;
    };

    void GoOnAfter65(Ends ends);
    void GoOnAfter65And62(Ends ends);
    void GoOnAfter53(Ends ends);
    void GoOnAfter53And62(Ends ends);
    void GoOnAfter53And65(Ends ends);

    QString firstChosenBranchTile_;  ///< "65" or "53"
};

}  // namespace Norvane::UI::Tutorial
