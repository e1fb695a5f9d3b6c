/*
 * Fetches other players' data and keeps one entry per id, so that callers share both a request
 * under way and a recent answer. Ask chooses between the stored task and a new Fetch, which notes
 * the time and publishes the data in the entry. Follow joins Ask with the entry's data, so its
 * observers also get what later fetches bring. The bulk query neither reads nor fills the entries.
 */
#include "application/users/UsersDataRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "base/reactive/After.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/social/models/FriendProfileModel.h"
#include "domain/utils/TimeService.h"

namespace Norvane::Application::Users {

using Domain::GameSetup::Player::SimpleProfile;
using Domain::Social::Models::FriendProfileModel;
using Domain::Users::UserByIdDataResponse;

namespace {

constexpr qint64 keptSeconds = 15 * 60;

struct BulkRequest {
    std::vector<QString> userIds;
    NORVANE_RECORD(BulkRequest, userIds)
};

}  // namespace

UsersDataRepository::UsersDataRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                                         std::shared_ptr<Domain::Utils::TimeService> timeService)
    : repository_(std::move(repository)), timeService_(std::move(timeService))
{
}

// The map first creates a null pointer for an unknown id, which is filled here through the
// reference; callers never get null.
UsersDataRepository::EntryPtr UsersDataRepository::EntryOf(const QString& id)
{
    EntryPtr& entry = entries_[Domain::Core::UserId(id)];
    if (!entry)
        entry = std::make_shared<Entry>();
    return entry;
}

UsersDataRepository::Answer UsersDataRepository::Ask(const QString& id, bool isForced)
{
    const EntryPtr entry = EntryOf(id);
    // Checked apart from the age, since answeredAt still belongs to the previous answer while a
    // new one is awaited. Even a forced call joins a request under way.
    const bool isUnderWay = entry->answer && !entry->answer->IsCompleted();
    // The limit is inclusive: an answer from second 1000 still serves at 1900, and at 1901 it is
    // fetched anew.
    const bool isFresh = entry->answer && timeService_->GetServerTimeS() - entry->answeredAt <= keptSeconds;
    if (!isUnderWay && (isForced || !isFresh))
        entry->answer = Fetch(id, entry);
    return *entry->answer;
}

Base::Observable<UserByIdDataResponse> UsersDataRepository::Follow(const QString& id, bool isForced)
{
    const auto records = EntryOf(id)->data.AsObservable().WhereNonNull();
    return Base::After(Ask(id, isForced), records.Select([](const auto& record) { return *record; }));
}

// Takes both by value, because the coroutine outlives the caller's references; its own pointer
// keeps the entry alive across the await.
UsersDataRepository::Answer UsersDataRepository::Fetch(QString id, EntryPtr entry)
{
    std::exception_ptr failure;
    bool isRefusal = false;
    UserByIdDataResponse data;
    try {
        data = co_await repository_->Get<UserByIdDataResponse>(QStringLiteral("/users/") + BestHttp::Escape(id));
    } catch (const Domain::Authentication::Exceptions::MyProfileBlockedException&) {
        failure = std::current_exception();
        isRefusal = true;
    } catch (const Domain::Authentication::Exceptions::TargetProfileBlockedException&) {
        failure = std::current_exception();
        isRefusal = true;
    } catch (const Base::Exception&) {
        failure = std::current_exception();
    }
    // A refusal because of a block is an answer too and is kept for 15 minutes like data. After
    // another failure the 0 makes the entry stale, so the next call asks again.
    entry->answeredAt = failure && !isRefusal ? 0 : timeService_->GetServerTimeS();
    // Leaves the data of an earlier success in place; the failure reaches those who await the
    // task.
    if (failure)
        std::rethrow_exception(failure);
    entry->data.SetValueAndForceNotify(data);
    co_return data;
}

Base::Task<std::vector<SimpleProfile>> UsersDataRepository::GetUsersDataByIdBulk(std::vector<QString> userIds)
{
    std::vector<SimpleProfile> cards;
    if (userIds.empty())
        co_return cards;
    const BulkRequest request{userIds};
    const auto users = co_await repository_->PostRawData<std::vector<FriendProfileModel>>(
        QStringLiteral("/users/profiles/online"), {}, request);
    // The cards follow the server's list, not userIds: an id that the server leaves out has no
    // card, so don't match them by position.
    for (const FriendProfileModel& user : users)
        cards.push_back(user.ToSimpleProfile());
    co_return cards;
}

// Drops the answer alone, so the next Ask fetches. The last data stay in the entry for its
// observers.
void UsersDataRepository::ForgetUser(const QString& id) { EntryOf(id)->answer.reset(); }

}  // namespace Norvane::Application::Users
