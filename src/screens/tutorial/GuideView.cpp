/*
 * Leads the player through the lessons of a game mode, one bubble at a time and in the order of
 * their list. StartGuide loads the list and sets next_ to its beginning; Explain moves it on as
 * long as the next lesson suits the moment. A bubble stays open until understood_ is completed,
 * either by Next or by the game calling Understand.
 */
#include "screens/tutorial/GuideView.h"

#include "base/injection/Scope.h"

namespace Norvane::UI::Tutorial {

namespace {

constexpr Base::Milliseconds title{1200};
// Serves both as the time before a bubble can be dismissed and as the gap after it.
constexpr Base::Milliseconds fade{200};

QString NameOf(Light light)
{
    switch (light) {
    case Light::Everything: break;
    case Light::Hand: return QStringLiteral("hand");
    case Light::Board: return QStringLiteral("board");
    case Light::Partner: return QStringLiteral("partner");
    case Light::Nothing: return QStringLiteral("nothing");
    }
    return QStringLiteral("everything");
}

}  // namespace

GuideView::GuideView(QQuickItem* parent) : Widget(parent) { SetLight(NameOf(Light::Everything)); }

void GuideView::Construct(Base::Scope& scope) { clock_ = scope.Resolve<Base::Clock>(); }

void GuideView::StartGuide(const QString& gameMode)
{
    lessons_ = LessonsOf(gameMode);
    next_ = 0;
}

Base::Task<> GuideView::ShowTitles()
{
    SetLight(NameOf(Light::Nothing));
    SetTitles(1);
    co_await clock_->Delay(title);
    SetTitles(2);
    co_await clock_->Delay(title);
    SetTitles(0);
}

// Looks at the next lesson alone, so one whose moment does not come holds back those behind it.
bool GuideView::IsDue(Moment moment, const QString& tileId) const
{
    if (next_ >= lessons_.size())
        return false;
    const Lesson& lesson = lessons_[next_];
    return lesson.moment == moment && (!lesson.tile || tileId == QLatin1String(lesson.tile));
}

Base::Task<> GuideView::Explain(Moment moment, QString tileId, QPointF target)
{
    SetIsHandFree(moment == Moment::Asked);
    SetCanSkip(moment != Moment::Counted);
    SetTarget(target);
    while (IsDue(moment, tileId)) {
        // Copied and passed over before the first wait, so another call cannot show the same
        // lesson again.
        const Lesson lesson = lessons_[next_++];
        if (lesson.delay > Base::Milliseconds(0))
            co_await clock_->Delay(lesson.delay);
        understood_.emplace();
        // Each bubble gets a new source, and its task is taken before the bubble shows.
        const Base::Task<> understood = understood_->GetTask();
        SetText(QString::fromLatin1(lesson.text));
        SetLight(NameOf(lesson.light));
        SetIsSpeaking(true);
        shown_ = clock_->After(fade, [this] { SetCanGoOn(true); });
        co_await understood;
        // If the player was quicker than the fade, the timer would otherwise set canGoOn after the
        // bubble has closed.
        shown_.Dispose();
        SetCanGoOn(false);
        SetIsSpeaking(false);
        // With another lesson due, the light stays as it is through the gap instead of flashing up
        // in between.
        if (!IsDue(moment, tileId))
            SetLight(NameOf(Light::Everything));
        co_await clock_->Delay(fade);
    }
    SetLight(NameOf(Light::Everything));
}

// Does not ask for canGoOn as Next does, since a move on the table may come before the fade is
// over.
void GuideView::Understand()
{
    if (understood_)
        understood_->TrySetResult();
}

void GuideView::Next()
{
    if (canGoOn())
        Understand();
}

void GuideView::Skip()
{
    if (canGoOn())
        Q_EMIT skipped();
}

}  // namespace Norvane::UI::Tutorial

#include "moc_GuideView.cpp"
