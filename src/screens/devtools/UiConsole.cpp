/*
 * Shows the captured log while the console is open. Three quick clicks lead to OpenConsole, which
 * calls Follow at once and then on each frame. Follow moves new lines from DebugLog into
 * consoleLogsList_, and ShowRows filters these into rows_, which model_ is built on. While the
 * console is closed, the lines wait in DebugLog.
 */
#include "screens/devtools/UiConsole.h"

#include "base/injection/Scope.h"
#include "ui/widgets/list/Assign.h"

#include <QClipboard>
#include <QGuiApplication>

namespace Norvane::UI::DevTools {

using Base::LogLevel;

void UiConsole::Construct(Base::Scope& scope)
{
    log_ = scope.Resolve<DebugLog>();
    clock_ = scope.Resolve<Base::Clock>();
    SetIsConsolePaused(log_->IsPaused());
}

void UiConsole::ClickHiddenButton()
{
    if (++clicks_ < clicksToActivateConsole) {
        // Each early click has its own timer, and the first to run out sets the count to 0. Clicks
        // at 0, 400 and 800 ms open the console; with 0, 500 and 950 ms the third counts as a
        // first again.
        clickTimers_.Add(clock_->After(clickLifetime, [this] { clicks_ = 0; }));
        return;
    }
    clicks_ = 0;
    // A timer left over from these clicks would cut the next count short.
    clickTimers_.Clear();
    OpenConsole();
}

void UiConsole::OpenConsole()
{
    SetIsConsoleOpened(true);
    Follow();
    following_ = clock_->EachFrame([this](double) { Follow(); });
}

void UiConsole::CloseConsole()
{
    following_.Dispose();
    SetIsConsoleOpened(false);
    CloseFullLog();
    // An empty search matches every row, so the console opens unfiltered next time.
    Search({});
}

void UiConsole::Follow()
{
    SetWarningsAmount(log_->Warnings());
    SetExceptionsAmount(log_->Exceptions());
    // Rows are made with the queue released: making them may log.
    const std::deque<LogLine> news = log_->Take();
    if (news.empty())
        return;
    for (const LogLine& line : news) {
        // The functions' names are looked up here, for the reader, and not while the message is
        // being written.
        const QString fullLog = line.message + QLatin1Char('\n') + line.stackTrace.Text();
        if (line.level >= LogLevel::Error)
            consoleLogsList_.push_back(
                {QStringLiteral("EXCEPTION! ") + line.text, fullLog, QStringLiteral("exception")});
        else if (line.level == LogLevel::Warning)
            consoleLogsList_.push_back({QStringLiteral("WARNING! ") + line.text, fullLog, QStringLiteral("warning")});
        else
            consoleLogsList_.push_back({line.text, fullLog, {}});
        if (consoleLogsList_.size() > DebugLog::maxLogs)
            consoleLogsList_.pop_front();
    }
    ShowRows();
}

void UiConsole::ShowRows()
{
    std::vector<Row> shown;
    // Goes through the list backwards, so the newest line comes first.
    std::copy_if(consoleLogsList_.rbegin(), consoleLogsList_.rend(), std::back_inserter(shown),
                 [this](const Row& row) { return row.text.contains(searched_, Qt::CaseInsensitive); });
    Widgets::Assign(rows_, shown, [](const Row& one, const Row& other) { return one == other; });
}

void UiConsole::Search(const QString& text)
{
    searched_ = text;
    ShowRows();
}

void UiConsole::ClearLogs()
{
    log_->Clear();
    consoleLogsList_.clear();
    ShowRows();
}

void UiConsole::PauseLogs()
{
    log_->Pause();
    SetIsConsolePaused(true);
}

void UiConsole::StartLogs()
{
    log_->Start();
    SetIsConsolePaused(false);
}

void UiConsole::CopyFullLog() { QGuiApplication::clipboard()->setText(fullLog()); }

}  // namespace Norvane::UI::DevTools

#include "moc_UiConsole.cpp"
