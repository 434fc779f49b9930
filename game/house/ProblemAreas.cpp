/*
 * Makes the places of a house that need repair visible: neglect or care outside, and a red glow
 * that swells and fades on the surfaces themselves. UpdateProblemAreas turns the stored record
 * into areas_, ResetWarningIcons gathers the surfaces of the open ones that the present view sees
 * into, and OnUpdate colours them. New areas therefore don't glow until the icons are reset.
 */
#include "house/ProblemAreas.h"

#include "core/The.h"
#include "data/MetaData.h"
#include "data/Template.h"
#include "house/Disrepair.h"
#include "house/HouseHighlight.h"
#include "house/HouseScene.h"
#include "house/camera/HouseFlights.h"
#include "houseui/ShownHouse.h"
#include "hub/Catalogue.h"
#include "showcase/Showcase.h"

namespace casmora {

DESCRIBE(ProblemAreas) {}

namespace {

// With alpha 0 it also serves as the colour of a surface that doesn't glow.
constexpr Color kRed{0.86f, 0.3f, 0.2f, 0};
constexpr size_t kSkillLength = 5;

// Swells from nothing: a room keeps its light as one arrives there.
Color Swelling(double seconds) {
  constexpr double kPeriod = 2.4;
  constexpr float kStrongest = 0.4f;
  const auto turn = static_cast<float>(360 * std::fmod(seconds / kPeriod, 1.0));
  // One period runs from 0 to the strongest and back: alpha is 0.2 after 0.6 seconds, 0.4 after
  // 1.2 and 0 again after 2.4.
  return kRed.WithAlpha(kStrongest * (1 - std::cos(Radians(turn))) / 2);
}

// The skill that mends it; empty when the house has no such place.
std::string SkillOf(const Template& layout, const ProblemAreas::Area& area) {
  // The layout is asked for a piece by way of a job, so one is filled in with just the place.
  IRenovation first;
  first.room = area.room, first.set = area.set, first.type = area.type;
  const MetaDataRow* row = Catalogue::GetMetaData(layout.PieceOf(first));
  int skipped = 0;
  const MetaDataType* type =
      row ? Catalogue::GetMetaDataType(row->metaTypeID, 0, row->size, skipped) : nullptr;
  return type && !type->requiredIDs.empty() ? type->requiredIDs[0].substr(0, kSkillLength) : "";
}

}  // namespace

// A house that needs repairs looks like it. When all is mended, flowers and a car stand before it.
void ProblemAreas::ShowCare(bool isNeglected, bool isSquads) {
  const HouseRoom* outside = HouseScene::S()->house.FindRoom(0);
  if (!outside) return;
  World::FindFirst<Disrepair>()->Show(isNeglected);
  for (const HouseSet& set : outside->sets) {
    if (!set.piece) continue;
    for (const auto& [name, isShown] :
         {std::pair{"Neglect", isNeglected}, {"Care", !isNeglected}, {"SquadFlag", isSquads}})
      if (Object* things = set.piece->Child(name)) things->SetActive(isShown);
  }
}

void ProblemAreas::UpdateProblemAreas(const HouseDataInstance& record) {
  areas_.clear();
  const Template& layout = *HouseScene::S()->currentTemplate;
  for (const Vector4& stored : record.problemAreas) {
    // Room, set and type are packed into x, y and z, and the sign of z tells the state: 3 is type
    // 3 and open, -3 the same type but closed.
    Area area{.room = static_cast<int>(stored.x),
              .set = static_cast<int>(stored.y),
              .type = std::abs(static_cast<int>(stored.z)),
              .isOpen = stored.z > 0};
    area.skill = SkillOf(layout, area);
    if (area.skill.empty()) {
      log::Error("Failed to load problem area {} in room {} set {}", area.type, area.room, area.set);
    } else {
      areas_.push_back(std::move(area));
    }
  }
  // Areas that failed to load don't count, and a house without any is well cared for.
  ShowCare(std::ranges::any_of(areas_, &Area::isOpen), record.isSharedHouse);
}

void ProblemAreas::ResetWarningIcons() {
  // The old surfaces must lose their glow before the list is cleared, or they would keep the last
  // colour they were given.
  Glow(kRed);
  glowing_.clear();
  isGlowing_ = false;
  for (const Area& area : areas_) {
    if (!area.isOpen || !HouseScene::S()->flights->SeesInto(area.room)) continue;
    for (const Ref<Renderer>& surface :
         HouseScene::S()->house.SurfacesOf(area.room, static_cast<RenovatedElement>(area.type), area.set))
      glowing_.push_back(surface);
  }
}

void ProblemAreas::OnUpdate() {
  if (glowing_.empty()) return;
  const bool isBusy = HouseScene::S()->highlight->IsHighlighting() || IsChoosingRenovation() ||
                      IsVotingOnHouses() || IsSubmittingHouse();
  // When the player gets busy, one more pass takes the glow away; after that there is nothing to
  // do until he is free, and then the swelling starts from zero.
  if (isBusy && !isGlowing_) return;
  if (!isBusy && !isGlowing_) glowsSince_ = Clock::Seconds();
  isGlowing_ = !isBusy;
  Glow(isBusy ? kRed : Swelling(Clock::Seconds() - glowsSince_));
}

void ProblemAreas::Glow(const Color& color) const {
  for (const Ref<Renderer>& surface : glowing_)
    if (surface) surface->Own().SetColor("_RimColor", color);
}

}  // namespace casmora
