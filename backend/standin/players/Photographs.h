#pragma once

#include <QByteArray>
#include <QString>

#include <map>

namespace Norvane::Standin {

/// The photographs that players have sent. With a folder they outlive the program.
class Photographs {
public:
    /// Without a folder they are kept in memory only.
    explicit Photographs(const QString& folder) : folder_(folder) {}

    /// Takes the text that an upload brings, "data:image/jpeg;base64,..."; refuses what is no photograph.
    void Take(const QString& name, const QString& text);
    /// Empty when there is none of that name.
    QByteArray Find(const QString& name);
    void Remove(const QString& name);

private:
    QString FileOf(const QString& name) const;

    QString folder_;
    std::map<QString, QByteArray> photographs_;
};

}  // namespace Norvane::Standin
