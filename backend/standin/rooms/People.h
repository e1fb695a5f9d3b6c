#pragma once

#include "base/random/Random.h"
#include "domain/gamesetup/player/Player.h"

namespace Norvane::Standin {

/// The bots at the tables: names, faces and levels of people one might meet.
class People {
public:
    explicit People(std::shared_ptr<Base::Random> random);

    /// Somebody of about that level; nobody is met twice in a row.
    Domain::GameSetup::Player::PlayerModel Meet(int level);

private:
    struct Person {
        QString name;
        QString avatar;
        NORVANE_RECORD(Person, name, avatar)
    };

    std::shared_ptr<Base::Random> random_;
    std::vector<Person> people_;
    std::size_t next_ = 0;
    int lastId_ = 0;
};

}  // namespace Norvane::Standin
