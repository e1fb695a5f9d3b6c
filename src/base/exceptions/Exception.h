#pragma once

#include <QString>

#include <exception>
#include <string>

namespace Norvane::Base {

/// Root of every error the client raises itself: a message that is text, not bytes.
class Exception : public std::exception {
public:
    Exception() = default;
    explicit Exception(const QString& message) : message_(message.toStdString()) {}

    const char* what() const noexcept override { return message_.c_str(); }
    QString Message() const { return QString::fromStdString(message_); }

private:
    std::string message_;
};

/// A fault of the infrastructure: the transport failed, the server broke down, an animation went away.
class ApplicationException : public Exception {
public:
    using Exception::Exception;
};

/// An argument outside its range: an unknown code, status or enumeration text.
class OutOfRangeException : public Exception {
public:
    using Exception::Exception;
};

/// An argument that makes no sense where it was given.
class ArgumentException : public Exception {
public:
    using Exception::Exception;
};

/// The type's full name and the message: what a log line says about an error.
QString Describe(const std::exception& error);
QString Describe(const std::exception_ptr& error);

}  // namespace Norvane::Base
