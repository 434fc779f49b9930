// What screens tell of a renovation: its name and picture, and what it will bring.
#pragma once
#include <optional>
#include <string>

#include "engine/render/Texture.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/UIImage.h"

namespace casmora {
class CMTextUIHelper;
struct IRenovation;
struct MetaDataRow;
struct MetaDataType;
struct RCToBCRow;
struct Template;
}  // namespace casmora

namespace casmora::GameUtility {

struct CollectionInfo {
  const MetaDataRow* metadata;
  const MetaDataType* metaDataType;
  std::string collectionName;
  std::string abilityID;  // that it needs
};
// Nothing when the tables don't know the piece.
std::optional<CollectionInfo> RetrieveCollectionInfo(const IRenovation& renovation, const Template& layout);

// The picture of a material on the cards; the price table's row may name a more exact one.
engine::SpritePtr GetSkillMaterialSprite(const MetaDataType& type, const RCToBCRow* row, int materialIndex);

// Wide pictures are of whole walls, which fill their place; others are things that stand in it.
void ShowMaterial(engine::UIImage& place, const engine::SpritePtr& picture);

// What the player has to do for a skill that he doesn't have.
std::string HowToUnlock(const std::string& skill);

std::string RoomName(const Template& layout, int room);  // for players; room 0 is the outside

// "POTENTIAL VALUE ADDED", "600-1.4K". Either label may be missing.
void SetPredictedGainText(float predictedGain, CMTextUIHelper* titleText, CMTextUIHelper* valueText);
// A bar between the least and the most that buyers may give; most of all fills its frame.
void PlacePredictedGain(engine::RectTransform& bar, float predictedGain, float mostOfAll);

}  // namespace casmora::GameUtility
