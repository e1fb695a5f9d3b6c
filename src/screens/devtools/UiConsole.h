#pragma once

#include "base/json/Record.h"
#include "base/time/Clock.h"
#include "screens/devtools/DebugLog.h"
#include "ui/core/Widget.h"
#include "ui/widgets/list/ListModel.h"

namespace Norvane::UI::DevTools {

/// The game's log over whatever is on the screen, for those who test it. It opens by quick taps on a spot that nobody
/// sees; from there it leads to the developers' settings too.
class UiConsole : public Widget {
    Q_OBJECT
    Q_PROPERTY(QAbstractItemModel* logs READ Logs CONSTANT)
    NORVANE_VALUE(bool, isConsoleOpened, SetIsConsoleOpened)
    NORVANE_VALUE(bool, isConsolePaused, SetIsConsolePaused)
    NORVANE_VALUE(int, warningsAmount, SetWarningsAmount)
    NORVANE_VALUE(int, exceptionsAmount, SetExceptionsAmount)
    /// All of one message; empty while none is open.
    NORVANE_VALUE(QString, fullLog, SetFullLog)

public:
    static constexpr int clicksToActivateConsole = 3;
    static constexpr Base::Milliseconds clickLifetime{900};

    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void ClickHiddenButton();
    Q_INVOKABLE void CloseConsole();
    Q_INVOKABLE void ClearLogs();
    Q_INVOKABLE void PauseLogs();
    Q_INVOKABLE void StartLogs();
    /// Shows only lines with that text, whatever its case; all of them for an empty one.
    Q_INVOKABLE void Search(const QString& text);
    Q_INVOKABLE void OpenFullLog(const QString& fullLog) { SetFullLog(fullLog); }
    Q_INVOKABLE void CloseFullLog() { SetFullLog({}); }
    Q_INVOKABLE void CopyFullLog();

private:
    struct Row {
        QString text;
        QString fullLog;
        QString kind;  ///< "exception", "warning" or nothing
        NORVANE_RECORD(Row, text, fullLog, kind)
        bool operator==(const Row&) const = default;
    };

    QAbstractItemModel* Logs() { return &model_; }
    void OpenConsole();
    /// Takes what has been captured since.
    void Follow();
    void ShowRows();

    std::shared_ptr<DebugLog> log_;
    std::shared_ptr<Base::Clock> clock_;
    std::deque<Row> consoleLogsList_;
    QString searched_;
    Base::ReactiveCollection<Row> rows_;
    Widgets::ListModel<Row> model_{rows_};
    int clicks_ = 0;
    Base::CompositeDisposable clickTimers_;
    Base::Disposable following_;
};

}  // namespace Norvane::UI::DevTools
