/*
 * Turns one topic's raw figures into the text a player reads, and passes his taps on to the chat
 * and navigation services. Changed settings reach ShowAge and ShowNumbers by signal. Such a signal
 * can come before Construct has resolved the services, so both return early then, and Construct
 * calls them once at its end. The age of a young topic is written anew by a timer held in aging_.
 */
#include "screens/chat/GlobalChatTile.h"

#include "base/injection/Scope.h"
#include "domain/chat/IGlobalChatService.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/utils/TimeService.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Chat {

using Domain::Chat::ConversationId;

namespace {

constexpr qint64 minute = 60;
constexpr qint64 hour = 60 * minute;
constexpr qint64 day = 24 * hour;
constexpr std::chrono::seconds betweenLooks{30};

}  // namespace

GlobalChatTile::GlobalChatTile(QQuickItem* parent) : ChatTile(parent)
{
    connect(this, &GlobalChatTile::createdAtChanged, this, &GlobalChatTile::ShowAge);
    connect(this, &GlobalChatTile::likesChanged, this, &GlobalChatTile::ShowNumbers);
    connect(this, &GlobalChatTile::messagesCountChanged, this, &GlobalChatTile::ShowNumbers);
    // With another conversation in the tile, a like under way for the former one must not keep
    // this one marked as busy.
    connect(this, &GlobalChatTile::conversationIdChanged, this, [this] { SetIsLiking(false); });
}

void GlobalChatTile::Construct(Base::Scope& scope)
{
    ChatTile::Construct(scope);
    chat_ = scope.Resolve<Domain::Chat::IGlobalChatService>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    time_ = scope.Resolve<Domain::Utils::TimeService>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    ShowAge();
    ShowNumbers();
}

void GlobalChatTile::ShowNumbers()
{
    if (!localization_)
        return;
    SetLikesText(localization_->GetLocalizedAmount(likes()));
    SetMessagesText(localization_->GetLocalizedAmount(messagesCount()));
}

/// "5 hours ago", as long as it is less than a day.
void GlobalChatTile::ShowAge()
{
    // Whatever run this is, the earlier timer goes first, so that at most one is pending and none
    // writes over a newer age.
    aging_.Dispose();
    // time_ is resolved after localization_, so testing it also covers the use of localization_
    // below.
    if (!time_ || createdAt() == 0)
        return;
    const QDateTime opened = Domain::Utils::TimeService::UnixTimeStampToDateTime(static_cast<double>(createdAt()));
    const qint64 seconds = time_->GetServerTimeS() - opened.toSecsSinceEpoch();
    // From 86400 seconds on the date itself is shown. It does not change with time, so no timer is
    // set.
    if (seconds >= day) {
        SetAge(opened.toString(QStringLiteral("dd/MM HH:mm:ss")));
        return;
    }
    const bool isHours = seconds >= hour;
    // Whole units, rounded down, but at least 1: 7300 seconds give 2 hours, 3599 give 59 minutes,
    // and 20 seconds, or a server time slightly behind, give 1 minute.
    const qint64 number = std::max<qint64>(1, seconds / (isHours ? hour : minute));
    const auto& words = localization_->Localizations().TIMERS;
    const QString unit = isHours ? localization_->WordAfter(number, words.HOUR, words.HOURS)
                                 : localization_->WordAfter(number, words.MINUTE, words.MINUTES);
    const QString ago = localization_->Localizations().GLOBAL_CHAT.AGO;
    SetAge((localization_->IsArabicLocale() ? QStringList{ago, QString::number(number), unit}
                                            : QStringList{QString::number(number), unit, ago})
               .join(u' '));
    aging_ = time_->GetClock()->After(betweenLooks, [this] { ShowAge(); });
}

void GlobalChatTile::OpenConversation()
{
    if (const QString privateChat = QStringLiteral("PrivateChat"); navigation_->IsModalActive(privateChat))
        navigation_->CloseModal(privateChat);
    navigator_->GoToGlobalChat({conversationId()}).Forget();
}

void GlobalChatTile::LikeOrUnlike() { Like().Forget(); }

// The id and the choice between like and unlike are taken before the first suspension, so a later
// change of the tile's settings does not alter the request. A failure is logged and goes no
// further, which lets isLiking fall back either way.
Base::Task<> GlobalChatTile::Like()
{
    SetIsLiking(true);
    const ConversationId id(conversationId());
    try {
        const Base::Task<> change = isLiked() ? chat_->UnlikeConversation(id) : chat_->LikeConversation(id);
        co_await change;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("a topic's like is not taken: ") + error.Message());
    }
    SetIsLiking(false);
}

Base::Task<> GlobalChatTile::Delete(ConversationId id) { return chat_->DeleteConversation(id); }

}  // namespace Norvane::UI::Chat

#include "moc_GlobalChatTile.cpp"
