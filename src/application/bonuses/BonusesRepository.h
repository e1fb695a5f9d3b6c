#pragma once

#include "application/bonuses/FilmClaims.h"
#include "application/bonuses/Renewal.h"
#include "application/utils/LastWord.h"
#include "base/exceptions/ConnectionExceptions.h"
#include "base/reactive/ReactiveProperty.h"
#include "domain/bonuses/IBonusesRepository.h"
#include "domain/core/exceptions/DomainException.h"
#include "domain/socketservice/ISocketService.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}
namespace Norvane::Application::Users {
class CurrentUserDataRepository;
}

namespace Norvane::Application::Bonuses {

/// Gathers what the server tells of the player's bonuses: with his data, by events and when asked. The repository of
/// each bonus takes its own part from here.
class BonusesRepository : public Domain::Bonuses::IBonusesRepository, public Base::Owner {
public:
    using BonusDto = Domain::Bonuses::BonusDto;

    BonusesRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                      std::shared_ptr<Domain::SocketService::ISocketService> socketService,
                      std::shared_ptr<Users::CurrentUserDataRepository> user,
                      std::shared_ptr<Domain::PersistentData::WatchedFilmsPersistentRepository> films,
                      std::shared_ptr<Domain::Utils::TimeService> time);

    Base::Task<> SubscribeForSocketEvents() override;
    Base::Observable<BonusDto> Bonuses() const override;
    Base::Observable<Domain::Bonuses::VideoShopChips> ShopChips() const override;
    Base::Task<ClaimAdResponse> ClaimRewardedVideo(Domain::Bonuses::RewardedBonusType type, bool useSkippies) override;
    Base::Task<BonusDto> GetBonuses() override;

    /// All that is known, once there is something, then every piece of news. What it does not speak of is null.
    Base::Observable<BonusDto> News() const;
    bool IsKnown() const { return bonuses_.Value().has_value(); }

    /// One bonus from its own address.
    Base::Task<Base::JsonValue> Fetch(QString endPoint);

    /// Ends when the socket is connected, over which the balance follows a claim.
    Base::Task<> Connected();

    /// Claims what a film was watched for, or skippies are paid for, as the server's claims name it. Waits for the
    /// connection.
    Base::Task<Base::JsonValue> ClaimForFilm(QString what, bool useSkippies);

    /// A claim's answer. When the server refuses it, or has collected nothing, the bonuses are read anew before the
    /// refusal rises: what was on offer may have gone. (A claim without an answer is looked after by the
    /// UseCaseRunner.)
    template <class Answer>
    Base::Task<Answer> Settled(Base::Task<Answer> claim)
    {
        std::exception_ptr refusal;
        try {
            const Answer answer = co_await Ended(claim);
            if constexpr (requires { answer.collected; }) {
                if (!answer.collected.value_or(true))
                    throw Domain::Core::Exceptions::DomainException(QStringLiteral("notCollected"));
            }
            co_return answer;
        } catch (const Base::ConnectionException&) {
            throw;
        } catch (const Base::Exception&) {
            refusal = std::current_exception();
        }
        co_await LookAgain();
        std::rethrow_exception(refusal);
    }

private:
    /// Whatever comes of a claim, answers from before may still offer what it was for.
    template <class Answer>
    Base::Task<Answer> Ended(Base::Task<Answer> claim)
    {
        const Base::Finally end(*this, [this] { OnClaimed(); });
        co_return co_await claim;
    }
    void OnClaimed();
    void Merge(const BonusDto& update);
    void SetShopChips(const Base::JsonValue& json);
    Base::Task<> LookAgain();

    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    std::shared_ptr<Domain::SocketService::ISocketService> socketService_;
    std::shared_ptr<Users::CurrentUserDataRepository> user_;
    FilmClaims films_;
    Base::Subject<BonusDto> news_;
    Base::ReactiveProperty<std::optional<BonusDto>> bonuses_;
    Base::ReactiveProperty<std::optional<Domain::Bonuses::VideoShopChips>> shopChips_;
    Renewal shopChipsRenewal_;
    Base::Disposable events_;
    bool hasClaimedForFilms_ = false;
    Utils::LastWord lastWord_;
};

}  // namespace Norvane::Application::Bonuses
