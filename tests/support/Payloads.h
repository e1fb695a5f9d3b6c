#pragma once

#include <QByteArray>

#include <ctime>
#include <vector>

namespace Norvane::Tests {

/// JSON that nobody sends in good faith.
struct HostilePayload {
    const char* what;
    QByteArray text;
    bool isReadable;
};

inline std::vector<HostilePayload> HostilePayloads()
{
    QByteArray wide("{"), huge("[");
    while (wide.size() < 2'000'000)
        wide += "\"key" + QByteArray::number(wide.size()) + "\":[{}],";
    while (huge.size() < 2'000'000)
        huge += "[],";
    const QByteArray members = wide.chopped(1);
    return {
        {"deep lists that never close", QByteArray(1'000'000, '['), false},
        {"deep lists", QByteArray(200'000, '[') + QByteArray(200'000, ']'), false},
        {"deep objects", QByteArray("{\"a\":").repeated(200'000) + '1' + QByteArray(200'000, '}'), false},
        {"a wide object", members + '}', true},
        {"a huge list", huge.chopped(1) + ']', true},
        {"an object that breaks off", members, false},
        {"a text that breaks off", "{\"text\":\"" + QByteArray(2'000'000, 'x'), false},
    };
}

/// The processor's time that the program has used, which other programs do not lengthen.
inline double ProcessorSeconds() { return static_cast<double>(std::clock()) / CLOCKS_PER_SEC; }

}  // namespace Norvane::Tests
