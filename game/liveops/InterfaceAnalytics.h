/*
 * Gives what players do in the interface fixed event names and passes them to SendFactsEvent of
 * the Analytics base. The methods are static and keep no state, so a screen can call them without
 * an object. Some events carry a second text, such as a room, an id or a source, which tells apart
 * cases that share a name.
 */
#pragma once
#include <string>

#include "liveops/Analytics.h"

namespace casmora {

// What players see and tap.
class InterfaceAnalytics : public Analytics {
 public:
  static void RegisterGoToMarket(const std::string& eventId);
  static void RegisterStoreEntered();
  static void RegisterWorkerButtonTapped() { SendFactsEvent("add_worker_hud"); }
  static void ShowRateUs() { SendFactsEvent("show_rate_us"); }
  static void PlayerRateUs() { SendFactsEvent("rate_us"); }
  static void PlayerTapSupport() { SendFactsEvent("customer_support"); }
  // One method for both directions: entering the room "kitchen" sends "first_person_enter" with
  // "kitchen", leaving it sends "first_person_exit" with the same room.
  static void RegisterFirstPersonTapped(bool entered, const std::string& room) {
    SendFactsEvent(entered ? "first_person_enter" : "first_person_exit", room);
  }
  static void RegisterDialogPopup(const std::string& type) { SendFactsEvent("dialog_popup", type); }
  static void RegisterSkillTreeOpen() { SendFactsEvent("skill_tree_open"); }
  static void RegisterSkillTreeStagingTab() { SendFactsEvent("skill_tree_staging_tab"); }
  static void RegisterSkillTreeRenovationTab() { SendFactsEvent("skill_tree_renovation_tab"); }
  // The skill's id travels as the detail, so a new skill needs no new event name. The renovation
  // and criteria clicks below work alike.
  static void RegisterSkillTreeStagingClick(const std::string& id) {
    SendFactsEvent("skill_tree_staging_click", id);
  }
  static void RegisterSkillTreeRenovationClick(const std::string& id) {
    SendFactsEvent("skill_tree_renovation_click", id);
  }
  static void RegisterSkillTreeStagingCriteriaClick(const std::string& id) {
    SendFactsEvent("skill_tree_staging_criteria_click", id);
  }
  static void RegisterLandmarkTapped(const std::string& landmark);
  static void RegisterLoginBonusMenuOpen(const std::string& source) {
    SendFactsEvent("login_bonus_menu_open", source);
  }
  static void RegisterThreeStepTutorialOpened(const std::string& type) {
    SendFactsEvent("three_step_tutorial_opened", type);
  }
  static void RegisterPropAnnoucementShown(const std::string& prop) {
    SendFactsEvent("prop_announcement_shown", prop);
  }
  static void RegisterPropAnnoucementClicked(const std::string& prop) {
    SendFactsEvent("prop_announcement_clicked", prop);
  }
  static void CapitalRankUp(const std::string& rank);
  static void RegisterMovedIntoView(const std::string& id);
  static void RegisterMovedOutOfView(const std::string& id, const std::string& eventId);
};

}  // namespace casmora
