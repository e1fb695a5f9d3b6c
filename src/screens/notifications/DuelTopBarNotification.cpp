/*
 * Fills the banner of a duel invitation, lets it call for attention while it is up, and carries
 * the player's answer to DuelAcceptance. SetInvitation has to come before an answer, since Accept
 * and Decline both send the stored invitation. Accepting runs in three stages: AcceptInvite locks
 * the banner, Try turns whatever the attempt throws into an Outcome, and React turns that Outcome
 * into a toast, a screen or the end of the banner. The button state is shared by both answers, so
 * once one is under way the other is ignored.
 */
#include "screens/notifications/DuelTopBarNotification.h"

#include "base/exceptions/ConnectionExceptions.h"
#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/gamesetup/room/RoomExceptions.h"
#include "domain/gamesetup/statemachine/StateMachineExceptions.h"
#include "domain/generic/GenericExceptions.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/matchmaking/CmdStatusExceptions.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/match/DominoRepository.h"
#include "screens/notifications/DuelAcceptance.h"
#include "ui/audio/AudioService.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Notifications {

using namespace std::chrono_literals;
using namespace Domain::Services::NotificationService;

namespace {

// Time between two runs of Call() while the banner is up.
constexpr Base::Milliseconds callInterval = 5s;
// How long the buttons stay off after an Unsupported outcome before the player may try again.
constexpr Base::Milliseconds patience = 3s;

}  // namespace

void DuelTopBarNotification::Construct(Base::Scope& scope)
{
    TopBarNotification::Construct(scope);
    acceptance_ = scope.Resolve<DuelAcceptance>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    notifications_ = scope.Resolve<INotificationService>();
    analytics_ = scope.Resolve<Domain::Analytics::IFirebaseAnalyticsRepository>();
    texts_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    lastMatch_ = scope.Resolve<Games::Match::DominoRepository>();
    audio_ = scope.Resolve<Audio::AudioService>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    clock_ = scope.Resolve<Base::Clock>();
    // Skip(1) drops the first value of the stream, so MakeWay runs from the second one on.
    Own(navigation_->OnCurrentModalControllerChange().Skip(1).SafeSubscribe([this] { MakeWay(); }));
}

void DuelTopBarNotification::SetInvitation(const Invitation& invitation, qint64 arrivedAt)
{
    invitation_ = invitation;
    arrivedAt_ = arrivedAt;
    SetSender(invitation.profile.username);
    avatar()->SetData(invitation.profile.ToSimpleProfile());
    // Without a loaded profile the player's own avatar is left as it is.
    if (const auto me = user_->Profile().Latest())
        myAvatar()->SetData(me->ToSimpleProfile());
    const auto& texts = texts_->Localizations();
    using Domain::GameSettings::GameModeEnum;
    // Every mode other than Block and Draw is labelled ALL_FIVES, so a new mode needs its own case
    // here.
    SetGameMode(invitation.gameMode == GameModeEnum::Block  ? texts.BLOCK
                : invitation.gameMode == GameModeEnum::Draw ? texts.DRAW
                                                            : texts.ALL_FIVES);
    SetBet(texts_->GetLocalizedAmount(invitation.bet));
}

void DuelTopBarNotification::Show()
{
    // The first call is made at once and the timer makes the rest: calls is 1 at the start, 2
    // after five seconds, 3 after ten.
    Call();
    Own(clock_->Every(callInterval, [this] { Call(); }));
    TopBarNotification::Show();
}

void DuelTopBarNotification::Call()
{
    // The count grows even when no sound is played. The first call is always heard, later ones
    // only while IsGameInFront() holds.
    SetCalls(calls() + 1);
    if (calls() == 1 || IsGameInFront())
        audio_->PlayEffect(QStringLiteral("duelTopBar_idle"));
}

void DuelTopBarNotification::MakeWay()
{
    // Worked out anew at each change, so another modal, or none at all, ends the standing aside.
    const auto modal = navigation_->CurrentModalController();
    SetIsAside(modal && modal->ControllerName() == u"NotEnoughCoinsView");
}

bool DuelTopBarNotification::IsWithinReach() const
{
    // Standing aside or accepting rules out reach before the base class is asked.
    return !isAside() && !isAccepting_ && TopBarNotification::IsWithinReach();
}

void DuelTopBarNotification::NavigateToProfile() { Navigator().GoToOthersProfile(invitation_.profile.id).Forget(); }
void DuelTopBarNotification::NavigateToMyProfile() { Navigator().GoToMyProfile(user_->UserId()).Forget(); }

bool DuelTopBarNotification::IsAtTable() const
{
    // Without a current screen the answer is no.
    const auto screen = navigation_->CurrentViewController();
    return screen && screen->ControllerName() == u"Domino";
}

