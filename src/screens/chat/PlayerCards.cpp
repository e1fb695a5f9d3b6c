/*
 * Caches player cards by id: Learn fetches the missing ones in one request, Of reads what is
 * there, and changed_ tells listeners to look again.
 */
#include "screens/chat/PlayerCards.h"

#include "domain/users/IUsersDataRepository.h"

namespace Norvane::UI::Chat {

using Social::SocialElementViewData;

namespace {

constexpr Base::Milliseconds untilNextTry{5000};

}  // namespace

SocialElementViewData PlayerCards::Of(const QString& userId) const
{
    const auto found = cards_.find(userId);
    SocialElementViewData card = found == cards_.end() ? SocialElementViewData() : found->second;
    card.userId = userId;
    return card;
}

Base::Task<> PlayerCards::Learn(std::vector<QString> userIds)
{
    // The empty card claims the id before the request starts, so duplicates and overlapping calls
    // do not ask twice.
    std::erase_if(userIds, [this](const QString& id) { return !cards_.emplace(id, SocialElementViewData()).second; });
    if (userIds.empty())
        co_return;
    try {
        const auto cards = co_await users_->GetUsersDataByIdBulk(userIds);
        for (const auto& card : cards)
            cards_[card.id] = SocialElementViewData::Of(card);
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("some players are unknown: ") + error.Message());
        for (const QString& id : userIds)
            cards_.erase(id);
        // Told only after 5000 ms; a listener that calls Learn again at once would otherwise
        // hammer a failing server.
        nextTry_ = clock_->After(untilNextTry, [this] { changed_.OnNext(); });
        co_return;
    }
    changed_.OnNext();
}

}  // namespace Norvane::UI::Chat
