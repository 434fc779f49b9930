// Heads of townspeople, lighter the farther one is.
#include <cmath>
#include <optional>

#include "contentbuilder/art/clay/Sculpture.h"
#include "contentbuilder/art/people/Figures.h"
#include "contentbuilder/art/people/TownspeopleParts.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Once.h"

namespace content::people {
namespace {

// It also serves DrawHead for recognising lids, so it has to stay equal to the colour in which
// they are modelled.
constexpr auto kInk = "#33231E";

constexpr int TrianglesOf(Seen seen) {
  return seen == Seen::FromAfar ? 270 : seen == Seen::InGroup ? 1500 : 2600;
}

// One solid for all of somebody's hair.
Model WithWholeHair(const Bust& b) {
  Model model;
  const Color hair = Color::Parse(b.hair).value();
  // An index into the new model, not into that of the Bust. The joined hair stays at the place and
  // keeps the finish of its first part.
  std::optional<size_t> first;
  for (const Model::Part& part : b.model.parts) {
    // Painted parts stay separate, since joining takes over the solid alone and their paints would
    // be lost.
    if (first && part.color == hair && part.paints.empty()) {
      Solid& whole = model.parts[*first].solid;
      whole = Join(whole, part.solid);
      continue;
    }
    if (!first && part.color == hair) first = model.parts.size();
    model.parts.push_back(part);
  }
  return model;
}

// Eyes are what one looks for: in a town they are large, and dark with nothing but light in them.
void AddTownEyes(Shape& head, const Bust& b, int corners) {
  for (const float side : {-1.f, 1.f}) {
    const Vector3 at = b.OnFace(b.EyeAt(side));
    auto Add = [&](const char* color, const Vector2& middle, const Vector2& half, int corners, float lift) {
      std::vector<Vector3> edge;
      for (int i = 0; i < corners; ++i) {
        // Half a step of offset puts a flat side at the top and bottom of the oval rather than a
        // corner.
        const float angle = 6.2832f * (float(i) + 0.5f) / float(corners),
                    x = middle.x + half.x * std::cos(angle);
        // Models and shapes run opposite ways in x, hence the minus signs. The slope of 0.3 sets
        // the outer edge farther back, following the round of the face.
        edge.push_back(
            {-at.x - x, at.y + middle.y + half.y * std::sin(angle), at.z + lift - 0.3f * side * x});
      }
      FaceToward(head.Of(color), edge, {-0.3f * side, 0, 1});
    };
    Add(kInk, {}, {0.15f, 0.18f}, corners, 0.05f);
    // The light lies 0.02 in front of the ink, so the two do not fight for the same depth. Its
    // offset is not mirrored: both eyes catch the light on the same side.
    Add("#FFFFFF", {-0.05f, 0.07f}, {0.07f, 0.07f}, corners / 2, 0.07f);
  }
}

Shape DrawHead(Who who, Seen seen) {
  const Person& person = PersonOf(who);
  const Character& character = CharacterOf(who);
  // A copy, since the character is shared by several people and is now changed for this one.
  HeadShape shape = character.head;
  if (!person.woman) shape.jaw += 0.03f;
  if (person.age == Age::Toddler || person.age == Age::Child) {
    shape.chin = 0, shape.form = Nose::Button;
    shape.nose = {0.085f, 0.075f};
  }
  shape.eyes *= person.age == Age::Child ? 1.3f : 1.18f;
  // Brows grow by 1.15 for everybody who is not old, by 1.4 for old women and by 1.7 for old men.
  shape.brows *= person.age != Age::Old ? 1.15f : person.woman ? 1.4f : 1.7f;
  Bust b(person.woman, person.skin, person.hair, shape);
  b.Blush();
  b.Show(character.face.eyes, character.face.mouth, character.face.aside);
  b.ShowBrows(character.face, person.style == Headscarf ? kBrown : person.hair);
  const bool isInTown = seen != Seen::FromNear;
  if (!isInTown) MakeUp(b);
  // Marks where the hairstyle begins, so that the cut below spares the face. Things worn are added
  // after that cut and stay whole.
  const size_t hair = b.model.parts.size();
  person.style(b);
  if (seen == Seen::FromAfar)  // few triangles would let it show on cheeks
    for (size_t i = hair; i < b.model.parts.size(); ++i)
      b.model.parts[i].solid = Cut(b.model.parts[i].solid, Egg({0, 0.1f, 0.9f}, {0.58f, 0.52f, 0.75f}));
  if (person.worn) person.worn(b);
  if (!isInTown) return FineSculpture(b.model, TrianglesOf(seen), 40);
  // Lids go because AddTownEyes draws its own eyes. Anything else that is matte and of this ink
  // would vanish too.
  std::erase_if(b.model.parts, [](const Model::Part& part) {
    return part.finish == Matte && part.color == Color::Parse(kInk).value();  // lids
  });
  // Erasing tells how many parts went: a face whose eyes are closed or smiling without such parts
  // gets no town eyes.
  const bool hasOpenEyes =
      std::erase_if(b.model.parts, [](const Model::Part& part) { return part.finish == Eye; }) > 0;
  if (seen != Seen::FromAfar) {
    Shape head = FineSculpture(b.model, TrianglesOf(seen), 40);
    if (hasOpenEyes) AddTownEyes(head, b, 18);
    return head;
  }
  // Relies on the face being the first part of the model.
  std::erase_if(b.model.parts[0].paints, [](const Model::Paint& paint) {  // ragged in few triangles
    return paint.color == Color::Parse(kLips).value();
  });
  Shape head = Sculpture(WithWholeHair(b), 14, TrianglesOf(seen));
  if (hasOpenEyes) AddTownEyes(head, b, 8);
  return head;
}

}  // namespace

Shape HeadOf(Who who, Seen seen) {
  // Heads are kept for the whole run by person and distance, so DrawHead must depend on nothing
  // else. Callers receive a Shape by value and may change it.
  static Once<std::pair<Who, Seen>, Shape> heads;
  return heads.Get({who, seen}, [&] { return DrawHead(who, seen); });
}

}  // namespace content::people
