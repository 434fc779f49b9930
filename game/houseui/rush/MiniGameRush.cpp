/*
 * Picks the mini-game that suits a skill and starts it for a contractor's job. IsOffered and Play
 * both ask SceneFor, so the scene that was checked is the one that opens. Play itself doesn't ask
 * IsOffered, so callers have to do that first.
 */
#include "houseui/rush/MiniGameRush.h"

#include "core/SkillIds.h"
#include "data/PowerUp.h"
#include "engine/assets/Assets.h"
#include "hub/Balances.h"
#include "hub/ManagerScript.h"
#include "liveops/PowerUpManager.h"
#include "minigames/MiniGameDataStorage.h"
#include "ui/DialogManager.h"

namespace casmora::MiniGameRush {
namespace {

constexpr auto kFeature = GameConstants::Feature::dailyGifts;  // brings the first tickets

std::string SceneFor(std::string_view skill) {
  static const std::map<std::string_view, const char*> kScenes = {
      {"TIL01", "Carpentry"},    {"TIL02", "Carpentry"},    {"CAR01", "Carpentry"},
      {"CAR02", "Carpentry"},    {"CAR03", "Carpentry"},    {"CAR04", "Carpentry"},
      {"ELE01", "Circuit"},      {"ELE02", "Circuit"},      {"ELE03", "Circuit"},
      {"SCO01", "JigsawPuzzle"}, {"SCO03", "JigsawPuzzle"}, {"SCO04", "JigsawPuzzle"},
      {"SNE01", "JigsawPuzzle"}, {"SNE02", "JigsawPuzzle"}, {"SNE03", "JigsawPuzzle"},
  };
  // TIL01 leads to Carpentry. A skill that isn't in the table gets Concentration if it is a
  // staging skill and PaintMixing otherwise, so there is a name for every skill, though not
  // necessarily a scene file.
  auto scene = kScenes.find(skill);
  if (scene != kScenes.end()) return scene->second;
  return GameUtility::IsStaging(skill) ? "Concentration" : "PaintMixing";
}

}  // namespace

bool IsOffered(std::string_view skill) {
  return ManagerScript::S()->IsFeatureUnlocked(kFeature) && Assets::FindSceneFile(SceneFor(skill));
}

bool IsFree() {
  // Without a manager nothing counts as free, and Play asks for a ticket.
  const auto* powerUps = PowerUpManager::Instance();
  return powerUps && powerUps->IsPowerUpActive(PowerUp::IdOfCategory("miniGameTicketPowerUps"));
}

bool Play(int slot, std::string_view skill) {
  ManagerScript& hub = *ManagerScript::S();
  // The balance is only read here; no ticket is taken.
  if (!IsFree() && hub.balances->Tickets() < 1) {
    DialogManager::S()->ShowDialog(DialogUIScript::DialogType::MiniGameTickets);
    return false;
  }
  *hub.miniGameData = {
      .houseData = hub.PresentHouse(), .renovationIndex = slot, .renovationSkillId = std::string(skill)};
  // The job's data is written before the scene changes, so it is in place when the game's scene
  // starts.
  hub.ChangeScene(SceneFor(skill));
  return true;
}

}  // namespace casmora::MiniGameRush
