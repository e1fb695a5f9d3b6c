/*
 * Routes Qt's messages into the log while a QtMessages object lives; its destructor passes null,
 * which brings back Qt's own handler.
 */
#include "base/log/QtMessages.h"

#include "base/log/Log.h"

#include <QtGlobal>

namespace Norvane::Base {

namespace {

void Take(QtMsgType type, const QMessageLogContext&, const QString& text)
{
    switch (type) {
    case QtDebugMsg: Log::Debug(text); return;
    case QtInfoMsg: Log::Info(text); return;
    case QtWarningMsg: Log::Warning(text); return;
    case QtCriticalMsg:
    // Qt itself aborts after a fatal message, once this handler has returned.
    case QtFatalMsg: Log::Error(text); return;
    }
}

}  // namespace

QtMessages::QtMessages() { qInstallMessageHandler(Take); }

QtMessages::~QtMessages() { qInstallMessageHandler(nullptr); }

}  // namespace Norvane::Base
