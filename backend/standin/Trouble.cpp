/*
 * Lets a delivery through or spoils it by a list of rules. Pass takes the first match in the order
 * of adding, uses up one of its times and acts on its kind; without a match it delivers at once.
 * Clear drops the rules and sends out what a swap still holds back.
 */
#include "standin/Trouble.h"

#include <algorithm>
#include <utility>

namespace Norvane::Standin {

namespace {

bool Matches(const TroubleRule& rule, const QString& what, const QString& player)
{
    if (!rule.player.isEmpty() && rule.player != player)
        return false;
    return rule.what.endsWith(u'*') ? what.startsWith(QStringView(rule.what).chopped(1)) : rule.what == what;
}

}  // namespace

void Trouble::Clear()
{
    // The list is emptied first, so a held delivery that calls Pass again meets no old rule.
    const auto rules = std::exchange(rules_, {});
    for (const Active& active : rules) {
        if (active.held)
            active.held();
    }
}

void Trouble::Pass(const QString& what, const QString& player, std::function<void()> deliver,
                   const std::function<void(const TroubleRule&)>& refuse)
{
    const auto found = std::find_if(rules_.begin(), rules_.end(),
                                    [&](const Active& active) { return Matches(active.rule, what, player); });
    if (found == rules_.end()) {
        deliver();
        return;
    }
    // Copied, because the erase below ends the life of the entry.
    const TroubleRule rule = found->rule;
    const auto held = std::exchange(found->held, nullptr);
    // The first of a pair waits without using up a time; the second goes out before it.
    if (rule.kind == TroubleRule::Kind::Swap && !held) {
        found->held = std::move(deliver);
        return;
    }
    if (found->rule.times == 1)
        rules_.erase(found);
    else if (found->rule.times > 1)
        --found->rule.times;

    switch (rule.kind) {
    case TroubleRule::Kind::Delay: {
        const int id = ++lastDelay_;
        delays_[id] = clock_->After(Base::Milliseconds(rule.ms), [this, id, deliver = std::move(deliver)] {
            // Taking the entry out of the map keeps its handle alive until deliver has run.
            const auto done = delays_.extract(id);
            deliver();
        });
        break;
    }
    case TroubleRule::Kind::Drop: break;
    case TroubleRule::Kind::Repeat:
        deliver();
        deliver();
        break;
    case TroubleRule::Kind::Swap:
        deliver();
        held();
        break;
    case TroubleRule::Kind::Refuse:
        if (refuse)
            refuse(rule);
        break;
    }
}

}  // namespace Norvane::Standin
