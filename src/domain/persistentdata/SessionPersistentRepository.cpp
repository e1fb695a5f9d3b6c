/*
 * Stores the sign-in with its token protected on disk. The store talks to a wrapper around the
 * real save system: on a save the wrapper swaps the plain token for the protected one, and on a
 * load it swaps it back before the record sees it. Both ways go through WithToken, which edits a
 * copy of the JSON, and a token that cannot be changed leaves the session null, that is, signed
 * out.
 */
#include "domain/persistentdata/SessionPersistentRepository.h"

#include "base/json/Serialization.h"
#include "domain/persistentdata/ISaveSystem.h"
#include "domain/persistentdata/ISecretStore.h"

namespace Norvane::Domain::PersistentData {

namespace {

/// Protects the session token on its way to the file and reveals it on its way back. A sign-in is on the disk before
/// anything is done with it.
class SessionSaveSystem : public ISaveSystem {
public:
    SessionSaveSystem(std::shared_ptr<ISaveSystem> saveSystem, std::shared_ptr<ISecretStore> secretStore)
        : saveSystem_(std::move(saveSystem)), secretStore_(std::move(secretStore))
    {
    }

    bool SaveToPDP(const Base::JsonValue& data, const QString& fileName) override
    {
        return saveSystem_->SaveToPDP(WithToken(data, [this](const QString& token) { return Protect(token); }),
                                      fileName);
    }

    bool LoadFromPDP(const QString& fileName, const Reader& read) override
    {
        // The inner lambda holds read by reference, so it is only valid until LoadFromPDP returns.
        const bool found = saveSystem_->LoadFromPDP(fileName, [this, &read](const Base::JsonValue& data) {
            read(WithToken(data, [this](const QString& token) { return Reveal(token); }));
        });
        if (!found)
            saveSystem_->DeletePDP(fileName);  // a damaged file may hold a plain token
        return found;
    }

    bool DeletePDP(const QString& fileName) override { return saveSystem_->DeletePDP(fileName); }

private:
    /// The data with its token changed, and signed out when that gives nothing.
    template <class Change>
    static Base::JsonValue WithToken(const Base::JsonValue& data, Change change)
    {
        // Property names wrap their content in "Value", while the token inside the session uses a
        // lower-case "value"; the case must match the JSON exactly.
        static const Base::Json::json_pointer sessionPath("/Session/Value");
        static const Base::Json::json_pointer tokenPath("/token/value");
        Base::Json changed = data.Get();
        // A signed-out record has null here, without a token, and passes through unchanged.
        if (!changed.contains(sessionPath))
            return data;
        // A reference into the copy, so the assignments below change what is returned and leave
        // data as it was.
        Base::Json& session = changed[sessionPath];
        if (!session.contains(tokenPath) || !session[tokenPath].is_string())
            return data;
        if (const std::optional<QString> token = change(Base::FromJson<QString>(session[tokenPath])))
            session[tokenPath] = Base::WriteJson(*token);
        else
            session = nullptr;
        return changed;
    }

    // When protection fails the session is written as null rather than with a plain token: the
    // player stays signed in for this run, but the next load finds no session.
    std::optional<QString> Protect(const QString& token)
    {
        try {
            return secretStore_->Protect(token);
        } catch (const Base::ApplicationException& error) {
            Base::Log::Exception(error);
            return std::nullopt;
        }
    }

    std::optional<QString> Reveal(const QString& token)
    {
        // Such a token goes to the record as it is, and the next save writes it protected.
        if (!secretStore_->IsProtected(token))
            return token;  // written by an earlier version
        std::optional<QString> plain = secretStore_->Reveal(token);
        if (!plain)
            Base::Log::Warning(QStringLiteral("the session token cannot be decrypted: signed out"));
        return plain;
    }

    std::shared_ptr<ISaveSystem> saveSystem_;
    std::shared_ptr<ISecretStore> secretStore_;
};

}  // namespace

// The wrapper is built before the base, because the base already reads the file while it is being
// created.
SessionPersistentRepository::SessionPersistentRepository(std::shared_ptr<ISaveSystem> saveSystem,
                                                         std::shared_ptr<ISecretStore> secretStore)
    : DevicePersistentRepository(std::make_shared<SessionSaveSystem>(std::move(saveSystem), std::move(secretStore)))
{
}

}  // namespace Norvane::Domain::PersistentData
