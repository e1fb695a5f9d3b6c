#pragma once

#include "domain/core/exceptions/DomainException.h"

namespace Norvane::Domain::Generic {

/// A duel would have taken the player off his screen, and he stayed.
class ConfirmationDeclinedException : public Core::Exceptions::DomainException {};

/// The player holds fewer chips than a duel's bet.
class NotEnoughCoinsException : public Core::Exceptions::DomainException {
public:
    explicit NotEnoughCoinsException(int coinsNeeded) : CoinsNeeded(coinsNeeded) {}
    int CoinsNeeded;  ///< still missing, at least 1
};

}  // namespace Norvane::Domain::Generic
