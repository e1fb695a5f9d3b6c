#pragma once

#include "game/presentation/GameUI.h"
#include "game/presentation/InGameAvatar.h"
#include "game/social/FlyingGift.h"
#include "game/social/GiftsViewModel.h"
#include "game/social/TableAvatars.h"
#include "ui/popups/BaseScrollPopup.h"

#include <QPointer>

namespace Norvane::Games::Tessellar {

/// Buying gifts for the others at the table: first the scroll with all gifts, then, with one in hand, the players to
/// tap. `GiftsPanel` draws it.
///
/// The gift flies at the tap, before the server has sold it; when the purchase fails it vanishes again.
class GiftsView : public UI::Widget {
    Q_OBJECT
    NORVANE_SETTING(Norvane::Games::Tessellar::GameUI*, hud, SetHud)
    NORVANE_SETTING(QVariantList, avatars, SetAvatars)
    /// Holds the gifts to choose from.
    NORVANE_SETTING(Norvane::UI::Popups::BaseScrollPopup*, scroll, SetScroll)
    NORVANE_VALUE(bool, isSelectGiftSectionOpened, SetIsSelectGiftSectionOpened)
    NORVANE_VALUE(bool, isSendGiftSectionOpened, SetIsSendGiftSectionOpened)
    /// Of {id, label, price, isAffordable}.
    NORVANE_VALUE(QVariantList, products, SetProducts)
    NORVANE_VALUE(QString, balance, SetBalance)
    NORVANE_VALUE(QString, selectedGiftProductId, SetSelectedGiftProductId)
    /// The gifts in the air.
    NORVANE_VALUE(QVariantList, flights, SetFlights)

public:
    using Widget::Widget;
    ~GiftsView() override;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void Show();
    Q_INVOKABLE void ChooseProduct(const QString& giftId);
    Q_INVOKABLE void SendTo(const QString& playerId);
    Q_INVOKABLE void ChangeToSelectGiftSection();
    Q_INVOKABLE void CloseSelectGiftSection();
    Q_INVOKABLE void CloseSendGiftSection();
    /// The gift is too dear.
    Q_SIGNAL void balanceShaken();

    /// Another player's gift.
    void SendGift(const QString& giftId, const QString& receiverId, const QString& senderId);

private:
    Base::Task<> LoadGifts();
    void UpdateGifts();
    QString LabelOf(const QString& giftId) const;
    const Domain::Gifts::GiftProductDTO* ProductOf(const QString& giftId) const;
    Base::Task<> Buy(QString giftId, QString receiverId, QPointer<FlyingGift> flight);
    FlyingGift* SendGiftAnimation(const InGameAvatar& sender, InGameAvatar& receiver, const QString& giftId);
    void Land(FlyingGift* flight);
    void EndWaitingSound();

    std::shared_ptr<GiftsViewModel> model_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<UI::Audio::AudioService> audio_;
    std::shared_ptr<Base::Tweens> tweens_;
    bool giftsLoaded_ = false;
    int chips_ = 0;
};

}  // namespace Norvane::Games::Tessellar
