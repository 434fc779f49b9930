#include "liveops/AnnouncementTable.h"

#include <algorithm>
#include <iterator>

namespace casmora {

const AnnouncementLook* AnnouncementLook::Of(Announcement::Type type) {
  using Type = Announcement::Type;
  // clang-format off
  static const AnnouncementLook kLooks[] = {
    {Type::multipleHouses, "announcementMultipleHouses", "featureimage"},
    {Type::heartsLandmarkRedesign, "announcementHeartsLandmark", "hearts_landmark_feature"},
    {Type::specialEvents, "announcementProfitLadder", "profit_ladder_feature"},
    {Type::boosters, "anouncementBoosters", "boosters_feature"},
    {Type::casmoraRebrand, "announcementRebrand", "casmora_rebrand"},
    {Type::elbowGreaseEvent, "announcementElbowGrease", "elbow_grease_event"},
    {Type::newOrleans, "announcementNewOrleans", "new_orleans_announcement"},
    {Type::coastalAndIndustrialStaging, "announcementCoastalIndustrial", "coastal_industrial"},
    {Type::progressionRoadSeasonEnd, "seasonEndFanfare", "seasonEnd"},
    {Type::miami, "announcementMiami", "miami_announcement"},
    {Type::worldExpansion, "announcementWorldExpansion", "world_expansion"},
    {Type::cloutEventBooster, "announcementCloutEventBooster", "clout_booster_event"},
    {Type::london, "announcementLondon", "london_announcement"},
    {Type::cityLTO, "announcementCityLTO", "city_lto_announcement"},
    {Type::fall2020, "announcementFall2020Season", "fall_2020_announcement"},
    {Type::houseUpdate, "announcementHouseUpdate", "house_update_announcement"},
    {Type::guilds, "announcementGuild", "guilds_announcement"},
    {Type::scandinavian, "announcementScandinavian", "scandinavian_announcement"},
    {Type::bohoAndTuscanStaging, "announcementBohoTuscan", "boho_tuscan_announcement"},
    {Type::dublin, "announcementDublin", "dublin_announcement"},
    {Type::guildEvent, "announcementGuildEvent", "guild_event_announcement"},
    {Type::amazonPrime, "announcementAmazonPrime", "amazonPrime_announcement"},
    {Type::swatchSlotting, "announcementSwatchSlotting", "swatchSlotting_announcement"},
    {Type::lisbon, "announcementLisbon", "lisbon_announcement"},
    {Type::fireplaces, "announcementFireplaces", "fireplaces_announcement"},
    {Type::valencia, "announcementValencia", "valencia_announcement"},
    {Type::miniGames, "announcementMiniGames", "miniGames_announcement"},
    {Type::marseille, "announcementMarseille", "marseille_announcement"},
    {Type::winterSwatch, "announcementWinterSwatch", "winterSwatch_announcement"},
    {Type::deepLinkHPR, "announcementDeepLinkHPR", "deepLinkHPR_announcement"},
    {Type::deepLinkSeason, "announcementDeepLinkSeason", "deepLinkSeason_announcement"},
    {Type::rustic, "announcementRustic", "rustic_announcement"},
    {Type::hamburg, "announcementHamburg", "hamburg_announcement"},
    {Type::staircases, "announcementStaircases", "staircases_announcement"},
    {Type::craftsman, "announcementCraftsman", "craftsman_announcement"},
    {Type::farmhouse, "announcementFarmhouse", "farmhouse_announcement"},
    {Type::wallpaper, "announcementWallpaper", "Wallpaper_announcement"},
    {Type::wallPaneling, "announcementWallPaneling", "wallpaneling_announcement"},
    {Type::swatchCrate, "announcementSwatchCrate", "swatchCrate_announcement"},
    {Type::budapest, "announcementBudapest", "budapest_announcement"},
    {Type::athens, "announcementAthens", "athens_announcement"},
    {Type::naples, "announcementNaples", "naples_announcement"},
    {Type::kyoto, "announcementKyoto", "kyoto_announcement"},
    {Type::sapporo, "announcementSapporo", "sapporo_announcement"},
  };
  // clang-format on
  auto look = std::ranges::find(kLooks, type, &AnnouncementLook::type);
  return look == std::end(kLooks) ? nullptr : look;
}

}  // namespace casmora
