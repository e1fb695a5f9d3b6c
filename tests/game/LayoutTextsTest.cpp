/*
 * Reads the QML files among the resources, picks out the text keys written in them and checks that
 * the localization service knows each one. Keys put together at run time are not seen, since the
 * search works on the source text.
 */
#include "base/json/Serialization.h"
#include "base/time/ManualClock.h"
#include "support/ScreenServices.h"

#include <gtest/gtest.h>

#include <QDirIterator>
#include <QFile>
#include <QRegularExpression>

namespace Norvane {

/// A layout that names a text which there is not would show its players "MISSING KEY".
TEST(Layouts, NameOnlyTextsThatExist)
{
    Base::Scope scope;
    UI::BindScreenServices(scope, std::make_shared<Base::ManualClock>(), std::make_shared<UI::SilentDevice>(),
                           QStringLiteral("en"));
    const QString keys =
        QString::fromUtf8(Base::ToJsonText(scope.Resolve<Domain::Localization::ILocalizationService>()->Keys()));
    // Takes only quoted names in capitals directly after `key:` or `label:`, so ordinary words and
    // bound expressions are passed over.
    const QRegularExpression named(QStringLiteral("\\b(?:key|label): \"([A-Z][A-Z0-9_/]*)\""));
    int found = 0;
    QDirIterator layouts(QStringLiteral(":/qml"), {QStringLiteral("*.qml")}, QDir::Files, QDirIterator::Subdirectories);
    while (layouts.hasNext()) {
        QFile layout(layouts.next());
        ASSERT_TRUE(layout.open(QIODevice::ReadOnly));
        const QString text = QString::fromUtf8(layout.readAll());
        for (auto match = named.globalMatch(text); match.hasNext(); ++found) {
            const QString key = match.next().captured(1);
            // The quotes belong to the search: without them a missing key PLAY would be found
            // inside PLAY_AGAIN.
            EXPECT_TRUE(keys.contains(QLatin1Char('"') + key + QLatin1Char('"')))
                << layout.fileName().toStdString() << " names " << key.toStdString();
        }
    }
    // Without this the test would also pass if the folder were empty or the pattern matched
    // nothing.
    EXPECT_GT(found, 0);
}

}  // namespace Norvane
