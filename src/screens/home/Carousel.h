#pragma once

#include "screens/home/BaseGameBoardView.h"
#include "ui/widgets/scroll/ScrollRectEx.h"

namespace Norvane::Domain::Analytics {
class IBrazeService;
}
namespace Norvane::Domain::PersistentData {
class OnboardingPersistentRepository;
}
namespace Norvane::UI::Lobby {
struct MetagameRepository;
}

namespace Norvane::UI::Home {

/// The boards side by side on their rope. A flick moves on by one board; a slow drag coasts and settles on the nearest.
/// The board on which it settles is the one that a match is searched for, and is remembered by its tier.
///
/// A level that opens a new board is celebrated here, and a new player's first look at the boards is not disturbed:
/// while `isShowing`, the screen takes no input.
class Carousel : public Widgets::ScrollRectEx {
    Q_OBJECT
    /// What the boards stand on; it moves with the offset.
    NORVANE_SETTING(QQuickItem*, contentPanel, SetContentPanel)
    /// From the middle of a board to the next one's.
    NORVANE_SETTING(double, pitch, SetPitch)
    /// In units per second, and in milliseconds: a drag that is faster and shorter is a flick.
    NORVANE_SETTING(double, swipeThreshold, SetSwipeThreshold)
    NORVANE_SETTING(int, swipeElapsedTime, SetSwipeElapsedTime)
    NORVANE_VALUE(int, boardCount, SetBoardCount)
    /// The place of the board nearest to the middle among the boards that there are.
    NORVANE_VALUE(int, selectedBoardIndex, SetSelectedBoardIndex)
    NORVANE_VALUE(bool, isShowing, SetIsShowing)
    NORVANE_VALUE(bool, isHeld, SetIsHeld)

public:
    explicit Carousel(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    /// Takes the boards, and shows the one in front. What the player had before the boards were made tells whether one
    /// of them is new to him.
    void Init(std::vector<BaseGameBoardView*> boards, int lastPlayedBoard, int levelBefore);

    /// By the board's tier; does nothing when there is no such board.
    Q_INVOKABLE void MoveToBoard(int index);
    /// At once for all that follows, while the eye still sees it come.
    void PutInFront(BaseGameBoardView& board);

    /// The player may turn the boards from now on.
    Base::Observable<Base::Unit> OnTutorialsDone() const { return onTutorialsDone_; }

protected:
    bool OnPress(const QPointF& position) override;
    void OnBeginDrag(const QPointF& position) override;
    void OnDrag(const QPointF& position) override;
    void OnEndDrag(const QPointF& position) override;
    bool childMouseEventFilter(QQuickItem* receiver, QEvent* event) override;
    void mouseUngrabEvent() override;
    void wheelEvent(QWheelEvent* event) override;

private:
    int Count() const { return static_cast<int>(boards_.size()); }
    int PlaceOf(int index) const;
    int NearestTo(double x) const;
    int GetBackboardSavedIndex();
    void StandAt(int place);
    void SnapTo(int place, Base::Ease ease, bool isFelt);
    void Step(int direction);
    void OnMoved();
    void OnFrame(double seconds);
    void FadeIn();
    int Level() const;
    BaseGameBoardView* FindNewBoard();
    void PlayUnlockingNextBoardAnimation(int lastPlayedBoard);
    void PlayCarouselTutorial();

    std::shared_ptr<Base::Tweens> tweens_;
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home_;
    std::shared_ptr<Domain::PersistentData::OnboardingPersistentRepository> onboarding_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Analytics::IBrazeService> braze_;
    std::shared_ptr<Vibration::VibrationService> vibration_;
    std::shared_ptr<Audio::AudioService> audio_;
    std::shared_ptr<Lobby::MetagameRepository> metagame_;
    std::vector<BaseGameBoardView*> boards_;
    int levelSeen_ = 0;
    Base::Tween snap_;
    Base::Sequence show_;
    Base::Disposable frames_;  ///< while anything moves
    double lastX_ = 0;
    Base::Milliseconds dragStart_{0};
    bool isCoasting_ = false;  ///< let go, and not settled yet
    Base::Subject<> onTutorialsDone_;
};

}  // namespace Norvane::UI::Home
