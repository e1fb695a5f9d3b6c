/*
 * Shows either a text found by its key or a keyless one, and tells the two apart by whether the
 * key is empty. Keyed texts go through Rebuild, which runs again for new arguments, stream values
 * or another language; keyless ones and counts clear the key and are shown directly. The setters
 * call StopUpdates before they show anything new, so that no earlier stream or count writes over
 * it.
 */
#include "ui/widgets/text/LocalizedTMP.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "ui/widgets/text/ReadingOrder.h"

#include <algorithm>

namespace Norvane::UI::Widgets {

void LocalizedTMP::Construct(Base::Scope& scope)
{
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    tweens_ = scope.Resolve<Base::Tweens>();
    Own(localization_->OnLanguageChanged().SafeSubscribe([this] {
        // The direction comes first because Rebuild reads it. With an empty key Rebuild returns
        // early, so a keyless text stays as it was.
        UpdateDirection();
        Rebuild();
    }));
}

void LocalizedTMP::SetKey(const QString& key) { SetKey(key, values_); }

void LocalizedTMP::SetKey(const QString& key, const QVariantList& values)
{
    key_ = key;
    SetArguments(values);
}

void LocalizedTMP::SetArguments(const QVariantList& values)
{
    // Earlier streams write into values_ by index, so they have to end before a shorter list takes
    // its place.
    StopUpdates();
    values_ = values;
    hasValue_.assign(static_cast<std::size_t>(values.size()), true);
    Rebuild();
}

void LocalizedTMP::SetKeyReactiveArguments(const QString& key, const std::vector<Stream>& values)
{
    StopUpdates();
    key_ = key;
    values_ = QVariantList(static_cast<qsizetype>(values.size()));
    // Each place waits for its stream's first value, and until the last one is in, the former text
    // stays. An empty list counts as complete, so the final Rebuild can show the text at once.
    hasValue_.assign(values.size(), false);
    for (std::size_t i = 0; i < values.size(); ++i) {
        streams_.Add(values[i].SafeSubscribe([this, i](const QVariant& value) {
            values_[static_cast<qsizetype>(i)] = value;
            hasValue_[i] = true;
            Rebuild();
        }));
    }
    Rebuild();
}

void LocalizedTMP::StopUpdates()
{
    streams_.Clear();
    counting_.Kill();
}

void LocalizedTMP::Rebuild()
{
    const bool isComplete = std::all_of(hasValue_.begin(), hasValue_.end(), [](bool has) { return has; });
    if (!localization_ || key_.isEmpty() || !isComplete)
        return;
    QVariantList texts;
    for (const QVariant& value : values_)
        texts << LocalizeObject(value);
    ShowText(InReadingOrder(localization_->GetLocalizedTextByKey(key_, texts), isRightToLeft()));
}

QString LocalizedTMP::LocalizeObject(const QVariant& value) const
{
    // These numbers are rounded to whole amounts first, so 2.5 is passed on as 3; other types take
    // their plain string form.
    switch (value.typeId()) {
    case QMetaType::Int:
    case QMetaType::LongLong:
    case QMetaType::Double:
    case QMetaType::Float: return localization_->GetLocalizedAmount(qRound64(value.toDouble()));
    default: break;
    }
    const QString text = value.toString();
    // A name in another direction keeps it, and leaves the words around it in their order.
    return text.isRightToLeft() == localization_->IsArabicLocale() ? text : QChar(0x2068) + text + QChar(0x2069);
}

void LocalizedTMP::SetKeyless(Direction direction, const QString& text)
{
    StopUpdates();
    // Without this a language change would bring the former keyed text back.
    key_.clear();
    direction_ = direction;
    UpdateDirection();
    ShowText(InReadingOrder(text, isRightToLeft()));
}

void LocalizedTMP::SetNumber(qint64 amount)
{
    // Unlike a keyed text, a number needs Construct to have run, since localization_ is asked at
    // once.
    SetKeyless(Direction::LeftToRight, localization_->GetLocalizedAmount(amount));
}

void LocalizedTMP::SetPrice(const QString& price) { SetKeyless(Direction::LeftToRight, price); }

void LocalizedTMP::SetUsername(const QString& name)
{
    SetKeyless(name.isRightToLeft() ? Direction::RightToLeft : Direction::LeftToRight, name);
}

void LocalizedTMP::SetPlainText(const QString& text) { SetKeyless(Direction::ByLanguage, text); }

void LocalizedTMP::UpdateDirection()
{
    SetIsRightToLeft(direction_ == Direction::RightToLeft ||
                     (direction_ == Direction::ByLanguage && localization_ && localization_->IsArabicLocale()));
}

Base::Tween LocalizedTMP::Animate(int start, int end, double seconds, const QString& prefix, const QString& suffix)
{
    StopUpdates();
    // The count shows its steps directly; the empty key keeps Rebuild from putting a keyed text in
    // between.
    key_.clear();
    counting_ = tweens_
                    ->FromTo([this, prefix, suffix](
                                 int number) { ShowText(prefix + localization_->GetLocalizedAmount(number) + suffix); },
                             start, end, seconds)
                    .BindTo(*this);
    return counting_;
}

}  // namespace Norvane::UI::Widgets

#include "moc_LocalizedTMP.cpp"
