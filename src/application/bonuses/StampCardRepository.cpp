/*
 * Keeps the player's stamp card current and tells when a stamp has been added. JSON passes through
 * Read into card_, and changes of card_ reach OnChanged, which sets the alarms for the card's end
 * and compares stamp counts. Expiry and claims alter a copy of the held card in SetStatus and
 * publish it through card_ again.
 */
#include "application/bonuses/StampCardRepository.h"

#include "application/besthttp/BestHttpRepository.h"

namespace Norvane::Application::Bonuses {

using namespace Domain::Bonuses;

namespace {

/// How much later than the server the client lets a card end, in seconds.
constexpr qint64 expiryDelay = 5;

/// No card has room for more.
constexpr int mostStamps = 100;

}  // namespace

StampCardRepository::StampCardRepository(std::shared_ptr<BonusesRepository> bonuses,
                                         std::shared_ptr<BestHttp::BestHttpRepository> repository,
                                         std::shared_ptr<Domain::Utils::TimeService> time,
                                         std::shared_ptr<StoreDoor> store)
    : bonuses_(std::move(bonuses)),
      repository_(std::move(repository)),
      store_(std::move(store)),
      expiry_(time),
      renewal_(std::move(time), [this] { card_.Fetch().Forget(); }),
      card_(bonuses_, &BonusDto::stampCard, QStringLiteral("/bonus/stampCard"),
            [this](const Base::JsonValue& json) { return Read(json); })
{
    Own(card_.Changes().SafeSubscribe([this](const StampCard& card) { OnChanged(card); }));
}

StampCard StampCardRepository::Read(const Base::JsonValue& json) const
{
    StampCard card;
    // Without isActive the flag is carried over from the held card, and with no card held the new
    // one counts as active.
    if (json.Get().contains("isActive"))
        card = Base::FromJson<StampCard>(json);
    else  // an event brings the card without its cover
        card = {!card_.Current() || card_.Current()->isActive, Base::FromJson<StampCardModel>(json)};
    // Only an open card is checked: 1 to 100 stamps pass, 0 or 101 throw, and so does a mini game
    // reward below 1. A closed card may carry such values.
    if (card.IsOpen()) {
        const int stamps = card.stampCardModel->stampsToCollect;
        if (stamps < 1 || stamps > mostStamps || card.stampCardModel->reward.miniGame.reward.amount < 1)
            throw Base::JsonException(QStringLiteral("the stamp card leads to nothing"));
    }
    return card;
}

void StampCardRepository::OnChanged(const StampCard& card)
{
    // Stopped before anything else, or the alarm of the previous card could mark this one as
    // expired.
    expiry_.Stop();
    const bool isThere = card.isActive && card.stampCardModel;
    // With expiresAt 1000 both alarms stand at 1005; 0 is passed when there is no active card.
    renewal_.At(isThere ? card.stampCardModel->expiresAt + expiryDelay : 0);
    if (!isThere)
        return;
    const StampCardModel& model = *card.stampCardModel;
    if (model.status == StampCardStatusType::Pending || model.status == StampCardStatusType::Claimed)
        expiry_.Set(model.expiresAt + expiryDelay, [this] { SetStatus(StampCardStatusType::Expired); });
    // The new count is stored even when nothing is announced, so stamps seen in the store are not
    // reported later. From 3 to 4, or from 9 to 1 on a new card, is announced; 9 to 0 and the very
    // first count are not.
    const auto before = std::exchange(stamps_, model.collectedStamps);
    // Fewer than before, but some: the next card has begun.
    if (before && *before != model.collectedStamps && model.collectedStamps > 0 && !store_->isOpen())
        updated_.OnNext();
}

void StampCardRepository::SetStatus(StampCardStatusType status)
{
    // A card with a model must be held. The alarm is set only for such a card, and ClaimStampCard
    // checks for it first.
    StampCard card = *card_.Current();
    card.stampCardModel->status = status;
    card_.Publish(card);
}

Base::Observable<StampCard> StampCardRepository::GetStampCard()
{
    const auto cards = card_.Get();
    // Subscribers get an empty card at once instead of waiting for the first real one.
    return card_.Current() ? cards : cards.StartWith(StampCard());
}

Base::Task<> StampCardRepository::ClaimStampCard()
{
    // A card has no id of its own here, so its end serves as one, and 0 means no card.
    const auto idOf = [](const std::optional<StampCard>& card) {
        return card && card->stampCardModel ? card->stampCardModel->expiresAt : 0;
    };
    // Taken before the wait: if card 500 is claimed and card 900 has arrived by the time of the
    // answer, 900 must not be marked as claimed.
    const qint64 claimed = idOf(card_.Current());
    const auto claim = repository_->Post<Base::JsonValue>(QStringLiteral("/bonus/stampCard/claim"));
    co_await bonuses_->Settled(claim);
    // The next card may have overtaken the answer.
    if (claimed != 0 && claimed == idOf(card_.Current()))
        SetStatus(StampCardStatusType::Claimed);
}

}  // namespace Norvane::Application::Bonuses
