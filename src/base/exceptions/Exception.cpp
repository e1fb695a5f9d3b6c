/*
 * Turns an error into text: the readable name of its dynamic type, then its message if there is
 * one. An exception pointer is rethrown to reach the object inside.
 */
#include "base/exceptions/Exception.h"

#include <cxxabi.h>

#include <cstdlib>
#include <memory>
#include <typeinfo>

namespace Norvane::Base {

QString Describe(const std::exception& error)
{
    int status = 0;
    // The demangler allocates the name with malloc, hence free; if it fails, the raw name is used.
    const std::unique_ptr<char, void (*)(void*)> name(
        abi::__cxa_demangle(typeid(error).name(), nullptr, nullptr, &status), std::free);
    const QString type = QString::fromUtf8(status == 0 ? name.get() : typeid(error).name());
    const QString message = QString::fromUtf8(error.what());
    return message.isEmpty() ? type : type + QStringLiteral(": ") + message;
}

QString Describe(const std::exception_ptr& error)
{
    if (!error)
        return QStringLiteral("no error");
    try {
        std::rethrow_exception(error);
    } catch (const std::exception& known) {
        return Describe(known);
    } catch (...) {
        return QStringLiteral("unknown error");
    }
}

}  // namespace Norvane::Base
