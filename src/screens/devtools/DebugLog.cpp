/*
 * Collects log messages through a sink that Start adds and Pause removes. Capture turns each entry
 * into a LogLine and queues it, and a reader empties the queue with Take. One mutex guards the
 * queue and both counts; the counts still include lines that were taken or pushed out, until
 * Clear.
 */
#include "screens/devtools/DebugLog.h"

#include <QTime>

#include <utility>

namespace Norvane::UI::DevTools {

using Base::LogLevel;

void DebugLog::Start()
{
    if (IsPaused())
        sink_ = Base::Log::AddSink([this](const Base::LogEntry& entry) { Capture(entry); });
}

void DebugLog::Pause()
{
    if (!IsPaused())
        Base::Log::RemoveSink(std::exchange(sink_, 0));
}

void DebugLog::Capture(const Base::LogEntry& entry)
{
    const QString message = Base::Log::WithoutMarkup(entry.text);
    QString line = QTime::currentTime().toString(QStringLiteral("'['HH:mm:ss'] '")) + message;
    if (line.size() > outputTextLength)
        line = line.left(outputTextLength) + QStringLiteral("...");
    line = line.section(QLatin1Char('\n'), 0, 0);
    // Has to happen here, while the writer is still on the stack, and before the lock, so that
    // other threads wait less.
    const StackTrace stackTrace = StackTrace::OfWriter();
    const std::lock_guard lock(mutex_);
    warnings_ += entry.level == LogLevel::Warning;
    exceptions_ += entry.level == LogLevel::Error || entry.level == LogLevel::Exception;
    // With 50 lines waiting, the oldest makes room for the new one.
    if (waiting_.size() >= maxLogs)
        waiting_.pop_front();
    waiting_.push_back({entry.level, line, message, stackTrace});
}

std::deque<LogLine> DebugLog::Take()
{
    const std::lock_guard lock(mutex_);
    return std::exchange(waiting_, {});
}

int DebugLog::Warnings() const
{
    const std::lock_guard lock(mutex_);
    return warnings_;
}

int DebugLog::Exceptions() const
{
    const std::lock_guard lock(mutex_);
    return exceptions_;
}

void DebugLog::Clear()
{
    const std::lock_guard lock(mutex_);
    waiting_.clear();
    warnings_ = exceptions_ = 0;
}

}  // namespace Norvane::UI::DevTools
