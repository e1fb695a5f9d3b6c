/*
 * Plain records that tell which settings a custom game offers and which values were picked for
 * them. CustomGamesConfig lists the fields with their options, while CustomPool holds the picks as
 * pairs of id and value. A field can hang on another: masterFieldId names that master, and an
 * option's linkedTo carries the master's value it goes with.
 */
#pragma once

#include "base/json/Json.h"
#include "base/json/Record.h"

#include <vector>

namespace Norvane::Domain::Config {

/// One chosen value of a selectable setting.
struct SelectedOption {
    QString id;
    Base::JsonValue value;
    NORVANE_RECORD(SelectedOption, id, value)
};

struct CustomPool {
    std::vector<SelectedOption> settings;
    NORVANE_RECORD(CustomPool, settings)
};

struct SettingsFieldOption {
    Base::JsonValue value;
    SelectedOption linkedTo;  ///< the master setting's value for which this option applies
    NORVANE_RECORD(SettingsFieldOption, value, linkedTo)
};

enum class EFormat {
    Text,
    LocalizedText,
    Number,
    Points,
    ClubShards,
    Chips,
    NumberRange,
    Gems,
    Currency,
    Seconds,
    Custom,
    Image,
    Boolean
};
// Pairs each format with its text; a format added to the enum needs an entry here too.
NORVANE_ENUM(EFormat, {EFormat::Text, "Text"}, {EFormat::LocalizedText, "LocalizedText"}, {EFormat::Number, "Number"},
             {EFormat::Points, "Points"}, {EFormat::ClubShards, "ClubShards"}, {EFormat::Chips, "Chips"},
             {EFormat::NumberRange, "NumberRange"}, {EFormat::Gems, "Gems"}, {EFormat::Currency, "Currency"},
             {EFormat::Seconds, "Seconds"}, {EFormat::Custom, "Custom"}, {EFormat::Image, "Image"},
             {EFormat::Boolean, "Boolean"})

/// One selectable setting, such as "game.gamePoints" or "transactions.reward".
struct SettingsField {
    QString id;
    // A field that is made without a format counts as Text.
    EFormat format = EFormat::Text;
    QString masterFieldId;
    std::vector<SettingsFieldOption> options;
    NORVANE_RECORD(SettingsField, id, format, masterFieldId, options)
};

struct CustomGamesConfig {
    std::vector<SettingsField> customSettings;
    NORVANE_RECORD(CustomGamesConfig, customSettings)
};

}  // namespace Norvane::Domain::Config
