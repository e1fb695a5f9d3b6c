#pragma once

#include "game/rules/Domino.h"

#include <QByteArray>

namespace Norvane::Games::Tessellar::Vantrel {

/// A match as text, to be gone on with another day. Only a match that waits for its player can be.
class SavedMatch {
public:
    static QByteArray Write(const Domino& match, const QString& currentPlayerId);

    /// Fails with an Exception when the text is no saved match.
    static std::unique_ptr<Domino> Read(const QByteArray& text, std::shared_ptr<Base::Clock> clock,
                                        std::shared_ptr<Base::Random> random);
};

}  // namespace Norvane::Games::Tessellar::Vantrel
