#pragma once

#include "domain/chat/GlobalConversation.h"
#include "domain/services/notification/PopupKinds.h"
#include "screens/chat/MessageCarouselView.h"
#include "screens/chat/PlayerCards.h"

namespace Norvane::Domain::Chat {
class IGlobalChatService;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}

namespace Norvane::UI::Chat {

/// The messages of a topic. One button leads to its very first message and back to the newest one.
/// `GlobalChatMessageCarousel` draws it.
class GlobalChatMessageCarouselView : public MessageCarouselView {
    Q_OBJECT
    /// Where the button leads next.
    NORVANE_VALUE(bool, scrollToTop, SetScrollToTop)
    NORVANE_VALUE(bool, isScrolling, SetIsScrolling)

public:
    using MessageCarouselView::MessageCarouselView;

    void Construct(Base::Scope& scope) override;

    /// The topic with its messages.
    void Init(const Domain::Chat::GlobalConversationCell& topic);
    /// Whether what is being said follows here; a list that begins at the topic's first message may not be that far.
    bool HoldsNewest() const { return HoldsEnd(SortType::Descending); }
    /// What has been seen is no news any more.
    void ReadLastMessage();

    Q_INVOKABLE void OnScrollToTopBottomButtonClicked();
    void ScrollToBottom() override;

    void Resend(int row) override;
    void Delete(int row) override;
    void Report(int row) override;
    void Kick(int row) override;

protected:
    void updatePolish() override { DescribeAnew(); }
    Base::Task<bool> LoadMoreMessages(SortType sortType) override;
    MessageRow Describe(const Domain::Chat::Message& message) override;

private:
    using ConfirmationType = Domain::Services::NotificationService::ConfirmationType;

    void OnConversationUpdated(const Domain::Chat::GlobalConversation& topic);
    void OnScrolled();
    /// Moves to an end of the topic, which may have to be loaded.
    Base::Task<> Jump(SortType sortType);
    bool HoldsEnd(SortType sortType) const;
    void Ask(ConfirmationType question, std::function<Base::Task<>()> work);
    Base::Task<> Try(std::function<Base::Task<>()> work);
    Base::Task<> SendReport(Domain::Chat::Message message);
    /// The name is filled in when it is known.
    QString KickNotice(const QString& userId);

    std::shared_ptr<Domain::Chat::IGlobalChatService> chat_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<PlayerCards> cards_;  ///< of those who have been kicked
    Domain::Chat::GlobalConversationCell topic_;
    std::vector<QString> kicked_;
    Base::Disposable following_;
};

}  // namespace Norvane::UI::Chat
