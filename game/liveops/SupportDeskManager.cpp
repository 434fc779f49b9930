/*
 * Opens the platform's support screens and hands over facts about the player. Both entry points go
 * through Show, which names the player and the language before it asks for the screen. When the
 * platform answers with nothing, the game opens a help page or a letter of its own instead.
 */
#include "liveops/SupportDeskManager.h"

#include "backend/SignedIn.h"
#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GameTextManager.h"
#include "core/The.h"
#include "engine/platform/Outside.h"
#include "hub/Account.h"
#include "hub/Balances.h"
#include "liveops/InterfaceAnalytics.h"
#include "ui/menus/SupportLetterUIScript.h"
#include "ui/menus/WebPageUIScript.h"

namespace casmora::SupportDeskManager {
namespace {

// Custom fields go with their type beside the value, unlike the plain entries around them.
JSONObject Field(const char* type, const JSONValue& value) {
  return {{"type", type}, {"value", value}};
}

// Gathered anew for each screen, so the balances are those of that moment. The money spent goes in
// twice, once as text with a dollar sign and once as a number.
JSONObject SupportData(const std::string& playerId) {
  return {
      {"Capital", Balances::Capital()},
      {"Elbow Grease", Balances::Sweat()},
      {"Hearts", Balances::Hearts()},
      {"enableContactUs", The<Account>().monetizer ? "ALWAYS" : "AFTER_VIEWING_FAQS"},
      {"Player Profile", GameConstants::Setting("ADMIN_CONSOLE_URL") + "#/players/" + playerId},
      {"Monetizer", The<Account>().monetizer ? "Monetizer" : "F2P"},
      {"showSearchOnNewConversation", "yes"},
      {"customIssueFields",
       JSONObject{{"playerid", Field("singleline", playerId)},
                  {"value_to_date", Field("singleline", "$" + FormatNumber(The<Account>().MonetizerTotal))},
                  {"lifetime_value", Field("number", The<Account>().MonetizerTotal)}}}};
}

// False on a platform without a support desk.
bool Show(Service screen) {
  const GameTextManager& texts = *GameTextManager::Instance();
  std::string playerId = PlayerID();
  Outside::Ask(Service::StartSupport, {{"playerId", playerId}});
  Outside::Ask(Service::SetSupportLanguage, {{"code", texts.languageCode}});
  // An empty answer is the sign that no screen was opened, and makes the caller use its own.
  return Outside::Read(screen, SupportData(playerId)).Count() > 0;
}

}  // namespace

void ShowSupportFAQ() {
  // Counted before the screen is tried, so a tap counts whichever page opens.
  InterfaceAnalytics::PlayerTapSupport();
  if (!Show(Service::ShowSupportFAQ))
    WebPageUIScript::OpenHelp(GameTextManager::Instance()->PageURL("HELP_URL"), The<Account>().monetizer);
}

void ShowSupportConversation() {
  if (!Show(Service::ShowSupportConversation)) SupportLetterUIScript::Open();
}

}  // namespace casmora::SupportDeskManager
