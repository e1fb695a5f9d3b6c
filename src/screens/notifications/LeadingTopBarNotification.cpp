/*
 * Decides when the house's own banners may lead somewhere, what they say and where they go. The
 * base class watches the current screen and modal and works out canGo from the lists below; the
 * derived classes supply the list, the modal's name and the target. For the ending-soon banner,
 * SetType picks picture, words and list, and its VIP text is kept up to date by a timer and by
 * language changes. Following or closing that banner marks its type as seen.
 */
#include "screens/notifications/LeadingTopBarNotification.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
#include "domain/main/IMetagameNavigator.h"
#include "ui/navigation/InGameScreens.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Notifications {

namespace {

// Where a banner leads nowhere: each asks the player away from other things.
const QStringList withoutCashback = {QStringLiteral("Matchmaking"),      QStringLiteral("Domino"),
                                     QStringLiteral("MatchSummary"),     QStringLiteral("TournamentSummary"),
                                     QStringLiteral("DuelMatchmaking"),  QStringLiteral("Game"),
                                     QStringLiteral("SinglePlayerGame"), QStringLiteral("SinglePlayerDomino"),
                                     QStringLiteral("TournamentDomino"), QStringLiteral("Rematch")};
// The cashback list without Rematch.
const QStringList withoutBoosters = {QStringLiteral("Matchmaking"),      QStringLiteral("Domino"),
                                     QStringLiteral("MatchSummary"),     QStringLiteral("TournamentSummary"),
                                     QStringLiteral("DuelMatchmaking"),  QStringLiteral("Game"),
                                     QStringLiteral("SinglePlayerGame"), QStringLiteral("SinglePlayerDomino"),
                                     QStringLiteral("TournamentDomino")};
// Unlike the other two it has the tutorial screens, but neither Game, SinglePlayerGame nor
// Rematch.
const QStringList withoutStore = {
    QStringLiteral("Matchmaking"),        QStringLiteral("Domino"),       QStringLiteral("TournamentDomino"),
    QStringLiteral("SinglePlayerDomino"), QStringLiteral("MatchSummary"), QStringLiteral("TournamentSummary"),
    QStringLiteral("DuelMatchmaking"),    QStringLiteral("Tutorial"),     QStringLiteral("TutorialPicker")};

}  // namespace

void LeadingTopBarNotification::Construct(Base::Scope& scope)
{
    TopBarNotification::Construct(scope);
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    // Look reads both the screen and the modal, so a change of either has to trigger it.
    Own(navigation_->OnCurrentViewControllerChange().SafeSubscribe([this] { Look(); }));
    Own(navigation_->OnCurrentModalControllerChange().SafeSubscribe([this] { Look(); }));
}

void LeadingTopBarNotification::Look()
{
    // Without a screen it cannot go. On Domino it cannot either, as all three lists have it;
    // elsewhere it can unless its own modal is already open.
    const auto screen = navigation_->CurrentViewController();
    SetCanGo(screen && !ClosedOn().contains(screen->ControllerName()) && !navigation_->IsModalActive(Modal()));
}

// ---- the piggy bank

void CashbackReadyTopBarNotification::Construct(Base::Scope& scope)
{
    LeadingTopBarNotification::Construct(scope);
    SetIsArabic(scope.Resolve<Domain::Localization::ILocalizationService>()->IsArabicLocale());
}

const QStringList& CashbackReadyTopBarNotification::ClosedOn() const { return withoutCashback; }

void CashbackReadyTopBarNotification::Go() { Navigator().GoToCashback().Forget(); }

// ---- what ends

void EndingSoonTopBarNotification::Construct(Base::Scope& scope)
{
    // Comes first because it sets navigation_, which Look and Screens() rely on.
    LeadingTopBarNotification::Construct(scope);
    endings_ = scope.Resolve<Domain::Notifications::EndingSoon>();
    texts_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    // Both subscriptions run for every type; SayVipTimeLeft itself returns at once unless the
    // banner is about VIP.
    Own(texts_->OnLanguageChanged().SafeSubscribe([this] { SayVipTimeLeft(); }));
    Own(scope.Resolve<Base::Clock>()->Every(std::chrono::minutes(1), [this] { SayVipTimeLeft(); }));
}

const QStringList& EndingSoonTopBarNotification::ClosedOn() const
{
    // Depends on type_, whose default is the booster, so there is a valid list even before
    // SetType.
    return type_ == Type::XpBoosterExpire ? withoutBoosters : withoutStore;
}

bool EndingSoonTopBarNotification::IsLowOn(const QString& screen) const { return Navigation::IsInGame(screen); }

void EndingSoonTopBarNotification::SetType(Type type)
{
    // Stored before the calls below, because Look, through ClosedOn, and SayVipTimeLeft both read
    // it.
    type_ = type;
    Look();
    SetHasTimer(type == Type::XpBoosterExpire);
    switch (type) {
    case Type::XpBoosterExpire:
        SetPicture(QStringLiteral("ui/xp-booster"));
        SetWords(QStringLiteral("INBOX/XP_BOOSTER_ABOUT_TO_EXPIRE"));
        break;
    case Type::StampCardExpire:
        SetPicture(QStringLiteral("ui/stamp"));
        SetWords(QStringLiteral("PUSH_NOTIFICATIONS/PURCHASE_STAMPS_EXPIRE/title"));
        break;
    case Type::VipExpire:
        SetPicture(QStringLiteral("icons/crown"));
        SetWords(QStringLiteral("PUSH_NOTIFICATIONS/VIPEXPIRES/message"));
        // Fills in the time at once; otherwise the words would lack it until the next minute or
        // language change.
        SayVipTimeLeft();
        break;
    }
}

void EndingSoonTopBarNotification::SayVipTimeLeft()
{
    if (type_ != Type::VipExpire)
        return;
    const auto left = endings_->VipTimeLeft();
    // Days are folded into hours, and minutes count only when no hour is left. One day and 3 hours
    // gives 27 with the word for hours, 1 hour and 59 minutes gives 1, and 45 minutes gives 45
    // with the word for minutes.
    const int hours = left.days * 24 + left.hours;
    const int count = hours > 0 ? hours : left.minutes;
    const auto& words = texts_->Localizations().TIMERS;
    SetWordsValues({count, hours > 0 ? texts_->WordAfter(count, words.HOUR, words.HOURS)
                                     : texts_->WordAfter(count, words.MINUTE, words.MINUTES)});
}

void EndingSoonTopBarNotification::Go()
{
    using enum Domain::Store::EStoreCategory;
    // With the store already open there is nowhere to lead, and only the closing below remains.
    if (!Screens().IsModalActive(Modal())) {
        Screens().CloseAllModals();
        // Only the booster names a category; the other types open the store tab without one.
        const auto category = type_ == Type::XpBoosterExpire ? std::optional(Boosters) : std::nullopt;
        Navigator().GoToStore(Domain::Store::StoreTabs::Store, category).Forget();
    }
    // Going there counts as having seen it, since Close records that.
    Close();
}

void EndingSoonTopBarNotification::Close()
{
    // Recorded here so that it holds for every way of closing, Go included.
    endings_->SetSeen(type_);
    LeadingTopBarNotification::Close();
}

}  // namespace Norvane::UI::Notifications

#include "moc_LeadingTopBarNotification.cpp"
