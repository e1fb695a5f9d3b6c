#pragma once

#include <span>
#include <type_traits>

/// A record names its JSON members once, and reading, writing, copying and merging follow from that:
///
///     struct Reward {
///         int chips = 0;
///         std::vector<RewardItem> items;
///         NORVANE_RECORD(Reward, chips, items)
///     };
///
/// A record that extends another writes NORVANE_RECORD_OF(Base, Derived, members...). Where a member has another name
/// on the wire, write the function that the macro stands for by hand:
///
///     template <class Visitor> static void VisitMembers(Visitor&& visit) { visit("class", &Reward::kind); }
#define NORVANE_RECORD(Self, ...)                                     \
    template <class NorvaneVisitor>                                   \
    static void VisitMembers([[maybe_unused]] NorvaneVisitor&& visit) \
    {                                                                 \
        using NorvaneSelf [[maybe_unused]] = Self;                    \
        __VA_OPT__(NORVANE_EACH(NORVANE_VISIT_MEMBER, __VA_ARGS__))   \
    }

#define NORVANE_RECORD_OF(Base, Self, ...)                          \
    template <class NorvaneVisitor>                                 \
    static void VisitMembers(NorvaneVisitor&& visit)                \
    {                                                               \
        Base::VisitMembers(visit);                                  \
        using NorvaneSelf [[maybe_unused]] = Self;                  \
        __VA_OPT__(NORVANE_EACH(NORVANE_VISIT_MEMBER, __VA_ARGS__)) \
    }

#define NORVANE_VISIT_MEMBER(member) visit(#member, &NorvaneSelf::member);

// Applies a macro to each argument, up to some 340 of them.
#define NORVANE_PARENS ()
#define NORVANE_EXPAND(...) NORVANE_EXPAND4(NORVANE_EXPAND4(NORVANE_EXPAND4(NORVANE_EXPAND4(__VA_ARGS__))))
#define NORVANE_EXPAND4(...) NORVANE_EXPAND3(NORVANE_EXPAND3(NORVANE_EXPAND3(NORVANE_EXPAND3(__VA_ARGS__))))
#define NORVANE_EXPAND3(...) NORVANE_EXPAND2(NORVANE_EXPAND2(NORVANE_EXPAND2(NORVANE_EXPAND2(__VA_ARGS__))))
#define NORVANE_EXPAND2(...) NORVANE_EXPAND1(NORVANE_EXPAND1(NORVANE_EXPAND1(NORVANE_EXPAND1(__VA_ARGS__))))
#define NORVANE_EXPAND1(...) __VA_ARGS__
#define NORVANE_EACH(macro, ...) __VA_OPT__(NORVANE_EXPAND(NORVANE_EACH_STEP(macro, __VA_ARGS__)))
#define NORVANE_EACH_STEP(macro, first, ...) \
    macro(first) __VA_OPT__(NORVANE_EACH_AGAIN NORVANE_PARENS(macro, __VA_ARGS__))
#define NORVANE_EACH_AGAIN() NORVANE_EACH_STEP

namespace Norvane::Base {

/// An enumeration value's names: the member's, and the text it has on the wire, if it has one.
template <class Enum>
struct EnumName {
    Enum value;
    const char* member;
    const char* wire = nullptr;
};

}  // namespace Norvane::Base

/// Names an enumeration's values, beside the enumeration, in its namespace:
///
///     NORVANE_ENUM(RoomType, {RoomType::Custom, "Custom", "custom"}, ...)
///
/// Values are written as their wire text, or as their number when they have none. Wire texts, member names and numbers
/// are all read.
#define NORVANE_ENUM(Enum, ...)                                                   \
    inline std::span<const ::Norvane::Base::EnumName<Enum>> EnumNames(Enum)       \
    {                                                                             \
        static constexpr ::Norvane::Base::EnumName<Enum> names[] = {__VA_ARGS__}; \
        return names;                                                             \
    }
