#include "world/LotAppearance.h"

#include "core/Engine.h"
#include "core/GameUtility.h"
#include "data/Template.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Material.h"
#include "engine/render/Renderer.h"
#include "house/RenovationMaterialRoot.h"
#include "hub/Catalogue.h"

namespace casmora {
namespace {

const RenovationType* KindOf(const Object& piece) {
  return piece.Get<RenovationType>();
}

// The ground, the garden and the front door are too small to matter from afar.
bool IsTooSmall(const std::string& name) {
  std::string lower = ToLower(name);
  return name.empty() || lower.find("ground") != std::string::npos ||
         lower.find("yardprops") != std::string::npos || lower == "collectible_tree" ||
         lower == "front_0_door01";
}

// Far away a simpler model of the piece does.
const Object* FindModel(const std::string& name) {
  for (const std::string& model : {name + "_LOD", name}) {
    if (const Object* found = Catalogue::FindFurniture(model)) return found;
  }
  log::Warning("Couldn't find furniture set ({}) for house appearance", name);
  return nullptr;
}

bool NeedsWork(const HouseDataInstance& house, const Renovation& piece) {
  if (piece.renovated) return false;
  auto isPlace = [&](const Vector4& place) {
    return static_cast<int>(place.x) == piece.room && static_cast<int>(place.y) == piece.set &&
           std::abs(static_cast<int>(place.z)) == piece.type;
  };
  return std::ranges::any_of(house.needsImprovements, isPlace) ||
         std::ranges::any_of(house.problemAreas, isPlace);
}

// On a piece of the outside.
const Renovation* FindWork(const HouseDataInstance& house, int set) {
  const auto work = std::ranges::find_if(
      house.renovations, [=](const RenovationPtr& one) { return one->room == 0 && one->set == set; });
  return work == house.renovations.end() ? nullptr : work->get();
}

// Pieces without a place for colours are replaced whole. What an earlier dress put there goes.
Object* Replace(Object& lot, Object& part, const Object& model) {
  std::string name = model.name + "(Clone)";
  if (Object* earlier = lot.Child(name)) Destroy(earlier);
  part.SetActive(false);
  return Instantiate(model, &lot);
}

void Paint(Object& surface, const GameUtility::CollectionParts& look, bool dilapidated) {
  auto* renderer = surface.Get<Renderer>();
  const MetaDataPropRow* row = renderer ? Catalogue::GetMetaDataProp(surface.name) : nullptr;
  auto material = static_cast<size_t>(look.material), color = static_cast<size_t>(look.color);
  if (!row || material >= row->renovationMaterialIDs.size()) return;
  const auto& colors = row->renovationMaterialIDs[material];
  if (color >= colors.size()) return;
  if (MaterialPtr found = Catalogue::GetMaterials(colors[color], dilapidated)) renderer->SetMaterial(found);
}

}  // namespace

void GenerateLotAppearance(const HouseDataInstance& house, Object& lot) {
  auto layout = Catalogue::Load(house.houseTemplate);
  if (!layout || layout->rooms.empty()) return;
  std::map<std::string, Object*> parts;
  for (RenovationType* part : lot.GetAllInChildren<RenovationType>(true)) {
    if (!Trim(part->metaID).empty()) parts.emplace(part->metaID, part->Owner());
  }
  const auto& sets = layout->rooms[0].props;
  for (const RenovationPtr& renovation : house.renovations) {
    const Renovation& piece = *renovation;
    if (piece.room != 0 || piece.set < 0 || static_cast<size_t>(piece.set) >= sets.size()) continue;
    const auto& collections = sets[static_cast<size_t>(piece.set)].collections;
    auto look = GameUtility::ExtractCollectionMaterialColor(piece.collection);
    if (static_cast<size_t>(look.collection) >= collections.size()) continue;
    const std::string& name = collections[static_cast<size_t>(look.collection)].furnitureIndex;
    if (IsTooSmall(name)) continue;
    const Object* model = FindModel(name);
    if (!model || !KindOf(*model)) continue;
    auto part = parts.find(KindOf(*model)->metaID);
    if (part == parts.end()) continue;
    if (!piece.renovated && look.color == 0) look.color = KindOf(*model)->firstColor;
    if (!piece.renovated && look.material == 0) look.material = KindOf(*model)->firstMaterial;

    Object* target = part->second;
    if (!target->Get<RenovationMaterialRoot>()) target = Replace(lot, *target, *model);
    if (target->Get<RenovationMaterialRoot>()) {
      bool needsWork = NeedsWork(house, piece);
      Paint(*target, look, needsWork);
      for (Object* surface : target->Children()) Paint(*surface, look, needsWork);
    }
    // Taps are meant for the lot.
    for (BoxCollider* box : target->GetAllInChildren<BoxCollider>()) box->SetEnabled(false);
  }
}

Object* BuildHouse(const Template& layout, Object& lot, const HouseDataInstance* record) {
  if (layout.rooms.empty()) return nullptr;
  const bool isNeglected =
      !record || std::ranges::any_of(record->problemAreas, [](const Vector4& area) { return area.z > 0; });
  Object* house = Object::Create("House", &lot);
  for (int number = 0; const FurnitureTypeSet& set : layout.rooms[0].props) {
    const Renovation* work = record ? FindWork(*record, number) : nullptr;
    ++number;
    GameUtility::CollectionParts look{};
    if (work && work->renovated) look = GameUtility::ExtractCollectionMaterialColor(work->collection);
    const auto collection = static_cast<size_t>(look.collection);
    const Object* model = collection < set.collections.size()
                              ? Catalogue::FindFurniture(set.collections[collection].furnitureIndex)
                              : nullptr;
    if (!model) continue;
    Object& piece = *Instantiate(*model, house);
    const auto& [x, z, height] = set.setLocation;
    const Vector4& turn = set.setRotation;
    piece.GetTransform()->SetLocalPosition({x, height, z});
    piece.GetTransform()->SetLocalRotation(Quaternion{turn.x, turn.y, turn.z, turn.w}.Normalized());
    if (const RenovationType* kind = KindOf(piece); kind && piece.Get<RenovationMaterialRoot>()) {
      if (!work || !work->renovated) look.material = kind->firstMaterial, look.color = kind->firstColor;
      const bool needsWork = !record || (work && NeedsWork(*record, *work));
      for (const Renderer* surface : piece.GetAllInChildren<Renderer>())
        Paint(*surface->Owner(), look, needsWork);
    }
    for (const auto& [name, isShown] : {std::pair{"Neglect", isNeglected},
                                        {"Care", !isNeglected},
                                        {"Contractor", false},
                                        {"Hedgehog", false}})
      if (Object* things = piece.Child(name)) things->SetActive(isShown);
    if (Object* marks = piece.Child("Neglect/Worn")) marks->SetActive(!work || !work->renovated);
  }
  return house;
}

void SetRim(Object& object, const Color& color) {
  for (Renderer* renderer : object.GetAllInChildren<Renderer>(true))
    renderer->Own().SetColor("_RimColor", color);
}

Color Pulsing(const Color& color) {
  constexpr float kPulse = 0.8f;  // its strength and half its time
  auto time = static_cast<float>(std::fmod(Clock::Seconds(), 2.0 * kPulse));
  return color.WithAlpha(kPulse - std::abs(time - kPulse));
}

}  // namespace casmora
