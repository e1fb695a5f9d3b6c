#pragma once

#include <QObject>

/// Publishes a value for the layout to bind, one line per value, inside a class with Q_OBJECT:
///
///     NORVANE_VALUE(QString, title, SetTitle)
///
/// gives `title()` and `SetTitle(value)` to C++, and a property that tells of its changes to QML.
#define NORVANE_VALUE(Type, name, Setter)                      \
    Q_PROPERTY(Type name READ name NOTIFY name##Changed FINAL) \
public:                                                        \
    Type const& name() const { return name##_; }               \
    void Setter(Type const& value)                             \
    {                                                          \
        if (name##_ == value)                                  \
            return;                                            \
        name##_ = value;                                       \
        Q_EMIT name##Changed();                                \
    }                                                          \
    Q_SIGNAL void name##Changed();                             \
                                                               \
private:                                                       \
    Type name##_{};

/// The same for a value that the layout sets, such as a widget's own settings.
#define NORVANE_SETTING(Type, name, Setter)                                 \
    Q_PROPERTY(Type name READ name WRITE Setter NOTIFY name##Changed FINAL) \
public:                                                                     \
    Type const& name() const { return name##_; }                            \
    void Setter(Type const& value)                                          \
    {                                                                       \
        if (name##_ == value)                                               \
            return;                                                         \
        name##_ = value;                                                    \
        Q_EMIT name##Changed();                                             \
    }                                                                       \
    Q_SIGNAL void name##Changed();                                          \
                                                                            \
private:                                                                    \
    Type name##_{};

/// The same for a value that follows a stream, in a widget, from the end of its `Construct` on:
///
///     NORVANE_SHOWN(QString, title, vm_->Data.title)
#define NORVANE_SHOWN(Type, name, ...)             \
    NORVANE_VALUE(Type, name, Follow_##name)       \
    Norvane::UI::Widget::Followed name##Followed_{ \
        *this, [this] { return (__VA_ARGS__).SafeSubscribe([this](const auto& now) { Follow_##name(now); }); }};
