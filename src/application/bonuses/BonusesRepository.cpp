/*
 * Merges bonus news from the user's data, socket events, requests and film claims into one known
 * whole. Merge is the common entry: it updates the shop chips offer, sends out the partial update
 * and then the whole. Film claims pass through Settled, which reports the claim to OnClaimed and
 * reads the bonuses anew after a refusal. lastWord_ is told of changes and wraps the GET requests.
 */
#include "application/bonuses/BonusesRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "application/users/CurrentUserDataRepository.h"
#include "domain/socketservice/Connected.h"
#include "domain/socketservice/ServerEvents.h"
#include "domain/socketservice/SocketRecords.h"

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
                                     std::shared_ptr<Users::CurrentUserDataRepository> user,
                                     std::shared_ptr<Domain::PersistentData::WatchedFilmsPersistentRepository> films,
                                     std::shared_ptr<Domain::Utils::TimeService> time)
    : repository_(std::move(repository)),
      socketService_(std::move(socketService)),
      user_(std::move(user)),
      films_(repository_, std::move(films), time->GetClock(), [this] { return GetBonuses(); }),
      shopChipsRenewal_(time, [this] { GetBonuses().Forget(); }),
      lastWord_(time->GetClock())
{
    Own(user_->Bonuses().SafeSubscribe([this](const BonusDto& all) { Merge(all); }));
    Own(user_->OnRestored().SafeSubscribe([this] { lastWord_.OnChange(); }));
}

Base::Observable<BonusDto> BonusesRepository::Bonuses() const { return Present(bonuses_); }
Base::Observable<VideoShopChips> BonusesRepository::ShopChips() const { return Present(shopChips_); }
// Concat turns to news_ only after the first whole has arrived. Because Merge sends the piece
// before the whole, that first update is not heard twice.
Base::Observable<BonusDto> BonusesRepository::News() const { return Bonuses().Take(1).Concat(news_); }

Base::Task<> BonusesRepository::SubscribeForSocketEvents()
{
    const auto root = socketService_->CreateNamespace(QStringLiteral("/"), 30000, true);
    co_await root->Initialized();
    events_ = Domain::SocketService::On<BonusDto>(
        *root, Base::EnumUtils::EnumToString(Domain::SocketService::ServerEvents::BonusesUpdated),
        [this](const BonusDto& update) {
            // Told before merging, because an answer requested before this event may be older than
            // it.
            lastWord_.OnChange();
            Merge(update);
        });
    // The old film claims are started once per object: exchange returns false the first time and
    // true on later subscriptions.
    if (!std::exchange(hasClaimedForFilms_, true))
        films_.ClaimOld().Forget();
}

void BonusesRepository::Merge(const BonusDto& update)
{
    // Starts from what is known, so a part that is null in the update keeps its former value: an
    // update with just adminBonus leaves videoShopChips as it was.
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
        // A limit of 0 counts as used up just when the server sent requirements; otherwise it
        // might be a mere default.
        const bool isUsedUp = offer.isActive && json.Get().contains("requirements") && offer.requirements.limit == 0;
        // With timeToNextBonus 300 a used-up offer sets the renewal to 300 + 60 = 360; otherwise 0
        // is passed.
        shopChipsRenewal_.At(isUsedUp ? offer.requirements.timeToNextBonus + refillDelay : 0);
        shopChips_.SetValueAndForceNotify(offer);
    } catch (const Base::Exception& error) {
        // An unreadable offer is logged and the previous one stays, so the rest of the update is
        // still merged.
        Base::Log::Exception(error);
    }
}

void BonusesRepository::OnClaimed()
{
    lastWord_.OnChange();
    user_->OnBonusClaimed();
}

Base::Task<BonusDto> BonusesRepository::GetBonuses()
{
    const auto bonuses =
        co_await lastWord_.Ask([this] { return repository_->Get<BonusDto>(QStringLiteral("/bonus/bonuses")); });
    Merge(bonuses);
    co_return bonuses;
}

Base::Task<> BonusesRepository::LookAgain()
{
    try {
        // A failure is only logged, because Settled still has the original refusal to throw and
        // this must not replace it.
        co_await GetBonuses();
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("how the bonuses stand is unknown: ") + error.Message());
    }
}

Base::Task<Base::JsonValue> BonusesRepository::Fetch(QString endPoint)
{
    return lastWord_.Ask([this, endPoint] { return repository_->Get<Base::JsonValue>(endPoint); });
}

Base::Task<> BonusesRepository::Connected() { return Domain::SocketService::Connected(socketService_); }

Base::Task<Base::JsonValue> BonusesRepository::ClaimForFilm(QString what, bool useSkippies)
{
    // Noted before waiting for the connection, so the film is already recorded if that wait fails.
    if (!useSkippies)
        films_.Add(what);
    co_await Connected();
    const auto claim =
        useSkippies ? films_.PayWithSkippies(what) : films_.Claim(what, bonuses_.Value().value_or(BonusDto()));
    co_return co_await Settled(claim);
}

Base::Task<IBonusesRepository::ClaimAdResponse> BonusesRepository::ClaimRewardedVideo(RewardedBonusType type,
                                                                                      bool useSkippies)
{
    const Base::JsonValue answer = co_await ClaimForFilm(Base::EnumUtils::EnumToString(type), useSkippies);
    const auto response = Base::FromJson<ClaimAdResponse>(answer);
    if (type == RewardedBonusType::RewardedVideoShopChips && shopChips_.Value()) {
        // The answer brings requirements and perhaps a reward, so they are laid over the known
        // offer. Going through Merge with just this part set also updates the renewal and the
        // news.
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
