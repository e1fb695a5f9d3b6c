#pragma once

#include "ui/widgets/textinput/TextInput.h"

namespace Norvane::UI::Audio {
class AudioService;
}

namespace Norvane::UI::Chat {

/// The line in which the player writes. `ChatInputLine` draws it; where the text goes is up to the kind of
/// conversation.
class ChatInputView : public Widget {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Widgets::TextInput*, textInput, SetTextInput)
    NORVANE_VALUE(bool, isInteractable, SetIsInteractable)

public:
    explicit ChatInputView(QQuickItem* parent = nullptr) : Widget(parent) { SetIsInteractable(true); }

    void Construct(Base::Scope& scope) override;

    /// What was being written is gone when the line is closed.
    void SetInteractable(bool interactable);
    /// Sends what has been written, without the blanks around it.
    Q_INVOKABLE void SubmitMessage(bool wasSubmitButtonClicked);

    /// The player begins to write, or has written: the newest messages are to be seen then.
    Q_SIGNAL void focused();

protected:
    virtual Base::Task<> Submit(QString message) = 0;

    void PlayEffect(const QString& clip) const;

private:
    std::shared_ptr<Audio::AudioService> audio_;
};

}  // namespace Norvane::UI::Chat
