// What costs the player something: houses, renovations, contractors, colours, props.
#pragma once
#include "backend/operations/Operation.h"
#include "core/ErrorCode.h"

namespace casmora {

// Offers two kinds of call side by side. An Operation lists its path, code and members; calling it
// writes each argument through the field in the same position and hands the request to Ask. Plain
// functions stand where a request is gathered from several objects or an answer needs handling of
// its own. JobMembers and DeadlineMembers serve both kinds: as fields of an Operation, and called
// directly by the functions. The data types are only declared ahead, since references to them are
// enough here.
struct Profile;
struct HouseDataInstance;
struct RenovationAnalytics;
struct RenovationInProgress;

namespace CloudStorageDataManager {

// One job in one house. A house that two squad members share has an id of its own.
struct Job {
  // For a house that is not shared, CM_CollectRenovation also uses this as the position in the
  // player's list of houses, so it must lie within that list.
  int houseIndex = 0;  // its city
  int renovationIndex = 0;
  std::string houseUniqueId;
  // Also decides where CM_CollectRenovation finds the house: the one being visited when true, else
  // the player's own at houseIndex.
  bool isSharedHouse = false;
  std::string name = {};  // in a shared house both partners may have begun one in the same place
};
std::string NameOfJob(const RenovationInProgress& job);  // the server makes the same one
// Works as a field of an Operation because it has what one needs: a Type for the caller's argument
// and a const Write. Unlike Text or Number it has no name of its own, and turns one argument into
// up to five members.
struct JobMembers {
  using Type = Job;
  void Write(JSONObject& request, const Job& job) const;
};
// Takes the whole renovation but writes only its deadline, together with the time played from the
// player's profile.
struct DeadlineMembers {  // of a job that ends early
  using Type = RenovationInProgress;
  void Write(JSONObject& request, const RenovationInProgress& renovation) const;
};

void CM_BuyHouse(int housePrice, int houseIndex, const Profile& profile, const HouseDataInstance& house,
                 Success success = {}, Error error = {});
void CM_InitiateRenovation(const RenovationInProgress& renovation, const Job& job, int skillLvl,
                           int capitalCost, int sweatCost, const RenovationAnalytics& analytics,
                           Success success = {}, Error error = {});
void CM_RushRenovation(const RenovationInProgress& renovation, const Job& job, int skillLvl,
                       const std::string& skillId, int heartCost, Success success = {}, Error error = {});
// The arguments follow the order of the fields, then come the callbacks:
// CM_RushRenovationWithAd(renovation, job, skillId, success, error).
inline constexpr Operation CM_RushRenovationWithAd{
    {"purchaser/rushRenovationWithAd", Code::E24}, DeadlineMembers(), JobMembers(), Text("skillId")};
void CM_RushRenovationWithMiniGame(const RenovationInProgress& renovation, const Job& job,
                                   const std::string& skillId, const std::string& miniGameType, int tier,
                                   bool useTicket, bool infiniteTickets, Success success = {},
                                   Error error = {});
// The old deadlines are passed separately, beside the current one that DeadlineMembers writes. The
// field is uint64_t because Number only takes an int.
inline constexpr Operation CM_RushRenovationWithRavurer{{"purchaser/rushRenovationWithRavurer", Code::E56},
                                                        DeadlineMembers(),
                                                        JobMembers(),
                                                        Text("skillId"),
                                                        Field<uint64_t>("oldDeadlines")};
// Without fields the request is an empty object, and the call takes nothing but callbacks.
inline constexpr Operation CM_ClaimRavurerRush{{"purchaser/claimRavurerRush", Code::E180}};
inline constexpr Operation CM_AccelerateRavurerRush{{"purchaser/accelerateRavurerRush", Code::E181}};
// The house is named by its unique id alone, without a houseIndex. Here "job" is written even when
// it is empty, while JobMembers leaves it out.
inline constexpr Operation CM_NotifySharedHousePartner{{"purchaser/notifySharedHousePartner", Code::E165},
                                                       Text("houseUniqueId"),
                                                       NumberText("renovationIndex"),
                                                       Text("job"),
                                                       Text("channelId")};
// Names the job by the same three members as CM_NotifySharedHousePartner, so both calls must be
// given the same values to mean the same job.
inline constexpr Operation CM_CancelSharedHouseRenovation{
    {"purchaser/cancelSharedHouseRenovation", Code::E166},
    Text("houseUniqueId"),
    NumberText("renovationIndex"),
    Text("job")};

inline constexpr Operation CM_BuyWorker{{"purchaser/buyWorker", Code::E67}};
// The balance of hearts is already the new one when success runs.
void CM_PurchaseSoftCurrency(const std::string& amount, Success success, Error error = {});
inline constexpr Operation CM_BuyMiniGameTickets{{"purchaser/buyMiniGameTickets", Code::E161},
                                                 Number("ticketIndex")};
inline constexpr Operation CM_BuyItemWithHearts{{"store/buyItemWithHearts", Code::E35}, Text("itemType")};
inline constexpr Operation CM_UpdateTimeOffers{{"store/updateTimeOffers", Code::E36}};
// The indexes go as text but heartsCost as a number, while CM_RushRenovation sends heartsCost as
// text. The form belongs to the path, so a field type can't be copied from one operation to
// another unchecked.
inline constexpr Operation CM_PurchasePlayHouseRush{{"purchaser/playHouseRush", Code::E125},
                                                    NumberText("houseIndex"),
                                                    NumberText("renovationIndex"),
                                                    Number("heartsCost")};

// Level 4 goes out as "4" here, but as the number 4 in the two equip operations below. An empty
// propId is left out of the request.
inline constexpr Operation CM_BuyColorSlot{{"purchaser/buyColorSlot", Code::E120, Panel::Error},
                                           Text("skillName"),
                                           NumberText("skillLevel"),
                                           OptionalText("propId")};
// slotIndex and color are both plain ints next to each other, so the compiler accepts them
// swapped; keep to the order of the fields.
inline constexpr Operation CM_EquipColor{{"purchaser/equipColor", Code::E121, Panel::Error},
                                         Text("skillName"),
                                         Number("skillLevel"),
                                         OptionalText("propId"),
                                         Number("slotIndex"),
                                         Number("color"),
                                         Text("roomType")};
// Sends the members of CM_EquipColor except roomType. The price in hearts is not part of the
// request.
inline constexpr Operation CM_EquipColorWithHearts{
    {"purchaser/equipColorWithHearts", Code::E122, Panel::Error},
    Text("skillName"),
    Number("skillLevel"),
    OptionalText("propId"),
    Number("slotIndex"),
    Number("color")};
// The caller passes a finished object, which is nested whole under "seasonalColor".
inline constexpr Operation CM_CollectSeasonalColor{{"purchaser/collectSeasonalColor", Code::E123},
                                                   Field<JSONObject>("seasonalColor")};

// The three texts are written even when empty, and the compiler can't tell them apart: anchor,
// prop, house id, in that order.
inline constexpr Operation CM_SetAnchoredProp{{"purchaser/setAnchoredProp", Code::E43},
                                              NumberText("houseIndex"),
                                              Text("anchorId"),
                                              Text("propId"),
                                              Text("houseUniqueId"),
                                              FlagText("isSharedHouse")};
// No propId goes along: the anchor and the house are enough to say what to remove.
inline constexpr Operation CM_RemoveAnchoredProp{{"purchaser/removeAnchoredProp", Code::E44},
                                                 NumberText("houseIndex"),
                                                 Text("anchorId"),
                                                 Text("houseUniqueId"),
                                                 FlagText("isSharedHouse")};
// A prop can be claimed already, or need a membership.
void CM_ClaimPropItem(const std::string& offerId, const std::string& propId, const std::string& propType,
                      const std::vector<int>& colors, Success success, Error error = {}, Success used = {},
                      Success noPrime = {});

}  // namespace CloudStorageDataManager
}  // namespace casmora
