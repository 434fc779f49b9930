/*
 * Makes the renderers of one choice pulse blue, or a single piece glow, until something else is
 * chosen. Each new highlight first clears the one before, so the pulse and the glow are not on
 * together. The renderers are kept between calls: OnUpdate recolours them, and HideHighlighted
 * resets and forgets them.
 */
#include "house/HouseHighlight.h"

#include <algorithm>

#include "house/HouseScene.h"
#include "house/HouseVisibility.h"
#include "world/LotAppearance.h"

namespace casmora {

DESCRIBE(HouseHighlight) {}

namespace {

constexpr Color kBlue{0.18f, 0.62f, 0.94f, 0};

// Half of the time it is gone, so that one sees the colour that one chooses.
Color Wave() {
  // An alpha of 0.4 or less from Pulsing ends as 0, while 0.7 ends as 0.6.
  const Color pulse = Pulsing(kBlue);
  return pulse.WithAlpha(std::max(2 * pulse.a - 0.8f, 0.f));
}

}  // namespace

Object* HouseHighlight::HighlightCollection(int type, int room, int set) {
  // Comes before the room is looked up, so an unknown room number still clears the old highlight.
  HideHighlighted();
  BuiltHouse& house = HouseScene::S()->house;
  const HouseRoom* found = house.FindRoom(room);
  if (!found) return nullptr;
  const auto element = static_cast<RenovatedElement>(type);
  HouseScene::S()->visibility->BringIntoSight(room, set);
  highlightedRenderers_ = house.SurfacesOf(room, element, set);
  switch (element) {
    case RenovatedElement::Walls:
      return found->tiles.empty() ? nullptr : found->tiles[0].Get();
    case RenovatedElement::Floors:
      return found->center.Get();
    case RenovatedElement::Furniture: {
      const Object* piece = house.FindPiece(room, set);
      return piece ? piece->Child("Anchor") : nullptr;
    }
  }
  return nullptr;
}

void HouseHighlight::HighlightItem(Object& item) {
  HideHighlighted();
  for (Renderer* renderer : item.GetAllInChildren<Renderer>()) highlightedRenderers_.push_back(renderer);
}

void HouseHighlight::Beckon(Object& piece) {
  HideHighlighted();
  glow_ = piece.Child("Glow")->Get<Renderer>();
  glow_->SetActive(true);
}

void HouseHighlight::HideHighlighted() {
  if (glow_) glow_->SetActive(false);
  glow_ = nullptr;
  // The alpha of kBlue is 0, so this takes the rim away; otherwise the last colour from OnUpdate
  // would stay on the renderers.
  for (const Ref<Renderer>& renderer : highlightedRenderers_)
    if (renderer) renderer->Own().SetColor("_RimColor", kBlue);
  highlightedRenderers_.clear();
}

std::optional<Bounds> HouseHighlight::Highlighted() const {
  std::optional<Bounds> all;
  for (const Ref<Renderer>& renderer : highlightedRenderers_) {
    // Disabled renderers don't widen the box, and if none counts the result is empty.
    if (!renderer || !renderer->IsActiveAndEnabled()) continue;
    if (all)
      all->Include(renderer->WorldBounds());
    else
      all = renderer->WorldBounds();
  }
  return all;
}

void HouseHighlight::OnUpdate() {
  if (glow_) glow_->Own().SetColor("_Color", Color::White().WithAlpha(0.8f + 0.25f * Pulsing(kBlue).a));
  const Color color = Wave();
  for (const Ref<Renderer>& renderer : highlightedRenderers_)
    if (renderer) renderer->Own().SetColor("_RimColor", color);
}

}  // namespace casmora
