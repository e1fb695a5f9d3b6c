#pragma once

#include "base/random/Random.h"

#include <QString>

#include <memory>

namespace Norvane::Domain::Config {
class IConfigRepository;
}

namespace Norvane::Domain::Authentication {

/// The pictures of players who have not chosen one yet.
class DefaultAvatars {
public:
    DefaultAvatars(std::shared_ptr<Config::IConfigRepository> config, std::shared_ptr<Base::Random> random)
        : config_(std::move(config)), random_(std::move(random))
    {
    }

    /// The name of one that the server offers, or else of one that comes with the game.
    QString PickOne() const;

private:
    std::shared_ptr<Config::IConfigRepository> config_;
    std::shared_ptr<Base::Random> random_;
};

}  // namespace Norvane::Domain::Authentication
