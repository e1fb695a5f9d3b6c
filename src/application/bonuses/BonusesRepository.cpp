#include "application/bonuses/BonusesRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "application/bonuses/ClaimRequest.h"
#include "domain/persistentdata/WatchedFilmsPersistentRepository.h"
#include "domain/socketservice/Connected.h"
#include "domain/socketservice/ServerEvents.h"
#include "domain/socketservice/SocketRecords.h"

#include <algorithm>

namespace Norvane::Application::Bonuses {

using namespace Domain::Bonuses;

namespace {

/// The server fills the offer up a little after its time.
constexpr qint64 refillDelay = 60;

template <class T>
Base::Observable<T> Present(const Base::ReactiveProperty<std::optional<T>>& property)
{
    return property.AsObservable().WhereNonNull().Select([](const std::optional<T>& value) { return *value; });
}

}  // namespace

BonusesRepository::BonusesRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                                     std::shared_ptr<Domain::SocketService::ISocketService> socketService,
                                     std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                                     std::shared_ptr<Domain::PersistentData::WatchedFilmsPersistentRepository> films,
                                     std::shared_ptr<Domain::Utils::TimeService> time)
    : repository_(std::move(repository)),
      socketService_(std::move(socketService)),
      user_(std::move(user)),
      films_(std::move(films)),
      shopChipsRenewal_(std::move(time), [this] { GetBonuses().Forget(); })
{
    Own(user_->Bonuses().SafeSubscribe([this](const BonusDto& all) { Merge(all); }));
}

Base::Observable<BonusDto> BonusesRepository::Bonuses() const { return Present(bonuses_); }
Base::Observable<VideoShopChips> BonusesRepository::ShopChips() const { return Present(shopChips_); }
Base::Observable<BonusDto> BonusesRepository::News() const { return Bonuses().Take(1).Concat(news_); }

Base::Task<> BonusesRepository::SubscribeForSocketEvents()
{
    const auto root = socketService_->CreateNamespace(QStringLiteral("/"), 30000, true);
    co_await root->Initialized();
    events_ = Domain::SocketService::On<BonusDto>(
        *root, Base::EnumUtils::EnumToString(Domain::SocketService::ServerEvents::BonusesUpdated),
        [this](const BonusDto& update) {
            ++changes_;
            Merge(update);
        });
    if (!std::exchange(hasClaimedForFilms_, true))
        ClaimForWatchedFilms().Forget();
}

void BonusesRepository::Merge(const BonusDto& update)
{
    BonusDto merged = bonuses_.Value().value_or(BonusDto());
    BonusDto::VisitMembers([&](const char*, auto member) {
        if (!(update.*member).IsNull())
            merged.*member = update.*member;
    });
    if (!update.videoShopChips.IsNull())
        SetShopChips(update.videoShopChips);
    news_.OnNext(update);  // before the whole: whoever waits for that hears it there
    bonuses_.SetValueAndForceNotify(merged);
}

void BonusesRepository::SetShopChips(const Base::JsonValue& json)
{
    try {
        const auto offer = Base::FromJson<VideoShopChips>(json);
        const bool isUsedUp = offer.isActive && json.Get().contains("requirements") && offer.requirements.limit == 0;
        shopChipsRenewal_.At(isUsedUp ? offer.requirements.timeToNextBonus + refillDelay : 0);
        shopChips_.SetValueAndForceNotify(offer);
    } catch (const Base::Exception& error) {
        Base::Log::Exception(error);
    }
}

template <class Answer>
Base::Task<Answer> BonusesRepository::Ask(QString endPoint)
{
    Answer answer;
    int knownChanges = -1;
    for (int attempt = 0; attempt < 2 && knownChanges != changes_; ++attempt) {
        knownChanges = changes_;
        answer = co_await repository_->Get<Answer>(endPoint);
    }
    co_return answer;
}

Base::Task<BonusDto> BonusesRepository::GetBonuses()
{
    const auto bonuses = co_await Ask<BonusDto>(QStringLiteral("/bonus/bonuses"));
    Merge(bonuses);
    co_return bonuses;
}

Base::Task<> BonusesRepository::LookAgain()
{
    try {
        co_await GetBonuses();
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("how the bonuses stand is unknown: ") + error.Message());
    }
}

Base::Task<Base::JsonValue> BonusesRepository::Fetch(QString endPoint)
{
    return Ask<Base::JsonValue>(std::move(endPoint));
}

Base::Task<> BonusesRepository::Connected() { return Domain::SocketService::Connected(socketService_); }

Base::Task<> BonusesRepository::ConnectedAfterFilm(QString what)
{
    auto unclaimed = films_->Data().Unclaimed.Value();
    unclaimed.push_back(what);
    films_->Data().Unclaimed = unclaimed;
    std::exception_ptr failure;
    try {
        co_await Connected();
    } catch (const Base::Exception&) {
        failure = std::current_exception();
    }
    unclaimed = films_->Data().Unclaimed.Value();
    if (const auto film = std::find(unclaimed.begin(), unclaimed.end(), what); film != unclaimed.end())
        unclaimed.erase(film);
    films_->Data().Unclaimed = unclaimed;
    if (failure)
        std::rethrow_exception(failure);
}

Base::Task<> BonusesRepository::ClaimForWatchedFilms()
{
    const std::vector<QString> films = films_->Data().Unclaimed.Value();
    if (films.empty())
        co_return;
    films_->Data().Unclaimed = std::vector<QString>();
    for (const QString& what : films) {
        const auto claim = repository_->PostRawData<Base::JsonValue>(ClaimRequest::EndPoint(what), {}, ClaimRequest());
        try {
            co_await claim;
        } catch (const Base::Exception& error) {
            Base::Log::Exception(error);
        }
    }
    co_await LookAgain();
}

Base::Task<IBonusesRepository::ClaimAdResponse> BonusesRepository::ClaimRewardedVideo(RewardedBonusType type,
                                                                                      bool useSkippies)
{
    const QString what = Base::EnumUtils::EnumToString(type);
    const auto connected = useSkippies ? Connected() : ConnectedAfterFilm(what);
    co_await connected;
    const ClaimRequest request{useSkippies};
    const auto claim = repository_->PostRawData<ClaimAdResponse>(ClaimRequest::EndPoint(what), {}, request);
    const auto response = co_await Settled(claim);
    if (type == RewardedBonusType::RewardedVideoShopChips && shopChips_.Value()) {
        VideoShopChips offer = *shopChips_.Value();
        offer.requirements = response.next.requirements;
        if (!response.next.rewards.empty())
            offer.reward = response.next.rewards.front();
        BonusDto update;
        update.videoShopChips = Base::ToJson(offer);
        Merge(update);
    }
    co_return response;
}

}  // namespace Norvane::Application::Bonuses
