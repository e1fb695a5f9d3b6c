/*
 * Keeps one speaker's name and picture in step with userId. A changed id and the end of Construct
 * both lead to Follow, which subscribes to the player's own profile or to another user's data and
 * hands what comes to Show. If that stream fails because of a block, ShowCard asks the bulk query
 * instead. Show sets isKnown_, Follow takes it back, and OpenProfile goes nowhere without it.
 */
#include "screens/chat/SpeakerView.h"

#include "base/injection/Scope.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/users/IUsersDataRepository.h"

namespace Norvane::UI::Chat {

using Widgets::Avatar;

namespace {

/// What he changes of himself shows at once.
Avatar::SimpleProfile OwnCard(const Domain::Profile::ProfileModel& me)
{
    auto card = me.ToSimpleProfile();
    card.online = true;
    return card;
}

}  // namespace

SpeakerView::SpeakerView(QQuickItem* parent) : Widget(parent)
{
    connect(this, &SpeakerView::userIdChanged, this, &SpeakerView::Follow);
}

void SpeakerView::Construct(Base::Scope& scope)
{
    users_ = scope.Resolve<Domain::Users::IUsersDataRepository>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    Follow();
}

void SpeakerView::Follow()
{
    // Comes first, even for an empty id, so that news of the former speaker can't land on this
    // one. Before Construct users_ is null and nothing is followed; Construct then calls Follow
    // for an id set earlier.
    following_.Dispose();
    if (!users_ || userId().isEmpty())
        return;
    isKnown_ = false;
    SetUsername({});
    const auto fail = [this, id = userId()](const std::exception_ptr& error) {
        using namespace Domain::Authentication::Exceptions;
        try {
            std::rethrow_exception(error);
        } catch (const MyProfileBlockedException&) {
            ShowCard(id).Forget();
        } catch (const TargetProfileBlockedException&) {
            ShowCard(id).Forget();
        } catch (const Base::Exception& reason) {
            Base::Log::Warning(QStringLiteral("Exception: ") + reason.Message());
        }
    };
    const auto show = [this](const Avatar::SimpleProfile& profile) { Show(profile, !isKnown_); };
    const auto toCard = [](const auto& data) { return data.ToSimpleProfile(); };
    following_ = userId() == user_->UserId()
                     ? user_->Profile().Select(&OwnCard).SafeSubscribe(show)
                     : users_->GetUserDataByIdObservable(userId()).Select(toCard).SafeSubscribe(show, fail);
    // A subscription that delivers at once has already called Show by now, and its picture must
    // not be wiped.
    if (!isKnown_)
        avatar()->SetAvatarImage({}, true);  // the line was another one's before
}

void SpeakerView::Show(const Avatar::SimpleProfile& profile, bool shouldReset)
{
    isKnown_ = true;
    SetUsername(profile.username.currentUsername);
    avatar()->SetData(profile, shouldReset);
}

// The id is taken by value, as the coroutine goes on after its caller has returned.
Base::Task<> SpeakerView::ShowCard(QString id)
{
    const std::vector<QString> ids{id};
    const auto cards = co_await users_->GetUsersDataByIdBulk(ids);
    // The speaker may have changed during the wait, so an answer for an earlier id is dropped.
    if (id == userId() && !cards.empty())
        Show(cards.front(), true);
}

void SpeakerView::OpenProfile()
{
    if (!isKnown_)
        return;
    if (userId() == user_->UserId())
        navigator_->GoToMyProfile(userId()).Forget();
    else
        navigator_->GoToOthersProfile(userId()).Forget();
}

}  // namespace Norvane::UI::Chat

#include "moc_SpeakerView.cpp"
