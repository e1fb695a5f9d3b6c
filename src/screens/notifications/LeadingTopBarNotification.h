#pragma once

#include "domain/notifications/EndingSoon.h"
#include "screens/notifications/TopBarNotification.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Notifications {

/// A banner of the house's own, which leads to a screen. While that is open, or the player is in a match, it leads
/// nowhere. `CashbackBanner` and `EndingSoonBanner` draw the two kinds.
class LeadingTopBarNotification : public TopBarNotification {
    Q_OBJECT
    NORVANE_VALUE(bool, canGo, SetCanGo)

public:
    using TopBarNotification::TopBarNotification;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE virtual void Go() = 0;

protected:
    Navigation::NavigationService& Screens() const { return *navigation_; }
    virtual QString Modal() const = 0;
    /// The screens from which it leads nowhere.
    virtual const QStringList& ClosedOn() const = 0;
    void Look();

private:
    std::shared_ptr<Navigation::NavigationService> navigation_;
};

/// The piggy bank can be broken.
class CashbackReadyTopBarNotification : public LeadingTopBarNotification {
    Q_OBJECT
    NORVANE_VALUE(bool, isArabic, SetIsArabic)

public:
    using LeadingTopBarNotification::LeadingTopBarNotification;

    void Construct(Base::Scope& scope) override;
    void Go() override;

private:
    QString Modal() const override { return QStringLiteral("Cashback"); }
    const QStringList& ClosedOn() const override;
};

/// Something that the player has bought is about to end; the store has more of it. It stays until he has seen it, save
/// for the booster's.
class EndingSoonTopBarNotification : public LeadingTopBarNotification {
    Q_OBJECT
    NORVANE_VALUE(QString, picture, SetPicture)

public:
    using Type = Domain::Notifications::ClientNotificationType;

    using LeadingTopBarNotification::LeadingTopBarNotification;

    void Construct(Base::Scope& scope) override;
    void SetType(Type type);
    void Go() override;
    void Close() override;

private:
    QString Modal() const override { return QStringLiteral("Store"); }
    const QStringList& ClosedOn() const override;
    /// It may stay for the whole match.
    bool IsLowOn(const QString& screen) const override;
    void SayVipTimeLeft();

    std::shared_ptr<Domain::Notifications::EndingSoon> endings_;
    std::shared_ptr<Domain::Localization::ILocalizationService> texts_;
    Type type_ = Type::XpBoosterExpire;
};

}  // namespace Norvane::UI::Notifications
