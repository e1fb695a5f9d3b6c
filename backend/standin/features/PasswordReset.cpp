/*
 * Replaces a forgotten password in two steps over one route. A call with an address makes a token
 * and keeps it under that address; a call with the token sets the new password and uses the token
 * up. The tokens live in memory, so a restart ends those still open.
 */
#include "base/json/Serialization.h"
#include "standin/Backend.h"
#include "standin/players/Password.h"

#include <QUuid>

namespace Norvane::Standin {

namespace {

// One hour.
constexpr Base::Milliseconds lifetime{60 * 60 * 1000};

/// Lets a player in who has forgotten his password. Nothing is mailed: `POST /standin/mail` tells what his mail would
/// hold.
class PasswordReset : public Feature {
public:
    explicit PasswordReset(Backend& backend) : backend_(backend)
    {
        backend.routes.Open("POST", QStringLiteral("/auth/forgottenPassword"), [this](const Call& call) {
            const auto form = call.request.Form();
            // The presence of the field decides, not its content: an empty token leads to Change,
            // where it matches nothing.
            if (form.Contains(QStringLiteral("token")))
                Change(form.Get(QStringLiteral("token")), form.Get(QStringLiteral("password")));
            else
                Begin(form.Get(QStringLiteral("email")).toLower());
            return HttpResponse();
        });
        backend.routes.Open("POST", QStringLiteral("/standin/mail"), [this](const Call& call) {
            const auto to = Base::FromJson<Base::OrderedMap<QString, QString>>(call.request.Json());
            // Begin gets its address in lower case too, so both sides must keep doing this for the
            // keys to meet.
            const auto mail = mails_.find(to.Get(QStringLiteral("to")).toLower());
            if (mail == mails_.end())
                throw Refusal(QStringLiteral("notFound"), 404);
            return HttpResponse(Base::Json{{"token", mail->second.token.toStdString()}});
        });
    }

private:
    struct Mail {
        QString token;
        QString playerId;
        Base::Milliseconds end;
    };

    void Begin(const QString& address)
    {
        const Account* account = backend_.accounts.FindByCredential(QStringLiteral("email"), address);
        if (!account)
            throw Refusal(QStringLiteral("notFound"), 404);
        const QString token = QUuid::createUuid().toString(QUuid::Id128);
        // A second request for the same address overwrites the first, and the earlier token stops
        // working.
        mails_[address] = {token, account->id, backend_.clock->Now() + lifetime};
    }

    void Change(const QString& token, const QString& password)
    {
        // The map is ordered by address, so a token has to be searched for entry by entry.
        const auto mail = std::find_if(mails_.begin(), mails_.end(),
                                       [&token](const auto& entry) { return entry.second.token == token; });
        // A token is still good at the very millisecond of its end. An unknown and an expired one
        // get the same answer.
        if (mail == mails_.end() || mail->second.end < backend_.clock->Now())
            throw Refusal(QStringLiteral("notFound"), 404);
        // Tested before the entry is erased, so after an empty password the same token can be
        // tried again.
        if (password.isEmpty())
            throw Refusal(QStringLiteral("notValid"));
        backend_.accounts.Find(mail->second.playerId)->password = Password::Hash(password);
        backend_.accounts.SaveSoon();
        // Erased last, since the player's id is read from the entry above; from here on the token
        // is spent.
        mails_.erase(mail);
    }

    Backend& backend_;
    std::map<QString, Mail> mails_;  ///< the last to each address
};

const RegisteredFeature<PasswordReset> registered;

}  // namespace

}  // namespace Norvane::Standin
