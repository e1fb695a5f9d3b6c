/*
 * Describes the configuration as plain records, in sections that each end in one struct holding
 * the rest: Content, Core, Platform, Social and Transactions. Parts are held by value, so a struct
 * has to be declared before the one that contains it. Each struct also lists its members for
 * reading by name, mostly through NORVANE_RECORD, where the C++ name serves as the JSON name too.
 * A new field therefore goes into that list as well, and renaming one changes the key. Numbers
 * start at 0 and flags at false, so a default cannot be told from a configured 0.
 */
#pragma once

#include "domain/config/CustomSettings.h"
#include "domain/gamesetup/room/RoomSettings.h"
#include "domain/membership/Membership.h"
#include "domain/store/Item.h"

namespace Norvane::Domain::Config {

// ---- content

struct BannerRequirementsConfig {
    // The bound is inclusive: with 5, a player of level 4 sees none and one of level 5 does. The
    // default 0 keeps nobody out by level.
    int level = 0;  ///< lowest player level that sees banners
    std::vector<GameSetup::Room::RoomType> roomTypes;
    NORVANE_RECORD(BannerRequirementsConfig, level, roomTypes)
};

struct BannerAdsConfig {
    BannerRequirementsConfig requirements;
    NORVANE_RECORD(BannerAdsConfig, requirements)
};

struct InterstitialRequirementsConfig {
    int level = 0;
    std::vector<QString> bonusClaim;  ///< placement ids
    NORVANE_RECORD(InterstitialRequirementsConfig, level, bonusClaim)
};

struct InterstitialAdsConfig {
    InterstitialRequirementsConfig requirements;
    NORVANE_RECORD(InterstitialAdsConfig, requirements)
};

struct AdsConfig {
    BannerAdsConfig banners;
    InterstitialAdsConfig interstitials;
    NORVANE_RECORD(AdsConfig, banners, interstitials)
};

/// Unix seconds, compared with the server's time.
struct TimePeriod {
    // Seconds, whereas the chat's createdAt counts milliseconds: an hour is 3600 here and 3600000
    // there. Convert before comparing the two.
    qint64 from = 0;
    qint64 to = 0;
    NORVANE_RECORD(TimePeriod, from, to)
};

struct PoolRequirements {
    int minLevel = 0;
    NORVANE_RECORD(PoolRequirements, minLevel)
};

struct PoolSettings {
    QString id;  ///< its second part between colons names the tier: "beginners", "rookies" or "advanced"
    bool active = false;
    bool debug = false;
    GameSetup::Room::RoomSettings roomSettings;
    std::vector<TimePeriod> activeHours;
    QString matchmakingAlgorithm;
    int mandatoryWaitTime = 0;
    int matchmakingInterval = 0;
    int autofillInterval = 0;
    int sessionTimeout = 0;  ///< milliseconds
    PoolRequirements requirements;
    int clientUpdatesInterval = 0;
    QString extends;
    NORVANE_RECORD(PoolSettings, id, active, debug, roomSettings, activeHours, matchmakingAlgorithm, mandatoryWaitTime,
                   matchmakingInterval, autofillInterval, sessionTimeout, requirements, clientUpdatesInterval, extends)
};

// Has all fields of a pool and adds its custom settings. NORVANE_RECORD_OF names the base, so only
// the added member is listed here.
struct DynamicPoolSettingsConfig : PoolSettings {
    std::vector<SettingsField> customSettings;
    NORVANE_RECORD_OF(PoolSettings, DynamicPoolSettingsConfig, customSettings)
};

struct GameConfig {
    std::vector<PoolSettings> pools;
    // Kept apart from pools because a vector of PoolSettings stores bare PoolSettings: a dynamic
    // pool copied into it would lose its customSettings.
    std::vector<DynamicPoolSettingsConfig> dynamicPools;
    std::vector<GameSetup::Room::RoomSettings> presets;
    CustomGamesConfig customGames;
    NORVANE_RECORD(GameConfig, pools, dynamicPools, presets, customGames)
};

struct MatchmakingConfig {
    GameConfig pellworth;
    NORVANE_RECORD(MatchmakingConfig, pellworth)
};

struct GameEntry {
    QString id;
    NORVANE_RECORD(GameEntry, id)
};

struct GameCooldowns {
    // A list and not a single number, so it may be empty; check that before taking an element.
    std::vector<int> gameInvite;  ///< seconds
    NORVANE_RECORD(GameCooldowns, gameInvite)
};

struct GamesConfig {
    std::vector<GameEntry> list;
    GameCooldowns gameCooldowns;
    NORVANE_RECORD(GamesConfig, list, gameCooldowns)
};

struct Content {
    AdsConfig ads;
    MatchmakingConfig matchmaking;
    GamesConfig games;
    // The prices stand under text keys. A key that is missing is not the same as an entry with the
    // price 0, so a lookup has to tell the two apart.
    Base::OrderedMap<QString, int> challengesSkippiesCost;
    NORVANE_RECORD(Content, ads, matchmaking, games, challengesSkippiesCost)
};

// ---- core

struct DeltaDNAModule {
    bool enabled = false;
    QString url;
    QString envKey;
    NORVANE_RECORD(DeltaDNAModule, enabled, url, envKey)
};

struct DeltaDNA {
    // Each of the two has its own switch, address and key, so one can be enabled while the other
    // is not.
    DeltaDNAModule events;
    DeltaDNAModule engage;
    NORVANE_RECORD(DeltaDNA, events, engage)
};

struct Tracking {
    DeltaDNA deltadna;
    NORVANE_RECORD(Tracking, deltadna)
};

struct CdnPath {
    QString avatars;
    QString gallery;
    QString tournaments;
    NORVANE_RECORD(CdnPath, avatars, gallery, tournaments)
};

struct CdnConfig {
    QString url;
    CdnPath path;
    NORVANE_RECORD(CdnConfig, url, path)
};

struct UsernameValidation {
    // Until the record is filled, minLength and maxLength are both 0, and a check that took them
    // literally would let only an empty name through. The same holds for the email and password
    // records below.
    int allowedChangesCount = 0;
    std::vector<QString> forbidden;
    int maxLength = 0;
    int minLength = 0;
    QString pattern;
    QString type;
    NORVANE_RECORD(UsernameValidation, allowedChangesCount, forbidden, maxLength, minLength, pattern, type)
};

struct EmailValidation {
    int maxLength = 0;
    int minLength = 0;
    QString pattern;
    QString type;
    NORVANE_RECORD(EmailValidation, maxLength, minLength, pattern, type)
};

struct PasswordValidation {
    int maxLength = 0;
    int minLength = 0;
    // Unlike the username and email records this one has no pattern, so only the lengths and the
    // type can describe a valid password.
    QString type;
    NORVANE_RECORD(PasswordValidation, maxLength, minLength, type)
};

struct FormFields {
    UsernameValidation username;
    EmailValidation email;
    PasswordValidation password;
    NORVANE_RECORD(FormFields, username, email, password)
};

struct Validations {
    FormFields formFields;
    NORVANE_RECORD(Validations, formFields)
};

struct Feedback {
    std::vector<QString> reportReasons;
    NORVANE_RECORD(Feedback, reportReasons)
};

struct Gallery {
    int maxImages = 0;
    NORVANE_RECORD(Gallery, maxImages)
};

struct Images {
    Gallery gallery;
    NORVANE_RECORD(Images, gallery)
};

// Inside this namespace the bare name Core now means this struct, and no longer the namespace that
// other domain code reaches as in Core::UserId. The struct Chat further down does the same to the
// chat namespace.
struct Core {
    Tracking tracking;
    CdnConfig cdn;
    Validations validations;
    Feedback feedback;
    Images images;
    NORVANE_RECORD(Core, tracking, cdn, validations, feedback, images)
};

// ---- platform

/// JSON has a member named "default", which C++ has not.
struct Languages {
    QString defaultLanguage;
    std::vector<QString> list;
    template <class Visitor>
    static void VisitMembers(Visitor&& visit)
    {
        // The text is the name in the JSON, the pointer says which member belongs to it. The C++
        // member can be renamed freely, the text cannot.
        visit("default", &Languages::defaultLanguage);
        visit("list", &Languages::list);
    }
};

struct BaseImgConfig {
    int maxImageSize = 0;
    QString outputFormat;
    int quality = 0;
    // Nothing here fixes how many numbers the list has, so check its size before indexing.
    std::vector<int> defaultSize;
    NORVANE_RECORD(BaseImgConfig, maxImageSize, outputFormat, quality, defaultSize)
};

struct PlatformRegistrationConfig {
    std::vector<QString> availableMethods;
    std::vector<QString> focusedMethods;
    NORVANE_RECORD(PlatformRegistrationConfig, availableMethods, focusedMethods)
};

struct RegistrationConfig {
    Base::OrderedMap<QString, PlatformRegistrationConfig> platformsConfig;
    NORVANE_RECORD(RegistrationConfig, platformsConfig)
};

struct Platform {
    QString staticPagesDomain;
    QString support;
    Languages languages;
    std::vector<QString> defaultAvatarsList;
    BaseImgConfig baseImgConfig;
    RegistrationConfig registrationConfig;
    NORVANE_RECORD(Platform, staticPagesDomain, support, languages, defaultAvatarsList, baseImgConfig,
                   registrationConfig)
};

// ---- social

struct PublicChatConfig {
    int limitConversationsPerPage = 0;
    int limitMessagesPerPage = 0;
    // Mind the units of this field and the next: 5 means five seconds here, but five thousandths
    // of a second in timestampTolerance.
    int timeoutBetweenTopics = 0;  ///< seconds
    int timestampTolerance = 0;    ///< milliseconds
    std::vector<QString> channels;
    NORVANE_RECORD(PublicChatConfig, limitConversationsPerPage, limitMessagesPerPage, timeoutBetweenTopics,
                   timestampTolerance, channels)
};

struct PrivateChatConfig {
    int limitConversationsPerPage = 0;
    // May be 0. Given that as the page size, Page::IsLast works with max(1, 0) = 1: a page with
    // nothing received is the last, one with a single entry is not.
    int limitMessagesPerPage = 0;
    int timestampTolerance = 0;  ///< milliseconds
    NORVANE_RECORD(PrivateChatConfig, limitConversationsPerPage, limitMessagesPerPage, timestampTolerance)
};

/// The members are named "public" and "private" on the wire.
struct Chat {
    PublicChatConfig publicChat;
    PrivateChatConfig privateChat;
    Base::OrderedMap<QString, std::vector<QString>> filteredWords;  ///< by channel
    template <class Visitor>
    static void VisitMembers(Visitor&& visit)
    {
        // Both names are C++ keywords, which is why the members are listed by hand. That replaces
        // the macro for the whole struct, so filteredWords has to be listed too, although its name
        // is the same.
        visit("public", &Chat::publicChat);
        visit("private", &Chat::privateChat);
        visit("filteredWords", &Chat::filteredWords);
    }
};

struct Social {
    Chat chat;
    NORVANE_RECORD(Social, chat)
};

// ---- transactions

struct LevelUp {
    int level = 0;
    std::vector<Store::Item> items;
    NORVANE_RECORD(LevelUp, level, items)
};

struct Bonus {
    // Each entry names its own level, so search by that and not by position: nothing here keeps
    // the list sorted, without gaps or free of duplicates.
    std::vector<LevelUp> levelUp;
    NORVANE_RECORD(Bonus, levelUp)
};

struct Transactions {
    Bonus bonus;
    NORVANE_RECORD(Transactions, bonus)
};

}  // namespace Norvane::Domain::Config
