#pragma once

#include "game/view/TileLayer.h"
#include "ui/core/Widget.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::Games::Tessellar {

/// A match on the screen: hands the finger's touches to the table and shows what the table says. `Table` draws it.
class TableView : public UI::Widget {
    Q_OBJECT
    Q_PROPERTY(QObject* hud READ Hud NOTIFY isReadyChanged FINAL)
    Q_PROPERTY(QObject* boneyard READ Pile NOTIFY isReadyChanged FINAL)
    Q_PROPERTY(QObject* hand READ Hand NOTIFY isReadyChanged FINAL)
    Q_PROPERTY(QObject* roundEnd READ RoundEnd NOTIFY isReadyChanged FINAL)
    Q_PROPERTY(QObject* endings READ Endings NOTIFY isReadyChanged FINAL)
    Q_PROPERTY(QVariantList avatars READ Avatars NOTIFY isReadyChanged FINAL)
    /// The match's parts exist: the layout may show them.
    NORVANE_VALUE(bool, isReady, SetIsReady)
    /// The match's end has a button of its own; online the summary comes over it.
    NORVANE_VALUE(bool, offersContinue, SetOffersContinue)

public:
    explicit TableView(QQuickItem* parent = nullptr);
    ~TableView() override;

    void Construct(Base::Scope& scope) override;

    Gameplay& Table() { return *gameplay_; }

    /// What this means is up to the screen's route.
    Q_INVOKABLE void GoBack() { navigation_->GoBack().Forget(); }

    Q_SIGNAL void settingsWanted();

    /// The player has seen the match's end and goes on.
    Q_INVOKABLE void Continue() { Q_EMIT continued(); }
    Q_SIGNAL void continued();

    /// Then every tap means a place on the board, also beside a player's picture.
    Q_INVOKABLE bool IsTileChosen() const { return gameplay_->tilePlayController.SelectedTile() != nullptr; }

    /// The player has tapped somebody's picture. Bots have no profile.
    Q_INVOKABLE void NavigateToProfile(const QString& playerId, bool isMe)
    {
        if (!playerId.isEmpty() && !playerId.startsWith(u"bot"))
            Q_EMIT profileWanted(playerId, isMe);
    }
    Q_SIGNAL void profileWanted(const QString& playerId, bool isMe);

private:
    QObject* Hud() { return gameplay_ ? &gameplay_->gameUI : nullptr; }
    QObject* Pile() { return gameplay_ ? &gameplay_->boneyard : nullptr; }
    QObject* Hand() { return gameplay_ ? &gameplay_->seats.MyTiles() : nullptr; }
    QObject* RoundEnd() { return gameplay_ ? &gameplay_->roundEndController : nullptr; }
    QObject* Endings() { return gameplay_ ? &gameplay_->endings : nullptr; }
    QVariantList Avatars() const;

    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseUngrabEvent() override;

    std::shared_ptr<UI::Navigation::NavigationService> navigation_;
    std::unique_ptr<Gameplay> gameplay_;
    std::vector<TileLayer*> layers_;
};

}  // namespace Norvane::Games::Tessellar
