/*
 * Runs asynchronous validators on a field's text, at each change and when GetData is called, and
 * publishes or returns their verdicts. Each run keeps the text it was started with, and its
 * verdict counts only while the field still holds that text. awaitedTexts_ holds one entry for
 * each run under way and decides when the loading circle may stop. Construct has to come before
 * the first text is written, since the timers need clock_.
 */
#include "ui/widgets/textinput/TextInput.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"

#include <QQuickWindow>

#include <algorithm>

namespace Norvane::UI::Widgets {

namespace {
using namespace std::chrono_literals;
constexpr Base::Milliseconds loaderDelayWhileWriting = 1000ms;
constexpr Base::Milliseconds reportDelay = 1000ms;
}  // namespace

TextInput::TextInput(QQuickItem* parent) : Widget(parent)
{
    connect(this, &TextInput::textChanged, this, &TextInput::OnTextChanged);
}

void TextInput::Construct(Base::Scope& scope) { clock_ = scope.Resolve<Base::Clock>(); }

void TextInput::AddValidator(ValidatorPtr validator, ValidationType validationType)
{
    validators_[static_cast<std::size_t>(validationType)].push_back(std::move(validator));
}

// ---- while the player writes

void TextInput::OnTextChanged()
{
    const QString value = text();
    if (value.isEmpty()) {
        report_.Dispose();
        StopLoader();
        HideMessage();
        return;
    }
    ValidateInput(ValidatorsFor(ValidationType::OnEveryInput), value, false).Forget();
    // These validators start at once too; it is the report that waits, in ReportLater.
    ValidateInput(ValidatorsFor(ValidationType::OnDebounce), value, true).Forget();
    // This comes last because the cleaned text enters OnTextChanged again, and the runs started
    // above then end as outdated.
    if (shouldRemoveSpaces())
        RemoveSpaces();
}

void TextInput::RemoveSpaces()
{
    QString value = text();
    if (std::none_of(value.cbegin(), value.cend(), [](QChar letter) { return letter.isSpace(); }))
        return;
    Base::Log::Debug(QStringLiteral("SPACE!!!!!!"));
    SetText(value.remove(QLatin1Char(' ')));
}

// The list and the text are copies, since the coroutine can outlive the caller's variables.
Base::Task<> TextInput::ValidateInput(ValidatorList validators, QString value, bool isDebounced)
{
    if (validators.empty())
        co_return;
    HideMessage();
    // A circle still waiting to appear has its delay begun again at each input, so steady writing
    // holds it back.
    if (loader_ && !isLoading())
        StartLoader(loaderDelay_);
    for (const ValidatorPtr& validator : validators) {
        const ValidationMessageType verdict = co_await Run(validator, value, loaderDelayWhileWriting, isDebounced);
        if (value != text())
            co_return;
        // Run has already removed its own entry, so a match is another run of the same text. When
        // "ab" loses its b and gets it back, the first verdict is passed over while the second is
        // awaited.
        if (IsWaitingFor(value))
            continue;
        if (isDebounced)
            ReportLater(value, verdict);
        else
            Report(verdict);
    }
}

Base::Task<TextInput::ValidationMessageType> TextInput::Run(ValidatorPtr validator, QString value,
                                                            Base::Milliseconds loaderDelay, bool isReportedLater)
{
    if (awaitedTexts_.empty())
        StartLoader(loaderDelay);
    awaitedTexts_.push_back(value);
    // Becomes true when a debounced verdict on the current text arrives with the circle already
    // turning, which then goes on until ReportLater's timer ends it. It is declared before ended,
    // whose function reads it by reference.
    bool turnsUntilReport = false;
    const Base::Finally ended(*this, [this, value, &turnsUntilReport] {
        // Equal texts can be awaited more than once, so a run takes out a single entry.
        awaitedTexts_.erase(std::find(awaitedTexts_.begin(), awaitedTexts_.end(), value));
        if (!turnsUntilReport)
            StopLoaderUnlessAwaiting();
    });
    const Domain::Validators::ValidatorResult result = co_await validator->Validate(value);
    turnsUntilReport = isReportedLater && isLoading() && value == text();
    co_return result.type;
}

bool TextInput::IsWaitingFor(const QString& value) const
{
    return std::find(awaitedTexts_.begin(), awaitedTexts_.end(), value) != awaitedTexts_.end();
}

void TextInput::Report(ValidationMessageType verdict)
{
    HideMessage();
    onValidation_.OnNext(verdict);
}

void TextInput::ReportLater(const QString& value, ValidationMessageType verdict)
{
    report_ = clock_->After(reportDelay, [this, value, verdict] {
        // Ends the circle that Run left turning, even if the text has changed since and the
        // verdict is dropped.
        StopLoaderUnlessAwaiting();
        if (value != text())
            return;
        if (isFocused_)
            Report(verdict);
        else
            HideMessage();
    });
}

// ---- when the screen collects

Base::Task<TextInput::ValidationMessageType> TextInput::GetData()
{
    // A report still pending would come on top of the answer given here. Its timer would also have
    // stopped the circle, so that is done on the next line.
    report_.Dispose();
    StopLoaderUnlessAwaiting();
    HideMessage();
    QString value;
    ValidationMessageType verdict = {};
    do {  // the player may go on writing meanwhile
        value = text();
        verdict = co_await Collect(value);
    } while (value != text());
    if (verdict == ValidationMessageType::Success)
        Base::Log::Debug(QStringLiteral("onDataCollectValue: Success"));
    co_return verdict;
}

Base::Task<TextInput::ValidationMessageType> TextInput::Collect(QString value)
{
    const ValidatorList validators = ValidatorsFor(ValidationType::OnDataCollect);
    if (value.isEmpty() || validators.empty())
        co_return ValidationMessageType{};
    for (const ValidatorPtr& validator : validators) {
        const ValidationMessageType verdict = co_await Run(validator, value, 0ms);
        // The first verdict other than success ends the collecting. After a change of text the
        // returned value does not matter, as GetData asks again.
        if (verdict != ValidationMessageType::Success || value != text())
            co_return verdict;
    }
    co_return ValidationMessageType::Success;
}

// ---- focus

void TextInput::SetFocused(bool isFocused)
{
    if (std::exchange(isFocused_, isFocused) == isFocused)
        return;
    if (isFocused) {
        if (window())
            window()->installEventFilter(this);
        OnFocus().Forget();
        return;
    }
    if (window())
        window()->removeEventFilter(this);
    if (shouldHideErrorOffFocus())
        HideMessage();
    SetIsOutlined(false);
    Q_EMIT deselected(std::exchange(isGoingBack_, false));
}

TextInput::ValidatorList TextInput::ValidatorsOnFocus() const
{
    for (const ValidationType type :
         {ValidationType::OnDataCollect, ValidationType::OnDebounce, ValidationType::OnEveryInput}) {
        // The first list that is not empty is used alone; the lists are not joined.
        if (!ValidatorsFor(type).empty())
            return ValidatorsFor(type);
    }
    return {};
}

Base::Task<> TextInput::OnFocus()
{
    if (shouldShowErrorOnFocus()) {
        if (text().isEmpty())
            co_return;
        co_await ValidateInput(ValidatorsOnFocus(), text(), false);
    }
    // The focus may have gone during the validation, so its present state is read.
    SetIsOutlined(isFocused_);
}

void TextInput::DeactivateInputField()
{
    QQuickItem* editor = window() ? window()->activeFocusItem() : nullptr;
    if (editor && isAncestorOf(editor))
        editor->setFocus(false);
}

bool TextInput::eventFilter(QObject* watched, QEvent* event)
{
    const int key = event->type() == QEvent::KeyPress ? static_cast<QKeyEvent*>(event)->key() : 0;
    // Written anew for each event the filter sees, so leaving counts as cancelled only if no other
    // event has come after the back key.
    isGoingBack_ = key == Qt::Key_Back || key == Qt::Key_Escape;
    // A touch anywhere else ends the writing, as on every phone.
    if (event->type() == QEvent::MouseButtonPress || event->type() == QEvent::TouchBegin) {
        const QPointF at = static_cast<QPointerEvent*>(event)->point(0).scenePosition();
        const bool isOnCompanion = companion() && companion()->contains(companion()->mapFromScene(at));
        if (!isOnCompanion && !contains(mapFromScene(at)))
            DeactivateInputField();
    }
    return Widget::eventFilter(watched, event);
}

// ---- what is shown

void TextInput::ShowMessage(const QString& text, bool isGood)
{
    SetIsMessageShown(false);  // it pops in anew
    SetMessage(text);
    SetIsMessageGood(isGood);
    SetIsMessageShown(true);
}

void TextInput::StartLoader(Base::Milliseconds delay)
{
    if (!shouldHaveLoadingCircle())
        return;
    loaderDelay_ = delay;
    loader_ = clock_->After(delay, [this] { SetIsLoading(true); });
}

void TextInput::StopLoaderUnlessAwaiting()
{
    if (awaitedTexts_.empty())
        StopLoader();
}

void TextInput::StopLoader()
{
    // Both steps are needed: the timer may still be pending, or the circle may already be shown.
    loader_.Dispose();
    SetIsLoading(false);
}

}  // namespace Norvane::UI::Widgets

#include "moc_TextInput.cpp"
