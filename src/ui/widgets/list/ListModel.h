#pragma once

#include "base/json/EnumUtils.h"
#include "base/reactive/ReactiveCollection.h"
#include "base/task/Owner.h"

#include <QAbstractListModel>

namespace Norvane::UI::Widgets {

/// What a layout sees of a record's member: a record as an object, an enumeration value as its wire text.
template <class T>
QVariant ToVariant(const T& value)
{
    if constexpr (requires { EnumNames(value); }) {
        return Base::EnumUtils::EnumToString(value);
    } else if constexpr (requires { T::VisitMembers([](const char*, auto) {}); }) {
        QVariantMap members;
        T::VisitMembers([&](const char* name, auto member) {
            members.insert(QString::fromLatin1(name), ToVariant(value.*member));
        });
        return members;
    } else if constexpr (requires { value.has_value(); }) {
        return value ? ToVariant(*value) : QVariant();
    } else if constexpr (std::is_convertible_v<T, QVariant>) {
        return value;
    } else if constexpr (requires { value.begin(); }) {
        QVariantList all;
        for (const auto& item : value)
            all.push_back(ToVariant(item));
        return all;
    } else {
        return {};
    }
}

/// Shows a list of records in a `ListArea`, change by change. A row finds the record's members under their own names.
///
///     ListModel<Friend> rows_{friends_->Online()};
///     Q_PROPERTY(QAbstractItemModel* friends READ ... CONSTANT)
template <class Record>
class ListModel : public QAbstractListModel, public Base::Owner {
public:
    /// The collection outlives the model.
    explicit ListModel(const Base::ReactiveCollection<Record>& records) : records_(records), count_(records.Count())
    {
        Own(records.ObserveAdd().SafeSubscribe([this](const auto& added) {
            beginInsertRows({}, added.index, added.index);
            ++count_;
            endInsertRows();
        }));
        Own(records.ObserveRemove().SafeSubscribe([this](const auto& removed) {
            beginRemoveRows({}, removed.index, removed.index);
            --count_;
            endRemoveRows();
        }));
        Own(records.ObserveMove().SafeSubscribe([this](const auto& moved) {
            const int behind = moved.newIndex > moved.oldIndex ? 1 : 0;
            beginMoveRows({}, moved.oldIndex, moved.oldIndex, {}, moved.newIndex + behind);
            endMoveRows();
        }));
        Own(records.ObserveReplace().SafeSubscribe(
            [this](const auto& replaced) { Q_EMIT dataChanged(index(replaced.index), index(replaced.index)); }));
        Own(records.ObserveReset().SafeSubscribe([this] {
            beginResetModel();
            count_ = records_.Count();
            endResetModel();
        }));
    }
    ~ListModel() override { EndLife(); }

    int rowCount(const QModelIndex& = {}) const override { return count_; }

    QVariant data(const QModelIndex& row, int role) const override
    {
        QVariant value;
        int next = Qt::UserRole;
        if (row.row() >= 0 && row.row() < records_.Count()) {
            Record::VisitMembers([&](const char*, auto member) {
                if (next++ == role)
                    value = ToVariant(records_[row.row()].*member);
            });
        }
        return value;
    }

    QHash<int, QByteArray> roleNames() const override
    {
        QHash<int, QByteArray> names;
        Record::VisitMembers(
            [&](const char* name, auto) { names.insert(Qt::UserRole + static_cast<int>(names.size()), name); });
        return names;
    }

private:
    const Base::ReactiveCollection<Record>& records_;
    int count_;  ///< as told to the view, which asks while a change is under way
};

}  // namespace Norvane::UI::Widgets
