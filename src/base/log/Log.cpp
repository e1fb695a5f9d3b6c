/*
 * Sends each log entry to stderr, if its level is high enough, and then to the registered sinks.
 * The public functions and LogCapture share one process-wide state, created on first use, and hold
 * its mutex while they read or change it. Sinks run inside that lock, on the thread that writes.
 * LogCapture is an ordinary sink that appends to a list, so it reads the list under the same
 * mutex.
 */
#include "base/log/Log.h"

#include "base/exceptions/Exception.h"

#include <algorithm>
#include <cstdio>
#include <mutex>
#include <utility>
#include <vector>

namespace Norvane::Base {

namespace {

struct LogState {
    std::recursive_mutex mutex;  // a sink may log
    std::vector<std::pair<int, Log::Sink>> sinks;
    int nextSink = 1;
    LogLevel terminalLevel = LogLevel::Info;
};

LogState& State()
{
    static LogState state;
    return state;
}

const char* Label(LogLevel level)
{
    switch (level) {
    case LogLevel::Debug: return "debug";
    case LogLevel::Info: return "info";
    case LogLevel::Warning: return "warning";
    case LogLevel::Error: return "error";
    case LogLevel::Exception: return "exception";
    }
    return "log";
}

void Write(LogLevel level, const QString& text, const std::exception_ptr& exception = {})
{
    LogState& state = State();
    const std::lock_guard lock(state.mutex);
    if (level >= state.terminalLevel)
        std::fprintf(stderr, "%s: %s\n", Label(level), Log::WithoutMarkup(text).toUtf8().constData());
    // The mutex is recursive, so a sink may add or remove sinks on this thread; looping over the
    // live vector would then use invalid iterators. A sink removed by an earlier one still gets
    // this entry.
    const auto sinks = state.sinks;
    for (const auto& [id, sink] : sinks)
        sink({level, text, exception});
}

}  // namespace

namespace Log {

void Debug(const QString& text) { Write(LogLevel::Debug, text); }
void Info(const QString& text) { Write(LogLevel::Info, text); }
void Warning(const QString& text) { Write(LogLevel::Warning, text); }
void Error(const QString& text) { Write(LogLevel::Error, text); }
void Exception(const std::exception& error)
{
    // Outside a catch block current_exception is null, and the entry would carry no exception.
    Write(LogLevel::Exception, Describe(error), std::current_exception());  // it has just been caught
}
void Exception(const std::exception_ptr& error) { Write(LogLevel::Exception, Describe(error), error); }

int AddSink(Sink sink)
{
    LogState& state = State();
    const std::lock_guard lock(state.mutex);
    state.sinks.emplace_back(state.nextSink, std::move(sink));
    return state.nextSink++;
}

void RemoveSink(int id)
{
    LogState& state = State();
    const std::lock_guard lock(state.mutex);
    std::erase_if(state.sinks, [id](const auto& entry) { return entry.first == id; });
}

bool IsWanted(LogLevel level)
{
    LogState& state = State();
    const std::lock_guard lock(state.mutex);
    // Sinks have no level of their own, so a single one makes every level wanted.
    return level >= state.terminalLevel || !state.sinks.empty();
}

void SetTerminalLevel(LogLevel level)
{
    LogState& state = State();
    const std::lock_guard lock(state.mutex);
    state.terminalLevel = level;
}

QString WithoutMarkup(const QString& text)
{
    QString plain;
    qsizetype done = 0;
    // Done marks the end of the last removed tag; what lies between it and the next tag is copied.
    // For "a<color=#ff0000ff>b</color>" the first tag at 1 moves done to 18, the second at 19 adds
    // "b" and moves it to 27, which leaves "ab". A '<' that starts no colour tag, or a tag without
    // '>', stays in the text.
    for (qsizetype tag = text.indexOf(u'<'); tag >= 0; tag = text.indexOf(u'<', std::max(tag + 1, done))) {
        const QStringView rest = QStringView(text).mid(tag);
        const qsizetype end = rest.startsWith(u"<color=") || rest.startsWith(u"</color>") ? rest.indexOf(u'>') : -1;
        if (end < 0)
            continue;
        plain += QStringView(text).mid(done, tag - done);
        done = tag + end + 1;
    }
    plain += QStringView(text).mid(done);
    return plain;
}

}  // namespace Log

struct LogCapture::Entries {
    std::vector<LogEntry> list;
};

LogCapture::LogCapture() : entries_(std::make_shared<Entries>())
{
    // The sink shares the list instead of pointing to this object: Write works on a copy of the
    // sinks, which may still call it after the capture is gone.
    sink_ = Log::AddSink([entries = entries_](const LogEntry& entry) { entries->list.push_back(entry); });
}

LogCapture::~LogCapture() { Log::RemoveSink(sink_); }

int LogCapture::Count(LogLevel level) const
{
    const std::lock_guard lock(State().mutex);
    return static_cast<int>(std::count_if(entries_->list.begin(), entries_->list.end(),
                                          [level](const LogEntry& entry) { return entry.level == level; }));
}

bool LogCapture::Contains(const QString& part) const { return Text().contains(part); }

QString LogCapture::Text() const
{
    const std::lock_guard lock(State().mutex);
    QString text;
    for (const LogEntry& entry : entries_->list)
        text += entry.text + QLatin1Char('\n');
    return text;
}

}  // namespace Norvane::Base
