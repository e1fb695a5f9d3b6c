#pragma once

#include "app/Finger.h"
#include "base/time/ManualClock.h"

#include <QQuickWindow>

namespace Norvane::App {

/// Plays one match by itself, faster than life, and takes a picture of each moment worth seeing.
class SelfPlay {
public:
    SelfPlay(QQuickWindow& window, Games::Tessellar::Gameplay& table, Base::ManualClock& clock, QString folder);

    /// False when the match did not come to its end.
    bool Play();

private:
    void Look();
    QString FileOf(const QString& moment) const;
    void TakePicture(const QString& moment);
    void PictureWhile(bool lasts, const QString& moment);

    QQuickWindow& window_;
    Games::Tessellar::Gameplay& table_;
    Base::ManualClock& clock_;
    QString folder_;
    QStringList taken_;
    std::map<QString, int> lasting_;  ///< for how many frames
};

}  // namespace Norvane::App
