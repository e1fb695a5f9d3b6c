#pragma once

#include "base/exceptions/Exception.h"

#include <QStringList>

#include <memory>

namespace Norvane::UI::Navigation {

/// The address of a screen: "MainScene:Main/Game/Matchmaking" names a scene and the controllers from its root down,
/// "*#MyProfile" a modal over whatever is current, and "MainScene:Main/Metagame/Home#Store" both.
class Path {
public:
    /// Fails with an ArgumentException when the text names nothing.
    explicit Path(const QString& text);

    const QString& OriginalPath() const { return originalPath_; }
    const QString& SceneName() const { return sceneName_; }
    /// The modal to open, or none.
    const std::shared_ptr<const Path>& SecondaryPath() const { return secondaryPath_; }

    const QStringList& Segments() const { return segments_; }
    QString NextSegment() const { return segments_.value(0, QStringLiteral("")); }
    /// Fails with an ArgumentException when no segment is left.
    QString LastSegment() const;
    bool HasSegment(const QString& name) const { return segments_.contains(name); }
    bool IsLastSegment(const QString& name) const { return LastSegment() == name; }
    bool HasNextSegment() const { return !segments_.isEmpty(); }
    /// Takes the first segment off; null when none is left.
    QString SliceNextSegment() { return segments_.isEmpty() ? QString() : segments_.takeFirst(); }

private:
    QString originalPath_;
    QString sceneName_;
    std::shared_ptr<const Path> secondaryPath_;
    QStringList segments_;
};

}  // namespace Norvane::UI::Navigation
