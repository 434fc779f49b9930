#pragma once
#include "core/Engine.h"
#include "engine/render/Texture.h"

namespace casmora {

// How a characteristic of buyers is shown, by Offer's classes of it.
struct BuyerKind {
  SpritePtr icon;
  std::string text;

  static BuyerKind Budget(int job);
  static BuyerKind Style(int aesthetics);
  static BuyerKind Family(int familySize);
};

}  // namespace casmora
