#pragma once

#include <QByteArray>
#include <QString>

namespace Norvane::Standin {

/// A painted photograph as JPEG, such as people take of their holidays; the same name always gives the same one.
QByteArray DrawScenery(const QString& name, bool isThumbnail);

}  // namespace Norvane::Standin
