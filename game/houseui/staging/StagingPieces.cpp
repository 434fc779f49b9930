/*
 * Answers questions about single pieces of furniture from their names: what they are called, how
 * they look in another colour and what the player could put in their place. The functions keep no
 * state; they read the catalogue, the texts and the player's records on each call. A piece's style
 * is read from the end of its name, which links it to the skill that unlocks it.
 */
#include "houseui/staging/StagingPieces.h"

#include <algorithm>

#include "core/DebugMode.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/SkillTreeRow.h"
#include "engine/render/Photo.h"
#include "hub/Abilities.h"
#include "hub/Catalogue.h"
#include "hub/Pictures.h"
#include "hub/PlayerRecords.h"

namespace casmora::StagingPieces {
namespace {

std::string TextFor(std::string_view piece, const char* ending) {
  const std::string kind = GameUtility::GetFurnitureBaseName(piece);
  return GameTexts::GetTextStatic(kind + ending, kind, GameTexts::GameTextType::renovation);
}

// Its last three digits.
int StyleOf(std::string_view piece) {
  constexpr size_t kDigits = 3;
  // A name ending in 012 gives 12. A shorter name is parsed whole, and one that doesn't end in a
  // number gives 0.
  return ParseNumber<int>(piece.substr(piece.size() - std::min(piece.size(), kDigits))).value_or(0);
}

// Whoever has a style has all that belongs to it. Single pieces can be won besides.
bool IsOwned(const MetaDataPropRow& piece) {
  return DebugUtils::ShowsAllColors() ||
         PlayerSkills().contains(std::string(GameUtility::GetStagingSkill(StyleOf(piece.id)))) ||
         PlayerStagingProps().contains(ToLower(piece.propID));
}

// Whatever is a lighter or darker tone of one colour becomes one of the other.
void Repaint(Image& picture, const Color& from, const Color& to) {
  constexpr float kNear = 0.16f, kFar = 0.32f, kPale = 0.12f;
  const float light = std::max({from.r, from.g, from.b}), newLight = std::max({to.r, to.g, to.b});
  // Dividing by the brightest channel takes the brightness out, so tones of one colour share a
  // tint: (0.8, 0.4, 0.4) and (0.4, 0.2, 0.2) both give (0, 0.5, 0.5).
  const Vector3 tint = Vector3::One() - Vector3(from.r, from.g, from.b) / light,
                newTint = Vector3::One() - Vector3(to.r, to.g, to.b) / newLight;
  // The floor keeps the division below from exploding when the first colour is almost grey.
  const float strength = std::max(tint.Dot(tint), kPale * kPale);
  for (size_t i = 0; i < picture.pixels.size(); i += 4) {
    uint8_t* pixel = &picture.pixels[i];
    const Vector3 color = Vector3(pixel[0], pixel[1], pixel[2]) / 255;
    const float bright = std::max({color.x, color.y, color.z});
    // Black has no tint, and dividing by its brightness would fail.
    if (pixel[3] == 0 || bright == 0) continue;
    const Vector3 shown = Vector3::One() - color / bright;
    // A pixel is painted fully up to kNear from the tint, half at 0.24 and not at all from kFar
    // on. Below a share of one half it fades as well, so greys stay grey.
    const float share = std::clamp(shown.Dot(tint) / strength, 0.0f, 1.2f),
                away = (shown - tint * share).Length(),
                painted = std::clamp((kFar - away) / (kFar - kNear), 0.0f, 1.0f) * std::min(2 * share, 1.0f);
    const Vector3 fresh =
        (Vector3::One() - newTint * share) * std::min(bright * Lerp(1, newLight / light, share), 1.0f);
    const Vector3 now = Lerp(color, fresh, painted);
    // Three channels are written; the alpha stays as it was.
    for (float channel : {now.x, now.y, now.z})
      *pixel++ = static_cast<uint8_t>(255 * std::clamp(channel, 0.0f, 1.0f));
  }
}

}  // namespace

std::string NameOf(std::string_view piece) {
  return TextFor(piece, "_name");
}

std::string SetNameOf(std::string_view piece) {
  return TextFor(piece, "_set_name");
}

std::string StyleNameOf(std::string_view piece) {
  return NameOfStyle(StyleOf(piece));
}

std::string NameOfStyle(int style) {
  const auto& abilities = Abilities();
  auto skill = abilities.find(std::string(GameUtility::GetStagingSkill(style)) + "000");
  return skill == abilities.end() ? "" : skill->second.AbilityName();
}

// There is one of each piece, in its first colour.
SpritePtr PictureOf(const std::string& piece, int color) {
  SpritePtr first = Pictures::GetTechTreeIcons(ToLower(piece));
  const MetaDataPropRow* row = Catalogue::GetMetaDataProp(piece);
  // Colour 0 is the picture itself, and an index beyond the list falls back to it.
  if (!first || !row || color <= 0 || color >= std::ssize(row->colorIDs)) return first;
  const auto from = Color::Parse(row->colorIDs[0]),
             to = Color::Parse(row->colorIDs[static_cast<size_t>(color)]);
  if (!from || !to) return first;
  Image picture = TakeOut(*first);
  Repaint(picture, *from, *to);
  // The new texture holds just this picture, so its area starts at 0, 0 wherever the first one
  // lay.
  const Rect whole{0, 0, first->area.width, first->area.height};
  return std::make_shared<Sprite>(Sprite{.texture = std::make_shared<Texture>(picture), .area = whole});
}

std::vector<std::string> FindAlternatives(std::string_view piece) {
  // The piece's own kind is searched before its other groups, so its closest relatives head the
  // list; a piece found twice keeps its first place.
  std::vector<std::string> kinds{GameUtility::GetFurnitureBaseName(piece)}, found;
  if (const MetaDataPropRow* row = Catalogue::GetMetaDataProp(piece))
    kinds.insert(kinds.end(), row->groupIDs.begin(), row->groupIDs.end());
  for (const std::string& kind : kinds) {
    for (const std::string& name : Catalogue::GetMetaDataPropNamesByGroup(kind)) {
      const MetaDataPropRow* row = Catalogue::GetMetaDataProp(name);
      if (IsOwned(*row) && std::ranges::find(found, row->id) == found.end()) found.push_back(row->id);
    }
  }
  return found;
}

}  // namespace casmora::StagingPieces
