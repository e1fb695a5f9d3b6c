#pragma once

#include <QStringList>

/// What there are pictures of: an id that another player has sent is looked up here before it names one.
namespace Norvane::Games::Tessellar::SocialPictures {

QStringList Emojis();
QStringList VipEmojis();
bool HasGift(const QString& giftId);

}  // namespace Norvane::Games::Tessellar::SocialPictures
