#pragma once

#include <QFile>
#include <QImage>
#include <QMutex>

#include <map>
#include <memory>

namespace Norvane::UI::Art {

/// What the start of the game has painted, for the next start: painting takes longer than all else that it does. May be
/// used from any thread.
class KeptPictures {
public:
    /// From now on pictures are kept in that file. Without one, none is.
    void Open(const QString& fileName);

    /// A null image where none is kept.
    QImage Find(const QString& name);
    void Add(const QString& name, const QImage& image);

    /// The start is over: what it has shown is there for the next one.
    void Save();

private:
    using Pictures = std::map<QString, QImage>;

    static Pictures Read(const QString& fileName);
    static void Write(const QString& fileName, const Pictures& pictures);

    QMutex mutex_;
    QString fileName_;
    Pictures kept_;
    Pictures shown_;
    bool isComplete_ = true;
};

}  // namespace Norvane::UI::Art
