#pragma once

#include <QString>

namespace Norvane::Games::Tessellar::Vantrel {

/// One domino: two suits from 0 to 6, the higher first. Its id are the two digits.
struct Tile {
    qint8 first = 0;
    qint8 second = 0;

    static Tile FromId(QStringView id)
    {
        return {static_cast<qint8>(id[0].digitValue()), static_cast<qint8>(id[1].digitValue())};
    }
    static bool IsId(QStringView id) { return id.size() == 2 && id[1] >= u'0' && id[1] <= id[0] && id[0] <= u'6'; }

    const QString& Id() const;
    bool IsDouble() const { return first == second; }
    int Value() const { return first + second; }
    bool IsOfSuit(int suit) const { return first == suit || second == suit; }
    bool operator==(const Tile&) const = default;
};

}  // namespace Norvane::Games::Tessellar::Vantrel
