/*
 * Takes the lines a player writes, checks them against the channel's filtered words and sends them
 * into a topic, opening one first if there is none. Submit is the way in: conversationId_ decides
 * between sending and creating, and opening_ collects whatever is written while the creation is
 * under way. Once the id has come, listeners are told and the collected lines follow. Construct
 * also keeps lack_ up to date, which bars the input and selects the explanation shown.
 */
#include "screens/chat/GlobalChatInputView.h"

#include "base/injection/Scope.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/chat/IGlobalChatService.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/config/IConfigRepository.h"
#include "domain/persistentdata/ChatsPersistentRepository.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/VipUtil.h"

#include <QRegularExpression>

#include <algorithm>

namespace Norvane::UI::Chat {

using namespace Domain::Services::NotificationService;
using Domain::Authentication::Exceptions::MutedException;
using Domain::Communication::Exceptions::CooldownException;

namespace {

/// As a word of its own, however it is written.
bool ContainsBadWord(const QString& message, const QString& badWord)
{
    // The escape makes signs such as a dot in badWord stand for themselves, and the word
    // boundaries keep the match to whole words: "cat" is found in "The CAT!" but not in
    // "concatenate". With Unicode properties, letters beyond ASCII count as part of a word too.
    const QRegularExpression word(
        QStringLiteral("\\b%1\\b").arg(QRegularExpression::escape(badWord)),
        QRegularExpression::CaseInsensitiveOption | QRegularExpression::UseUnicodePropertiesOption);
    return word.match(message).hasMatch();
}

}  // namespace

void GlobalChatInputView::Construct(Base::Scope& scope)
{
    ChatInputView::Construct(scope);
    chat_ = scope.Resolve<Domain::Chat::IGlobalChatService>();
    analytics_ = scope.Resolve<Domain::Analytics::IFirebaseAnalyticsRepository>();
    config_ = scope.Resolve<Domain::Config::IConfigRepository>();
    chats_ = scope.Resolve<Domain::PersistentData::ChatsPersistentRepository>();
    notifications_ = scope.Resolve<INotificationService>();
    vip_ = scope.Resolve<Domain::Utils::VipUtil>();
    const auto user = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    Own(Base::CombineLatest(user->Permissions(), user->Profile()).SafeSubscribe([this](const auto& latest) {
        const auto& [permissions, profile] = latest;
        const auto& requirements = permissions.globalChat.actions.send.requirements;
        const bool needsVip = std::any_of(requirements.membership.begin(), requirements.membership.end(),
                                          [](const auto& membership) { return membership.id == u"vip"; });
        // A missing level requirement counts as 0. With 10 required, a player at level 5 lacks the
        // level and one at 10 doesn't.
        lack_ = {profile.level < requirements.level.value_or(0), needsVip && !vip_->IsVip(profile.vip)};
        SetInteractable(!lack_.level && !lack_.vip);
    }));
}

void GlobalChatInputView::ExplainRequirements()
{
    notifications_->ShowToast(lack_.level && lack_.vip ? ToastType::GlobalChatSendingMessageVipAndLevel
                              : lack_.level            ? ToastType::GlobalChatSendingMessageLevel
                                                       : ToastType::GlobalChatSendingMessageVip,
                              ToastClass::Warning);
}

bool GlobalChatInputView::DoesMessagePassFilteredWords(const QString& message) const
{
    // A channel without a list of its own lets every message through.
    const auto* words = config_->Social().chat.filteredWords.Find(chats_->Data().Channel.Value());
    return !words || std::none_of(words->begin(), words->end(),
                                  [&message](const QString& word) { return ContainsBadWord(message, word); });
}

Base::Task<> GlobalChatInputView::Submit(QString message)
{
    if (!DoesMessagePassFilteredWords(message)) {
        textInput()->DeactivateInputField();
        ShowError(ToastType::Error);
        return Base::CompletedTask();
    }
    if (conversationId_)
        return SendTextMessage(message);
    // Only the line that finds opening_ empty starts the creation. If "a", "b" and "c" come before
    // the id does, "a" creates the topic while "b" and "c" wait here for CreateNewConversation to
    // send them.
    opening_.push_back(message);
    return opening_.size() == 1 ? CreateNewConversation(message) : Base::CompletedTask();
}

Base::Task<> GlobalChatInputView::SendTextMessage(QString message)
{
    std::optional<ToastType> failure;
    try {
        co_await chat_->SendTextMessage(*conversationId_, message);
        analytics_->SendEvent(QStringLiteral("globalChatMessageSent"));
        PlayEffect(QStringLiteral("chats_message_sent"));
    } catch (const Base::ApplicationException& error) {  // the message itself shows it
        Base::Log::Warning(QStringLiteral("ApplicationException In GlobalChatInputView While Sending A Message") +
                           error.Message());
    } catch (const MutedException&) {
        failure = ToastType::Muted;
    } catch (const Base::Exception&) {
        failure = ToastType::Error;
    }
    if (failure)
        ShowError(*failure);
}

Base::Task<> GlobalChatInputView::CreateNewConversation(QString message)
{
    std::optional<ToastType> failure;
    try {
        // If this throws, conversationId_ isn't assigned, and the next line submitted tries to
        // open a topic again.
        conversationId_ = co_await chat_->CreateNewConversation(message);
    } catch (const MutedException&) {
        failure = ToastType::Muted;
    } catch (const CooldownException&) {
        failure = ToastType::GlobalChatCreateConversationCooldown;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("no new topic: ") + error.Message());
        failure = ToastType::Error;
    }
    // Emptied on failure as well: with a line left in it, the next Submit would see a size above 1
    // and never create a topic.
    const std::vector<QString> lines = std::exchange(opening_, {});
    if (failure) {
        // What he has written is his to send again.
        const QStringList all(lines.begin(), lines.end());
        // Waiting lines "a" and "b" and a field that already holds "c" give "a b c". With an empty
        // field the join ends in a space, which trimmed() takes off.
        textInput()->SetText((all + QStringList(textInput()->text())).join(u' ').trimmed());
        ShowError(*failure);
        co_return;
    }
    analytics_->SendEvent(QStringLiteral("globalChatCreated"));
    PlayEffect(QStringLiteral("chats_message_sent"));
    newConversation_.OnNext(*conversationId_);
    // lines[0] is the message the topic was created with, so sending starts at 1.
    for (std::size_t i = 1; i < lines.size(); ++i)
        SendTextMessage(lines[i]).Forget();  // at once: what he writes next comes after them
}

void GlobalChatInputView::ShowError(ToastType type) const { notifications_->ShowToast(type, ToastClass::Error); }

}  // namespace Norvane::UI::Chat

#include "moc_GlobalChatInputView.cpp"
