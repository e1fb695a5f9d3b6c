/*
 * Takes what the player writes, trims it and hands it to Submit, which a derived class supplies.
 * The enter key and the send button both end in SubmitMessage.
 */
#include "screens/chat/ChatInputView.h"

#include "base/injection/Scope.h"
#include "screens/chat/MessageText.h"
#include "ui/audio/AudioService.h"

namespace Norvane::UI::Chat {

void ChatInputView::Construct(Base::Scope& scope)
{
    audio_ = scope.Resolve<Audio::AudioService>();
    textInput()->SetCharacterLimit(longestMessage);
    connect(textInput(), &Widgets::TextInput::submitted, this, [this] { SubmitMessage(false); });
}

void ChatInputView::SetInteractable(bool interactable)
{
    SetIsInteractable(interactable);
    if (!interactable)
        textInput()->ClearInputField();
}

void ChatInputView::SubmitMessage(bool wasSubmitButtonClicked)
{
    const QString message = textInput()->text().trimmed();
    // Emptied after the text has been copied, and also when that was nothing but blanks.
    textInput()->ClearInputField();
    if (!message.isEmpty()) {
        Submit(message).Forget();
        Q_EMIT focused();
        return;
    }
    // With nothing to send, the field gives up its focus, and the click is heard for the button
    // alone.
    textInput()->DeactivateInputField();
    if (wasSubmitButtonClicked)
        PlayEffect(QStringLiteral("button_click"));
}

void ChatInputView::PlayEffect(const QString& clip) const { audio_->PlayEffect(clip); }

}  // namespace Norvane::UI::Chat

#include "moc_ChatInputView.cpp"
