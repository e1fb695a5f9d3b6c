/*
 * Reads the ladder of video rewards, keeps it in bonus_ and moves it on after a claim. Each change
 * of the ladder sets the renewal to its reset time, when RequestVideoBonus fetches the next one
 * with several tries. A claim publishes its result from the answer without a new fetch, and a
 * watched film is remembered as a claimable step.
 */
#include "application/bonuses/VideoBonusRepository.h"

#include "application/bonuses/Advanced.h"
#include "application/bonuses/Needed.h"
#include "base/json/Serialization.h"
#include "domain/bonuses/AlreadyClaimedException.h"

namespace Norvane::Application::Bonuses {

using namespace Domain::Bonuses;

namespace {

constexpr int maxRetry = 5;
constexpr Base::Milliseconds retryInterval{5000};

struct VideoBonusRewardDto {
    int step = 0;
    std::optional<Domain::Items::Item> item;
    std::optional<Domain::Items::MiniGameReward> miniGame;
    NORVANE_RECORD(VideoBonusRewardDto, step, item, miniGame)
};

struct VideoBonusDto {
    int currentProgress = 0;
    int skippiesCost = 0;
    int maxProgress = 0;
    qint64 timeInterval = 0;  ///< the end of the day, in spite of its name
    std::vector<VideoBonusRewardDto> rewards;
    NORVANE_RECORD(VideoBonusDto, currentProgress, skippiesCost, maxProgress, timeInterval, rewards)
};

// A step comes in two shapes. A plain item has one amount, around which RewardsAround builds the
// values to show; a mini game brings its own list of rewards, and then the item is ignored.
VideoBonusStep ReadStep(const VideoBonusRewardDto& dto)
{
    VideoBonusStep step;
    step.index = dto.step;
    if (!dto.miniGame) {
        step.reward = Needed(Needed(dto.item, "prize").amount, "amount");
        step.allRewards = VideoBonusStep::RewardsAround(step.reward, step.index);
        return step;
    }
    step.miniGameId = dto.miniGame->id;
    step.reward = Needed(Needed(dto.miniGame->reward, "prize").amount, "amount");
    for (const Domain::Items::Item& item : dto.miniGame->rewards)
        step.allRewards.push_back(Needed(item.amount, "amount"));
    return step;
}

VideoBonus ReadVideoBonus(const Base::JsonValue& json)
{
    const auto dto = Base::FromJson<VideoBonusDto>(json);
    VideoBonus bonus;
    for (const VideoBonusRewardDto& reward : dto.rewards)
        bonus.steps.push_back(ReadStep(reward));
    bonus.skippiesCost = dto.skippiesCost;
    bonus.resetAt = dto.timeInterval;
    bonus.maxProgress = dto.maxProgress;
    // Comes after the steps and maxProgress, so that SetProgress meets a filled ladder.
    bonus.SetProgress(dto.currentProgress);
    return bonus;
}

}  // namespace

VideoBonusRepository::VideoBonusRepository(std::shared_ptr<BonusesRepository> bonuses,
                                           std::shared_ptr<Domain::Utils::TimeService> time)
    : bonuses_(std::move(bonuses)),
      clock_(time->GetClock()),
      renewal_(time, [this] { RequestVideoBonus().Forget(); }),
      bonus_(bonuses_, &BonusDto::videoBonus, {}, [this](const Base::JsonValue& json) {
          VideoBonus bonus = ReadVideoBonus(json);
          // A film that was watched for a claim that has failed need not be watched again.
          const auto& old = bonus_.Current();
          // The mark is kept only for the same step of the same day. Progress 2 with reset 900
          // stays claimable if the new ladder says the same, but not if it says progress 3 or
          // reset 1000.
          if (old && old->IsClaimable() && old->resetAt == bonus.resetAt &&
              old->currentProgress == bonus.currentProgress)
              bonus.MakeClaimable();
          return bonus;
      })
{
    Own(bonus_.Changes().SafeSubscribe([this](const VideoBonus& bonus) { renewal_.At(bonus.resetAt); }));
}

Base::Observable<VideoBonus> VideoBonusRepository::GetVideoBonus()
{
    renewal_.Hurry();
    return bonus_.Get();
}

Base::Task<VideoBonus> VideoBonusRepository::ClaimVideoBonus(bool useSkippies)
{
    // A ladder known to have no open step is refused before the server is asked; an unknown one is
    // left for the server to judge.
    if (bonus_.Current() && !bonus_.Current()->HasOpenStep())
        throw AlreadyClaimedException();
    // Noted before the wait, because the held bonus may change while the claim is under way.
    const int before = bonus_.Current() ? bonus_.Current()->currentProgress : 0;
    const auto answer =
        co_await bonuses_->ClaimRewardedVideo(RewardedBonusType::ProgressiveRewardedVideos, useSkippies);
    // Read anew after the wait, so that a ladder which arrived meanwhile is not overwritten by an
    // old copy.
    VideoBonus bonus = bonus_.Current().value_or(VideoBonus());
    bonus.maxProgress = answer.custom.maxProgress.value_or(bonus.maxProgress);
    // The server's own count comes first. Without it, Advanced works from the progress before the
    // claim and the progress now.
    bonus.SetProgress(answer.custom.currentProgress.value_or(Advanced(before, bonus.currentProgress)));
    // An answer without a positive end of day leaves the known reset time, and so the renewal, as
    // it was.
    if (answer.custom.timeInterval > 0)
        bonus.resetAt = answer.custom.timeInterval;
    bonus_.Publish(bonus);
    co_return bonus;
}

void VideoBonusRepository::MakeVideoBonusClaimable()
{
    if (!bonus_.Current())
        return;
    VideoBonus bonus = *bonus_.Current();
    bonus.MakeClaimable();
    bonus_.Publish(bonus);
}

Base::Task<> VideoBonusRepository::RequestVideoBonus()
{
    return request_.Run([this] { return Request(); });
}

Base::Task<> VideoBonusRepository::Request()
{
    // At most five tries, with a pause of 5 seconds after a failed one. Failures are logged and
    // not passed on, so a completed task does not prove that a new ladder has come.
    for (int attempt = 0; attempt < maxRetry; ++attempt) {
        try {
            co_await bonus_.Fetch();
            co_return;
        } catch (const Base::Exception& error) {
            Base::Log::Warning(QStringLiteral("the video bonus is out of date: ") + error.Message());
        }
        // Stands after the catch block because C++ allows no co_await inside a handler.
        co_await clock_->Delay(retryInterval);
    }
}

}  // namespace Norvane::Application::Bonuses
