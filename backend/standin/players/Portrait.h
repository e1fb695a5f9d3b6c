#pragma once

#include <QByteArray>
#include <QString>

namespace Norvane::Standin {

/// A drawn face as PNG; the same name always gives the same face, and one that begins with "f-" a woman's.
QByteArray DrawPortrait(const QString& name);

}  // namespace Norvane::Standin
