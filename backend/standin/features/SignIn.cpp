/*
 * Lets players register and log in by device or by email, add an email to an account, log out and
 * give an account up. Credentials lead to an account through the backend's accounts, and
 * NewSession turns a found one into a token. Both registrations check their form before
 * CreateNewcomer makes an account, so a refused one leaves nothing behind. Email addresses go
 * through FreeAddress before AddEmail stores them, and registering by device also needs a
 * signature over the whole form.
 */
#include "base/json/Serialization.h"
#include "domain/authentication/linking/IAccountMergeRepository.h"
#include "standin/Backend.h"
#include "standin/players/Bonds.h"
#include "standin/players/Password.h"

#include <QMessageAuthenticationCode>

#include <algorithm>

namespace Norvane::Standin {

namespace {

using Domain::Authentication::Linking::AccountMergeRequest;
using Domain::Profile::FriendRequestStatus;

/// Text in 7-bit ASCII, with "?" for everything else.
QByteArray Ascii(const QString& text)
{
    // One byte for a character; what Latin-1 lacks is already a question mark after this, and the
    // step below replaces the rest above 127.
    QByteArray bytes = text.toLatin1();
    std::replace_if(
        bytes.begin(), bytes.end(), [](char c) { return static_cast<unsigned char>(c) > 127; }, '?');
    return bytes;
}

class SignIn : public Feature {
public:
    explicit SignIn(Backend& backend) : backend_(backend)
    {
        backend.routes.Open("POST", QStringLiteral("/auth/login/mobile"), [this](const Call& call) {
            return NewSession(backend_.accounts.FindByCredential(mobile, call.request.Form().Get(mobileId)));
        });
        backend.routes.Open("POST", QStringLiteral("/auth/register/mobile"),
                            [this](const Call& call) { return Register(call.request); });
        backend.routes.Open("POST", QStringLiteral("/auth/login/email"),
                            [this](const Call& call) { return LogInByEmail(call.request.Form()); });
        backend.routes.Open("POST", QStringLiteral("/auth/register/email"),
                            [this](const Call& call) { return RegisterByEmail(call.request.Form()); });
        backend.routes.Signed("POST", QStringLiteral("/auth/account/merge"), [this](const Call& call) {
            return Merge(*call.account, Base::FromJson<AccountMergeRequest>(call.request.Json()));
        });
        backend.routes.Open("POST", QStringLiteral("/auth/logout"), [this](const Call& call) {
            backend_.accounts.SignOut(QString::fromLatin1(call.request.headers.Get("authorization")));
            return HttpResponse();
        });
        backend.routes.Signed("POST", QStringLiteral("/auth/request-account-reset"), [this](const Call& call) {
            // Nothing leads to him any more, and nobody meets him: who comes again begins anew.
            Depart(*call.account);
            return HttpResponse();
        });
    }

private:
    // Takes null for an account that was not found, so that callers can pass on the result of a
    // search as it is.
    HttpResponse NewSession(const Account* account) const
    {
        if (!account)
            throw Refusal(QStringLiteral("notFound"), 404);
        return Base::JsonValue(Base::Json{{"token", backend_.accounts.SignIn(*account).toStdString()}});
    }

    HttpResponse LogInByEmail(const Base::OrderedMap<QString, QString>& form) const
    {
        // Addresses are put in lower case here as in FreeAddress, so that upper case in the form
        // makes no difference.
        const Account* account = backend_.accounts.FindByCredential(email, form.Get(email).toLower());
        // An unknown address has no password to compare; it goes on as null and is refused in
        // NewSession.
        if (account && !Password::Matches(account->password, form.Get(password)))
            throw Refusal(QStringLiteral("notValid"));
        return NewSession(account);
    }

    /// The address, if it can have an account.
    QString FreeAddress(const Base::OrderedMap<QString, QString>& credentials) const
    {
        const QString address = credentials.Get(email).toLower();
        if (address.isEmpty() || credentials.Get(password).isEmpty() ||
            backend_.accounts.FindByCredential(email, address))
            throw Refusal(QStringLiteral("notValid"));
        return address;
    }

    // Expects an address that FreeAddress has passed and does not check it again. The password is
    // kept as a hash.
    void AddEmail(Account& account, const QString& address, const QString& newPassword) const
    {
        backend_.accounts.AddCredential(account, email, address);
        account.password = Password::Hash(newPassword);
        account.authentications.push_back(email);
    }

