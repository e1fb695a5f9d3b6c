#pragma once

#include "base/reactive/Observable.h"
#include "base/tween/Tweens.h"
#include "ui/core/Widget.h"

#include <QVariant>

namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Widgets {

/// The game's text: a localised one by its key, with values in its places, or a number, a price, a name. It follows the
/// language. The layout `GameText` draws it.
class LocalizedTMP : public Widget {
    Q_OBJECT
    NORVANE_VALUE(QString, text, ShowText)
    NORVANE_VALUE(bool, isRightToLeft, SetIsRightToLeft)
    /// The key path, such as "STORE/TITLE", and what fills the text's places.
    Q_PROPERTY(QString key READ Key WRITE SetKey)
    Q_PROPERTY(QVariantList values READ Values WRITE SetArguments)

public:
    using Stream = Base::Observable<QVariant>;

    void Construct(Base::Scope& scope) override;

    void SetKey(const QString& key);
    void SetKey(const QString& key, const QVariantList& values);
    void SetArguments(const QVariantList& values);
    /// Values that change: the text is there once each of them is.
    void SetKeyReactiveArguments(const QString& key, const std::vector<Stream>& values);

    void SetNumber(qint64 amount);
    void SetPrice(const QString& price);
    void SetUsername(const QString& name);
    /// One of our own texts as it stands.
    void SetPlainText(const QString& text);

    /// Counts from one number to another.
    Base::Tween Animate(int start, int end, double seconds, const QString& prefix = {}, const QString& suffix = {});

    const QString& Key() const { return key_; }
    const QVariantList& Values() const { return values_; }

private:
    enum class Direction { ByLanguage, RightToLeft, LeftToRight };

    /// The newest text is the one that stays.
    void StopUpdates();
    void Rebuild();
    void SetKeyless(Direction direction, const QString& text);
    QString LocalizeObject(const QVariant& value) const;
    void UpdateDirection();

    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Base::Tweens> tweens_;
    QString key_;
    QVariantList values_;
    std::vector<bool> hasValue_;
    Base::CompositeDisposable streams_;
    Direction direction_ = Direction::ByLanguage;
    Base::Tween counting_;
};

}  // namespace Norvane::UI::Widgets
