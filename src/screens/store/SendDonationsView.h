#pragma once

#include "domain/core/UseCaseRunner.h"
#include "domain/donations/DonateProductUseCase.h"
#include "domain/gamesetup/player/SimpleProfile.h"
#include "screens/store/DonationsView.h"
#include "ui/navigation/View.h"

namespace Norvane::Domain::Analytics {
class IFirebaseAnalyticsRepository;
}
namespace Norvane::UI {
class QmlHost;
}
namespace Norvane::UI::Widgets {
class GlobalLoaderService;
}

namespace Norvane::UI::Store {

/// Gives another player something that the player has bought for that. `SendDonations` draws it, around a
/// `DonationsView` with what there is.
class SendDonationsView : public Navigation::View {
    Q_OBJECT
    NORVANE_VALUE(QString, receiver, SetReceiver)
    /// At a table only what he has already can be given.
    NORVANE_VALUE(bool, isIngame, SetIsIngame)
    /// The player sees what he can give.
    NORVANE_SETTING(bool, isFilled, SetIsFilled)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;

    Q_INVOKABLE void Donate(Norvane::UI::Store::DonationsView* donations, const QString& itemId);

private:
    void CountOpening();
    Base::Task<> DonateProduct(Domain::Store::StoreProduct product);

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<QmlHost> host_;
    std::shared_ptr<Domain::Donations::DonateProductUseCase> donate_;
    std::shared_ptr<Domain::Core::UseCaseRunner> runner_;
    std::shared_ptr<Domain::Analytics::IFirebaseAnalyticsRepository> firebase_;
    std::shared_ptr<Widgets::GlobalLoaderService> loader_;
    Domain::GameSetup::Player::SimpleProfile donatee_;
    bool isDonating_ = false;
};

}  // namespace Norvane::UI::Store
