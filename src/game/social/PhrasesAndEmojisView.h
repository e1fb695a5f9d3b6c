/*
 * Declares the panel's state for the drawing side and the entry points on both sides of it. The
 * invokable methods open, switch and close the panel or send a pick; the two Show methods that
 * take a user id handle incoming messages and work whether or not the panel is open.
 */
#pragma once

#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "game/presentation/GameUI.h"
#include "game/social/PhrasesAndEmojisViewModel.h"
#include "ui/core/Widget.h"

namespace Norvane::Games::Tessellar {

/// The panel with all that the player can say at the table; what anybody says appears over his picture.
/// `PhrasesPanel` draws it.
class PhrasesAndEmojisView : public UI::Widget {
    Q_OBJECT
    NORVANE_SETTING(Norvane::Games::Tessellar::GameUI*, hud, SetHud)
    NORVANE_SETTING(QVariantList, avatars, SetAvatars)
    NORVANE_VALUE(bool, isOpen, SetIsOpen)
    NORVANE_VALUE(bool, showsEmojis, SetShowsEmojis)
    NORVANE_VALUE(bool, isVip, SetIsVip)
    /// Rows of {key, text, isFancy}.
    NORVANE_VALUE(QVariantList, phraseRows, SetPhraseRows)
    NORVANE_VALUE(QStringList, emojis, SetEmojis)
    NORVANE_VALUE(QStringList, vipEmojis, SetVipEmojis)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void Show();
    Q_INVOKABLE void Hide() { SetIsOpen(false); }
    // Changes the section only; it neither opens nor closes the panel.
    Q_INVOKABLE void ShowPhrasesSection() { SetShowsEmojis(false); }
    Q_INVOKABLE void ShowEmojisSection() { SetShowsEmojis(true); }
    Q_INVOKABLE void SelectPhrase(const QString& key);
    Q_INVOKABLE void SelectEmoji(const QString& emojiId);

    // Connected to the hud's phraseReceived; does nothing over the table if the user has no seat,
    // though his own phrase is still counted.
    void ShowPhrase(const QString& phraseId, const QString& userId);
    void ShowEmoji(const QString& emojiId, const QString& userId);

private:
    // Needs model_, so Construct calls it after creating that.
    void InitPhrases();
    // Ignores messages from anybody but the current user.
    void CountMine(const QString& type, const QString& id, const QString& userId) const;

    std::shared_ptr<PhrasesAndEmojisViewModel> model_;
    std::shared_ptr<Domain::Analytics::IFirebaseAnalyticsRepository> analytics_;
};

}  // namespace Norvane::Games::Tessellar
