#pragma once

#include "base/reactive/Subject.h"
#include "base/time/Clock.h"
#include "domain/validators/IValidator.h"
#include "ui/core/Widget.h"

#include <array>

namespace Norvane::UI::Widgets {

/// When a validator of a text field runs.
enum class ValidationType { OnEveryInput, OnDataCollect, OnDebounce };

/// A text field that judges its text while it is written and when the screen collects it. It reports verdicts; the
/// screen chooses the words and shows them in the bubble under the field. `InputField` draws it.
class TextInput : public Widget {
    Q_OBJECT
    NORVANE_SETTING(QString, text, SetText)
    NORVANE_SETTING(bool, isPassword, SetIsPassword)
    /// The most characters it takes; none: as many as there are.
    NORVANE_SETTING(int, characterLimit, SetCharacterLimit)
    NORVANE_SETTING(bool, shouldHaveClearButton, SetShouldHaveClearButton)
    NORVANE_SETTING(bool, shouldHaveEyeButton, SetShouldHaveEyeButton)
    NORVANE_SETTING(bool, shouldHaveLoadingCircle, SetShouldHaveLoadingCircle)
    /// The text is judged again when the player comes back to it.
    NORVANE_SETTING(bool, shouldShowErrorOnFocus, SetShouldShowErrorOnFocus)
    NORVANE_SETTING(bool, shouldHideErrorOffFocus, SetShouldHideErrorOffFocus)
    NORVANE_SETTING(bool, shouldRemoveSpaces, SetShouldRemoveSpaces)

    /// Belongs to the field, such as a button that sends the text: a touch there does not end the writing.
    NORVANE_SETTING(QQuickItem*, companion, SetCompanion)

    NORVANE_VALUE(bool, isOutlined, SetIsOutlined)
    NORVANE_VALUE(QString, message, SetMessage)
    NORVANE_VALUE(bool, isMessageGood, SetIsMessageGood)
    NORVANE_VALUE(bool, isMessageShown, SetIsMessageShown)

public:
    using ValidatorPtr = std::shared_ptr<Domain::Validators::IValidator>;
    using ValidationMessageType = Domain::Validators::ValidationMessageType;

    explicit TextInput(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    void AddValidator(ValidatorPtr validator, ValidationType validationType);
    /// The verdict on a text as it is written, good or bad.
    Base::Observable<ValidationMessageType> OnValidation() const { return onValidation_; }
    /// The verdict on the text as it stands now. An empty text is never a success.
    Base::Task<ValidationMessageType> GetData();

    void ShowSuccessMessage(const QString& text) { ShowMessage(text, true); }
    void ShowErrorMessage(const QString& text) { ShowMessage(text, false); }
    void HideMessage() { SetIsMessageShown(false); }

    /// Lets the player write at once.
    Q_INVOKABLE void ActivateInputField() { Q_EMIT activated(); }
    Q_SIGNAL void activated();
    /// Ends the writing; a phone's keyboard goes away.
    void DeactivateInputField();
    /// The player has pressed "enter".
    Q_SIGNAL void submitted();
    /// He writes somewhere else now, or nowhere; cancelled when he has gone "back".
    Q_SIGNAL void deselected(bool isCancelled);

    Q_INVOKABLE void ClearInputField() { SetText(QString()); }
    Q_INVOKABLE void ShowOrHidePassword() { SetIsPassword(!isPassword()); }
    /// The player has begun or ended writing here.
    Q_INVOKABLE void SetFocused(bool isFocused);

protected:
    bool eventFilter(QObject* watched, QEvent* event) override;

private:
    using ValidatorList = std::vector<ValidatorPtr>;

    const ValidatorList& ValidatorsFor(ValidationType type) const
    {
        return validators_[static_cast<std::size_t>(type)];
    }
    ValidatorList ValidatorsOnFocus() const;
    void OnTextChanged();
    void RemoveSpaces();
    Base::Task<> OnFocus();
    Base::Task<> ValidateInput(ValidatorList validators, QString value, bool isDebounced);
    Base::Task<ValidationMessageType> Collect(QString value);
    Base::Task<ValidationMessageType> Run(ValidatorPtr validator, QString value, Base::Milliseconds loaderDelay,
                                          bool isReportedLater = false);
    bool IsWaitingFor(const QString& value) const;
    void Report(ValidationMessageType verdict);
    void ReportLater(const QString& value, ValidationMessageType verdict);
    void ShowMessage(const QString& text, bool isGood);
    void StartLoader(Base::Milliseconds delay);
    void StopLoader();
    void StopLoaderUnlessAwaiting();

    std::shared_ptr<Base::Clock> clock_;
    std::array<ValidatorList, 3> validators_;
    std::vector<QString> awaitedTexts_;  ///< of the validations that have not ended yet
    Base::Disposable report_;
    Base::Disposable loader_;
    Base::Milliseconds loaderDelay_{0};
    bool isFocused_ = false;
    bool isGoingBack_ = false;
    Base::Subject<ValidationMessageType> onValidation_;
};

}  // namespace Norvane::UI::Widgets
