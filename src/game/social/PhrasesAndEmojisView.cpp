/*
 * Fills the panel with phrases and emojis, sends what the player picks and shows what anybody at
 * the table says. The two directions are separate: SelectPhrase and SelectEmoji only hand the pick
 * to the model and close the panel, while ShowPhrase and ShowEmoji run on the hud's signals and
 * draw over the speaker's avatar. Avatars are looked up afresh for each message, so changes at the
 * table need no bookkeeping here.
 */
#include "game/social/PhrasesAndEmojisView.h"

#include "base/injection/Scope.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/utils/VipUtil.h"
#include "game/social/SocialPictures.h"
#include "game/social/TableAvatars.h"

namespace Norvane::Games::Tessellar {

namespace {

// InitPhrases names the three rows one by one when it publishes them, so a change here needs one
// there too.
constexpr int PHRASES_ROWS = 3;

bool IsFancy(const QString& phraseId) { return phraseId == u"MESSAGE_22" || phraseId == u"MESSAGE_23"; }

}  // namespace

// The hud must be set before this runs, because its signals are connected here.
void PhrasesAndEmojisView::Construct(Base::Scope& scope)
{
    model_ = scope.Instantiate<PhrasesAndEmojisViewModel>();
    analytics_ = scope.Resolve<Domain::Analytics::IFirebaseAnalyticsRepository>();
    Own(scope.Resolve<Domain::Membership::IMembershipRepository>()->GetMembership().SafeSubscribe(
        [this, util = scope.Resolve<Domain::Utils::VipUtil>()](const Domain::Membership::Membership& membership) {
            SetIsVip(util->IsVip(membership));
        }));
    InitPhrases();
    SetEmojis(SocialPictures::Emojis());
    SetVipEmojis(SocialPictures::VipEmojis());
    connect(hud(), &GameUI::phraseReceived, this, &PhrasesAndEmojisView::ShowPhrase);
    connect(hud(), &GameUI::emojiReceived, this, &PhrasesAndEmojisView::ShowEmoji);
    connect(hud(), &GameUI::phrasesAndEmojisHidden, this, &PhrasesAndEmojisView::Hide);
}

void PhrasesAndEmojisView::InitPhrases()
{
    const auto& phrases = model_->Phrases();
    const double perRow = static_cast<double>(phrases.size()) / PHRASES_ROWS;
    // Rounded to the nearest whole: 23 phrases give 7.67, so 8 and rows of 8, 8 and 7; 22 give
    // 7.33, so 7, and the phrase with index 21 is left over (21 / 7 = 3).
    const auto length = static_cast<std::size_t>(std::nearbyint(perRow));
    std::array<QVariantList, PHRASES_ROWS> rows;
    for (std::size_t i = 0; i < phrases.size(); ++i) {
        // One that is left over joins the first row.
        const bool isLeftOver = length == 0 || i / length >= rows.size();
        const auto& [key, text] = phrases.at(i);
        rows[isLeftOver ? 0 : i / length].append(QVariantMap{{QStringLiteral("key"), key},
                                                             {QStringLiteral("text"), text},
                                                             {QStringLiteral("isFancy"), IsFancy(key) && !isLeftOver}});
    }
    SetPhraseRows({rows[0], rows[1], rows[2]});
}

void PhrasesAndEmojisView::Show()
{
    // Chosen before opening, so that the panel does not come up with the emojis from last time.
    ShowPhrasesSection();
    SetIsOpen(true);
}

void PhrasesAndEmojisView::SelectPhrase(const QString& key)
{
    // Hide clears isOpen, so a second tap while the panel is closing sends nothing.
    if (!isOpen())
        return;
    model_->SelectPhrase(key, false);
    Hide();
}

void PhrasesAndEmojisView::SelectEmoji(const QString& emojiId)
{
    // A VIP emoji is refused without a word for others, and the panel stays open.
    if (!isOpen() || (vipEmojis().contains(emojiId) && !isVip()))
        return;
    model_->SelectEmoji(emojiId);
    Hide();
}

// Counts a message when it comes in, not when it is picked. The callers do this before they look
// for the avatar, so it counts even if none is found.
void PhrasesAndEmojisView::CountMine(const QString& type, const QString& id, const QString& userId) const
{
    if (userId == model_->GetCurrentUserId())
        analytics_->SendEvent(QStringLiteral("in_match_message"),
                              {{QStringLiteral("type"), type}, {QStringLiteral("id"), id}});
}

void PhrasesAndEmojisView::ShowPhrase(const QString& phraseId, const QString& userId)
{
    CountMine(QStringLiteral("phrase"), phraseId, userId);
    InGameAvatar* speaker = TableAvatars(avatars()).Of(userId);
    if (!speaker)
        return;
    const QString text = model_->GetSpecificPhrase(phraseId);
    // A phrase without a text here is replaced by the first one of the catalogue, in plain style.
    if (text.isEmpty())
        speaker->ShowPhrase(model_->GetFirstPhrase(), false, false);
    else
        speaker->ShowPhrase(text, IsFancy(phraseId), false);
}

void PhrasesAndEmojisView::ShowEmoji(const QString& emojiId, const QString& userId)
{
    CountMine(QStringLiteral("emoji"), emojiId, userId);
    InGameAvatar* speaker = TableAvatars(avatars()).Of(userId);
    // The id comes in with a message, so one that is in neither list is dropped.
    if (speaker && (emojis().contains(emojiId) || vipEmojis().contains(emojiId)))
        speaker->ShowEmoji(emojiId);
}

}  // namespace Norvane::Games::Tessellar

#include "moc_PhrasesAndEmojisView.cpp"
