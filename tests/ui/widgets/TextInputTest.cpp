/*
 * Checks when a text field asks its validators, which answers it still accepts, and when it
 * reports, outlines an error or turns its loading circle. The tests hold each answer back in a
 * hand-driven validator, then change the text, the focus or the clock before they give it, so the
 * order of events is fixed without real waiting. The last test goes through a field created from
 * its layout, with taps and key events sent to the window.
 */
#include "ui/widgets/textinput/TextInput.h"

#include "base/log/Log.h"
#include "ui/widgets/Stage.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Widgets {
namespace {

using Domain::Validators::IValidator;
using Domain::Validators::ValidatorResult;
using Verdict = Domain::Validators::ValidationMessageType;

/// Answers when the test says so, in any order.
struct Judge : IValidator {
    Base::Task<ValidatorResult> Validate(QString text) override
    {
        // Text and answer are appended together, so question n is the nth text asked about,
        // counted from 0, and Answer must not be given a number that was not asked yet.
        asked << text;
        answers.emplace_back();
        return answers.back().GetTask();
    }
    void Answer(int question, Verdict verdict)
    {
        answers[static_cast<std::size_t>(question)].TrySetResult(ValidatorResult{verdict == Verdict::Success, verdict});
    }
    QStringList asked;
    std::vector<Base::TaskCompletionSource<ValidatorResult>> answers;
};

struct TextInputTest : testing::Test {
    TextInputTest()
    {
        field.Construct(stage.scope);
        reports = field.OnValidation().SafeSubscribe([this](Verdict verdict) { reported.push_back(verdict); });
    }
    std::shared_ptr<Judge> Add(ValidationType type)
    {
        auto judge = std::make_shared<Judge>();
        field.AddValidator(judge, type);
        return judge;
    }
    void Write(const char* text) { field.SetText(QString::fromLatin1(text)); }

