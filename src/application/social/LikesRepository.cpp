/*
 * Sends a like and calls UpdateLikedUsers both on success and when the server refuses it as a bad
 * request; after other errors it does not.
 */
#include "application/social/LikesRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"

namespace Norvane::Application::Social {

Base::Task<> LikesRepository::LikeAccount(QString userId)
{
    try {
        co_await repository_->Post(QStringLiteral("/social/like/") + BestHttp::Escape(userId));
    } catch (const Domain::Communication::Exceptions::BadRequestException&) {
        UpdateLikedUsers(userId);  // he has been liked before
        // The caller still learns of the refusal.
        throw;
    }
    UpdateLikedUsers(userId);
}

}  // namespace Norvane::Application::Social
