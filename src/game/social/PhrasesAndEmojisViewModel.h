#pragma once

#include "base/json/OrderedMap.h"
#include "domain/gamesetup/client/IClientGameService.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Games::Tessellar {

/// What players can say to each other. Only a phrase's key travels: everyone reads it in his own language.
class PhrasesAndEmojisViewModel {
public:
    PhrasesAndEmojisViewModel(std::shared_ptr<Domain::Localization::ILocalizationService> localization,
                              std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                              std::shared_ptr<Domain::GameSetup::Client::IClientGameService> gameService);

    /// Key and text of each phrase, in the order in which they are offered.
    const Base::OrderedMap<QString, QString>& Phrases() const { return phrases_; }
    /// Empty for a phrase that is not in the catalogue.
    QString GetSpecificPhrase(const QString& message) const { return phrases_.Get(message.toUpper()); }
    QString GetFirstPhrase() const { return phrases_.empty() ? QString() : phrases_.front().second; }
    QString GetCurrentUserId() const { return user_->UserId(); }

    void SelectPhrase(const QString& phraseId, bool isVip) const;
    void SelectEmoji(const QString& emojiId) const;

private:
    Base::OrderedMap<QString, QString> phrases_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::GameSetup::Client::IClientGameService> gameService_;
};

}  // namespace Norvane::Games::Tessellar
