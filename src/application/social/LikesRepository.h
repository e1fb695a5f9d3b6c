/*
 * Posts likes through the shared HTTP repository and keeps the ids of liked users in memory, for
 * as long as this object lives.
 */
#pragma once

#include "domain/social/likes/ILikesRepository.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Social {

class LikesRepository : public Domain::Social::Likes::ILikesRepository, public Base::Owner {
public:
    explicit LikesRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository)
        : repository_(std::move(repository))
    {
    }

    Base::Task<> LikeAccount(QString userId) override;
    void UpdateLikedUsers(const QString& userId) override { likedUsers_.push_back(userId); }
    // Hands out the list itself, not a copy, so the next UpdateLikedUsers may invalidate iterators
    // into it.
    const std::vector<QString>& GetLikedUsers() const override { return likedUsers_; }

private:
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    std::vector<QString> likedUsers_;
};

}  // namespace Norvane::Application::Social
