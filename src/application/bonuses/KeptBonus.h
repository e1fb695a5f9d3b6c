#pragma once

#include "application/bonuses/BonusesRepository.h"
#include "application/bonuses/OneAtATime.h"

namespace Norvane::Application::Bonuses {

/// One bonus as the server has told of it last. A record that cannot be read is logged and changes nothing.
template <class Bonus>
class KeptBonus : public Base::Owner {
public:
    using Section = Base::JsonValue Domain::Bonuses::BonusDto::*;
    using Read = std::function<Bonus(const Base::JsonValue&)>;

    /// `endPoint` answers when the player's data have said nothing of this bonus. One that has none comes with all
    /// others.
    KeptBonus(std::shared_ptr<BonusesRepository> bonuses, Section section, const QString& endPoint, Read read)
        : bonuses_(std::move(bonuses)), endPoint_(endPoint), read_(std::move(read))
    {
        Own(bonuses_->News().SafeSubscribe([this, section](const Domain::Bonuses::BonusDto& news) {
            if (!(news.*section).IsNull())
                Publish(read_(news.*section));
            else if (isWanted_ && !Current())
                Fetch().Forget();
        }));
    }
    ~KeptBonus() { EndLife(); }

    Base::Observable<Bonus> Get()
    {
        isWanted_ = true;
        if (!Current() && bonuses_->IsKnown())
            Fetch().Forget();
        return Changes();
    }
    /// The same for those who would not ask for it by themselves.
    Base::Observable<Bonus> Changes() const
    {
        return bonus_.AsObservable().WhereNonNull().Select([](const std::optional<Bonus>& bonus) { return *bonus; });
    }
    const std::optional<Bonus>& Current() const { return bonus_.Value(); }
    void Publish(Bonus bonus) { bonus_.OnNext(std::move(bonus)); }

    Base::Task<> Fetch()
    {
        return fetching_.Run([this] { return Request(); });
    }

private:
    Base::Task<> Request()
    {
        if (endPoint_.isEmpty()) {
            co_await bonuses_->GetBonuses();
            if (!Current())
                Publish(Bonus());  // the server has none for him
            co_return;
        }
        const Base::JsonValue answer = co_await bonuses_->Fetch(endPoint_);
        Publish(read_(answer));
    }

    std::shared_ptr<BonusesRepository> bonuses_;
    QString endPoint_;
    Read read_;
    Base::BehaviorSubject<std::optional<Bonus>> bonus_;
    bool isWanted_ = false;
    OneAtATime fetching_;
};

}  // namespace Norvane::Application::Bonuses
