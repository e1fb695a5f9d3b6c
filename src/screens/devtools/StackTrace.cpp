/*
 * Takes a trace in two stages with libbacktrace: OfWriter only collects call addresses, and Text
 * later turns them into names through NameOf. Both stages share the one state from Symbols.
 */
#include "screens/devtools/StackTrace.h"

#include <QStringList>

#include <backtrace.h>
#include <cxxabi.h>

#include <cstdlib>
#include <memory>

namespace Norvane::UI::DevTools {

namespace {

void OnError(void*, const char*, int) {}  // leaves out what it does not know

backtrace_state* Symbols()
{
    // Created once, at the first use, and kept for good; the true lets several threads use it.
    static backtrace_state* const symbols = backtrace_create_state(nullptr, true, OnError, nullptr);
    return symbols;
}

QString NameOf(std::uintptr_t call)
{
    QString name;
    const auto take = [](void* result, std::uintptr_t, const char* symbol, std::uintptr_t, std::uintptr_t) {
        if (!symbol)
            return;
        int status = 0;
        // Plain C names such as main can't be demangled and are kept as they are. The readable
        // name is allocated with malloc, hence std::free.
        const std::unique_ptr<char, void (*)(void*)> readable(abi::__cxa_demangle(symbol, nullptr, nullptr, &status),
                                                              std::free);
        *static_cast<QString*>(result) = QString::fromUtf8(status == 0 ? readable.get() : symbol);
    };
    backtrace_syminfo(Symbols(), call, take, OnError, &name);
    // An address without a symbol is shown as a number: 4096 becomes 0x1000.
    return name.isEmpty() ? QStringLiteral("0x") + QString::number(call, 16) : name;
}

}  // namespace

StackTrace StackTrace::OfWriter()
{
    StackTrace trace;
    const auto take = [](void* calls, std::uintptr_t call) {
        if (call != UINTPTR_MAX)  // which stands for the end
            static_cast<std::vector<std::uintptr_t>*>(calls)->push_back(call);
        return 0;
    };
    backtrace_simple(Symbols(), 0, take, OnError, &trace.calls_);
    return trace;
}

QString StackTrace::Text() const
{
    QStringList names;
    for (const std::uintptr_t call : calls_) {
        names << NameOf(call);
        // Each log function drops the names gathered so far, its own included. Of Capture, a log
        // function, Play and main, only Play and main remain.
        if (names.last().startsWith(u"Norvane::Base::Log::"))
            names.clear();  // what the log itself does is no news
    }
    return names.join(QLatin1Char('\n'));
}

}  // namespace Norvane::UI::DevTools
