#pragma once

#include "domain/challenges/Challenge.h"
#include "domain/challenges/ChallengeId.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}

/// How challenges are put into words, on their screen and at the table.
namespace Norvane::Domain::Challenges::ChallengeTexts {

/// The kind of challenge that an id begins with; nothing for a kind that this client does not know.
std::optional<ChallengeId> KindOf(const QString& id);
/// A weekly challenge is told, and played, like its daily twin.
std::optional<ChallengeId> DailyKindOf(const QString& id);

/// What there is to do, in the current language; empty for an unknown kind. A game mode stands between "<b>" and
/// "</b>", and "<sprite=3>" is the picture of a coin.
QString GetChallengeDescription(const Challenge& challenge, const Localization::ILocalizationService& localization);

}  // namespace Norvane::Domain::Challenges::ChallengeTexts
