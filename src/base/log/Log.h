#pragma once

#include <QString>

#include <exception>
#include <functional>
#include <memory>

namespace Norvane::Base {

enum class LogLevel { Debug, Info, Warning, Error, Exception };

struct LogEntry {
    LogLevel level;
    QString text;                       ///< May carry the console's colour markup: <color=#rrggbbaa>label</color>.
    std::exception_ptr exception = {};  ///< Of an entry about an exception.
};

/// The application's one log. Any thread may write; sinks are called one at a time, on the writer's thread.
namespace Log {

void Debug(const QString& text);
void Info(const QString& text);
void Warning(const QString& text);
void Error(const QString& text);
void Exception(const std::exception& error);
void Exception(const std::exception_ptr& error);

using Sink = std::function<void(const LogEntry&)>;

/// Adds a listener beside the terminal; the returned number removes it.
int AddSink(Sink sink);
void RemoveSink(int id);

/// Whether anybody would see an entry of that level: asked before a costly text is made.
bool IsWanted(LogLevel level);

/// The lowest level that reaches the terminal. Sinks receive everything.
void SetTerminalLevel(LogLevel level);

/// The text without its colour markup.
QString WithoutMarkup(const QString& text);

}  // namespace Log

/// Collects what is logged while it lives: for tests and the debug console.
class LogCapture {
public:
    LogCapture();
    ~LogCapture();
    LogCapture(const LogCapture&) = delete;
    LogCapture& operator=(const LogCapture&) = delete;

    int Count(LogLevel level) const;
    bool Contains(const QString& part) const;
    QString Text() const;

private:
    struct Entries;
    std::shared_ptr<Entries> entries_;
    int sink_;
};

}  // namespace Norvane::Base
