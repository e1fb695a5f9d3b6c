#pragma once

#include "base/json/Record.h"
#include "base/time/Clock.h"

#include <QString>

#include <map>
#include <vector>

namespace Norvane::Standin {

const auto answerPrefix = QStringLiteral("answer to ");

/// Something that shall go wrong.
struct TroubleRule {
    enum class Kind { Delay, Drop, Repeat, Swap, Refuse };

    /// A request ("GET /config"), an event of either direction ("rjoin", "gmsg.out") or an answer ("answer to rjoin").
    /// A "*" at the end stands for any rest.
    QString what;
    QString player = {};  ///< an id; nobody else is troubled
    Kind kind = Kind::Delay;
    int times = 1;      ///< 0 for ever
    int ms = 1000;      ///< of a delay
    QString code = {};  ///< of a refusal: an error code, or a command's status
    int status = 400;
    NORVANE_RECORD(TroubleRule, what, player, kind, times, ms, code, status)
};
NORVANE_ENUM(TroubleRule::Kind, {TroubleRule::Kind::Delay, "Delay", "delay"}, {TroubleRule::Kind::Drop, "Drop", "drop"},
             {TroubleRule::Kind::Repeat, "Repeat", "repeat"}, {TroubleRule::Kind::Swap, "Swap", "swap"},
             {TroubleRule::Kind::Refuse, "Refuse", "refuse"})

/// Every answer and every event passes here on its way, and suffers what has been asked for.
class Trouble {
public:
    explicit Trouble(std::shared_ptr<Base::Clock> clock) : clock_(std::move(clock)) {}

    void Add(const TroubleRule& rule) { rules_.push_back({rule, nullptr}); }
    void Clear();

    /// Delivers now, later, twice or never. What cannot be refused is dropped instead.
    void Pass(const QString& what, const QString& player, std::function<void()> deliver,
              const std::function<void(const TroubleRule&)>& refuse = nullptr);

private:
    struct Active {
        TroubleRule rule;
        std::function<void()> held;  ///< goes out behind the next of its kind
    };

    std::shared_ptr<Base::Clock> clock_;
    std::vector<Active> rules_;
    std::map<int, Base::Disposable> delays_;
    int lastDelay_ = 0;
};

}  // namespace Norvane::Standin
