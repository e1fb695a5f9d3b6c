#pragma once

#include "app/Finger.h"
#include "base/time/ManualClock.h"

#include <QElapsedTimer>
#include <QQuickWindow>

namespace Norvane::Base {
class Scope;
}
namespace Norvane::Games::Match {
class TableStage;
}
namespace Norvane::UI {
class QmlHost;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::App {

/// Plays one match by itself, faster than life, and takes a picture of each moment worth seeing.
class SelfPlay {
public:
    /// The backend's clock must run at the same speed.
    SelfPlay(QQuickWindow& window, Base::Scope& scope, Base::ManualClock& clock, int speed, QString folder);

    /// False when the match did not come to its end.
    bool Play();

private:
    QString Screen() const;
    void Pass();
    void Look();
    void LookAtTable(Games::Tessellar::Gameplay& table);
    void LookAtSummary();
    void Act(Games::Tessellar::Gameplay& table);
    QString FileOf(const QString& moment) const;
    void TakePicture(const QString& moment);
    void PictureWhile(bool lasts, const QString& moment);

    QQuickWindow& window_;
    std::shared_ptr<UI::QmlHost> host_;
    std::shared_ptr<UI::Navigation::NavigationService> navigation_;
    std::shared_ptr<Games::Match::TableStage> stage_;
    Base::ManualClock& clock_;
    const int speed_;
    QString folder_;
    QElapsedTimer passed_;
    Base::Milliseconds passedFrom_{0};
    Base::Milliseconds nextMove_{0};
    QStringList taken_;
    std::map<QString, Base::Milliseconds> since_;
};

}  // namespace Norvane::App
