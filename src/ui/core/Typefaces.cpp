/*
 * Registers the entries of the resource directory :/fonts with Qt's font database, once per
 * process however often it is called; an entry that fails is logged and skipped.
 */
#include "ui/core/Typefaces.h"

#include "base/log/Log.h"

#include <QDir>
#include <QFontDatabase>

namespace Norvane::UI {

void AddTypefaces()
{
    static const bool areAdded = [] {
        const QDir typefaces(QStringLiteral(":/fonts"));
        for (const QString& file : typefaces.entryList()) {
            if (QFontDatabase::addApplicationFont(typefaces.filePath(file)) < 0)
                Base::Log::Warning(QStringLiteral("a typeface cannot be read: ") + file);
        }
        return true;
    }();
    Q_UNUSED(areAdded)
}

}  // namespace Norvane::UI
