#pragma once

#include "domain/chat/GlobalConversation.h"
#include "domain/profile/ProfileChat.h"
#include "screens/chat/GlobalChatInputView.h"
#include "screens/chat/GlobalChatMessageCarouselView.h"
#include "ui/navigation/View.h"
#include "ui/widgets/timer/FormattedCountDownTimer.h"

namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Chat {

/// One topic of the global chat. Opened without one, it turns into that of the topic which the player begins there.
/// `GlobalChat` draws it.
class GlobalChatView : public Navigation::View {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Chat::GlobalChatMessageCarouselView*, messageCarouselView, SetMessageCarouselView)
    NORVANE_SETTING(Norvane::UI::Chat::GlobalChatInputView*, inputView, SetInputView)
    NORVANE_SETTING(Norvane::UI::Widgets::FormattedCountDownTimer*, mutedTimer, SetMutedTimer)
    /// The player is to begin it here.
    NORVANE_VALUE(bool, isNew, SetIsNew)
    /// What the topic is about.
    NORVANE_VALUE(QString, subject, SetSubject)
    /// Stands where the player would write, and says why he may not: a key path, or nothing.
    NORVANE_VALUE(QString, notice, SetNotice)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;
    void Leave() override { messageCarouselView()->ReadLastMessage(); }

    /// To the list of topics.
    Q_INVOKABLE void GoBack();
    /// Out of the chats.
    Q_INVOKABLE void LeaveChats();

private:
    void Open(const Domain::Chat::ConversationId& id);
    Base::Task<> GetGlobalConversation();
    /// Asks for what was said while the connection was lost, until it is there.
    Base::Task<> CatchUp();
    void OnConversationUpdated(const Domain::Chat::GlobalConversation& topic);
    void ShowWhetherHeMayWrite();
    bool IsMuted() const;

    std::shared_ptr<Domain::Chat::IGlobalChatService> chat_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Domain::Analytics::IFirebaseAnalyticsRepository> analytics_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Utils::TimeService> time_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    QString payload_;
    std::optional<Domain::Chat::ConversationId> id_;
    Domain::Chat::GlobalConversationCell topic_;
    bool hasMessages_ = false;
    int connection_ = 0;
    Domain::Profile::GlobalFeedMuted muted_;
    bool isSendingMessagesDisabled_ = false;
};

}  // namespace Norvane::UI::Chat
