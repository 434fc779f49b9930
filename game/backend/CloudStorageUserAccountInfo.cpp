/*
 * Copies the server's answer to a login into one flat CloudStorageUserAccountInfo. The values lie
 * at several levels, chiefly the answer itself, its "player" object and the "accountInfo" within
 * that, so a new field has to be looked for at the right one. Read does it in a single pass and
 * keeps no state.
 */
#include "backend/CloudStorageUserAccountInfo.h"

#include "data/Record.h"

namespace casmora {

CloudStorageUserAccountInfo CloudStorageUserAccountInfo::Read(const JSONObject& answer) {
  JSONObject player = answer.Object("player"), account = player.Object("accountInfo");
  CloudStorageUserAccountInfo info;
  info.userName = answer.Text("username");
  info.avatarName = account.Text("avatarName");
  JSONObject parts = account.Object("avatarParts"), unlocked = account.Object("avatarPartsUnlocked");
  // The parts are found by the names of the AvatarPart values, so renaming one changes what is
  // read. Count has to stay the last, and the values before it have to run from 0 without gaps. A
  // part that the answer doesn't name gets no entry.
  for (int i = 0; i < static_cast<int>(AvatarPart::Count); ++i) {
    auto part = static_cast<AvatarPart>(i);
    if (parts.Has(EnumName(part))) info.avatarParts[part] = parts.Text(EnumName(part));
    if (unlocked.Has(EnumName(part))) {
      info.avatarPartsUnlocked[part] = unlocked.Get<std::vector<std::string>>(EnumName(part));
    }
  }
  info.FacebookId = account.Object("facebookInfo").Text("facebookId");
  info.AppleId = account.Object("appleInfo").Text("appleId");
  info.PlayerId = player.Text("playerId");
  info.PlayerCode = player.Text("playerCode");
  info.AccountToken = answer.Text("accountToken");
  info.lastLogin = answer.Get<uint64_t>("lastLogin");
  info.isNewPlayer = answer.Get<bool>("isNewPlayer");
  info.userData = player.Object("userData");
  info.virtualCurrency = player.Object("userVirtualCurrency");

  JSONObject shop = account.Object("ravurerInfo"), retailer = account.Object("amazonInfo");
  info.hasRavurerLinked = shop.Get<bool>("hasRavurerLinked");
  info.hasRavurerPlus = shop.Get<bool>("hasRavurerPlus");
  info.ravurerFirstName = shop.Text("firstName");
  info.ravurerLastName = shop.Text("lastName");
  info.hasAmazonLinked = retailer.Get<bool>("hasAmazonLinked");
  info.hasPrimeBenefits = retailer.Get<bool>("hasPrimeBenefits");

  // The same list is read twice: as plain texts here and as objects in the next line.
  info.userInventory = player.Get<std::vector<std::string>>("userInventory");
  info.userInventoryJson = player.Objects("userInventory");
  info.newAddedTimeOffers = ReadRecord<NewAddedTimeOffers>(answer.Object("newAddedTimeOffers"));
  info.seasonalColors = answer.Objects("seasonalColors");
  info.isSeasonEnded = answer.Get<bool>("isSeasonEnded");
  JSONObject season = answer.Object("swatchSeason");
  info.swatchSeasonEndTime = season.Get<uint64_t>("endTime");
  info.swatchSeasonFreeResetEndTime = season.Get<uint64_t>("freeResetEndTime");
  // The names differ between the two sides: "allLootbox" fills the mystery swatches,
  // "colorLootbox" the others.
  info.remainingMysterySwatches = season.Get<int>("allLootbox");
  info.remainingSwatches = season.Get<int>("colorLootbox");
  info.feedTimestamp = answer.Get<uint64_t>("feedTimestamp");
  info.deletionRequestSubmitted = account.Get<bool>("deletionRequestSubmitted");
  return info;
}

}  // namespace casmora
