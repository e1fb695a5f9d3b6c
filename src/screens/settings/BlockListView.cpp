/*
 * Shows the block list as it arrives from the repository and sends requests to unblock. Start
 * subscribes; each list received becomes the new rows, while an error is logged, shown as a toast
 * and closes the view. UnblockUser leaves the rows alone, so a row goes only when a new list comes
 * without it.
 */
#include "screens/settings/BlockListView.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/services/notification/INotificationService.h"
#include "ui/widgets/list/Assign.h"

namespace Norvane::UI::Settings {

using namespace Domain::Services::NotificationService;
using Social::SocialElementViewData;

void BlockListView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    blockList_ = scope.Resolve<Domain::Social::BlockList::IBlockListRepository>();
    notifications_ = scope.Resolve<INotificationService>();
    rowSound_ = scope.Instantiate<Social::RowSound>();
}

void BlockListView::Start()
{
    SetIsLoading(true);
    Own(blockList_->GetBlockList(true).SafeSubscribe(
        [this](const std::vector<BlockedUser>& blocked) { OnBlockedUsersChanged(blocked); },
        [this](const std::exception_ptr& error) {
            Base::Log::Exception(error);
            OnLoadingFailed();
        }));
}

void BlockListView::OnBlockedUsersChanged(const std::vector<BlockedUser>& blocked)
{
    SetIsLoading(false);
    std::vector<SocialElementViewData> rows;
    for (const BlockedUser& user : blocked)
        rows.push_back(SocialElementViewData::Of(user.profile));
    // This comes before Assign, because rows that appear call OnRowShown, which plays the sound.
    rowSound_->BeSilentForNow();
    Widgets::Assign(rows_, rows, [](const auto& one, const auto& other) { return one.userId == other.userId; });
    SetIsEmpty(rows.empty());
}

void BlockListView::OnLoadingFailed()
{
    notifications_->ShowToast(ToastType::Error, ToastClass::Error);
    Exit();
}

void BlockListView::UnblockUser(const QString& userId)
{
    // A second tap is ignored while the request for the same user is running.
    if (!beingUnblocked_.contains(userId))
        Unblock(userId).Forget();
}

Base::Task<> BlockListView::Unblock(QString userId)
{
    beingUnblocked_.insert(userId);
    co_await OrToast(blockList_->UnblockUser(userId));
    // Once the request has ended, the user can be tried again.
    beingUnblocked_.remove(userId);
}

}  // namespace Norvane::UI::Settings

#include "moc_BlockListView.cpp"
