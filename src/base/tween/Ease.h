#pragma once

#include <QEasingCurve>

#include <functional>
#include <vector>

namespace Norvane::Base {

/// How a tween's progress runs over its time. Without a choice it is a quadratic slowing-down.
class Ease {
public:
    Ease(QEasingCurve::Type type = QEasingCurve::OutQuad) : curve_(type) {}
    Ease(std::function<double(double)> custom) : custom_(std::move(custom)) {}

    double operator()(double progress) const { return custom_ ? custom_(progress) : curve_.valueForProgress(progress); }

private:
    QEasingCurve curve_;
    std::function<double(double)> custom_;
};

/// A smooth curve through key points. Outside them it keeps the first or last value.
class KeyCurve {
public:
    struct Key {
        double time;
        double value;
    };

    KeyCurve(std::initializer_list<Key> keys) : keys_(keys) {}

    double operator()(double time) const;

private:
    double Slope(std::size_t key) const;

    std::vector<Key> keys_;
};

}  // namespace Norvane::Base
