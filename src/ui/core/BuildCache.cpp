/*
 * Names a cache folder after the modification time of the running program and deletes its
 * neighbours.
 */
#include "ui/core/BuildCache.h"

#include <QCoreApplication>
#include <QDir>
#include <QFileInfo>
#include <QStandardPaths>

namespace Norvane::UI {

QString CacheOfThisBuild()
{
    // Worked out on the first call only, so later calls scan and delete nothing.
    static const QString folder = [] {
        const QDir builds(QStandardPaths::writableLocation(QStandardPaths::CacheLocation) + QStringLiteral("/builds"));
        const QFileInfo program(QCoreApplication::applicationFilePath());
        const QString thisBuild = QString::number(program.lastModified().toMSecsSinceEpoch());
        for (const QString& build : builds.entryList(QDir::Dirs | QDir::NoDotAndDotDot)) {
            if (build != thisBuild)
                QDir(builds.filePath(build)).removeRecursively();
        }
        // Gives just the path; the folder is not created here.
        return builds.filePath(thisBuild);
    }();
    return folder;
}

}  // namespace Norvane::UI
