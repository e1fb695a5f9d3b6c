/*
 * Hands out bots from people.json, shuffled once and then taken in turn, so an entry comes back
 * only after the whole list. Each bot gets a fresh id and a level near the one asked for, but at
 * least 1.
 */
#include "standin/rooms/People.h"

#include "base/json/Serialization.h"
#include "standin/Configuration.h"

#include <algorithm>

namespace Norvane::Standin {

People::People(std::shared_ptr<Base::Random> random)
    : random_(std::move(random)),
      people_(Base::FromJsonText<std::vector<Person>>(ReadData(QStringLiteral("people.json"))))
{
    random_->Shuffle(people_);
}

Domain::GameSetup::Player::PlayerModel People::Meet(int level)
{
    const Person& person = people_[next_];
    next_ = (next_ + 1) % people_.size();
    Domain::GameSetup::Player::PlayerModel bot;
    // Clients and rules know a bot by the first letters of its id.
    bot.id = QStringLiteral("bot%1").arg(++lastId_);
    bot.isBot = true;
    bot.state = Domain::GameSetup::Player::EPlayerState::Ready;
    bot.profile = {bot.id, person.name, std::max(1, level + random_->Next(-2, 4)), person.avatar,
                   random_->Next(8) == 0};
    return bot;
}

}  // namespace Norvane::Standin
