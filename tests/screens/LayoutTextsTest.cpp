/*
 * Gathers the text keys written in the QML resources with a regular expression, then looks each
 * one up in a newly bound localization service for each of five languages.
 */
#include "support/GameTexts.h"

#include <gtest/gtest.h>

#include <QDirIterator>
#include <QFile>
#include <QRegularExpression>

namespace Norvane {

/// A layout that names a text which there is not would show its players "MISSING KEY".
TEST(Layouts, NameOnlyTextsThatEveryLanguageHas)
{
    QSet<QString> keys;
    // The last character may be neither a slash nor an underscore, so a literal that is only a
    // prefix, such as "BUTTON/", is not taken for a key.
    const QRegularExpression named(QStringLiteral("\\b(?:key|label|title): \"([A-Z][A-Z0-9_/]*[A-Z0-9])\""));
    QDirIterator layouts(QStringLiteral(":/qml"), {QStringLiteral("*.qml")}, QDir::Files, QDirIterator::Subdirectories);
    while (layouts.hasNext()) {
        QFile layout(layouts.next());
        ASSERT_TRUE(layout.open(QIODevice::ReadOnly));
        const QString text = QString::fromUtf8(layout.readAll());
        for (auto match = named.globalMatch(text); match.hasNext();)
            keys.insert(match.next().captured(1));
    }
    // Without this, finding no layout or no key would let the loops below pass with nothing
    // checked.
    EXPECT_FALSE(keys.isEmpty());
    for (const char* language : {"en", "es", "fr", "pt", "ar"}) {
        Base::Scope scope;
        UI::BindGameTexts(scope, QLatin1String(language));
        const auto texts = scope.Resolve<Domain::Localization::ILocalizationService>();
        for (const QString& key : keys)
            EXPECT_NE(texts->GetLocalizedTextByKey(key), u"MISSING KEY") << language << ' ' << key.toStdString();
    }
}

}  // namespace Norvane
