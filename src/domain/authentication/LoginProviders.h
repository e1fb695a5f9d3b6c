#pragma once

#include <QString>

#include <memory>
#include <vector>

namespace Norvane::Domain::Config {
class IConfigRepository;
}

namespace Norvane::Domain::Authentication {

class IAppleAuthenticationService;
class IFacebookService;
class IPlayGamesService;

/// The ways to sign in, by the names that the server has for them.
namespace Provider {
inline const QString mobile = QStringLiteral("mobile");  ///< a guest: the account hangs on the device
inline const QString email = QStringLiteral("email");
inline const QString google = QStringLiteral("google");
inline const QString facebook = QStringLiteral("facebook");
inline const QString apple = QStringLiteral("apple");
}  // namespace Provider

/// Which of them there are: what the server offers and this device has.
class LoginProviders {
public:
    LoginProviders(std::shared_ptr<Config::IConfigRepository> config, std::shared_ptr<IPlayGamesService> google,
                   std::shared_ptr<IFacebookService> facebook, std::shared_ptr<IAppleAuthenticationService> apple);

    /// In the server's order, each once; guests and addresses when the server names none that works here.
    std::vector<QString> Available() const;
    /// The one that the server would like players to take; null when it is not available.
    QString Preferred() const;

private:
    bool IsAvailable(const QString& provider) const;

    std::shared_ptr<Config::IConfigRepository> config_;
    std::shared_ptr<IPlayGamesService> google_;
    std::shared_ptr<IFacebookService> facebook_;
    std::shared_ptr<IAppleAuthenticationService> apple_;
};

}  // namespace Norvane::Domain::Authentication
