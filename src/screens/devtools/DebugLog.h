#pragma once

#include "base/log/Log.h"
#include "screens/devtools/StackTrace.h"

#include <deque>
#include <mutex>

namespace Norvane::UI::DevTools {

/// One captured message: the beginning that a list has room for, all of it, and where it comes from.
struct LogLine {
    Base::LogLevel level = Base::LogLevel::Info;
    QString text;
    QString message;
    StackTrace stackTrace;
};

/// Keeps the latest messages of the log, from whatever thread they come, until somebody takes them.
class DebugLog {
public:
    static constexpr std::size_t maxLogs = 50;
    static constexpr int outputTextLength = 400;

    DebugLog() { Start(); }
    ~DebugLog() { Pause(); }
    DebugLog(const DebugLog&) = delete;
    DebugLog& operator=(const DebugLog&) = delete;

    void Start();
    void Pause();
    bool IsPaused() const { return sink_ == 0; }

    std::deque<LogLine> Take();
    int Warnings() const;
    int Exceptions() const;
    void Clear();

private:
    void Capture(const Base::LogEntry& entry);

    mutable std::mutex mutex_;
    std::deque<LogLine> waiting_;
    int warnings_ = 0;
    int exceptions_ = 0;
    int sink_ = 0;  ///< 0 while nothing is captured
};

}  // namespace Norvane::UI::DevTools
