/*
 * Checks that a qWarning raised while a QtMessages object exists reaches the log as one warning
 * that carries its text.
 */
#include "base/log/Log.h"
#include "base/log/QtMessages.h"

#include <gtest/gtest.h>

#include <QDebug>

namespace Norvane::Base {

TEST(LogTest, HasWhatQtComplainsAbout)
{
    const LogCapture log;
    {
        const QtMessages messages;
        qWarning("a layout is wrong");
    }
    EXPECT_EQ(log.Count(LogLevel::Warning), 1);
    EXPECT_TRUE(log.Contains(QStringLiteral("a layout is wrong")));
}

}  // namespace Norvane::Base
