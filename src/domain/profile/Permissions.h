/*
 * Mirrors the server's JSON tree of permissions: areas of the app hold actions, and the actions
 * hold what they ask of the player. The types only carry data; comparing a player's level or
 * membership with the requirements is left to the code that reads them. Each nesting level is a
 * type of its own because it is an object of its own in the JSON.
 */
#pragma once

#include "domain/membership/Membership.h"

#include <optional>

namespace Norvane::Domain::Profile {

/// What an action asks of the player.
struct PermissionsRequirements {
    // No value means that no level is named, which is not the same as level 0.
    std::optional<int> level;
    std::vector<Membership::Membership> membership;
    NORVANE_RECORD(PermissionsRequirements, level, membership)
};

struct PermissionsFriend {
    PermissionsRequirements requirements;
    NORVANE_RECORD(PermissionsFriend, requirements)
};

struct PermissionsActions {
    // "friend" is a C++ keyword, so the member needs another name, and VisitMembers is written by
    // hand to keep "friend" as the JSON key.
    PermissionsFriend friendAction;
    template <class Visitor>
    static void VisitMembers(Visitor&& visit)
    {
        visit("friend", &PermissionsActions::friendAction);
    }
};

struct PermissionsProfile {
    PermissionsActions actions;
    NORVANE_RECORD(PermissionsProfile, actions)
};

struct PermissionsFriendsSend {
    PermissionsRequirements requirements;
    NORVANE_RECORD(PermissionsFriendsSend, requirements)
};

struct PermissionsFriendsActions {
    PermissionsFriendsSend send;
    NORVANE_RECORD(PermissionsFriendsActions, send)
};

struct PermissionsFriends {
    PermissionsFriendsActions actions;
    NORVANE_RECORD(PermissionsFriends, actions)
};

struct PermissionsGiftablePacks {
    bool enabled = false;
    NORVANE_RECORD(PermissionsGiftablePacks, enabled)
};

// An action with its own switch besides its requirements; a reader has to look at both.
struct PermissionsGlobalChatRequirement {
    bool enabled = false;
    PermissionsRequirements requirements;
    NORVANE_RECORD(PermissionsGlobalChatRequirement, enabled, requirements)
};

struct PermissionsGlobalChatActions {
    PermissionsGlobalChatRequirement create;
    PermissionsGlobalChatRequirement send;
    NORVANE_RECORD(PermissionsGlobalChatActions, create, send)
};

struct PermissionsGlobalChat {
    // The switch for the chat as a whole, apart from the ones that create and send each carry.
    bool enabled = false;
    PermissionsGlobalChatActions actions;
    NORVANE_RECORD(PermissionsGlobalChat, enabled, actions)
};

// Level and membership come from the base; only the platform list is added here.
struct PermissionsSkippiesRequirements : PermissionsRequirements {
    std::vector<QString> platform;
    NORVANE_RECORD_OF(PermissionsRequirements, PermissionsSkippiesRequirements, platform)
};

struct PermissionsSkippiesView {
    // Off until the server's data says otherwise, like the other switches in these types.
    bool enabled = false;
    std::vector<QString> roles;
    PermissionsSkippiesRequirements requirements;
    NORVANE_RECORD(PermissionsSkippiesView, enabled, roles, requirements)
};

struct PermissionsSkippiesActions {
    PermissionsSkippiesView view;
    NORVANE_RECORD(PermissionsSkippiesActions, view)
};

struct PermissionsSkippies {
    bool enabled = false;
    PermissionsSkippiesActions actions;
    NORVANE_RECORD(PermissionsSkippies, enabled, actions)
};

/// What the server lets the signed-in player do.
struct Permissions {
    PermissionsProfile profile;
    PermissionsFriends friends;
    PermissionsGiftablePacks giftablePacks;
    PermissionsGlobalChat globalChat;
    PermissionsSkippies skippies;
    NORVANE_RECORD(Permissions, profile, friends, giftablePacks, globalChat, skippies)
};

}  // namespace Norvane::Domain::Profile
