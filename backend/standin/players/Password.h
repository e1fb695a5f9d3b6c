#pragma once

#include <QString>

namespace Norvane::Standin::Password {

/// What is kept of a password: a salt, and what follows from both.
QString Hash(const QString& password);
bool Matches(const QString& hash, const QString& password);

}  // namespace Norvane::Standin::Password
