#include "contentbuilder/art/furniture/Items.h"

#include "contentbuilder/art/furniture/Furnishings.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/shapes/Models.h"
#include "contentbuilder/art/shapes/Once.h"
#include "contentbuilder/art/shapes/Sources.h"

namespace content::furniture {

// Rooms are generous and seen from afar, so the packs' furniture is a third larger than life.
constexpr float kLarger = 1.3f;

namespace {

// Some things are there in one look for all styles, others in a second one for the modern ones.
const Json& RecipeOf(const Item& item, const Style& style) {
  static const Json book = RecipeFile("models").at("items");
  const Json& looks = book.at(item.Base());
  return style.craft.modern ? looks.back() : looks.front();
}

}  // namespace

Shape DrawPiece(const Json& recipe, const Craft& craft) {
  if (recipe.contains("crafted")) return DrawFurnishing(recipe["crafted"].get<std::string>(), craft);
  if (recipe.contains("drawn")) return DrawFurnishing(recipe["drawn"].get<std::string>(), {});
  ModelRecipe model{.source = recipe.at("model")};
  model.tint = recipe.value("tint", model.tint);
  model.drop = recipe.value("drop", model.drop);
  model.colors = recipe.value("colors", model.colors);
  model.turn = recipe.value("turn", model.turn);
  model.triangles = recipe.value("triangles", model.triangles);
  if (recipe.contains("size")) model.size = {recipe["size"][0], recipe["size"][1], recipe["size"][2]};
  return Models().Read(model).Moved({}, 0, kLarger);
}

std::string ShapeName(const Item& item, const Style& style) {
  if (RecipeOf(item, style).contains("crafted")) return item.Base() + "_" + style.skill;
  return item.Base() + (style.craft.modern ? "_b" : "_a");
}

const Shape& ItemShape(const Item& item, const Style& style) {
  static Once<std::string, Shape> shapes;
  return shapes.Get(ShapeName(item, style),
                    [&] { return Polished(DrawPiece(RecipeOf(item, style), style.craft)); });
}

}  // namespace content::furniture
