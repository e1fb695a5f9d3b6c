#pragma once

#include <QByteArray>
#include <QString>

namespace Norvane::Standin {

/// Puts the data in the place of the file. What was there stays when not all of them can be written.
/// Gives what was wrong; nothing when all went well.
QString WriteWholeFile(const QString& path, const QByteArray& data);

}  // namespace Norvane::Standin
