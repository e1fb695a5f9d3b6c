#pragma once

#include "screens/tournaments/TournamentLooks.h"
#include "screens/tournaments/TournamentStatus.h"

namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::UI::Tournaments {

class TournamentNavigator;

/// One tournament in the list, with its first three; a tap opens it. `TournamentCard` draws it.
class TournamentTile : public Widget {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Tournaments::TournamentLooks*, looks, SetLooks)
    NORVANE_SETTING(Norvane::UI::Tournaments::TournamentStatus*, status, SetStatus)
    /// The player is not yet good enough.
    NORVANE_VALUE(bool, isLocked, SetIsLocked)
    NORVANE_VALUE(int, minLevel, SetMinLevel)
    /// The first three: their players, scores and ranks.
    NORVANE_VALUE(QVariantList, leaders, SetLeaders)
    /// Its place among those that come up with it; -1 before that.
    NORVANE_VALUE(int, turn, SetTurn)

public:
    explicit TournamentTile(QQuickItem* parent = nullptr) : Widget(parent) { SetTurn(-1); }

    void Construct(Base::Scope& scope) override;

    void SetTournament(const Domain::Tournaments::TournamentResponse& tournament);
    const QString& Id() const { return id_; }

    Q_INVOKABLE void Open();

private:
    Base::Task<> Go();

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<TournamentNavigator> navigator_;
    QString id_;
};

}  // namespace Norvane::UI::Tournaments