void DuelTopBarNotification::Report(const QString& event, const char* parameter) const
{
    // The parameter's name carries the information; its value is true each time.
    analytics_->SendEvent(event, {{QString::fromLatin1(parameter), true}});
}

// ---- yes

void DuelTopBarNotification::Accept()
{
    // AcceptInvite turns the buttons off before it first waits, so a second tap ends here.
    if (areButtonsOn())
        AcceptInvite().Forget();
}

Base::Task<> DuelTopBarNotification::AcceptInvite()
{
    isAccepting_ = true;
    // Clears the flag on every way out, also when Try throws again.
    const Base::Finally end(*this, [this] { isAccepting_ = false; });
    EnableButtons(false);
    const QString event = QStringLiteral("duelAccepted");
    // Read before the attempt, because accepting may take the player to another screen; the
    // comparison after React needs the old state.
    const bool wasInMatch = IsAtTable();
    if (!wasInMatch)
        Report(event, "outside_match");
    *lastMatch_ = {};
    const Outcome outcome = co_await Try();
    co_await React(outcome);
    // Reported only after React, when the screen shows whether he has left the table. A Broken
    // outcome is not reported.
    if (wasInMatch && outcome != Outcome::Broken)
        Report(event, IsAtTable() ? "in_match_not_leaving" : "in_match_leaving");
}

Base::Task<DuelTopBarNotification::Outcome> DuelTopBarNotification::Try()
{
    using namespace Domain::GameSetup;
    // Handlers are tried from top to bottom, so the general Base::Exception has to stay last or it
    // would swallow any type derived from it that is listed below.
    try {
        co_await acceptance_->AcceptInvite(invitation_);
        co_return Outcome::Accepted;
    } catch (const Base::TaskAbandonedException&) {
        // If DuelAcceptance itself is no longer alive there is nothing to react to, and the
        // exception goes on to the caller.
        if (!acceptance_->IsAlive())
            throw;
        co_return Outcome::Gone;  // the room has ended while he was entering it
    } catch (const StateMachine::NotImplementedInStateException&) {
        co_return Outcome::Unsupported;
    } catch (const Domain::Generic::NotEnoughCoinsException& poor) {
        // Outcome has no room for a number, so the sum travels to React in this member.
        missingCoins_ = poor.CoinsNeeded;
        co_return Outcome::NoCoins;
    } catch (const Room::RoomConnectionRejectedException&) {
        co_return Outcome::Gone;
    } catch (const Room::RoomDestroyedException&) {
        co_return Outcome::Gone;
    } catch (const Domain::Matchmaking::CmdStatusException&) {
        co_return Outcome::Gone;
    } catch (const Base::TimeoutException&) {
        co_return Outcome::Failed;
    } catch (const Domain::Generic::ConfirmationDeclinedException&) {
        co_return Outcome::Refused;
    } catch (const Base::Exception& error) {
        Base::Log::Exception(error);
        co_return Outcome::Broken;
    }
}

Base::Task<> DuelTopBarNotification::React(Outcome outcome)
{
    // Cases that co_return keep the banner open with its buttons on again; cases that break go on
    // to Hide().
    switch (outcome) {
    case Outcome::Accepted: break;
    case Outcome::Refused: EnableButtons(true); co_return;
    case Outcome::Unsupported:
        co_await clock_->Delay(patience);
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
        EnableButtons(true);
        co_return;
    case Outcome::NoCoins:
        // The buttons come back only once this navigation task has finished.
        co_await Navigator().GoToNotEnoughCoinsView(missingCoins_);
        EnableButtons(true);
        co_return;
    case Outcome::Failed:
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
        EnableButtons(true);
        co_return;
    case Outcome::Gone:
        // The invitation is dropped in every Gone case, while the toast depends on whether a duel
        // with the same player is on.
        acceptance_->ForgetInvitation();
        // Both have asked: the one who has said yes first is on his way into the other one's duel.
        if (!acceptance_->IsInDuelWith(invitation_.profile.id))
            notifications_->ShowToast(ToastType::DuelCanceled, ToastClass::Error);
        break;
    case Outcome::Broken: notifications_->ShowToast(ToastType::Error, ToastClass::Error); break;
    }
    Hide();
}

// ---- no

void DuelTopBarNotification::Decline()
{
    // Close() leads here too, so closing does nothing while the buttons are off, for instance
    // during an acceptance.
    if (!areButtonsOn())
        return;
    Work();
    Report(QStringLiteral("duelDeclined"), IsAtTable() ? "in_match" : "outside_match");
    // The answer is not awaited: subscribers are told and the banner hides without knowing how the
    // request ends.
    acceptance_->DeclineInvite(invitation_).Forget();
    onInviteDeclined_.OnNext(invitation_);
    Hide();
}

}  // namespace Norvane::UI::Notifications

#include "moc_DuelTopBarNotification.cpp"
