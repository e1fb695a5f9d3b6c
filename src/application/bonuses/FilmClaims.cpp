/*
 * Claims the rewards of watched films and keeps two stored lists in step with that. A film enters
 * Unclaimed through Add, moves to Unanswered when Claim sends it, and leaves that list once the
 * server has answered, be it with a refusal. ClaimOld goes through what is left in both lists and
 * compares it with fresh bonuses, so that a claim which did arrive is not sent twice.
 */
#include "application/bonuses/FilmClaims.h"

#include "application/besthttp/BestHttpRepository.h"
#include "base/log/Log.h"
#include "domain/bonuses/VideoShopChips.h"

#include <algorithm>

namespace Norvane::Application::Bonuses {

namespace {

struct ClaimRequest {
    bool useSkippies = false;
    NORVANE_RECORD(ClaimRequest, useSkippies)
};

/// The parts of an offer that a claim changes, whichever it is.
struct FilmOffer {
    int currentProgress = 0;
    qint64 timeInterval = 0;
    Domain::Bonuses::VideoShopChipsRequirements requirements;
    NORVANE_RECORD(FilmOffer, currentProgress, timeInterval, requirements)
};

// Marks how an offer stood when it was claimed, for a later comparison. With a progress of 2 and a
// limit of 3 the mark is 5; the interval and the time to the next bonus are added likewise. A name
// that is neither of the two below is looked up in the delta banner.
Domain::PersistentData::FilmClaim ClaimOf(const QString& what, const Domain::Bonuses::BonusDto& now)
{
    const Base::JsonValue& json = what == u"progressiveRewardedVideos" ? now.videoBonus
                                  : what == u"rewardedVideoShopChips"  ? now.videoShopChips
                                                                       : now.videoDeltaBanner;
    const auto offer = json.IsNull() ? FilmOffer() : Base::FromJson<FilmOffer>(json);
    return {what, offer.currentProgress + offer.requirements.limit,
            offer.timeInterval + offer.requirements.timeToNextBonus};
}

template <class List, class Entry>
bool Has(const List& list, const Entry& entry)
{
    return std::find(list.Value().begin(), list.Value().end(), entry) != list.Value().end();
}

template <class List, class Entry>
void TakeOut(List& list, const Entry& entry)
{
    // A copy is changed and assigned back as a whole. Only the first equal entry goes, and a list
    // without one is not assigned at all.
    auto entries = list.Value();
    if (const auto found = std::find(entries.begin(), entries.end(), entry); found != entries.end()) {
        entries.erase(found);
        list = std::move(entries);
    }
}

template <class List, class Entry>
void PutIn(List& list, const Entry& entry)
{
    auto entries = list.Value();
    entries.push_back(entry);
    list = std::move(entries);
}

}  // namespace

FilmClaims::FilmClaims(std::shared_ptr<BestHttp::BestHttpRepository> http,
                       std::shared_ptr<Domain::PersistentData::WatchedFilmsPersistentRepository> films,
                       std::shared_ptr<Base::Clock> clock, std::function<Base::Task<BonusDto>()> getBonuses)
    : http_(std::move(http)), films_(std::move(films)), clock_(std::move(clock)), getBonuses_(std::move(getBonuses))
{
}

void FilmClaims::Add(const QString& what)
{
    if (!Has(films_->Data().Unclaimed, what))
        PutIn(films_->Data().Unclaimed, what);
}

Base::Task<Base::JsonValue> FilmClaims::Send(const QString& what, bool useSkippies)
{
    const QString endPoint = QStringLiteral("/rewarded/video/claim/") + BestHttp::Escape(what);
    return http_->PostRawData<Base::JsonValue>(endPoint, {}, ClaimRequest{useSkippies});
}

Base::Task<Base::JsonValue> FilmClaims::Claim(QString what, BonusDto now)
{
    const FilmClaim claim = ClaimOf(what, now);
    // Written down as unanswered before it leaves Unclaimed: if the game ends in between, the film
    // stands in both lists rather than in none.
    PutIn(films_->Data().Unanswered, claim);
    TakeOut(films_->Data().Unclaimed, what);
    std::exception_ptr refusal;
    try {
        const Base::JsonValue answer = co_await Send(what, false);
        TakeOut(films_->Data().Unanswered, claim);
        co_return answer;
    } catch (const Base::ApplicationException&) {  // it may have arrived, or not
        throw;
    } catch (const Base::Exception&) {
        // Here the server has refused, so the entry is removed below and the error passed on.
        // After an ApplicationException it stays, for ClaimOld to settle.
        refusal = std::current_exception();
    }
    TakeOut(films_->Data().Unanswered, claim);
    std::rethrow_exception(refusal);
}

Base::Task<> FilmClaims::ClaimOld()
{
    // What this run adds is none of its business.
    const std::vector<QString> unclaimed = films_->Data().Unclaimed.Value();
    // Copied before the first loop runs, so claims which that loop leaves unanswered are not taken
    // up again by the second.
    const std::vector<FilmClaim> unanswered = films_->Data().Unanswered.Value();
    for (const QString& what : unclaimed)
        co_await ClaimOld(what, std::nullopt);
    for (const FilmClaim& claim : unanswered)
        co_await ClaimOld(claim.what, claim);
}

Base::Task<> FilmClaims::ClaimOld(QString what, std::optional<FilmClaim> unanswered)
{
    constexpr Base::Milliseconds longestPause = std::chrono::hours(1);
    // The pauses are 1, 2, 4, 8, 16 and 32 minutes, then an hour each time, as twice 32 would pass
    // the limit.
    for (Base::Milliseconds pause = std::chrono::minutes(1);; pause = std::min(2 * pause, longestPause)) {
        try {
            const BonusDto now = co_await getBonuses_();
            const FilmClaim claim = ClaimOf(what, now);
            if (unanswered)
                TakeOut(films_->Data().Unanswered, *unanswered);
            // A noted 5 against a fresh 5 means that the offer has not moved, so the claim is sent
            // again; against a 6 it counts as arrived. A film never sent has no mark and is
            // dropped if it has left Unclaimed meanwhile.
            if (unanswered ? *unanswered != claim : !Has(films_->Data().Unclaimed, what))
                co_return;  // it has arrived meanwhile
            // If Claim fails without an answer, the next round compares with this mark instead of
            // looking in Unclaimed, which the film has left.
            unanswered = claim;
            co_await Claim(what, now);
            getBonuses_().Forget();
            co_return;
        } catch (const Base::ApplicationException& error) {
            Base::Log::Warning(QStringLiteral("a film's reward has to wait: ") + error.Message());
        } catch (const Base::Exception& error) {
            Base::Log::Exception(error);
            co_return;
        }
        // Stands outside the handlers because C++ allows no co_await inside a catch block.
        co_await clock_->Delay(pause);
    }
}

}  // namespace Norvane::Application::Bonuses
