// The people whom players choose from for their picture. Each has a head, a mood and a bearing of his own.
#pragma once
#include <string>
#include <vector>

#include "contentbuilder/art/people/Clothes.h"
#include "engine/render/Image.h"

namespace content::people {

struct PortraitName {
  const char *name, *ground;  // the colour behind him
};
std::vector<PortraitName> PortraitNames();

// Somebody of them without clothes, and what he wears.
struct Undressed {
  Bust bust;
  const char* skin;
  Clothes wear;
  const char* clothes;
};
Undressed ModelHead(const std::string& name, bool isGlad = false);  // with another face

// Head and shoulders.
engine::Image DrawPortrait(const std::string& name, int size = 256);
// With both arms on a table before him.
engine::Image DrawAtTable(const std::string& name, int size = 392);

}  // namespace content::people
