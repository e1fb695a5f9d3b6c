#pragma once

#include "screens/tutorial/Lessons.h"
#include "ui/core/Widget.h"

#include <QPointF>

namespace Norvane::UI::Tutorial {

/// Speaks to the player over the table while he learns a game: it darkens what does not matter now, points at what
/// does, and gives him time to read. `Guide` draws it.
class GuideView : public Widget {
    Q_OBJECT
    /// How many of the opening titles are shown.
    NORVANE_VALUE(int, titles, SetTitles)
    /// "everything", "hand", "board", "partner" or "nothing".
    NORVANE_VALUE(QString, light, SetLight)
    /// The key of what the bubble says.
    NORVANE_VALUE(QString, text, SetText)
    NORVANE_VALUE(bool, isSpeaking, SetIsSpeaking)
    /// He has had time to see the bubble.
    NORVANE_VALUE(bool, canGoOn, SetCanGoOn)
    /// The match still goes on, so he may leave it.
    NORVANE_VALUE(bool, canSkip, SetCanSkip)
    /// The tile that he is to play can be taken while the bubble speaks of it.
    NORVANE_VALUE(bool, isHandFree, SetIsHandFree)
    /// That tile's place on the canvas.
    NORVANE_VALUE(QPointF, target, SetTarget)

public:
    explicit GuideView(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    void StartGuide(const QString& gameMode);
    Base::Task<> ShowTitles();

    bool IsDue(Moment moment, const QString& tileId = {}) const;
    /// Whatever there is to say at that moment; ends when the player has understood.
    Base::Task<> Explain(Moment moment, QString tileId = {}, QPointF target = {});
    /// Ends the open bubble: he has done what it speaks of.
    void Understand();

    Q_INVOKABLE void Next();
    /// Asks whether he wants to leave, as the back key does.
    Q_INVOKABLE void Skip();
    Q_SIGNAL void skipped();

private:
    std::shared_ptr<Base::Clock> clock_;
    std::vector<Lesson> lessons_;
    std::size_t next_ = 0;
    std::optional<Base::TaskCompletionSource<>> understood_;
    Base::Disposable shown_;
};

}  // namespace Norvane::UI::Tutorial
