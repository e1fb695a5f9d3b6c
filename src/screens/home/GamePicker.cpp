/*
 * Makes one view for each generated board, hands them all to the carousel, and leads a click on a
 * board into a match. An online match first has to pass the check of the player's coins and then
 * that of its pool; training goes straight to the navigator. Both kinds of click are dropped once
 * the picker is disabled or while a match is being entered, and Enter holds that second state for
 * them.
 */
#include "screens/home/GamePicker.h"

#include "base/injection/Scope.h"
#include "domain/gamesettings/IGameSettingsRepository.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/home/HomeNavigator.h"
#include "ui/core/QmlHost.h"

namespace Norvane::UI::Home {

using Domain::Services::NotificationService::ToastClass;
using Domain::Services::NotificationService::ToastType;

void GamePicker::Construct(Base::Scope& scope)
{
    // Only the address is kept, and MakeBoard uses it later, so the scope has to outlive that use.
    scope_ = &scope;
    host_ = scope.Resolve<QmlHost>();
    generator_ = scope.Resolve<GameBoardGenerator>();
    home_ = scope.Resolve<Domain::PersistentData::HomePersistentRepository>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    settings_ = scope.Resolve<Domain::GameSettings::IGameSettingsRepository>();
    metagameNavigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    navigator_ = scope.Resolve<HomeNavigator>();
    notifications_ = scope.Resolve<Domain::Services::NotificationService::INotificationService>();
}

void GamePicker::Start()
{
    // Both values are read before Generate(), which may put another board in front after a rise of
    // level; the carousel is given the state from before.
    const int lastPlayedBoard = home_->Data().BackboardIndex.Value();
    const int levelBefore = home_->Data().UserLevel.Value();
    std::vector<BaseGameBoardView*> boards;
    for (const BoardPools& pools : generator_->Generate())
        boards.push_back(MakeBoard(pools));
    carousel()->Init(std::move(boards), lastPlayedBoard, levelBefore);
}

BaseGameBoardView* GamePicker::MakeBoard(const BoardPools& pools)
{
    QQuickItem* place = carousel()->contentPanel();
    const QVariantMap size{{QStringLiteral("height"), place->height()}};  // nothing is painted twice
    if (pools.tier == PresetIds::Singleplayer) {
        auto* board = host_->Create<SinglePlayerGameBoardView>(QStringLiteral("TrainingBoard"), *scope_, place, size);
        // The click's task is not awaited: it runs on by itself after the handler has returned.
        Own(board->OnClick().SafeSubscribe(
            [this, board](const auto& payload) { OnSinglePlayerGameBoardClicked(board, payload).Forget(); }));
        board->Init(pools);
        return board;
    }
    auto* board = host_->Create<DynamicGameBoardView>(QStringLiteral("OnlineBoard"), *scope_, place, size);
    Own(board->OnClick().SafeSubscribe(
        [this, board](const GameBoardData& data) { OnGameBoardClicked(board, data).Forget(); }));
    board->Init(pools);
    return board;
}

void GamePicker::NavigateToMultiplayerTable() { carousel()->MoveToBoard(generator_->GetHighestIndex()); }

// The data is taken by value, because the coroutine may go on after the reference given to the
// click's handler has ended.
Base::Task<> GamePicker::OnGameBoardClicked(BaseGameBoardView* board, GameBoardData data)
{
    if (isDisabled_ || isEntering_)
        co_return;
    carousel()->PutInFront(*board);
    const auto wallet = user_->Wallet().Latest();
    // A wallet that has not arrived counts as empty, so only a match without a bet gets past the
    // check. With 300 chips and a bet of 500, the 200 missing are offered.
    const int chips = wallet ? wallet->chips : 0;
    if (chips < data.bet) {
        co_await OfferCoins(data.bet - chips);
        co_return;
    }
    const auto args = settings_->GenerateRoomSearchArgs({});
    // The arguments come from the settings and not from the tapped board, so the pools are
    // compared: a tap must not lead into a match other than the one shown.
    if (args && args->poolId == data.poolId)
        co_await Enter(metagameNavigator_->GoToMatchmakingGame(*args));
    else
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
}

Base::Task<> GamePicker::OnSinglePlayerGameBoardClicked(BaseGameBoardView* board,
                                                        SinglePlayerGameBoardView::Payload payload)
{
    if (isDisabled_ || isEntering_)
        co_return;
    carousel()->PutInFront(*board);
    co_await Enter(navigator_->GoToTraining(std::move(payload)));
}

Base::Task<> GamePicker::OfferCoins(int missing)
{
    try {
        // When this way opens, the method ends here; the toast is only for a navigation that
        // failed with an exception.
        co_await metagameNavigator_->GoToNotEnoughCoinsView(missing);
        co_return;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(error.Message());
    }
    notifications_->ShowToast(ToastType::NotEnoughCoins, ToastClass::Error);
}

/// A way that leads nowhere leaves the boards as they were.
Base::Task<> GamePicker::Enter(Base::Task<> navigation)
{
    // Set before the wait, so that a second tap meanwhile is dropped. The guard below takes it
    // back however the wait ends, by an exception too.
    isEntering_ = true;
    const Base::Finally through(*this, [this] { isEntering_ = false; });
    co_await OrToast(navigation);
}

}  // namespace Norvane::UI::Home

#include "moc_GamePicker.cpp"
