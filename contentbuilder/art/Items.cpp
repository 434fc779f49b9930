/*
 * Turns recipes into shapes, either drawn in code or read from a model, and keeps the shape of
 * each item by its name and look. The recipe book and the shapes are statics, filled at first use.
 */
#include "contentbuilder/art/Items.h"

#include "contentbuilder/art/Furnishings.h"
#include "contentbuilder/art/Models.h"
#include "contentbuilder/art/Once.h"
#include "contentbuilder/art/Sources.h"

namespace content {

// Rooms are generous and seen from afar, so the packs' furniture is a third larger than life.
constexpr float kLarger = 1.3f;

Shape DrawPiece(const Json& recipe) {
  if (recipe.contains("drawn")) return DrawFurnishing(recipe["drawn"].get<std::string>());
  // A field that the recipe leaves out keeps the default of ModelRecipe.
  ModelRecipe model{.source = recipe.at("model")};
  model.tint = recipe.value("tint", model.tint);
  model.drop = recipe.value("drop", model.drop);
  model.colors = recipe.value("colors", model.colors);
  model.turn = recipe.value("turn", model.turn);
  model.triangles = recipe.value("triangles", model.triangles);
  if (recipe.contains("size")) model.size = {recipe["size"][0], recipe["size"][1], recipe["size"][2]};
  // Only models are enlarged; furnishings drawn in code return above at their own size.
  return Models().Read(model).Moved({}, 0, kLarger);
}

const Shape& ItemShape(std::string_view item, int look) {
  static const Json book = RecipeFile("models").at("items");
  static Once<std::pair<std::string, int>, Shape> shapes;
  return shapes.Get({std::string(item), look},
                    [&] { return DrawPiece(book.at(std::string(item)).at(size_t(look))); });
}

}  // namespace content
