#pragma once

#include <QHashFunctions>
#include <QString>
#include <QUuid>

#include <compare>

namespace Norvane::Domain::Core {

/// A typed identifier. Ids of different kinds over the same value are equal.
class Id {
public:
    const QUuid& Value() const { return value_; }
    /// 36 characters: lower-case digits in groups of 8-4-4-4-12.
    QString ToString() const { return value_.toString(QUuid::WithoutBraces); }

    friend bool operator==(const Id& left, const Id& right) { return left.value_ == right.value_; }
    /// The order of the ids' texts.
    friend std::strong_ordering operator<=>(const Id& left, const Id& right);
    friend size_t qHash(const Id& id, size_t seed = 0) { return ::qHash(id.value_, seed); }

protected:
    explicit Id(const QUuid& value) : value_(value) {}
    /// Fails with an ArgumentException when the text is no GUID.
    explicit Id(const QString& text);

private:
    QUuid value_;
};

/// A player's id.
class UserId : public Id {
public:
    explicit UserId(const QUuid& value) : Id(value) {}
    explicit UserId(const QString& text) : Id(text) {}
};

}  // namespace Norvane::Domain::Core