    HttpResponse Merge(Account& account, const AccountMergeRequest& request) const
    {
        // Nobody here can ask the other providers whose credentials these are.
        if (request.name != email || request.userId != account.id)
            throw Refusal(QStringLiteral("verification"), 403);
        // FreeAddress runs before AddEmail is entered, so a taken address or an empty password is
        // refused while the account is still unchanged.
        AddEmail(account, FreeAddress(request.credentials), request.credentials.Get(password));
        backend_.accounts.SaveSoon();
        return {};
    }

    // Leaves the room and loosens the bonds first and empties the account last, because the steps
    // before still need its id and its bonds.
    void Depart(Account& account) const
    {
        if (const auto room = backend_.rooms.RoomOf(account.id))
            room->RemovePlayer(account.id);
        const Bonds bonds(backend_.accounts);
        // Friends and open requests, in this order; an id without an account is passed over.
        for (const auto state : {FriendRequestStatus::Accepted, FriendRequestStatus::Pending}) {
            for (const QString& friendId : bonds.With(account, state)) {
                if (Account* other = backend_.accounts.Find(friendId))
                    bonds.Set(account, *other, {});
            }
        }
        backend_.accounts.Empty(account);
    }

    /// His purse is filled once he has learnt how to play.
    Account& CreateNewcomer() const
    {
        Account& account = backend_.accounts.Create();
        // Replaces whatever Create has put into the purse.
        account.wallet.chips = 0;
        return account;
    }

    HttpResponse RegisterByEmail(const Base::OrderedMap<QString, QString>& form) const
    {
        // Checked before the account is created. The answer holds no token, so the client has to
        // log in afterwards.
        const QString address = FreeAddress(form);
        Account& account = CreateNewcomer();
        AddEmail(account, address, form.Get(password));
        account.profile.avatar = form.Get(QStringLiteral("avatar"));
        account.settings.lang = form.Get(QStringLiteral("lang"));
        return {};
    }

    HttpResponse Register(const HttpRequest& request)
    {
        const auto form = request.Form();
        const QString secret = form.Get(mobileId);
        // The signature covers the form as it was received, and an empty device secret is refused
        // even with a matching one.
        if (secret.isEmpty() || request.headers.Get("vnk-sig") != Signature(form))
            throw Refusal(QStringLiteral("verification"), 403);
        // A known device is refused here and has to log in instead; otherwise two accounts would
        // claim the same secret.
        if (backend_.accounts.FindByCredential(mobile, secret))
            throw Refusal(QStringLiteral("alreadyProcessed"), 409);
        Account& account = CreateNewcomer();
        backend_.accounts.AddCredential(account, mobile, secret);
        account.authentications.push_back(mobile);
        account.profile.avatar = form.Get(QStringLiteral("avatar"));
        account.settings.lang = form.Get(QStringLiteral("lang"));
        // Signs the newcomer in at once, unlike the registration by email. The token sits one
        // level deeper than in NewSession, beside the country and the name.
        return Base::JsonValue(Base::Json{{"token",
                                           {{"token", backend_.accounts.SignIn(account).toStdString()},
                                            {"country", account.settings.country.toStdString()},
                                            {"username", account.profile.username.currentUsername.toStdString()}}}});
    }

    // Takes the form by value, as it sorts its own copy. The result is in lower-case hex and is
    // compared with the header as it stands.
    QByteArray Signature(Base::OrderedMap<QString, QString> form) const
    {
        // Sorted by name and then by value, so the order in which the fields were sent does not
        // matter.
        std::sort(form.begin(), form.end());
        QByteArray text;
        // Each field adds its number, name and value, with a delimiter after each of them. With
        // "-" as the delimiter, b=2 and a=1 become "0-a-1-1-b-2-".
        for (int i = 0; const auto& [name, value] : form) {
            const QByteArray& delimiter = backend_.settings.signatureDelimiter;
            text += QByteArray::number(i++) + delimiter + Ascii(name) + delimiter + Ascii(value) + delimiter;
        }
        const QByteArray& secret = backend_.settings.apiSecret;
        // The secret is used twice, at the end of the text and as the key; a client has to do both
        // to get the same result.
        return QMessageAuthenticationCode::hash(text + secret, secret, QCryptographicHash::Sha256).toHex();
    }

    // mobile and email name kinds of credentials, while mobileId and password are fields of the
    // form; email serves as both.
    const QString mobile = QStringLiteral("mobile");
    const QString mobileId = QStringLiteral("mobileId");
    const QString email = QStringLiteral("email");
    const QString password = QStringLiteral("password");

    Backend& backend_;
};

const RegisteredFeature<SignIn> registered;

}  // namespace

}  // namespace Norvane::Standin
