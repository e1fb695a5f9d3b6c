#pragma once

#include "domain/chat/PrivateConversation.h"
#include "screens/chat/MessageCarouselView.h"

namespace Norvane::Domain::Chat {
class IPrivateChatService;
}

namespace Norvane::UI::Chat {

/// The messages of a private conversation. `PrivateChatMessageCarousel` draws it.
class PrivateChatMessageCarouselView : public MessageCarouselView {
    Q_OBJECT

public:
    using MessageCarouselView::MessageCarouselView;

    void Construct(Base::Scope& scope) override;

    void Init(const Domain::Chat::PrivateConversationCell& conversation);
    /// What has been seen is no news any more.
    void ReadLastMessage();

    void Resend(int row) override;
    void Delete(int row) override;

protected:
    Base::Task<bool> LoadMoreMessages(SortType sortType) override;
    MessageRow Describe(const Domain::Chat::Message& message) override;
    bool IsFromHouse(const Domain::Chat::Message& message) const override;

private:
    std::shared_ptr<Domain::Chat::IPrivateChatService> chat_;
    Domain::Chat::PrivateConversationCell conversation_;
};

}  // namespace Norvane::UI::Chat