    Stage stage;
    TextInput field;
    std::vector<Verdict> reported;
    Base::Disposable reports;
};

TEST_F(TextInputTest, ReportsOnTheTextThatStandsWhateverTheOrderOfTheAnswers)
{
    const auto judge = Add(ValidationType::OnEveryInput);
    Write("ann");
    Write("anna");
    // Question 1 is about "anna", the text that stands. Question 0 is about "ann", so its later
    // answer is dropped and only one verdict is reported.
    judge->Answer(1, Verdict::Success);
    judge->Answer(0, Verdict::UsernameTaken);
    EXPECT_EQ(reported, std::vector{Verdict::Success});
}

TEST_F(TextInputTest, ReportsASecondAfterTheAnswerWhileThePlayerStays)
{
    const auto judge = Add(ValidationType::OnDebounce);
    field.SetShouldHaveLoadingCircle(true);
    field.SetFocused(true);
    Write("ann");
    stage.Pass(1100);
    judge->Answer(0, Verdict::UsernameTaken);
    // The wait is counted from the answer: nothing after 990 ms, one report by 1010 ms. The circle
    // keeps turning through that wait.
    stage.Pass(990);
    EXPECT_TRUE(reported.empty());
    EXPECT_TRUE(field.isLoading());
    stage.Pass(20);
    EXPECT_EQ(reported.size(), 1u);
    EXPECT_FALSE(field.isLoading());

    Write("anna");
    // Question 1 can be answered with no time passed since the write, so OnDebounce holds back the
    // report and not the question.
    judge->Answer(1, Verdict::Success);
    Write("annab");  // has no answer yet
    stage.Pass(1100);
    EXPECT_EQ(reported.size(), 1u);

    judge->Answer(2, Verdict::Success);
    // Leaving the field within the second drops the report, although its answer was a success
    // about the current text.
    field.SetFocused(false);
    stage.Pass(1100);
    EXPECT_EQ(reported.size(), 1u);
}

TEST_F(TextInputTest, TurnsTheCircleOnlyForSlowAnswersAndNeverForEver)
{
    const Base::LogCapture log;
    field.SetShouldHaveLoadingCircle(true);
    const auto judge = Add(ValidationType::OnEveryInput);
    Write("a");
    stage.Pass(900);
    Write("ab");  // puts it off
    // By now 1800 ms have passed since "a" but only 900 since "ab". The circle shows once 1100 ms
    // have passed since the latest write.
    stage.Pass(900);
    EXPECT_FALSE(field.isLoading());
    stage.Pass(200);
    EXPECT_TRUE(field.isLoading());
    // A validator that throws must still stop the circle. It reports no verdict either, which is
    // why the count below is 1 after the next good answer.
    judge->answers[0].TrySetException(Base::Exception(QStringLiteral("no connection")));
    judge->answers[1].TrySetException(Base::Exception(QStringLiteral("no connection")));
    EXPECT_FALSE(field.isLoading());

    Write("abc");
    judge->Answer(2, Verdict::Success);
    EXPECT_EQ(reported.size(), 1u);
}

TEST_F(TextInputTest, CollectsTheFirstFailure)
{
    const auto first = Add(ValidationType::OnDataCollect);
    const auto second = Add(ValidationType::OnDataCollect);
    Write("ann");
    const auto data = field.GetData();
    first->Answer(0, Verdict::UsernameLength);
    EXPECT_EQ(data.Result(), Verdict::UsernameLength);
    // Validators are asked one after another in the order they were added, so a failure of the
    // first means the second is never asked.
    EXPECT_TRUE(second->asked.isEmpty());
}

TEST_F(TextInputTest, SuccessIsAlwaysAboutTheTextThatStands)
{
    const auto judge = Add(ValidationType::OnDataCollect);
    Write("ann");
    const auto data = field.GetData();
    Write("anna");
    // This success is about "ann", which is gone, so the task stays open and the validator is
    // asked again about "anna". Only that second answer completes it.
    judge->Answer(0, Verdict::Success);
    EXPECT_FALSE(data.IsCompleted());
    EXPECT_EQ(judge->asked.last(), u"anna");
    judge->Answer(1, Verdict::Success);
    EXPECT_EQ(data.Result(), Verdict::Success);

    const auto emptied = field.GetData();
    Write("");
    judge->Answer(2, Verdict::EmailLength);
    EXPECT_NE(emptied.Result(), Verdict::Success);
    // No answer is given to the judge here: an empty field has to come to its verdict without one.
    EXPECT_NE(field.GetData().Result(), Verdict::Success);
}

TEST_F(TextInputTest, RemovesSpaces)
{
    const Base::LogCapture log;
    field.SetShouldRemoveSpaces(true);
    Write("a b\tc");
    // Only the space goes; the tab stays.
    EXPECT_EQ(field.text(), u"ab\tc");
    EXPECT_TRUE(log.Contains(QStringLiteral("SPACE!!!!!!")));
}

TEST_F(TextInputTest, JudgesAgainWhenThePlayerComesBack)
{
    const auto judge = Add(ValidationType::OnDataCollect);
    field.SetShouldShowErrorOnFocus(true);
    field.SetFocused(true);
    // Focus on an empty field asks nothing, so question 0 below is the one about "ann".
    EXPECT_FALSE(field.isOutlined());
    field.SetFocused(false);

    Write("ann");
    field.SetFocused(true);
    judge->Answer(0, Verdict::EmailNotValid);
    EXPECT_EQ(reported, std::vector{Verdict::EmailNotValid});
    EXPECT_TRUE(field.isOutlined());
    field.SetFocused(false);
    EXPECT_FALSE(field.isOutlined());

    field.SetFocused(true);
    field.SetFocused(false);  // gone before the answer
    judge->Answer(1, Verdict::Success);
    EXPECT_FALSE(field.isOutlined());
}

TEST_F(TextInputTest, WritesWhereTheFingerPointsUntilItTapsElsewhere)
{
    auto* written = stage.host->Create<TextInput>(QStringLiteral("InputField"), stage.scope,
                                                  stage.host->Root().LayerItem(Layer::Screens));
    written->SetShouldRemoveSpaces(true);
    written->SetText(QStringLiteral("captain"));
    // Keys sent to a window reach an item only through focus, so the window is told that it has
    // it.
    QFocusEvent focus(QEvent::FocusIn);
    QCoreApplication::sendEvent(&stage.window, &focus);
    const auto type = [this](int key, const QString& text = {}) {
        QKeyEvent press(QEvent::KeyPress, key, Qt::NoModifier, text);
        QCoreApplication::sendEvent(&stage.window, &press);
    };
    stage.Tap({500, 50});
    EXPECT_TRUE(written->isOutlined());
    // The tap may leave the cursor anywhere in the word, so Home fixes it at the start. The space
    // is then removed without moving the cursor off its place, and y lands right after x.
    type(Qt::Key_Home);
    type(Qt::Key_X, QStringLiteral("x"));
    type(Qt::Key_Space, QStringLiteral(" "));
    type(Qt::Key_Y, QStringLiteral("y"));
    EXPECT_EQ(written->text(), u"xycaptain");

    stage.Tap({500, 1500});
    EXPECT_FALSE(written->isOutlined());
    type(Qt::Key_Z, QStringLiteral("z"));
    EXPECT_EQ(written->text(), u"xycaptain");

    auto* next = stage.host->Create<TextInput>(QStringLiteral("InputField"), stage.scope,
                                               stage.host->Root().LayerItem(Layer::Screens));
    written->ActivateInputField();
    // Tab must hand the focus, and the outline with it, from the first field to the second.
    type(Qt::Key_Tab);
    EXPECT_FALSE(written->isOutlined());
    EXPECT_TRUE(next->isOutlined());
    delete next;
    delete written;
}

}  // namespace
}  // namespace Norvane::UI::Widgets
