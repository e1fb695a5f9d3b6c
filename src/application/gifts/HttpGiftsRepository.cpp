/*
 * Fetches the gifts data and sends gifts, both at the same server path. The first answer is kept
 * in gifts_ and serves later calls; sending a gift leaves it as it is.
 */
#include "application/gifts/HttpGiftsRepository.h"

#include "application/besthttp/BestHttpRepository.h"

namespace Norvane::Application::Gifts {

namespace {

const QString endPoint = QStringLiteral("/store/gifts");

}  // namespace

Base::Task<Domain::Gifts::GiftsResponse> HttpGiftsRepository::GetGiftsData()
{
    Base::Log::Info(QStringLiteral("Trying to get gifts data."));
    // If the request throws, nothing is assigned, so the next call asks again.
    if (!gifts_)
        gifts_ = co_await http_->Get<Domain::Gifts::GiftsResponse>(endPoint);
    co_return *gifts_;
}

Base::Task<> HttpGiftsRepository::SendGiftToPlayer(Domain::Gifts::GiftsRequest request)
{
    Base::Log::Info(QStringLiteral("Trying to send a gift to a player."));
    // This is no coroutine: the caller gets the request's own task.
    return http_->PostRawData(endPoint, {}, request);
}

}  // namespace Norvane::Application::Gifts
